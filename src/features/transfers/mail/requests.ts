import type { Form } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import type { DocumentRecord } from '../documents/requests';

export interface MailHead {
  /** Empty where the sender gave no name. */
  sender: string;
  sender_email: string;
  subject: string;
}

/** A mail that has come. */
export interface EmailRecord extends MailHead {
  id: number;
  content: string | null;
  created_at: string;
  /** 0: unread. */
  read: number;
  /** What it has brought; only a mail that is asked for alone tells. */
  documents?: DocumentRecord[];
}

/** A reply of the user's. */
export interface EmailResponseRecord {
  id: number;
  /** Null when it has been deleted. */
  email: MailHead | null;
  content: string | null;
  created_at: string;
}

export type Letter = EmailRecord | EmailResponseRecord;

export const isReply = (letter: Letter): letter is EmailResponseRecord => 'email' in letter;

async function show<Shown>(client: string, id: number, body: object): Promise<Shown | undefined> {
  const answer = await DataSource.use(client).read<{ data?: Shown }>(`/show/${id}`, { body });
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

/** It counts as read from then on. */
export const loadEmail = (id: number) => show<EmailRecord>(APINames.EMAILS, id, { email_id: id });

export const loadReply = (id: number) =>
  show<EmailResponseRecord>(APINames.EMAILS_RESPONSES, id, { response_id: id });

export const sendReply = (form: Form, id: number, text: string) =>
  DataSource.use(APINames.EMAILS).save(form, `/response/${id}`, {
    name: text,
    body: { email_id: id, message: text || null },
    statusOnly: true,
  });
