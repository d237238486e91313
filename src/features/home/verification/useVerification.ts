import { useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { Storage, settingsStorage } from '#/app/services/storage';
import { ACTION_NAMES, recordAction, recordEvent } from '#/app/services/userActions';
import { t, useLocale } from '#/i18n';
import { askNotice, beginVerification, type Notice, type Refusal } from './requests';

const POLL = 8_000;

/** The user goes on to the check inside the app. */
const CHECK_HERE = 1026;

function messageFor({ code, data }: Refusal): string {
  if (code === 1023) return t('pesel_mature_check');
  if (code === 1024)
    return `${t('account_verify__tries_01')}${data?.block_on_hours ?? 24}${t('account_verify__tries_02')}`;
  if (code === 1030) return t('passport_unavailable_now');
  return t('the_service_is_temporarily_unavailable');
}

const record = (action_sub_name: string) => recordAction(ACTION_NAMES.MENU_START, action_sub_name);

async function recordFirstStart(): Promise<void> {
  if ((await settingsStorage.read('wasIdenfyStart')) !== undefined) return;
  record('FirstVerificationStart');
  recordEvent('first_verification_start');
  await settingsStorage.keep('wasIdenfyStart', Storage.CONST.YES);
}

export interface VerificationParams {
  /** Other screens send the user to the home to begin. */
  shouldVerify?: boolean;
  /** The check itself sends the user back with this. */
  wasVerificationFinished?: boolean;
}

/** The way of a new user to a verified account: what the operator says, and the start of the check. */
export function useVerification() {
  const navigation = useNavigation<VerificationParams>();
  const { shouldVerify, wasVerificationFinished: isFinished = false } = navigation.state.params;
  const status = useScreenProps((props) => props.status);
  const language = useLocale();
  const [notice, setNotice] = useState<Notice | null>(null);
  const [isStarting, setIsStarting] = useState(false);
  const isBusy = useRef(false);
  const [refusal, setRefusal] = useState({ message: '', isVisible: false });
  /** Nothing is left for the user to do. */
  const isUnderWay = status === 'pre_verified' || isFinished;

  const start = () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsStarting(true);
    record('VerificationClick');
    const identify = () => {
      if (!navigation.isFocused()) return;
      void recordFirstStart();
      navigation.navigate('Home_Identify');
    };
    void beginVerification({
      onStatus200: identify,
      onStatus400: ({ data }) =>
        data?.code === CHECK_HERE
          ? identify()
          : setRefusal({ message: messageFor(data ?? {}), isVisible: true }),
      onEnd: () => {
        isBusy.current = false;
        setIsStarting(false);
      },
    });
  };

  useFocus(() => {
    if (!shouldVerify) return;
    navigation.setParams({ shouldVerify: false });
    start();
  }, [shouldVerify]);

  // While the operator checks, and once after a check, the news is asked for again and again.
  useFocus(() => {
    let isLatest = true;
    const ask = () => void askNotice((news) => isLatest && setNotice(news));
    ask();
    const stop = isUnderWay
      ? clock.every(POLL, () => {
          ask();
          void screenProps().getUser();
          if (isFinished) navigation.setParams({ wasVerificationFinished: false });
        })
      : () => {};
    return () => {
      isLatest = false;
      stop();
    };
  }, [status, isFinished, language]);

  return {
    status,
    notice,
    isStarting,
    start,
    isUnderWay,
    refusal,
    closeRefusal: () => setRefusal({ ...refusal, isVisible: false }),
  };
}
