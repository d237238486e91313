import { randomUUID } from 'node:crypto';
import { dayText } from '../shared/clock';
import { Refusal, wrongField } from '../shared/http';
import { type Cents, nextId, toText } from '../shared/ledger';
import { MAKER } from '../shared/maker';
import type { Books } from '../shared/operations';
import { pay } from '../shared/payments';
import { type Account, part, type State } from '../shared/state';

const MORE_THAN_OWED = 1093;
/** A year, on what is still owed. */
export const INTEREST = 0.12;
const DUE_DAY = 10;

export interface Instalment {
  /** "2026-03-10". */
  due: string;
  amount: Cents;
}

/** Money lent and paid back month by month: a cash loan, or one purchase on the limit. */
export interface Credit {
  id: number;
  /** Makes the addresses of its documents unguessable. */
  uuid: string;
  owner: string;
  at: number;
  value: Cents;
  instalments: Instalment[];
  payments: { at: number; amount: Cents }[];
  /** A cash loan has none. */
  purchase?: { shop: string; products: string[] };
}

export const total = (parts: { amount: Cents }[]): Cents =>
  parts.reduce((all, { amount }) => all + amount, 0);

/** As the fields that end in `_formated` have it. */
export const formatted = (amount: Cents) => `${toText(amount)} PLN`;

export const allCredits = (state: State) => part<Credit[]>(state, 'credits', () => []);

export const creditsOf = (state: State, account: Account) =>
  allCredits(state).filter(({ owner }) => owner === account.uuid);

/** Equal instalments, due on the 10th from the next month on; the last one takes the odd hundredths. */
export function planOf(value: Cents, months: number, from: number): Instalment[] {
  const rate = INTEREST / 12;
  const toRepay = Math.round((value * rate * months) / (1 - (1 + rate) ** -months));
  const each = Math.floor(toRepay / months);
  const [year, month] = dayText(from).split('-').map(Number);
  return Array.from({ length: months }, (_, index) => ({
    due: new Date(Date.UTC(year, month + index, DUE_DAY)).toISOString().slice(0, 10),
    amount: index < months - 1 ? each : toRepay - each * index,
  }));
}

/** The annual percentage rate of charge: there are no costs but the interest. */
export const APRC = `${(((1 + INTEREST / 12) ** 12 - 1) * 100).toFixed(2)}%`;

export function lend(
  { state, clock }: Books,
  account: Account,
  { value, months, purchase }: Pick<Credit, 'value' | 'purchase'> & { months: number },
): Credit {
  const at = clock.now();
  const credit: Credit = {
    id: nextId(state),
    uuid: randomUUID(),
    owner: account.uuid,
    at,
    value,
    instalments: planOf(value, months, at),
    payments: [],
    purchase,
  };
  allCredits(state).push(credit);
  return credit;
}

export const debtOf = ({ instalments, payments }: Credit): Cents => total(instalments) - total(payments);

/** What is left of each instalment: payments settle the earliest first. */
export function openInstalments({ instalments, payments }: Credit): Instalment[] {
  let paid = total(payments);
  return instalments.flatMap(({ due, amount }) => {
    const settled = Math.min(paid, amount);
    paid -= settled;
    return settled < amount ? [{ due, amount: amount - settled }] : [];
  });
}

/** Takes money from the wallet and spreads it over these credits, what is due first at first. */
export function repay(books: Books, account: Account, credits: Credit[], amount: Cents, title: string): void {
  const open = credits
    .flatMap((credit) => openInstalments(credit).map((instalment) => ({ ...instalment, credit })))
    .sort((one, other) => one.due.localeCompare(other.due));
  if (!amount) throw wrongField('amountOperation');
  if (amount > total(open)) throw new Refusal(MORE_THAN_OWED);
  pay(books, account, {
    type: 'outgoingTransferRepaymentLoan',
    title,
    amount,
    receiver: MAKER,
    to: 'loans',
  });

  const shares = new Map<Credit, Cents>();
  let left = amount;
  for (const instalment of open) {
    const share = Math.min(left, instalment.amount);
    left -= share;
    if (share) shares.set(instalment.credit, (shares.get(instalment.credit) ?? 0) + share);
  }
  for (const [credit, share] of shares) credit.payments.push({ at: books.clock.now(), amount: share });
}

/** For demo data: a credit from some time ago, whose instalments came by bank transfer on their days. */
export function paidOnTime(credit: Credit, now: number): void {
  credit.payments = credit.instalments
    .map(({ due, amount }) => ({ at: Date.parse(`${due}T08:00:00Z`), amount }))
    .filter(({ at }) => at < now);
}
