import { create } from 'zustand';
import { onSessionEnd } from './endSession';

/** What a screen has become by the payments that it led to. */
interface Opener {
  /** An answer is awaited: until then nothing can be changed or paid in it. */
  isWaiting: boolean;
  /** One more with each payment that is done: then what was filled in is over, and the screen begins anew. */
  round: number;
}

const UNTOUCHED: Opener = { isWaiting: false, round: 0 };

const useOpeners = create<Record<string, Opener>>(() => ({}));
onSessionEnd(() => useOpeners.setState({}, true));

const changeOpener = (key: string, change: (opener: Opener) => Partial<Opener>) =>
  useOpeners.setState((all) => {
    const opener = all[key] ?? UNTOUCHED;
    return { [key]: { ...opener, ...change(opener) } };
  });

export const useOpener = (screenKey: string): Opener => useOpeners((all) => all[screenKey] ?? UNTOUCHED);

/** Whether the answer to any payment is awaited. Who doesn't want to know isn't drawn anew for it. */
export const useAwaitedPayment = (isWanted: boolean): boolean =>
  useOpeners((all) => isWanted && Object.values(all).some(({ isWaiting }) => isWaiting));

export const holdOpener = (key: string, isWaiting: boolean) => changeOpener(key, () => ({ isWaiting }));

export const endOpener = (key: string) =>
  changeOpener(key, ({ round }) => ({ isWaiting: false, round: round + 1 }));
