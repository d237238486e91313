import { DAY, HOUR, MINUTE } from './clock';
import type { Operator } from './http';
import { newCode } from './secrets';
import { part } from './state';

/** A code that shows whose a phone number or an e-mail address is. */
export interface SentCode {
  to: string;
  code: string;
  at: number;
  /** Who has asked for it: a device that the number's account knows, or nothing for strangers. */
  by?: string;
}

type Asker = Pick<SentCode, 'to' | 'by'>;
type Books = Pick<Operator, 'state' | 'clock'>;

/** The app's text for it: try again later. */
export const NOT_NOW = 1029;

const CODE_LASTS = 15 * MINUTE;
const MOST_MESSAGES = { count: 5, within: HOUR };
/** There are 10,000 codes. */
const MOST_WRONG_CODES = { count: 10, within: DAY };

/** When it happened to this number or address. All strangers count together, and so hold up only each other. */
function timesOf(
  { state, clock }: Books,
  what: 'askedMessages' | 'wrongCodes',
  { to, by = '' }: Asker,
  within: number,
) {
  const all = part<Record<string, number[]>>(state, what, () => ({}));
  const name = `${to} ${by}`;
  all[name] = (all[name] ?? []).filter((at) => at > clock.now() - within);
  return all[name];
}

/** Counts a message that anybody can cause, and tells whether it may be sent. */
export function mayWriteTo(books: Books, to: string, by?: string): boolean {
  const messages = timesOf(books, 'askedMessages', { to, by }, MOST_MESSAGES.within);
  if (messages.length >= MOST_MESSAGES.count) return false;
  messages.push(books.clock.now());
  return true;
}

const wrongCodesFor = (books: Books, asker: Asker) =>
  timesOf(books, 'wrongCodes', asker, MOST_WRONG_CODES.within);

/** A new code for this number or address; nothing when there were too many of them or of wrong ones. */
export function codeFor(books: Books, to: string, by?: string): SentCode | undefined {
  const isShut = wrongCodesFor(books, { to, by }).length >= MOST_WRONG_CODES.count;
  if (isShut || !mayWriteTo(books, to, by)) return undefined;
  return { to, code: newCode(), at: books.clock.now(), by };
}

/**
 * The right code holds until it runs out: whoever has missed the answer sends it again. Wrong ones are counted
 * for a number and who has asked, and after too many of them even the right one must wait.
 */
export function judgeCode(
  books: Books,
  sent: SentCode | undefined,
  typed: string,
): 'right' | 'wrong' | 'notNow' {
  if (!sent) return 'wrong';
  const now = books.clock.now();
  const wrong = wrongCodesFor(books, sent);
  if (wrong.length >= MOST_WRONG_CODES.count) return 'notNow';
  if (sent.code === typed && now < sent.at + CODE_LASTS) return 'right';
  wrong.push(now);
  return 'wrong';
}
