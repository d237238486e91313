/*
 * Answers the request for a user's loan applications with one list across all lenders. Each source
 * turns its own records into the common Application shape, the route sorts them together, and
 * applicationForm puts the entries into the reader's language.
 */
import type { Language } from '../shared/area';
import { timeText } from '../shared/clock';
import { anything, language, type Operator } from '../shared/http';
import { type Cents, toText } from '../shared/ledger';
import type { Books } from '../shared/operations';
import { page } from '../shared/paging';
import type { Account } from '../shared/state';
import { lenderApplications } from './lenders/records';
import { ownApplications } from './loans';

/** What the history shows of an application, whoever lends. */
export interface Application {
  id: number;
  provider: 'harvix' | 'aasa' | 'netcredit';
  at: number;
  amount: Cents;
  /** Its status in words. */
  label: Record<Language, string>;
}

export type ApplicationSource = (books: Books, account: Account) => Application[];

/**
 * Another lender needs only a function here that gives its records as Applications; sorting and
 * paging work on the joined list.
 */
const SOURCES: ApplicationSource[] = [ownApplications, lenderApplications];

export const applicationForm = ({ id, provider, at, amount, label }: Application, reader: Language) => ({
  id,
  provider,
  external_status_label: label[reader],
  created_at: timeText(at),
  amount: toText(amount),
});

/** The user's applications to all lenders, the newest first. */
export function applications(operator: Operator) {
  operator
    .service('laravel-wallet')
    .user('/wallet/loans/applications/index', anything, ({ account, ...request }) => {
      // Sorted only after joining, as the sources come one after the other. Of two applications
      // made at the same moment, the one with the higher id comes first, so that pages keep a
      // steady order.
      const all = SOURCES.flatMap((source) => source(operator, account)).sort(
        (one, other) => other.at - one.at || other.id - one.id,
      );
      return { data: page(request, all, (one) => applicationForm(one, language(request.context))) };
    });
}
