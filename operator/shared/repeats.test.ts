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
