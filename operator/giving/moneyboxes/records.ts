/*
 * Keeps the moneyboxes in the shared state and derives what the other code asks about them: the
 * status in force, the sum collected, the money still held and the open withdrawal. A moneybox
 * enters through `addMoneybox` and is found again by id. What it collects is summed from its own
 * payments, while what can be withdrawn is read from the ledger under its purse, so the two can
 * differ. `moneyboxForm` brings it all together into the answer for one reader and empties the
 * lists that only the organizer may see.
 */
import type { Context } from 'hono';
import { timeText } from '../../shared/clock';
import { fileAddress, type KeptFile } from '../../shared/files';
import { NOT_FOUND, origin, Refusal } from '../../shared/http';
import { balance, type Cents, nextId, type Outsider, toText } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import { type Picture, pictureUrl } from '../../shared/pictures';
import { newNumber } from '../../shared/secrets';
import { type Account, part, type State } from '../../shared/state';

/**
 * 'verification' and 'user_edit' are the two stages of a review: waiting for the staff, and sent
 * back to the organizer for corrections.
 */
export type Status = 'active' | 'inactive' | 'rejected' | 'verification' | 'user_edit';

export interface Payment {
  id: number;
  name: string;
  amount: Cents;
  /** The payer's uuid, and what joins the lines of the histories. Made-up payers have neither. */
  payer?: string;
  /**
   * The same value stands on the matching lines in the operations, which is how `isThanked` finds
   * a thank-you given there.
   */
  pair?: string;
  isThanked?: boolean;
}

interface Message {
  id: number;
  at: number;
  from: 'administrator' | 'organizer' | 'system';
  text: string;
}

/**
 * Open while 'pending' or 'accepted'. 'accepted' means that the staff agreed but the money has not
 * moved yet; 'dispatched' and 'rejected' end it.
 */
export interface Withdrawal {
  id: number;
  at: number;
  amount: Cents;
  status: 'pending' | 'accepted' | 'rejected' | 'dispatched';
}

export interface Moneybox {
  id: number;
  /** The organizer's uuid. */
  owner: string;
  type: 'private' | 'public';
  /** As it was last set: read it with `statusOf`, which also knows the clock. */
  status: Status;
  /** The staff has let this public moneybox start. */
  isAccepted?: boolean;
  title: string;
  description: string;
  icon?: string;
  /**
   * The two kinds are told apart by the `motif` key, which `imageAddress` looks for, so a kept
   * file must not gain a key of that name.
   */
  image?: KeptFile | Picture;
  /**
   * In milliseconds, on the same scale as `clock.now()`, with which `statusOf` compares it.
   */
  endsAt: number;
  suggested?: Cents;
  target?: Cents;
  attachments: KeptFile[];
  /** The newest first. */
  payments: Payment[];
  conversation: Message[];
  withdrawals: Withdrawal[];
}

/**
 * The code that `closedRefusal` gives for a moneybox that the staff has accepted, in place of
 * NOT_FOUND.
 */
const ACCEPTED = 1096;

/** The most that one moneybox collects. */
export const HIGHEST = { public: 30000_00, private: 8000_00 };

/** The newest first. */
export const allMoneyboxes = (state: State) => part<Moneybox[]>(state, 'moneyboxes', () => []);

export function addMoneybox(
  state: State,
  facts: Pick<Moneybox, 'owner' | 'type' | 'status' | 'title' | 'endsAt'> & Partial<Moneybox>,
): Moneybox {
  // The facts are spread last, so that a caller who brings payments or a conversation replaces the
  // empty defaults.
  const box = {
    id: facts.id ?? newNumber(),
    description: '',
    attachments: [],
    payments: [],
    conversation: [],
    withdrawals: [],
    ...facts,
  };
  // Put at the front, because the list is kept with the newest first.
  allMoneyboxes(state).unshift(box);
  return box;
}

/**
 * Both ids are compared as text, since one from a path is a string and a stored one is a number:
 * '42' finds 42.
 */
export const findMoneybox = (state: State, id: string | number) =>
  allMoneyboxes(state).find((box) => String(box.id) === String(id));

export function ownMoneybox(state: State, account: Account, id: string): Moneybox {
  const box = findMoneybox(state, id);
  // A missing moneybox and somebody else's get the same refusal, so the answer doesn't reveal that
  // the id exists. With no box the left side is undefined, which is no account's uuid.
  if (box?.owner !== account.uuid) throw new Refusal(NOT_FOUND);
  return box;
}

export const organizerOf = (state: State, box: Moneybox) =>
  state.accounts.find(({ uuid }) => uuid === box.owner);

/**
 * The end is worked out on reading and never written back, so no timer is needed. With `endsAt` at
 * 1000, an active moneybox is still active at 999 and inactive from 1000 on. A rejected one stays
 * rejected after its end.
 */
