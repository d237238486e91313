import { randomUUID } from 'node:crypto';
import { type Operator, Refusal } from './http';
import { balance, book, type Cents, holder, LackOfFunds, nextId, type Outsider } from './ledger';
import { isIncoming } from './operationTypes';
import { type Account, fullName, type Operation, type Party, part } from './state';

type Books = Pick<Operator, 'state' | 'clock'>;

/** The app's text for it: the payment can't be completed now. */
export const CANNOT_PAY_NOW = 1021;

const partyOf = (account: Account): Party => ({
  uuid: account.uuid,
  name: fullName(account) || undefined,
  mobilePhone: account.mobilePhone,
  email: account.email || undefined,
  accountNumber: account.accountNumber,
});

export interface Line {
  type: string;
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

/** Throws when the account can't cover it; the app gets `lackOfFunds`. */
export function requireFunds({ state }: Books, account: Account, amount: Cents, currency = 'PLN'): void {
  if (balance(state, holder(account), currency) < amount) throw new LackOfFunds();
}

/** The account pays somebody outside: money moves and the history tells. */
export function pay(
  books: Books,
  account: Account,
  {
    to = 'shops',
    order,
    ...line
  }: Line & {
    to?: Outsider;
    /** Name of an order that can be paid only once, such as "parcel:123". */
    order?: string;
  },
): Operation {
  const { state, clock } = books;
  const { amount, fee = 0, currency, type } = line;
  const paid = part<Record<string, string>>(state, 'paidOrders', () => ({}));
  if (order && paid[order]) throw new Refusal(CANNOT_PAY_NOW);
  requireFunds(books, account, amount + fee, currency);

  book(state, clock.now(), { from: holder(account), to, amount, currency, reason: type });
  if (fee)
    book(state, clock.now(), { from: holder(account), to: 'fees', amount: fee, currency, reason: type });
  const operation = writeLine(books, account, { sender: partyOf(account), ...line });
  if (order) paid[order] = operation.uuid;
  return operation;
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

/** Money goes from one user to another; both histories tell. */
export function transfer(
  books: Books,
  from: Account,
  to: Account,
  line: Omit<Line, 'type' | 'sender'> & { types?: [outgoing: string, incoming: string] },
): { sent: Operation; received: Operation } {
  const { types = ['outgoingTransferWithApp', 'incomingTransferWithApp'], ...rest } = line;
  const { amount, currency } = line;
  book(books.state, books.clock.now(), {
    from: holder(from),
    to: holder(to),
    amount,
    currency,
    reason: types[0],
  });
  const both = { pair: randomUUID(), sender: partyOf(from), receiver: partyOf(to), ...rest };
  return {
    sent: writeLine(books, from, { ...both, type: types[0] }),
    received: writeLine(books, to, { ...both, receiver: partyOf(to), type: types[1] }),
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
    transfer(books, asked, asking, { amount: line.amount, currency: line.currency, title: line.title });
  }
  for (const one of lines) one.status = answer;
}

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
