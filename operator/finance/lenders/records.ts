import { randomUUID } from 'node:crypto';
import type { Demo, Language } from '../../shared/area';
import { DAY } from '../../shared/clock';
import { balance, type Cents, HIGHEST_BALANCE, holder, nextId } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import { type Account, part, type State } from '../../shared/state';
import type { Application, ApplicationSource } from '../applications';
import type { Provider } from './forms';
import { type Offer, offersFor } from './offers';

const STATUSES = {
  processing: { pl: 'W trakcie rozpatrywania', en: 'Under review' },
  offers: { pl: 'Czeka na wybór oferty', en: 'Waiting for you to choose an offer' },
  verification: { pl: 'Czeka na weryfikację', en: 'Waiting for your verification' },
  approval: { pl: 'Czeka na zatwierdzenie', en: 'Waiting for approval' },
  paid: { pl: 'Pożyczka wypłacona', en: 'Loan paid out' },
  rejected: { pl: 'Wniosek odrzucony', en: 'Application rejected' },
} satisfies Record<string, Record<Language, string>>;

type Status = keyof typeof STATUSES;

/** An application with an outside lender. Of the applicant's answers it keeps only what the payout needs. */
export interface Filed {
  id: number;
  /** Makes the address of its verification page unguessable. */
  uuid: string;
  owner: string;
  provider: Provider;
  at: number;
  amount: Cents;
  months: number;
  /** Known at once, but told only after the time that a lender takes. */
  status: Exclude<Status, 'processing'>;
  offers: Offer[];
  picked?: Offer;
  /** Otherwise the money goes to a bank. */
  isForWallet?: boolean;
}

const DECIDING_TIME = 2_000;

export const allFiled = (state: State) => part<Filed[]>(state, 'lenderApplications', () => []);

export const filedBy = (state: State, account: Account) =>
  allFiled(state).filter(({ owner }) => owner === account.uuid);

export const statusOf = ({ clock }: Books, { at, status }: Filed): Status =>
  clock.now() < at + DECIDING_TIME ? 'processing' : status;

export const isOpen = ({ status }: Filed) => status !== 'paid' && status !== 'rejected';

export const hasRoomFor = (state: State, account: Account, amount: Cents) =>
  balance(state, holder(account), 'PLN') + amount <= HIGHEST_BALANCE;

/** Aasa lets the applicant choose; NetCredit lends what was asked for, or nothing. */
export function file(
  { state, clock }: Books,
  account: Account,
  { spare, ...asked }: Pick<Filed, 'provider' | 'amount' | 'months' | 'isForWallet'> & { spare: Cents },
): Filed {
  const offers = offersFor(asked.provider, asked.amount, asked.months, spare);
  const picked = asked.provider === 'netcredit' ? offers[0] : undefined;
  const accepted = picked ? 'verification' : 'offers';
  const filed: Filed = {
    id: nextId(state),
    uuid: randomUUID(),
    owner: account.uuid,
    at: clock.now(),
    ...asked,
    status: offers.length ? accepted : 'rejected',
    offers,
    picked,
  };
  allFiled(state).push(filed);
  return filed;
}

export function summaryOf(books: Books, filed: Filed): Application {
  const { id, provider, at, picked, amount } = filed;
  return { id, provider, at, amount: picked?.paidOut ?? amount, label: STATUSES[statusOf(books, filed)] };
}

export const lenderApplications: ApplicationSource = (books, account) =>
  filedBy(books.state, account).map((filed) => summaryOf(books, filed));

/** Anna was turned down long ago, and is free to apply. Piotr has an open application with each lender. */
export const lendersDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  const ago = (days: number) => ({ state, clock: { now: () => clock.now() - days * DAY } });
  file(ago(200), anna, { provider: 'aasa', amount: 9000_00, months: 6, spare: 900_00 });
  file(ago(199), anna, { provider: 'netcredit', amount: 5000_00, months: 3, spare: 900_00 });
  file(ago(2), piotr, { provider: 'aasa', amount: 4000_00, months: 24, spare: 2000_00, isForWallet: true });
  file(ago(1), piotr, { provider: 'netcredit', amount: 1500_00, months: 6, spare: 2000_00 });
};
