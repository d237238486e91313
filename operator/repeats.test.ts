import { createOperator } from './createOperator';

test('a payment that the network repeats is made once, and answered each time', async () => {
  const operator = createOperator();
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

  const pay = (key: string) =>
    post(
      '/laravel-wallet/api/wallet/user-operations/send-transfer-to-user-with-app',
      { mobilePhone: '600100300', amountOperation: 7.13, title: 'Lody' },
      { ...sign(`${data.uuid}:${data.token}`), 'Idempotency-Key': key },
    );
  expect(await Promise.all([pay('one'), pay('one'), pay('two')])).toEqual(Array(3).fill({ sent: true }));

  const { bookings } = await (await operator.request(`/operator/books/${data.uuid}`)).json();
  expect(bookings.filter(({ amount }: { amount: number }) => amount === 713)).toHaveLength(2);
});
