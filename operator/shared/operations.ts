import { randomUUID } from 'node:crypto';
import { type Operator, Refusal } from './http';
import { balance, book, type Cents, holder, nextId, type Outsider } from './ledger';
import { isIncoming, type LineType } from './operationTypes';
import { type Account, fullName, type Operation, type Party } from './state';

export type Books = Pick<Operator, 'state' | 'clock'>;

/** The app's text for it: the payment can't be completed now. */
export const CANNOT_PAY_NOW = 1021;
/** The account has to be verified first. */
const NOT_VERIFIED = 1026;
export const PAID_ALREADY = 1095;

export function requireVerified({ status }: Account): void {
  if (status !== 'verified') throw new Refusal(NOT_VERIFIED);
}

const partyOf = (account: Account): Party => ({
  uuid: account.uuid,
  name: fullName(account) || undefined,
  mobilePhone: account.mobilePhone,
  email: account.email || undefined,
  accountNumber: account.accountNumber,
});

export interface Line {
  type: LineType;
  amount: Cents;
  fee?: Cents;
  currency?: string;
  title: string;
  status?: string;
  sender?: Party;
  receiver?: Party;
  /** Joins the lines of both sides. */
  pair?: string;
  category?: [group: string, category: string];
  details?: Record<string, unknown>;
}

/** Writes one line into a user's history. It moves no money. */
export function writeLine({ state, clock }: Books, owner: Account, line: Line): Operation {
  const { amount, fee = 0, currency = 'PLN', status = 'sent', sender = {}, receiver = {}, ...rest } = line;
  const operation: Operation = {
    id: nextId(state),
    uuid: randomUUID(),
    owner: owner.uuid,
    pair: randomUUID(),
    at: clock.now(),
    amount,
    fee,
    currency,
    status,
    sender,
    receiver,
    balanceAfter: balance(state, holder(owner), currency),
    ...rest,
  };
  state.operations.push(operation);
  return operation;
}

function bookFee({ state, clock }: Books, account: Account, { fee, currency, type }: Line): void {
  if (fee)
    book(state, clock.now(), { from: holder(account), to: 'fees', amount: fee, currency, reason: type });
}

/** Money goes to somebody outside. It checks nothing, so it is for demo data: a request calls `pay`. */
export function bookPayment(
  books: Books,
  account: Account,
  { to = 'shops', ...line }: Line & { to?: Outsider },
): Operation {
  const { amount, currency, type } = line;
  book(books.state, books.clock.now(), { from: holder(account), to, amount, currency, reason: type });
  bookFee(books, account, line);
  return writeLine(books, account, { sender: partyOf(account), ...line });
}

/** Money comes in from outside. */
export function receive(
  books: Books,
  account: Account,
  { from = 'bank', ...line }: Line & { from?: Outsider },
): Operation {
  const { amount, currency, type } = line;
  book(books.state, books.clock.now(), { from, to: holder(account), amount, currency, reason: type });
  return writeLine(books, account, { receiver: partyOf(account), ...line });
}

/** Money goes from one user to another, and both histories tell. It checks nothing: a request calls `pay`. */
export function bookTransfer(
  books: Books,
  from: Account,
  to: Account,
  {
    type = 'outgoingTransferWithApp',
    receivedAs = 'incomingTransferWithApp',
    ...line
  }: Omit<Line, 'type' | 'sender'> & { type?: LineType; receivedAs?: LineType },
): { sent: Operation; received: Operation } {
  const { amount, currency } = line;
  const sent = { pair: randomUUID(), sender: partyOf(from), receiver: partyOf(to), ...line, type };
  book(books.state, books.clock.now(), {
    from: holder(from),
    to: holder(to),
    amount,
    currency,
    reason: type,
  });
  bookFee(books, from, sent);
  return {
    sent: writeLine(books, from, sent),
    received: writeLine(books, to, { ...sent, receiver: partyOf(to), type: receivedAs, fee: 0 }),
  };
}

const REQUEST_TYPES = ['outgoingTransferRequestWithApp', 'incomingTransferRequestWithApp'] as const;

/** One user asks another for money. Nothing moves until the other one accepts. */
export function request(
  books: Books,
  asking: Account,
  asked: Account,
  line: Pick<Line, 'amount' | 'currency' | 'title'>,
): { sent: Operation; received: Operation } {
  const parties = { pair: randomUUID(), sender: partyOf(asking), receiver: partyOf(asked) };
  const both = { ...parties, ...line, status: 'forAcceptance' };
  return {
    sent: writeLine(books, asking, { ...both, type: REQUEST_TYPES[0] }),
    received: writeLine(books, asked, { ...both, type: REQUEST_TYPES[1] }),
  };
}

/** The requests that wait for an answer, as the asked users see them. */
export const openRequests = (state: Operator['state']) =>
  state.operations.filter(({ type, status }) => type === REQUEST_TYPES[1] && status === 'forAcceptance');

/** Takes back a payment that still waits to be sent. */
export function cancelPayment(books: Books, account: Account, operation: Operation): void {
  const { status, type, amount, fee, currency } = operation;
  if (status !== 'waitingForSend' || isIncoming(type)) throw new Refusal(CANNOT_PAY_NOW);
  book(books.state, books.clock.now(), {
    from: 'bank',
    to: holder(account),
    amount: amount + fee,
    currency,
    reason: 'returnMoneyAfterReject',
  });
  operation.status = 'canceled';
}
