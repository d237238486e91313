/*
 * Puts a mail into plain words, for the name in lists and for the quote.
 */
import { plainText } from '#/ui/html/readHtml';
import { billsTime } from '../bills/billsTime';
import type { EmailRecord, MailHead } from './requests';

/**
 * Needs || and not ??, since a missing name is an empty string.
 */
export const senderName = (mail: MailHead | null): string => mail?.sender || mail?.sender_email || '';

/** What stands under a reply while it is written. */
export const quoted = (mail: EmailRecord): string =>
  [
    '...',
    billsTime(mail.created_at, 'DD.MM.YYYY HH:mm:ss').replace(/^0/, ''),
    senderName(mail),
    plainText(mail.content),
  ].join('\n');
