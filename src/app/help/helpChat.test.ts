/*
 * Checks how the talk in the store and the result of `sendToHelpChat` follow from the operator's
 * answers, from malformed ones to none at all. `answer` sets what requests get back, and some
 * tests let `fetch` fail instead.
 */
import { answerAll } from '#/test/answers';
import { useNotices } from '../services/notices';
import { sendToHelpChat, useHelpChat } from './helpChat';

const answer = (body: unknown) => answerAll(200, JSON.stringify(body));

test.each([
  ['nothing', null],
  ['no data', {}],
  ['no messages', { data: { unread: 1 } }],
  ['null messages', { data: { messages: null } }],
])('an answer with %s leaves the talk as it was, and the message counts as not sent', async (_what, body) => {
  const message = { id: 1, text: 'Hello', isMine: true };
  // Gives the talk one message to lose. The `null` beside it must not end up in the store.
  answer({ data: { messages: [null, message], unread: 0 } });
  expect(await sendToHelpChat('Hello')).toBe(true);
  answer(body);
  expect(await sendToHelpChat('Hello again')).toBe(false);
  expect(useHelpChat.getState().messages).toEqual([message]);
});

test.each([
  ['has arrived', [{ id: 7, text: 'Help!', isMine: true }], true],
  ['has not', [], false],
])('when no answer comes, the talk tells whether the message %s', async (_what, messages, hasArrived) => {
  useNotices.setState({ failure: null });
  answer({ data: { messages } });
  // Fails one request, the sending. The reading of the talk that follows gets the answer set
  // above, which decides whether the message counts as arrived.
  jest.mocked(fetch).mockRejectedValueOnce(new Error('The connection was lost'));
  expect(await sendToHelpChat('Help!')).toBe(hasArrived);
  expect(useNotices.getState().failure === null).toBe(hasArrived);
});

test('a message whose answer got lost is sent again as the same one', async () => {
  jest.mocked(fetch).mockRejectedValue(new Error('The connection was lost'));
  await sendToHelpChat('Help!');
  await sendToHelpChat('Help!');
  const keys = jest
    .mocked(fetch)
    .mock.calls.filter(([address]) => String(address).endsWith('/store'))
    .map(([, request]) => (request!.headers as Record<string, string>)['Idempotency-Key']);
  // Both sendings must carry the same key. The filter has left out the requests that read the talk
  // in between.
  expect(keys.slice(-2)).toEqual([keys.at(-1), keys.at(-1)]);
});
