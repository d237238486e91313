import type { Html } from './frame';
import type { Operator } from './http';
import type { Account } from './state';

export type Language = 'pl' | 'en';

/** The demo users who can log in: the first two are verified and have money, Zofia has neither. */
interface DemoUsers {
  anna: Account;
  piotr: Account;
  zofia: Account;
}

/** Gives the demo users something to find. It runs after their history and leaves their balances as they are. */
export type Demo = (books: Pick<Operator, 'state' | 'clock'>, users: DemoUsers) => void;

/** A part of the operator's page, with its heading; nothing while there is nothing to do. */
export type Section = (operator: Operator, reader: Language) => Html | '';

/** What one feature of the app needs of the operator. */
export interface Area {
  /** Each adds the routes of one service, or pages. */
  routes: ((operator: Operator) => void)[];
  demos?: Demo[];
  sections?: Section[];
  /** Titles of its terms, by the name under which "/operator/documents/" serves them. */
  documents?: Record<string, Record<Language, string>>;
}
