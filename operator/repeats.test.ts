/*
 * Sends the same payment several times, at once and after a restart, and counts in the books what
 * was really paid. The `Idempotency-Key` tells a repeat from a new payment.
 */
import { systemClock } from './clock';
import { createOperator } from './createOperator';
import { newState } from './seed';

test('a payment that the network repeats is made once, and answered each time', async () => {
  const state = newState(systemClock);
  let operator = createOperator({ state });
  const post = async (path: string, body: object, headers: object) =>
    (
      await operator.request(path, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', ...headers },
        body: JSON.stringify(body),
      })
    ).json();
  const sign = (credentials: string) => ({ Authorization: `Basic ${btoa(credentials)}` });
  const login = { mobilePhone: '48600100200' };
  const { data } = await post(
    '/laravel-wallet/api/users/demo-login',
    login,
    sign('stand-in:stand-in-secret'),
  );

  const pay = (key: string, amountOperation = 7.13) =>
    post(
      '/laravel-wallet/api/wallet/user-operations/send-transfer-to-user-with-app',
      { mobilePhone: '600100300', amountOperation, title: 'Lody' },
      { ...sign(`${data.uuid}:${data.token}`), 'Idempotency-Key': key },
    );
  // The second `one` is sent before the first is answered, so looking up finished answers alone
  // wouldn't be enough.
  expect(await Promise.all([pay('one'), pay('one'), pay('two')])).toEqual(Array(3).fill({ sent: true }));

  // Who never saw the answer may ask again after the operator has been started anew.
  operator = createOperator({ state: JSON.parse(JSON.stringify(state)) });
  // Nothing but the state came through the JSON copy, so the repeat has to be known from there.
  expect(await pay('one')).toEqual({ sent: true });
  // Another payment isn't the one that was answered.
  expect(await pay('one', 9.99)).toMatchObject({ data: { field: 'Idempotency-Key' } });

  const { bookings } = await (await operator.request(`/operator/books/${data.uuid}`)).json();
  const amounts = bookings.map(({ amount }: { amount: number }) => amount);
  // One 713 for `one` and one for `two`; a 999 would mean that the refused payment was booked.
  expect(amounts.filter((amount: number) => [713, 999].includes(amount))).toEqual([713, 713]);
});
