import type { Page } from '@playwright/test';
import type { newAccount } from './login';

/** The user of one row, as whom nobody else logs in. */
export interface Buyer {
  /** Without the area code. */
  number: string;
  uuid: string;
}

/** One way to pay. Every file in `sales/` exports its flow's as `sales`, and `sales.test.ts` finds them. */
export interface Sale {
  /** Completes "paying for ...". */
  name: string;
  /** Where the buyer differs from a verified one with 1,000 PLN. */
  user?: Parameters<typeof newAccount>[1];
  /** Before the app starts: what the user must have at the operator or on the phone. */
  prepare?: (page: Page, buyer: Buyer) => Promise<unknown>;
  /** From the home screen to the last screen before the confirmation, filled in. */
  reach?: (page: Page, buyer: Buyer) => Promise<unknown>;
  /** The press that opens the confirmation from there. It is made again after going back. */
  submit: (page: Page, buyer: Buyer) => Promise<unknown>;
  /** Makes the operator quote the same anew, from where `submit` is pressed. */
  quoteAnew?: (page: Page) => Promise<unknown>;
  /** From a confirmation whose outcome nobody knows to the same thing by a new way: another one is wanted. */
  wantAnother?: (page: Page) => Promise<unknown>;
  /** The route of the confirmation, when it doesn't end in "Confirmation". */
  screen?: string;
  /** An operation's preview stands in the confirmation's place: its button asks first, and it looks the outcome up. */
  isInPreview?: boolean;
  /** What the confirmation needs before it can be confirmed; by default every consent is ticked. */
  complete?: (page: Page) => Promise<unknown>;
  /** The name of its button, when not "Confirm". */
  button?: string;
  /** The service that is asked, as the operator names it; by default "laravel-wallet". */
  service?: string;
  /** Of the request that pays, behind "/api". */
  path: string | RegExp;
  /** As the confirmation shows it, such as "45.50 PLN": all of it leaves the account, and no more. */
  price: string;
  /** Where the price is written down instead, while the account stays as it is. */
  noted?: 'borrowed' | 'asked';
  /** How the app tells of the success; by default on a finishing screen. */
  expectDone?: (page: Page) => Promise<unknown>;
}
