/*
 * Runs the assistants' routes against a whole operator made anew for each test. A helper logs one
 * user in, reads the ids that the stream asks for, and returns callers for signed posts and for
 * the stream, so the tests state only what differs. They cover who the stream serves, how
 * questions are counted against the day's limit, and how often a plan can be paid.
 */
import { createOperator } from '../../createOperator';
import { callerOf } from '../../shared/callerOf';

async function lena() {
  const operator = createOperator();
  const { post, logInThrough } = callerOf(operator);
  const signed = await logInThrough('google', 'lena.vogel@example.com');
  const ask = (path: string, body = {}) => post(path, body, signed);
  const { uuid, user_id } = (await ask('/laravel-wallet/api/wallet/users/show')).body.data;
  // The wish is spread last, so a test can override any field, even the token or the user id.
  const stream = (wish: object) => {
    const own = { roomid: 'r', uuid_user: uuid, user_id, chat_id: 4, lang: 'en', token: 'stand-in-stream' };
    const data = encodeURIComponent(JSON.stringify({ ...own, type: 'history_room', ...wish }));
    return operator.request(`/chat-stream/api/chat_node?data=${data}`);
  };
  return { operator, uuid, ask, stream };
}

test('the stream serves nobody without its token, or who has logged out', async () => {
  const { ask, stream } = await lena();
  expect((await stream({})).status).toBe(200);
  expect((await stream({ token: 'guessed' })).status).toBe(401);
  expect((await stream({ user_id: 4 })).status).toBe(401);
  // Same request as the first one, so only the ended login can turn 200 into 401.
  await ask('/laravel-wallet/api/wallet/users/logout');
  expect((await stream({})).status).toBe(401);
});

test('a repeated question counts once, and the eleventh of a day is refused', async () => {
  const { ask, stream } = await lena();
  const question = (id: number) => stream({ type: 'message', text: 'Why?', question_id: String(id) });
  // Eleven requests, but id 1 comes twice, so ten exchanges are stored. The bodies can be
  // cancelled unread, because a question is recorded before its answer starts to stream.
  for (const id of [1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]) await (await question(id)).body?.cancel();
  expect(await (await question(11)).text()).toContain('"code":"limit"');
  expect((await ask('/chat/api/plans/index')).body.data.queries_used).toBe(10);
});

test('a plan is paid once, however many pages and presses there are', async () => {
  const { operator, uuid, ask } = await lena();
  const link = () => ask('/stripe/api/create-payment-link', { planId: 2 });
  const [one, other] = [await link(), await link()].map(({ body }) => body.data.payment_link);
  // Both links were made while the plan was unpaid. The second press finds an answered checkout,
  // and the third finds a fresh checkout but a paid plan, so neither books anything.
  for (const page of [one, one, other]) await operator.request(page, { method: 'POST', body: 'answer=pay' });
  const { bookings, balance } = await (await operator.request(`/operator/books/${uuid}`)).json();
  expect(bookings.filter(({ to }: { to: string }) => to === 'fees')).toMatchObject([{ amount: 19_00 }]);
  expect(balance).toEqual({ PLN: 0 });
  expect((await link()).body.code).toBe(1074);
});
