import { z } from 'zod';
import type { KeptFile } from '../../shared/files';
import type { Cents } from '../../shared/ledger';
import type { Picture } from '../../shared/pictures';
import { type Account, part, type State } from '../../shared/state';

/** What a user keeps, and can throw into a bin. */
export interface Item {
  id: number;
  owner: string;
  at: number;
  binnedAt?: number;
}

export interface Mail extends Item {
  /** Empty where the sender gave no name. */
  sender: string;
  senderEmail: string;
  subject: string;
  /** As it came, HTML too. */
  content: string;
  isRead: boolean;
}

export interface MailReply extends Item {
  /** A copy: the reply outlives the mail. */
  to: Pick<Mail, 'sender' | 'senderEmail' | 'subject'>;
  content: string;
}

export interface PaymentData {
  recipient: string;
  address: string;
  accountNumber: string;
  title: string;
  amount: Cents;
}

export interface Invoice extends PaymentData {
  service: string;
  dueAt: number;
}

export interface Document extends Item {
  name: string;
  type: string;
  /** An upload, or what the operator's own file is made from when it is asked for. */
  source: { file: KeptFile } | { invoice: Invoice } | { picture: Picture };
  /** The mail that has brought it. */
  mailId?: number;
  /** Of an attachment, which is no bill and stands in no list of bills. */
  operationId?: number;
  /** What it was paid with. */
  payment?: PaymentData & { at: number };
}

export const mails = (state: State) => part<Mail[]>(state, 'billMails', () => []);
export const replies = (state: State) => part<MailReply[]>(state, 'billReplies', () => []);
export const documents = (state: State) => part<Document[]>(state, 'documents', () => []);

export const invoiceOf = ({ source }: Document) => ('invoice' in source ? source.invoice : undefined);

export const billsAddress = ({ id }: Account) => `rachunki${id}@zelvora.example`;

const kept = <Kept extends Item>(items: Kept[], { uuid }: Account) =>
  items.filter(({ owner, binnedAt }) => owner === uuid && !binnedAt);

export const unreadMails = (state: State, account: Account) =>
  kept(mails(state), account).filter(({ isRead }) => !isRead).length;

export const unpaidBills = (state: State, account: Account) =>
  kept(documents(state), account).filter((document) => invoiceOf(document) && !document.payment).length;

/** "2026-03-09 13:05:00": unlike the wallet's other services, these keep their times in UTC. */
export const utcText = (time: number) => new Date(time).toISOString().slice(0, 19).replace('T', ' ');

export const byIds = z.object({ ids: z.array(z.number().int()) });
