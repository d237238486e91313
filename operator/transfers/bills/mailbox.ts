/*
 * Gives users the mail that came to their address for bills and the replies they wrote. Two
 * shelves supply the lists and bins, one for each kind, and the routes here add opening, counting
 * unread mail and answering. An answer is both kept in the state and sent out as mail.
 */
import { z } from 'zod';
import { anything, type Operator } from '../../shared/http';
import { nextId } from '../../shared/ledger';
import { sendMail } from '../../shared/messages';
import { requireVerified } from '../../shared/operations';
import { shownDocument } from './documents';
import {
  billsAddress,
  documents,
  type Mail,
  type MailReply,
  mails,
  replies,
  unreadMails,
  utcText,
} from './records';
import { shelf } from './shelf';

/**
 * Shared by mails and replies, as a reply keeps these three fields of the mail it answers.
 */
const shownHead = ({ sender, senderEmail, subject }: MailReply['to']) => ({
  sender,
  sender_email: senderEmail,
  subject,
});

const shownMail = (mail: Mail) => ({
  id: mail.id,
  ...shownHead(mail),
  content: mail.content,
  created_at: utcText(mail.at),
  read: Number(mail.isRead),
});

const shownReply = ({ id, to, content, at }: MailReply) => ({
  id,
  email: shownHead(to),
  content,
  created_at: utcText(at),
});

/** What comes to a user's address for bills, and what they answer. */
export function mailbox(operator: Operator) {
  const { state, clock, service } = operator;
  const [incoming, outgoing] = [service('emails'), service('emails-responses')];

  const received = shelf(operator, incoming, {
    items: () => mails(state),
    show: shownMail,
    // Tags are left out of the search, so "href" doesn't find every mail with a link. A space
    // takes their place, or words on both sides would run together.
    words: ({ sender, senderEmail, subject, content }) => [
      sender,
      senderEmail,
      subject,
      content.replace(/<[^<>]*>/g, ' '),
    ],
    // Stands beside the rows, and alone when `limit` is 0, which a user who isn't verified may ask
    // for too.
    about: (account) => ({ user_email: billsAddress(account) }),
  });

  const sent = shelf(operator, outgoing, {
    items: () => replies(state),
    show: shownReply,
    words: ({ to, content }) => [to.sender, to.senderEmail, to.subject, content],
  });

  incoming.user('/count-unread', anything, ({ account }) => ({ data: unreadMails(state, account) }));

  incoming.user('/show/:id', z.object({ email_id: z.number() }), ({ account, params, context }) => {
    const mail = received.find(account, params.id);
    // Opening is what marks a mail as read, so the unread count falls with it.
    mail.isRead = true;
    // A document that the user has binned or deleted is no longer shown with its mail.
    const brought = documents(state).filter(({ mailId, binnedAt }) => mailId === mail.id && !binnedAt);
    return { data: { ...shownMail(mail), documents: brought.map((one) => shownDocument(one, context)) } };
  });

  const answer = z.object({ email_id: z.number(), message: z.string().max(5000).nullable() });
  // A null message is kept and sent as an empty text.
  incoming.user('/response/:id', answer, ({ account, params, body }) => {
    requireVerified(account);
    const { sender, senderEmail, subject } = received.find(account, params.id);
    const content = body.message ?? '';
    // Copied, not linked, so the reply can still be shown after the mail is deleted.
    const to = { sender, senderEmail, subject };
    replies(state).push({ id: nextId(state), owner: account.uuid, at: clock.now(), to, content });
    sendMail(operator, senderEmail, `RE:${subject}`, content);
    return { status: 'ok' };
  });

  outgoing.user('/show/:id', z.object({ response_id: z.number() }), ({ account, params }) => ({
    data: shownReply(sent.find(account, params.id)),
  }));
}
