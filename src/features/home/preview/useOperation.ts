import { useRef, useState } from 'react';
import { lacksFunds } from '#/app/services/changes';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { showFailure, toast, toastText } from '#/app/services/notices';
import { holdPayment, untilAnswered } from '#/app/services/paying';
import { useGuard } from '#/app/services/paymentGuard';
import { screenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { anyAnswer, readPayment } from '#/features/transfers';
import { type TextKey, t } from '#/i18n';
import type { UserOperationDetails } from '../operations/userOperation';
import * as requests from './requests';

/** What can be under way. */
export type Step = 'accept' | 'reject' | 'cancel' | 'add' | 'remove';

const REFUSALS = new Map<unknown, TextKey>([
  [1026, 'account_verify__info__use'],
  [1053, 'lack_of_funds'],
  [1094, 'transfers__errors__daily_limit'],
]);

interface Shown {
  operation?: UserOperationDetails;
  /** It couldn't be loaded, or not since something was done with it: then nothing more can be done. */
  isUnknown: boolean;
}

/**
 * One operation and what the user does with it. One step runs at a time, and the next can begin only when the
 * operator has told what has become of the operation.
 */
export function useOperation(uuid: string) {
  const navigation = useNavigation();
  const guard = useGuard();
  const loads = useRef(0);
  const [{ operation, isUnknown }, setShown] = useState<Shown>({ isUnknown: false });
  const [running, setRunning] = useState<Step | 'load'>();

  const load = async ({ isRefresh = false } = {}) => {
    const order = ++loads.current;
    const loaded = await requests.loadOperation(uuid);
    if (order !== loads.current) return;
    setShown((before) =>
      loaded
        ? { operation: loaded, isUnknown: false }
        : { ...before, isUnknown: before.isUnknown || !before.operation || !isRefresh },
    );
  };
  // The other side may have acted while the user was away, at a top-up for one.
  useFocus(() => {
    if (!guard.isTaken()) void load({ isRefresh: true });
  });

  /** `send` tells whether the screen has done its part and closes. */
  const run = async (step: Step | 'load', send?: () => Promise<boolean | void>) => {
    if (!guard.take()) return;
    loads.current++;
    setRunning(step);
    if (await send?.()) return navigation.goBack();
    await load();
    setRunning(undefined);
    guard.release();
  };

  const accept = async () => {
    const login = session.number;
    const release = holdPayment();
    const answer = await untilAnswered(requests.acceptRequest(uuid));
    release();
    const outcome = readPayment(answer, { isPaid: anyAnswer });
    // Perhaps only the answer got lost, or it is refused because an earlier press has been heard meanwhile.
    const now = outcome.kind === 'done' ? undefined : await requests.loadOperation(uuid);
    if (login !== session.number) return true;
    screenProps().getAvailableResources();
    if (outcome.kind === 'done' || now?.operationStatus === 'accepted') {
      if (!navigation.isFocused())
        toast([t('transfers__info__done'), operation?.operationTitle].filter(Boolean).join(': '), 'long');
      return true;
    }
    if (outcome.kind === 'unknown') return showFailure(t('more__payment_unknown'), true);
    const isPoor = lacksFunds(answer?.data);
    toastText(isPoor ? 'lack_of_funds' : (REFUSALS.get(outcome.code) ?? 'something_was_wrong'), 'long');
  };

  const cancel = async () => {
    const answer = await requests.cancelOperation(uuid, () => toastText('something_was_wrong', 'long'));
    if (answer?.status === 200 && answer.data?.status === 'ok')
      toastText('transfers__cancel_operation__success', 'long');
    screenProps().getAvailableResources();
  };

  return {
    operation,
    isUnknown,
    running,
    retry: () => run('load'),
    accept: () => run('accept', accept),
    reject: () => run('reject', async () => (await requests.rejectRequest(uuid))?.status === 200),
    cancel: () => run('cancel', cancel),
    /** Tells whether it was added. */
    addPosition: async (position: requests.NewPosition) => {
      let isAdded = false;
      await run('add', async () => {
        isAdded = (await requests.addPosition(uuid, position))?.status === 200;
      });
      return isAdded;
    },
    removePosition: (position: string) =>
      run('remove', async () => void (await requests.removePosition(position))),
  };
}
