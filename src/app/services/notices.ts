import { create } from 'zustand';
import { type TextKey, t } from '#/i18n';
import type { Earlier, Outcome } from './changes';

export interface Toast {
  id: number;
  text: string;
  /** How long it is shown, in milliseconds. */
  duration: number;
}

interface Notices {
  toasts: Toast[];
  /** The message of the sheet that says a request has failed. */
  failure: string | null;
  /** It says that something was done all the same, or may have been. */
  isUnknown: boolean;
}

/** Short notices and the failure sheet; the layer above all screens draws them. */
export const useNotices = create<Notices>(() => ({ toasts: [], failure: null, isUnknown: false }));

const DURATIONS = { short: 2_500, long: 5_000 };
let lastId = 0;

/** Gives the notice's id. */
export function toast(text: string, duration: keyof typeof DURATIONS = 'short'): number {
  const id = ++lastId;
  // The same text twice in a row is one notice.
  useNotices.setState(({ toasts }) => ({
    toasts: [...toasts.filter((shown) => shown.text !== text), { id, text, duration: DURATIONS[duration] }],
  }));
  return id;
}

export const dismissToast = (id: number) =>
  useNotices.setState(({ toasts }) => ({ toasts: toasts.filter((shown) => shown.id !== id) }));

/** For notices that the user's next step has made old. */
export const dismissToasts = () => useNotices.setState({ toasts: [] });

/** Says that something is under way, and no longer than it is. */
export function toastUntil<Result>(text: string, work: Promise<Result>): Promise<Result> {
  const id = toast(text, 'long');
  return work.finally(() => dismissToast(id));
}

export const toastText = (key: TextKey, duration?: keyof typeof DURATIONS) => toast(t(key), duration);

/** What is said when nobody knows more than that it didn't work. */
export const failureText = () => `${t('something_was_wrong')}\n${t('check_connection_to_the_internet')}`;

/** What is said when it didn't work though the operator has answered: then the connection is fine. */
export const refusalText = (status: number) =>
  t(status >= 500 ? 'the_service_is_temporarily_unavailable' : 'error__general');

export const earlierText = ({ name, mayBeBoth }: Pick<Earlier, 'name' | 'mayBeBoth'>) =>
  [t('more__done_instead', { name }), mayBeBoth && t('more__send_it_too')].filter(Boolean).join('\n');

/** Tells what became of a change that isn't done: who has left its screen reads it in passing. */
export function tellEnd(outcome: Exclude<Outcome, { kind: 'done' }>, isHere = true): void {
  const isRefused = outcome.kind === 'refused';
  const text =
    outcome.kind === 'earlier'
      ? earlierText(outcome)
      : t(isRefused ? 'something_was_wrong' : 'more__change_unknown');
  if (isHere) showFailure(text, !isRefused);
  else toast(text, 'long');
}

export const showUnknown = () => tellEnd({ kind: 'unknown' });

/** Something asked for by the user didn't work and nothing else says so. */
export const showFailure = (message = failureText(), isUnknown = false): void =>
  useNotices.setState({ failure: message, isUnknown });

export const closeFailure = () => useNotices.setState({ failure: null });
