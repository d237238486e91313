/*
 * Keeps what each user has asked the assistants and until when their plan is paid, and derives the
 * current plan and today's use from that. Nothing has to be reset when a plan ends or a day turns.
 */
import { dayText } from '../../shared/clock';
import type { Books } from '../../shared/operations';
import { type Account, part, type State } from '../../shared/state';

/** A question with its answer. */
interface Exchange {
  id: string;
  chatId: number;
  roomId: string;
  at: number;
  question: string;
  answer: string;
}

interface Talker {
  exchanges: Exchange[];
  /** Until when the user has the paid plan. */
  paidUntil: number;
}

/**
 * Callers compare plans by identity, so pass these objects on and don't copy them. Prices are in
 * hundredths: 19_00 is 19.00 PLN.
 */
export const FREE = { id: 1, name: 'Chat Free', price: 0, questionsADay: 10 };
export const PAID = { id: 2, name: 'Chat Plus', price: 19_00, questionsADay: 200 };

export function talker(state: State, { uuid }: Account): Talker {
  const all = part<Record<string, Talker>>(state, 'assistants', () => ({}));
  // Made at the first look. Callers get the stored record itself, and change it by pushing to it
  // or setting its date.
  all[uuid] ??= { exchanges: [], paidUntil: 0 };
  return all[uuid];
}

/** A paid plan isn't renewed. */
export const planOf = ({ state, clock }: Books, account: Account) =>
  talker(state, account).paidUntil > clock.now() ? PAID : FREE;

export function askedToday({ state, clock }: Books, account: Account): number {
  const today = dayText(clock.now());
  // Counts by calendar day, not over the last 24 hours.
  return talker(state, account).exchanges.filter(({ at }) => dayText(at) === today).length;
}
