import { sendToHelpChat, useHelpChat } from './helpChat';

const answer = (body: unknown) => {
  global.fetch = jest.fn(async () => ({
    status: 200,
    ok: true,
    text: async () => JSON.stringify(body),
  })) as any;
};

test.each([
  ['nothing', null],
  ['no data', {}],
  ['no messages', { data: { unread: 1 } }],
  ['null messages', { data: { messages: null } }],
])('an answer with %s leaves the talk as it was, and the message counts as not sent', async (_what, body) => {
  const message = { id: 1, text: 'Hello', isMine: true };
  answer({ data: { messages: [message], unread: 0 } });
  expect(await sendToHelpChat('Hello')).toBe(true);
  answer(body);
  expect(await sendToHelpChat('Hello again')).toBe(false);
  expect(useHelpChat.getState().messages).toEqual([message]);
});
