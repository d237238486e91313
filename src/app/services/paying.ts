import { create } from 'zustand';
import { askBeforeLeaving } from '#/platform/outside/leavePage';
import { clock } from './clock';
import { onSessionEnd } from './endSession';
import { signer } from './signing';

/** The screen that tells of a payment's outcome has so long to take over from its confirmation. */
const HANDOVER = 1_000;

/** How many are taking the user's money: a confirmation, the page of a payment operator, an answer awaited. */
export const usePaying = create<{ holders: number }>(() => ({ holders: 0 }));

// Nobody waits for a payment of the user before.
onSessionEnd(() => usePaying.setState({ holders: 0 }));

/** Whoever would lead the user elsewhere, or ask them something, waits until nobody is. */
export const isPaying = (): boolean => usePaying.getState().holders > 0;

/** For whoever takes money, as long as the user is at it: `useFocus(holdPayment)`. Gives the way to end it. */
export function holdPayment(): () => void {
  const login = signer.session();
  const count = (by: number) => {
    if (login === signer.session()) usePaying.setState(({ holders }) => ({ holders: holders + by }));
  };
  count(1);
  return () => void clock.after(HANDOVER, () => count(-1));
}

/** Whoever loads the browser's page anew before the answer has come would never learn what became of a payment. */
export function untilAnswered<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const stopAsking = askBeforeLeaving();
  // After a logout no answer is heard.
  const forget = onSessionEnd(() => end());
  const end = () => {
    forget();
    stopAsking();
  };
  return answer.finally(end);
}