export const statusOf = ({ clock }: Books, { status, endsAt }: Moneybox): Status =>
  status !== 'rejected' && endsAt <= clock.now() ? 'inactive' : status;

/**
 * Asks `statusOf` and not the field, so a moneybox whose time ran out during the review no longer
 * counts as under review.
 */
export const isUnderReview = (books: Books, box: Moneybox) =>
  ['verification', 'user_edit'].includes(statusOf(books, box));

/** Its organizer can no longer correct it. */
export const closedRefusal = ({ isAccepted }: Moneybox) => new Refusal(isAccepted ? ACCEPTED : NOT_FOUND);

/**
 * Payouts don't lower this sum: payments of 50_00 and 20_00 give 70_00 even after the money has
 * left the purse. No payments give 0.
 */
export const collected = (box: Moneybox): Cents => box.payments.reduce((sum, { amount }) => sum + amount, 0);

/** Where the books hold the money of a public moneybox. A private one holds none: its organizer gets it at once. */
export const purseOf = (box: Moneybox): Outsider => `moneybox:${box.id}`;

export const available = (state: State, box: Moneybox): Cents => balance(state, purseOf(box), 'PLN');

/**
 * Gives the first open one, or undefined. An 'accepted' withdrawal counts too, because it can
 * still be paid or refused.
 */
export const openWithdrawal = (box: Moneybox) =>
  box.withdrawals.find(({ status }) => status === 'pending' || status === 'accepted');

/**
 * Appends, so the conversation runs from the oldest to the newest, the opposite of the payments.
 */
export function say({ state, clock }: Books, box: Moneybox, from: Message['from'], text: string): void {
  box.conversation.push({ id: nextId(state), at: clock.now(), from, text });
}

export function handIn(books: Books, box: Moneybox): void {
  box.status = 'verification';
  say(books, box, 'system', 'Zbiórka czeka na sprawdzenie.');
}

/** A payment into a private moneybox can also be thanked for in the organizer's history. */
export const isThanked = (state: State, { isThanked: isSet, pair }: Payment): boolean =>
  Boolean(isSet || (pair && state.operations.findLast((line) => line.pair === pair)?.like));

export const paymentForm = (state: State, payment: Payment) => ({
  id: payment.id,
  sender_name: payment.name,
  amount_operation: toText(payment.amount),
  currency: 'PLN',
  moneybox_like: isThanked(state, payment) ? { content: '👍' } : null,
});

/**
 * Null without an image; otherwise a picture and a kept file each get their address from their own
 * helper.
 */
const imageAddress = (context: Context, { image }: Moneybox): string | null =>
  !image ? null : 'motif' in image ? pictureUrl(context, image) : fileAddress(context, image);

/**
 * Only undefined becomes null. An amount of 0 is still written out as an amount.
 */
const amountText = (amount?: Cents) => (amount === undefined ? null : toText(amount));

/** Who has paid, the documents, the conversation and the withdrawals are for the organizer's eyes only. */
export function moneyboxForm(books: Books, context: Context, reader: Account, box: Moneybox) {
  const { state } = books;
  const organizer = organizerOf(state, box);
  const owner = box.owner === reader.uuid;
  // Everyone but the owner gets empty lists, not missing keys, so the form has the same shape for
  // each reader.
  const own = <Row>(rows: Row[]) => (owner ? rows : []);
  return {
    id: box.id,
    type: box.type,
    status: statusOf(books, box),
    title: box.title,
    description: box.description,
    icon: box.icon ?? null,
    image_path: imageAddress(context, box),
    expiry_date: timeText(box.endsAt),
    amount_to_load_up: amountText(box.suggested),
    amount_to_obtained: amountText(box.target),
    current_amount: toText(collected(box)),
    amount_to_withdrawal: toText(available(state, box)),
    organizer: organizer
      ? { private_user: { first_name: organizer.firstName, last_name: organizer.lastName } }
      : null,
    owner,
    payment_link: `${origin(context)}/?link=${encodeURIComponent(`zelvora://moneybox/id-${box.id}`)}`,
    attachments: own(box.attachments).map(({ name }) => ({ file_name: name })),
    operations: own(box.payments).map((payment) => paymentForm(state, payment)),
    conversation: own(box.conversation).map(({ id, at, from, text }) => ({
      id,
      class: from === 'administrator' ? 'Admin' : 'User',
      system_info: from === 'system' ? 1 : null,
      created_at: timeText(at),
      message: text,
    })),
    requests: own(box.withdrawals).map(({ id, at, status, amount }) => ({
      id,
      created_at: timeText(at),
      status,
      amount: toText(amount),
      currency: 'PLN',
    })),
  };
}
