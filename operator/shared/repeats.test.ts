import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf } from './callerOf';
import { systemClock } from './clock';

test('a payment that the network repeats is made once, and answered each time', async () => {
  const state = newState(systemClock);
  let operator = createOperator({ state });
  const anna = await callerOf(operator).logIn('48600100200');
  const pay = async (key: string, amountOperation = 7.13) => {
    const path = '/laravel-wallet/api/wallet/user-operations/send-transfer-to-user-with-app';
    const transfer = { mobilePhone: '600100300', amountOperation, title: 'Lody' };
    return (await callerOf(operator).post(path, transfer, anna, { 'Idempotency-Key': key })).body;
  };
  expect(await Promise.all([pay('one'), pay('one'), pay('two')])).toEqual(Array(3).fill({ sent: true }));

  // Who never saw the answer may ask again after the operator has been started anew.
  operator = createOperator({ state: JSON.parse(JSON.stringify(state)) });
  expect(await pay('one')).toEqual({ sent: true });
  // Another payment isn't the one that was answered.
  expect(await pay('one', 9.99)).toMatchObject({ data: { field: 'Idempotency-Key' } });

  const { bookings } = await (await operator.request(`/operator/books/${anna.split(':')[0]}`)).json();
  const amounts = bookings.map(({ amount }: { amount: number }) => amount);
  expect(amounts.filter((amount: number) => [713, 999].includes(amount))).toEqual([713, 713]);
});

async function setUp() {
  const state = newState(systemClock);
  const operator = createOperator({ state });
  const { post, logIn } = callerOf(operator);
  const [anna, piotr] = [await logIn('48600100200'), await logIn('48600100300')];
  const send = async (from: string, amountOperation: number, key: string) => {
    const path = '/laravel-wallet/api/wallet/user-operations/send-transfer-to-user-with-app';
    const transfer = {
      mobilePhone: from === anna ? '600100300' : '600100200',
      amountOperation,
      title: 'Lody',
    };
    return (await post(path, transfer, from, { 'Idempotency-Key': key })).body;
  };
  return { state, operator, post, anna, piotr, send };
}

test('a refusal does not stick to its key', async () => {
  const { state, anna, piotr, send } = await setUp();
  expect(await send(piotr, 900, 'one')).toEqual({ lackOfFunds: true });
  await send(anna, 100, 'help');
  state.accounts[1].status = 'active';
  expect(await send(piotr, 900, 'one')).toMatchObject({ code: 1021 });
  state.accounts[1].status = 'verified';
  expect(await send(piotr, 900, 'one')).toEqual({ sent: true });
});

test("no flood of requests, unsigned or another user's, makes the operator forget a payment", async () => {
  const { state, operator, post, anna, piotr, send } = await setUp();
  await send(anna, 7.13, 'one');
  const path = '/laravel-wallet/api/wallet/surveys/store';
  for (let count = 0; count < 1001; count++) {
    const headers = { 'Idempotency-Key': `flood ${count}` };
    await operator.request(path, { method: 'POST', headers });
    await post(path, { origin: 'flood' }, piotr, headers);
  }
  const booked = state.bookings.length;
  expect(await send(anna, 7.13, 'one')).toEqual({ sent: true });
  expect(state.bookings).toHaveLength(booked);
}, 30_000);
