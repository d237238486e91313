import { dayText } from './clock';
import { type DiscountId, priceWithDiscount } from './discounts';
import { Refusal } from './http';
import { balance, type Cents, holder, LackOfFunds, type Outsider, roomOf } from './ledger';
import { tellReceiver } from './messages';
import {
  type Books,
  bookPayment,
  bookTransfer,
  CANNOT_PAY_NOW,
  type Line,
  PAID_ALREADY,
  requireVerified,
} from './operations';
import { isRequest, type LineType } from './operationTypes';
import { type Account, isInUse, type Operation, type Party, part, type State } from './state';

/** The buyer has confirmed another price than the present one. */
export const PRICE_CHANGED = 1024;
export const PAYMENT_LIMIT = 1044;
/** The receiver's wallet can't hold it. The payer reads of a limit, and nothing of another's balance. */
const RECEIVER_LIMIT = 1045;
const DAILY_LIMIT = 1094;

export const HIGHEST_PAYMENT = 8000_00;
/** For who has set no limit of their own. */
const HIGHEST_DAY = 15000_00;

export interface Payment extends Omit<Line, 'sender' | 'receiver' | 'pair'> {
  /** Who gets the money; by default the shops. A user finds it in the history and is notified. */
  to?: Outsider | Account;
  /** Whom the payer's history names; a text is a company. A user needs none. */
  receiver?: Party | string;
  /** The type of the line that a receiving user gets, when not that of a transfer. */
  receivedAs?: LineType;
  /** The request's `discount_code_id`. It lowers `amount`, never `fee`, and is used up only by a booking. */
  discount?: DiscountId;
  /** The kind of purchase, such as "parking". Without it a code that is bound to one kind is refused. */
  discountType?: string;
  /** Names what can be paid only once, such as "parcel:123". */
  order?: string;
}

const paidOrders = (state: State) => part<Record<string, string>>(state, 'paidOrders', () => ({}));

export const isOrderPaid = (state: State, order: string) => Object.hasOwn(paidOrders(state), order);

const sum = (amounts: Cents[]) => amounts.reduce((all, amount) => all + amount, 0);

export function spentToday({ state, clock }: Books, account: Account): Cents {
  const today = dayText(clock.now());
  const isSpent = ({ owner, type, status, at }: Operation) =>
    owner === account.uuid &&
    type.startsWith('outgoing') &&
    !isRequest(type) &&
    status !== 'canceled' &&
    dayText(at) === today;
  return sum(state.operations.filter(isSpent).map(({ amount }) => amount));
}

/** Everything that could refuse is asked here, before any money moves. */
function check(books: Books, account: Account, payments: Payment[]): void {
  const { state } = books;
  requireVerified(account);
  for (const { amount, fee = 0, to, order } of payments) {
    if (![amount, fee].every((cents) => Number.isSafeInteger(cents) && cents >= 0))
      throw new RangeError(`No whole hundredths: ${amount} and a fee of ${fee}`);
    if (order && isOrderPaid(state, order)) throw new Refusal(PAID_ALREADY);
    const mayReceive = typeof to !== 'object' || (to !== account && isInUse(to));
    if (!isInUse(account) || !mayReceive) throw new Refusal(CANNOT_PAY_NOW);
  }

  const total = sum(payments.map(({ amount }) => amount));
  if (total > HIGHEST_PAYMENT) throw new Refusal(PAYMENT_LIMIT);
  if (spentToday(books, account) + total > (account.dailyLimit ?? HIGHEST_DAY))
    throw new Refusal(DAILY_LIMIT);

  const needed: Record<string, Cents> = {};
  for (const { amount, fee = 0, currency = 'PLN' } of payments) {
    needed[currency] = (needed[currency] ?? 0) + amount + fee;
    if (needed[currency] > balance(state, holder(account), currency)) throw new LackOfFunds();
  }

  const coming = new Map<Account, Cents>();
  for (const { to, amount, currency = 'PLN' } of payments)
    if (typeof to === 'object' && currency === 'PLN') coming.set(to, (coming.get(to) ?? 0) + amount);
  for (const [to, amount] of coming) if (amount > roomOf(state, to)) throw new Refusal(RECEIVER_LIMIT);
}

function settle(books: Books, account: Account, payment: Payment): Operation {
  const { to, receiver, receivedAs, order, discount: _discount, discountType: _kind, ...facts } = payment;
  const named = typeof receiver === 'string' ? { name: receiver, business: receiver } : receiver;
  const line = { ...facts, ...(named && { receiver: named }) };
  let operation: Operation;
  if (typeof to === 'object') {
    const { sent, received } = bookTransfer(books, account, to, { ...line, receivedAs });
    tellReceiver(books, to, received);
    operation = sent;
  } else operation = bookPayment(books, account, { ...line, to });
  if (order) paidOrders(books.state)[order] = operation.uuid;
  return operation;
}

/**
 * The one way that a user pays: checks the status, the receiver, the order, the discount code, the limits and the
 * funds, then books. Gives the line of the history, whose `amount` is what it cost in the end. A refusal is thrown,
 * with nothing changed, and becomes the request's answer: so pay first and hand out the goods after it.
 *
 * What is paid `along` with it, such as a donation, is checked as part of it: all is booked, or nothing.
 */
export function pay(books: Books, account: Account, payment: Payment, ...along: Omit<Payment, 'discount'>[]) {
  const { price, spendCode } = priceWithDiscount(
    books,
    account,
    payment.amount,
    payment.discount,
    payment.discountType,
  );
  const payments = [{ ...payment, amount: price }, ...along];
  check(books, account, payments);
  const [operation] = payments.map((one) => settle(books, account, one));
  spendCode();
  return operation;
}

/** Accepting pays at once. A request is answered only once, also when both sides answer together. */
export function answerRequest(
  books: Books,
  line: Operation,
  answer: 'accepted' | 'rejected' | 'canceled',
): void {
  const { state } = books;
  const lines = state.operations.filter(({ pair }) => pair === line.pair);
  if (!lines.length || lines.some(({ status }) => status !== 'forAcceptance'))
    throw new Refusal(CANNOT_PAY_NOW);
  if (answer === 'accepted') {
    const [asked, asking] = [line.receiver.uuid, line.sender.uuid].map(
      (uuid) => state.accounts.find((account) => account.uuid === uuid)!,
    );
    const { amount, currency, title } = line;
    pay(books, asked, { type: 'outgoingTransferWithApp', to: asking, amount, currency, title });
  }
  for (const one of lines) one.status = answer;
}
