import { useEffect, useRef, useState } from 'react';
import { holdConnectionErrors } from '#/app/services/connection';
import { isPaying, useActiveRoute, useFocus, useNavigation } from '#/app/services/navigation';
import { toast, toastText } from '#/app/services/notices';
import { useGuard } from '#/app/services/paymentGuard';
import { screenProps } from '#/app/services/screenProps';
import type { Confirmation, Payment } from './contract';

/** Who has pressed "confirm" learns the outcome before a lost network takes him elsewhere. */
function holdWhilePaying(): void {
  const release = holdConnectionErrors();
  const stop = useActiveRoute.subscribe(({ name }) => {
    if (isPaying(name)) return;
    stop();
    release();
  });
}

const START = { error: '', isWaiting: false, isLocked: false, isDone: false };

/**
 * The life of one confirmation. A press sends one request. Only a refusal lets the user press again: without a
 * clear answer the money may have moved.
 */
export function usePayment(sendData: Payment['sendData']) {
  const navigation = useNavigation();
  const guard = useGuard();
  const attempts = useRef(0);
  const [state, setState] = useState(START);
  const { error, isWaiting, isLocked, isDone } = state;
  const isUnknown = isLocked && !isWaiting && error !== '';

  useEffect(() => {
    if (isUnknown) screenProps().getAvailableResources();
  }, [isUnknown]);

  // It was paid while the user was elsewhere; there is nothing left to confirm.
  useFocus(() => {
    if (isDone) navigation.popToTop();
  });

  const confirm = (requestBody: Confirmation['requestBody']) => {
    if (!guard.take()) return;
    const attempt = ++attempts.current;
    /** What an earlier press still hears says nothing about this one. */
    const now =
      <Value>(tell: (value: Value) => void) =>
      (value: Value) => {
        if (attempt === attempts.current) tell(value);
      };
    const change = (part: Partial<typeof START>) => setState((before) => ({ ...before, ...part }));

    holdWhilePaying();
    change({ error: '', isWaiting: true, isLocked: true });
    sendData({
      requestBody,
      setError: now((message) => {
        change(message ? { error: message, isWaiting: false } : { error: '' });
        if (!message || navigation.isFocused()) return;
        // Who has left must not take it for paid, nor trust a balance from before it may have been.
        toast(message, 'long');
        screenProps().getAvailableResources();
      }),
      setIsLoading: now((isLoading) => change({ isWaiting: isLoading })),
      setIsDisabled: now((isDisabled) => {
        if (isDisabled) guard.take();
        else guard.release();
        change({ isLocked: isDisabled });
      }),
      // Their texts say it all.
      setErrorCode: () => {},
      setErrorData: () => {},
      finish: now((open) => {
        attempts.current++;
        screenProps().getAvailableResources();
        if (!navigation.isFocused()) {
          toastText('transfers__info__done');
          change({ isDone: true });
          return;
        }
        open();
        navigation.goBack();
      }),
    });
  };
  /** For another price: the refusal was about the one before. */
  const forgetRefusal = () => setState((before) => (before.isLocked ? before : { ...before, error: '' }));

  return { error, isWaiting, isLocked, isUnknown, isDone, confirm, forgetRefusal };
}
