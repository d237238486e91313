/*
 * Checks that the talks of two users, a visitor and nameless callers stay apart, and that the
 * desk's answer arrives later and unread, on a clock moved by hand.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf } from '../shared/callerOf';

test('everybody reads their own talk with the help desk only', async () => {
  const clock = { time: Date.UTC(2026, 2, 9), now: () => clock.time };
  const caller = callerOf(createOperator({ clock, state: newState(clock) }));
  const post = async (...request: Parameters<typeof caller.post>) =>
    (await caller.post(...request)).body.data;
  const talk = '/help-chat/api/messages';
  const [anna, piotr] = [await caller.logIn('48600100200'), await caller.logIn('48600100300')];

  await post(`${talk}/store`, { text: 'From Anna' }, anna);
  const { visitor } = await post(`${talk}/store`, { text: 'From a visitor' });
  // If a missing name were pasted into the key as text, nameless callers would read this talk; the
  // empty body below shows that they don't.
  await post(`${talk}/store`, { text: 'To all who have no name yet', visitor: 'undefined' });
  // Longer than the desk types, so the answers are due.
  clock.time += 5000;
  expect(await post(`${talk}/index`, {}, anna)).toMatchObject({ messages: [{}, {}], unread: 1 });
  expect(await post(`${talk}/index`, { isOpen: true }, anna)).toMatchObject({ unread: 0 });
  expect(await post(`${talk}/index`, { visitor })).toMatchObject({ messages: [{}, {}], unread: 1 });
  for (const [body, signature] of [[{ visitor }, piotr], [{}], [{ visitor: 'UserId: 1' }]] as const) {
    expect(await post(`${talk}/index`, body, signature)).toMatchObject({ messages: [], unread: 0 });
  }
});
