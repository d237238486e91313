/*
 * Tests that a request repeated under one `Idempotency-Key` acts once and reads the kept answer.
 * Each test builds its own operator and state through `setUp`, sends requests, and then looks at
 * the state itself, since a replayed answer looks like a fresh one. Bookings and operations show
 * what was really done, and `state.parts.answers` shows what is kept of it.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf, KEY } from './callerOf';
import { systemClock } from './clock';

const TRANSFER = '/laravel-wallet/api/wallet/user-operations/send-transfer-to-user-with-app';

async function setUp() {
  const state = newState(systemClock);
  const operator = createOperator({ state });
  const { post, logIn } = callerOf(operator);
  const [anna, piotr] = [await logIn('48600100200'), await logIn('48600100300')];
  // The key doubles as `Request-Id` unless another is given. A word such as "one" becomes NaN as a
  // number, so it never counts as later than a kept one.
  const send = async (from: string, amountOperation: number, key: string, id = key) => {
    const mobilePhone = from === piotr ? '600100200' : '600100300';
    const transfer = { mobilePhone, amountOperation, title: 'Lody' };
    return (await post(TRANSFER, transfer, from, { 'Idempotency-Key': key, 'Request-Id': id })).body;
  };
  return { state, operator, post, logIn, anna, piotr, send };
}

test('what is done under a key is done once, for a new login, a changed form and a new start too', async () => {
  const { state, logIn, anna, send } = await setUp();
  const booked = state.bookings.length;
  // The first two overlap: the second has to wait for the first to end and then read its answer.
  // Only "one" and "two" book, hence two more bookings for three answers.
  const answers = await Promise.all([
    send(anna, 7.13, 'one'),
    send(anna, 7.13, 'one', 'again'),
    send(anna, 5, 'two'),
  ]);
  expect(answers).toEqual(Array(3).fill({ sent: true }));
  expect(state.bookings).toHaveLength(booked + 2);
  const again = await logIn('48600100200');

  // A copy by way of JSON holds only what a state file could, so the new operator must find the
  // answers there and not in memory.
  const kept = JSON.parse(JSON.stringify(state));
  const restarted = createOperator({ state: kept });
  const replayed = async (body: object, signature: string) => {
    const headers = { Authorization: `Basic ${btoa(signature)}`, 'Idempotency-Key': 'one' };
    const answer = await restarted.request(TRANSFER, { method: 'POST', headers, body: JSON.stringify(body) });
    expect(await answer.json()).toEqual({ sent: true });
    return answer.headers.get('Idempotent-Replayed');
  };
  // The same transfer with its fields in another order. The last case even changes the amount, and
  // still reads the answer of 7.13, because the key decides and not the body.
  const transfer = { title: 'Lody', amountOperation: 7.13, mobilePhone: '600100300' };
  for (const [body, signature] of [
    [transfer, anna],
    [transfer, again],
    [{ ...transfer, amountOperation: 9.99 }, again],
  ] as const)
    expect(await replayed(body, signature)).toBe('one');
  expect(kept.bookings).toHaveLength(booked + 2);
});

test('who ends their own login by what they do may still repeat it', async () => {
  const { post, anna } = await setUp();
  const leave = () =>
    post('/laravel-wallet/api/wallet/users/logout', {}, anna, { 'Idempotency-Key': 'leave' });
  // After the first call the signature belongs to no account. The answer is found again because
  // its name is worked out anew once the logout is done, and because the search goes through the
  // answers of all signers.
  const [first, second] = [await leave(), await leave()];
  expect(first.status).toBe(200);
  expect(second).toEqual(first);
});

test('a refusal does not stick to its key', async () => {
  const { state, post, anna, piotr, send } = await setUp();
  const topUp = async (amount: string) =>
    (await post('/dotpay/api/create-payment-link', { amount }, anna, { 'Idempotency-Key': 'top-up' })).body;
  expect([(await topUp('9000')).status, (await topUp('20')).status]).toEqual(['dotpayError', 'ok']);
  // Each try needs a higher `Request-Id` than the refusal kept before it: 2 is later than 1, and 3
  // later than 2. With "1" again, the old lack of funds would be read back.
  expect(await send(piotr, 900, 'one', '1')).toEqual({ lackOfFunds: true });
  await send(anna, 100, 'help');
  state.accounts[1].status = 'active';
  expect(await send(piotr, 900, 'one', '2')).toMatchObject({ code: 1026 });
  state.accounts[1].status = 'verified';
  expect(await send(piotr, 900, 'one', '3')).toEqual({ sent: true });
});

test('what was taken back since is done by a later request, not by one from before', async () => {
  const { state, post, anna } = await setUp();
  const OPERATIONS = '/laravel-wallet/api/wallet/user-operations';
  const ask = (id: number) =>
    post(
      `${OPERATIONS}/send-transfer-request-to-user-with-app`,
      { title: 'Kino', amountOperation: 35, mobilePhone: '600100300' },
      anna,
      { 'Idempotency-Key': 'cinema', 'Request-Id': String(id) },
    );
  const open = () =>
    state.operations.filter(({ title, status }) => title === 'Kino' && status === 'forAcceptance');
  // The step from 9 to 11 shows that ids are compared as numbers: as text, "11" would come before
  // "9" and be taken for an earlier request.
  for (const id of [2, 9, 11]) {
    await ask(id);
    await ask(id + 1);
    expect(open()).toHaveLength(2);
    const [{ uuid }] = open();
    await post(`${OPERATIONS}/reject-transfer-request-to-user-with-app`, { uuid }, anna);
    // With 9 done and rejected, a late 8 or a second 9 reads the old answer and opens nothing.
    // Only 11, in the next round, asks anew.
    for (const earlier of [id - 1, id]) await ask(earlier);
    expect(open()).toEqual([]);
  }
});

test('answers are kept sealed, in bounds, and out of reach for the floods of others', async () => {
  const { state, post, anna, piotr, send } = await setUp();
  await send(anna, 7.13, 'one');
  const booked = state.bookings.length;
  const login = { mobilePhone: '48600100200' };
  const { data } = (
    await post('/laravel-wallet/api/users/demo-login', login, undefined, { 'Idempotency-Key': 'login' })
  ).body;
  const kept = () => JSON.stringify(state.parts.answers);
  expect(kept()).not.toContain(data.token);

  for (let count = 0; count < 200; count++)
    await post('/laravel-wallet/api/wallet/user-operations/search', {}, piotr, {
      'Idempotency-Key': `flood ${count}`,
    });
  // Each signer may keep 200,000 characters of sealed text; the rest leaves room for names, other
  // fields and the other signers.
  expect(kept().length).toBeLessThan(250_000);
  expect(await send(anna, 7.13, 'one')).toEqual({ sent: true });
  // The answer alone would be the same for a second transfer, so the count of bookings proves that
  // it was replayed.
  expect(state.bookings).toHaveLength(booked);
});

test('who has no login is kept in bounds too, whatever they sign and count with', async () => {
  const { state, post } = await setUp();
  const act = (count: number) =>
    post('/laravel-wallet/api/wallet/user-actions/store', [], undefined, {
      // One key can be written in many ways.
      Authorization: `Basic ${btoa(KEY)}${'='.repeat(count)}`,
      'Idempotency-Key': `flood ${count}`,
      'Request-Id': '1'.repeat(10_000),
    });
  const kept = () => state.parts.answers as object;
  expect((await act(1)).status).toBe(200);
  // Counted after the first request, so that the place shared by all without a login is already
  // there and must stay the only one.
  const signers = Object.keys(kept()).length;
  for (let count = 2; count < 100; count++) await act(count);
  expect(Object.keys(kept())).toHaveLength(signers);
  expect(JSON.stringify(kept()).length).toBeLessThan(100_000);
});
