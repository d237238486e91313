/*
 * Keeps a talk with the help desk for each user or visitor and answers every stored message with a
 * fixed text. Question and answer are saved together, the answer dated two seconds ahead, and
 * reading hides what isn't due yet, so no timer is needed.
 */
import { z } from 'zod';
import { language, type Operator } from '../shared/http';
import { nextId } from '../shared/ledger';
import { newToken } from '../shared/secrets';
import { part } from '../shared/state';

interface Message {
  id: number;
  at: number;
  text: string;
  isMine: boolean;
  isRead: boolean;
}

const ANSWER = {
  pl: 'Dziękujemy za wiadomość. To pokazowy portfel, więc odpisujemy automatycznie.',
  en: 'Thank you for your message. This is a demonstration wallet, so the answer comes by itself.',
};

/** How long the help desk types. */
const TYPING = 2_000;

/** The talks with the help desk: of users, and of visitors who haven't logged in. */
export function helpChat({ state, clock, service }: Operator) {
  const talks = part<Record<string, Message[]>>(state, 'helpChat', () => ({}));
  const desk = service('help-chat');
  const visitor = z.string().min(1).max(100).optional();

  const shown = (owner: string, isOpen: boolean) => {
    const messages = (talks[owner] ?? []).filter(({ at }) => at <= clock.now());
    // Runs before the unread count, so an open chat reports 0. Answers not yet due stay unread.
    if (isOpen) for (const message of messages) message.isRead = true;
    return {
      messages: messages.map(({ id, text, isMine }) => ({ id, text, isMine })),
      unread: messages.filter(({ isRead }) => !isRead).length,
    };
  };
  // The prefixes keep both kinds apart: a visitor named 'UserId: 1' gets the key 'Visitor: UserId:
  // 1'.
  const ownerOf = (account: { id: number } | undefined, name = '') =>
    account ? `UserId: ${account.id}` : `Visitor: ${name}`;

  desk.either(
    '/messages/index',
    z.object({ visitor, isOpen: z.boolean().optional() }),
    ({ account, body }) => ({ data: shown(ownerOf(account, body.visitor), Boolean(body.isOpen)) }),
  );

  desk.either(
    '/messages/store',
    z.object({ visitor, text: z.string().trim().min(1).max(1000) }),
    ({ account, body, context }) => {
      // A visitor without a name gets a token, returned below, and has to send it again to see
      // this talk.
      const name = account ? undefined : (body.visitor ?? newToken());
      const owner = ownerOf(account, name);
      const talk = (talks[owner] ??= []);
      const at = clock.now();
      talk.push({ id: nextId(state), at, text: body.text, isMine: true, isRead: true });
      talk.push({
        id: nextId(state),
        at: at + TYPING,
        text: ANSWER[language(context)],
        isMine: false,
        isRead: false,
      });
      return { data: { ...shown(owner, true), visitor: name } };
    },
  );
}
