/*
 * Holds several talks with the help desk and checks that each is shown only to the one it belongs
 * to: a logged-in user is known by the signature, a visitor by the id that the first answer gave.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';

test('everybody reads his own talk with the help desk only', async () => {
  const clock = { time: Date.UTC(2026, 2, 9), now: () => clock.time };
  const operator = createOperator({ clock, state: newState(clock) });
  const post = async (path: string, body: object, signature = 'stand-in:stand-in-secret') => {
    const headers = { Authorization: `Basic ${btoa(signature)}`, 'Content-Type': 'application/json' };
    const answer = await operator.request(path, { method: 'POST', headers, body: JSON.stringify(body) });
    return (await answer.json()).data;
  };
  const logIn = async (mobilePhone: string) => {
    const { uuid, token } = await post('/laravel-wallet/api/users/demo-login', { mobilePhone });
    return `${uuid}:${token}`;
  };
  const talk = '/help-chat/api/messages';
  const [anna, piotr] = [await logIn('48600100200'), await logIn('48600100300')];

  await post(`${talk}/store`, { text: 'From Anna' }, anna);
  const { visitor } = await post(`${talk}/store`, { text: 'From a visitor' });
  // A missing id turns into this word when put into a string; the request with `{}` below must not
  // find this talk.
  await post(`${talk}/store`, { text: 'To all who have no name yet', visitor: 'undefined' });
  // Anna sent one text, but two messages are expected five seconds later, one of them unread;
  // moving the clock by hand saves the wait.
  clock.time += 5000;
  expect(await post(`${talk}/index`, {}, anna)).toMatchObject({ messages: [{}, {}], unread: 1 });
  expect(await post(`${talk}/index`, { isOpen: true }, anna)).toMatchObject({ unread: 0 });
  expect(await post(`${talk}/index`, { visitor })).toMatchObject({ messages: [{}, {}], unread: 1 });
  // Piotr with the visitor's id, a request with no id, and an invented id: each finds an empty
  // talk.
  for (const [body, signature] of [[{ visitor }, piotr], [{}], [{ visitor: 'UserId: 1' }]] as const) {
    expect(await post(`${talk}/index`, body, signature)).toMatchObject({ messages: [], unread: 0 });
  }
});
