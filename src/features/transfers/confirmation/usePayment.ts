import { useEffect, useRef, useState } from 'react';
import { isConnected } from '#/app/services/connection';
import { formOf, stepsOf } from '#/app/services/forms';
import { activeRoute, closeStackOf, openerOf, useFocus, useNavigation } from '#/app/services/navigation';
import { showFailure, toast } from '#/app/services/notices';
import { endOpener, holdOpener } from '#/app/services/openedPayments';
import { holdPayment } from '#/app/services/paying';
import { useGuard } from '#/app/services/paymentGuard';
import { screenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { t } from '#/i18n';
import { settleApp } from '#/ui/Settled';
import type { Confirmation } from './contract';

const START = { error: '', isWaiting: false, isLocked: false, isPaid: false };

export type PaymentState = typeof START & { isUnknown: boolean };

/**
 * The life of one confirmation, the shared one or a feature's own. A press sends one request. Only a refusal lets the user press again: without a
 * clear answer the money may have moved.
 */
export function usePayment<Added extends object>({
  sendData,
  name,
  staysOpen = false,
  order,
  linkedOrder,
}: {
  sendData: (confirmation: Confirmation<Added>) => void;
  /** What is paid, for who hears the outcome elsewhere: "45.50 PLN · Bistro". */
  name: string;
  /** After a success it stays, locked, under the sheet that tells of it and leads on. */
  staysOpen?: boolean;
  /** The number of what is paid, where the screen before asks for one order after another. */
  order?: string;
  /**
   * The number of what is paid, where the screen before isn't to wait: a link may have met any, and a partner's page
   * goes on by itself.
   */
  linkedOrder?: string;
}) {
  const navigation = useNavigation();
  const guard = useGuard();
  const attempts = useRef(0);
  const [state, setState] = useState(START);
  const { error, isWaiting, isLocked, isPaid } = state;
  const isUnknown = isLocked && !isWaiting && error !== '';

  useEffect(() => {
    if (isUnknown) screenProps().getAvailableResources();
  }, [isUnknown]);

  useFocus(holdPayment);
  // Who comes back to what is paid has nothing left to confirm.
  useFocus(() => {
    if (isPaid) navigation.popToTop();
  });

  const confirm = (requestBody: Added) => {
    if (!isConnected()) return showFailure();
    if (!guard.take()) return;
    const attempt = ++attempts.current;
    const login = session.number;
    /** What an earlier press still hears says nothing about this one, nor about the next user. */
    const now =
      <Values extends unknown[]>(tell: (...values: Values) => void) =>
      (...values: Values) => {
        if (attempt === attempts.current && login === session.number) tell(...values);
      };
    const change = (part: Partial<typeof START>) => setState((before) => ({ ...before, ...part }));
    // It may stand over another payment, which it must not be taken for.
    const tellElsewhere = (outcome: string) => toast(`${outcome}\n${name}`, 'long');
    const { key } = navigation.state;
    const opener = linkedOrder ?? openerOf(key) ?? key;
    /** Who steps back once more is still at the same form. */
    const steps = stepsOf(opener);
    const isOnForm = () => steps.includes(activeRoute().key);
    const holdForm = (isWaiting: boolean) => steps.forEach((step) => holdOpener(step, isWaiting));
    /** Nobody who comes back finds it filled in once more. */
    const closeForm = () => {
      // What lies under a linked order isn't its form.
      if (linkedOrder === undefined) navigation.popToTop();
      else navigation.goBack();
      for (const step of steps) {
        endOpener(step);
        closeStackOf(step);
      }
    };

    holdForm(true);
    change({ error: '', isWaiting: true, isLocked: true });
    sendData({
      requestBody,
      form: formOf(order ?? opener),
      name,
      setError: now((message) => {
        change(message ? { error: message, isWaiting: false } : { error: '' });
        if (!message || navigation.isFocused()) return;
        // Who has left must not take it for paid, nor trust a balance from before it may have been.
        tellElsewhere(message);
        screenProps().getAvailableResources();
      }),
      setIsLoading: now((isLoading) => {
        change({ isWaiting: isLoading });
        holdForm(isLoading);
      }),
      setIsDisabled: now((isDisabled) => {
        if (isDisabled) guard.take();
        else guard.release();
        change({ isLocked: isDisabled });
      }),
      // Their texts say it all.
      setErrorCode: () => {},
      setErrorData: () => {},
      finish: now((open, toBePaid?: boolean) => {
        attempts.current++;
        screenProps().getAvailableResources();
        holdForm(false);
        // Who taps on and on would press what comes next, such as "Repeat", and take its confirmation for this one.
        if (navigation.isFocused() || isOnForm()) settleApp();
        // Who has stepped back to the form waits there for the outcome.
        if (isOnForm() && !staysOpen) return open();
        if (!navigation.isFocused()) {
          tellElsewhere(t(toBePaid ? 'waiting_for_payment' : 'transfers__info__done'));
          return closeForm();
        }
        open();
        if (staysOpen) change({ isPaid: true, isWaiting: false });
        else navigation.goBack();
      }),
      close: now((message) => {
        const isHere = navigation.isFocused() || isOnForm();
        change({ error: message, isWaiting: false });
        screenProps().getAvailableResources();
        closeForm();
        if (isHere) showFailure(message, true);
        else toast(message, 'long');
      }),
    });
  };
  /** For another price: the refusal was about the one before. */
  const forgetRefusal = () => setState((before) => (before.isLocked ? before : { ...before, error: '' }));

  return { ...state, isUnknown, confirm, forgetRefusal };
}
