/*
 * Answers the assistants' chat as server-sent events and serves their referral page. A request
 * carries all its data in one query parameter, which is parsed, checked for its token and matched
 * to a logged-in user before anything is sent. The events are then worked out in full, and a new
 * question is stored with its answer at that point. Streaming only plays the finished list, ending
 * with the closing event.
 */
import { html } from 'hono/html';
import { streamSSE } from 'hono/streaming';
import { z } from 'zod';
import { timeText } from '../../shared/clock';
import { frame } from '../../shared/frame';
import { anything, type Operator, Refusal, wrongField } from '../../shared/http';
import type { Account } from '../../shared/state';
import { ASSISTANTS, preparedAnswer } from './answers';
import { askedToday, planOf, talker } from './records';

const TOKEN = 'stand-in-stream';
/**
 * In milliseconds, so an answer of 100 words takes about 3.5 seconds.
 */
const BETWEEN_WORDS = 35;
/**
 * Ends each stream that runs to its end, also an empty history or a refused question.
 */
const LAST = { close: 'yes' };

const common = {
  roomid: z.string().max(40),
  uuid_user: z.string(),
  user_id: z.coerce.number(),
  chat_id: z.coerce.number().int().min(1).max(ASSISTANTS),
  lang: z.string(),
  token: z.string(),
};
/**
 * The type decides the shape: only a message must bring a text and the id of its question.
 */
const request = z.discriminatedUnion('type', [
  z.object({ ...common, type: z.enum(['history_room', 'history_messages']) }),
  z.object({
    ...common,
    type: z.literal('message'),
    text: z.string().min(1).max(500),
    question_id: z.string().max(40),
  }),
]);

function read(data: string) {
  try {
    // Missing data, broken JSON and a wrong field all end in the same refusal.
    return request.parse(JSON.parse(data));
  } catch {
    throw wrongField('data');
  }
}

/**
 * Title, label of the code and note, taken apart by position, so both languages must keep this
 * order.
 */
const REFERRALS = {
  pl: [
    'Program poleceń',
    'Twój kod',
    'To strona zastępcza. Tu serwis asystentów pokazuje nagrody za polecenia.',
  ],
  en: [
    'Referral programme',
    'Your code',
    "This page is a stand-in. Here the assistants' service shows the rewards for referrals.",
  ],
};

/** The assistants' own server: rooms, messages and answers as server-sent events, and its referral page. */
export function chatStream(operator: Operator) {
  const { state, clock, service } = operator;
  const node = service(['chat-stream', 'chat-stream-dev']);

  /** Its requests carry no login, so it serves only who has one at the wallet now. */
  const userOf = (uuid: string, userId: number): Account => {
    const account = state.accounts.find((one) => one.uuid === uuid && one.userId === userId);
    // One login of the user is enough, whichever it is. After the last one ends, the same ids get
    // 401.
    if (!account || !Object.values(state.sessions).some((one) => one.uuid === uuid))
      throw new Refusal(401, null, 401);
    return account;
  };

  const eventsFor = (account: Account, wish: z.output<typeof request>): object[] => {
    const { exchanges } = talker(state, account);
    const own = exchanges.filter(({ chatId }) => chatId === wish.chat_id);
    // The room is looked up within the chosen assistant, so the same room id under another
    // assistant is a different conversation.
    const inRoom = own.filter(({ roomId }) => roomId === wish.roomid);

    if (wish.type === 'message') {
      // A repeated id in the same room gets its stored answer again. It skips the limit, so it
      // works even when the day's questions are used up.
      let exchange = inRoom.find(({ id }) => id === wish.question_id);
      if (!exchange) {
        // Checked before the question is stored: with ten asked on the free plan, 10 >= 10 refuses
        // the eleventh.
        if (askedToday(operator, account) >= planOf(operator, account).questionsADay)
          return [{ is_error: 1, code: 'limit' }];
        const { question_id: id, chat_id: chatId, roomid: roomId, text: question } = wish;
        // The number of earlier questions in the room picks the answer, so the first gets turn 0.
        // It must be taken before the push.
        const answer = preparedAnswer(chatId, inRoom.length, wish.lang === 'pl' ? 'pl' : 'en');
        exchange = { id, chatId, roomId, at: clock.now(), question, answer };
        exchanges.push(exchange);
      }
      const message_uuid = `${exchange.id}-answer`;
      // Splits after each space and keeps it: "Take a map" becomes "Take ", "a " and "map". Joined
      // in order, the pieces give the answer back exactly, and their shared id marks them as one
      // message.
      return exchange.answer.split(/(?<= )/).map((text) => ({ message_uuid, text }));
    }
    if (wish.type === 'history_messages')
      return inRoom.flatMap(({ id, question, answer }) => [
        { message_uuid: id, author: 'user', text: question },
        { message_uuid: `${id}-answer`, author: 'bot', text: answer },
      ]);
    // A room is named by its first question; the newest comes first.
    return own
      .filter((exchange) => exchange === own.find(({ roomId }) => roomId === exchange.roomId))
      .reverse()
      .map(({ id, at, question, roomId }) => ({
        message_uuid: id,
        timestamp: timeText(at).slice(0, 16),
        text: question,
        roomid: roomId,
      }));
  };

  node.open('GET /chat_node', anything, ({ query, context }) => {
    const wish = read(query.data);
    if (wish.token !== TOKEN) throw new Refusal(401, null, 401);
    // Worked out before the stream opens, so a refusal still goes out with its own status and not
    // inside a stream that has begun with 200.
    const events = [...eventsFor(userOf(wish.uuid_user, wish.user_id), wish), LAST];
    return streamSSE(context, async (stream) => {
      for (const event of events) {
        // Only answers are paced; histories go out at once.
        if (wish.type === 'message') await stream.sleep(BETWEEN_WORDS);
        // Checked after the pause, since the reader may have left during it.
        if (stream.aborted) return;
        await stream.writeSSE({ data: JSON.stringify(event) });
      }
    });
  });

  node.open('GET /a/token_index', anything, ({ query, context }) => {
    // A missing user id becomes NaN, which equals no number, so it is refused like a wrong one.
    const { id } = userOf(query.uuid_user, Number(query.user_id));
    const [title, code, note] = REFERRALS[query.lang === 'pl' ? 'pl' : 'en'];
    // Padded to four digits: id 7 gives CHAT-0007, and a longer id is shown whole.
    const card = html`<div class="card">${code}<p class="big">CHAT-${String(id).padStart(4, '0')}</p></div>`;
    return context.html(frame(title, html`<h1>${title}</h1>${card}<p class="soft">${note}</p>`));
  });
}
