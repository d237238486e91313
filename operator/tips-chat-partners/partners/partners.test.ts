/*
 * Checks the exchange office from outside: who may open it, and what an order books. The helper
 * logs in two users and opens the page with Anna's token, so each test can set her requests
 * against Piotr's.
 */
import { createOperator } from '../../createOperator';
import { callerOf } from '../../shared/callerOf';

const WALLET = '/laravel-wallet/api/wallet';

async function annaAtTheOffice() {
  const operator = createOperator();
  const { post, logIn } = callerOf(operator);
  const [anna, piotr] = [await logIn('48600100200'), await logIn('48600100300')];
  // The signature starts with the user's uuid, followed by a colon.
  const [uuid] = anna.split(':');
  // Names Anna whoever signs, so a request signed by Piotr asks for her token and must fail.
  const tokenFor = (signer: string) =>
    post(`${WALLET}/jwt/encode`, { data: { user_uuid: uuid, currency: 'PLN' } }, signer);
  const page = `/operator/partners/exchange-office?token=${(await tokenFor(anna)).body.data}`;
  return { operator, post, anna, piotr, uuid, tokenFor, page };
}

test('the office knows a user only by their own token, and only while they are logged in', async () => {
  const { operator, post, anna, piotr, tokenFor, page } = await annaAtTheOffice();
  expect((await tokenFor(piotr)).status).toBe(400);
  expect(await (await operator.request(page)).text()).toContain('Anna Nowak');
  // One more character makes it a token that was never granted.
  expect((await operator.request(`${page}0`)).status).toBe(401);
  await post(`${WALLET}/users/logout`, {}, anna);
  expect((await operator.request(page)).status).toBe(401);
});

test('an order is paid by its owner, and a repeated "sent" is done without a second booking', async () => {
  const { operator, post, anna, piotr, uuid, page } = await annaAtTheOffice();
  const order = (amount: string) =>
    operator.request(page, { method: 'POST', body: `currency=EUR&amount=${amount}` });
  // A wrong amount is no error status: the form comes back with 200, while a placed order
  // redirects.
  for (const wrong of ['0', '-5', 'x', '10001']) expect((await order(wrong)).status).toBe(200);

  const checkout = (await order('10,5')).headers.get('Location')!;
  // Takes the order's uuid from between "checkout/" and the question mark.
  const id = /checkout\/([^?]+)/.exec(checkout)![1];
  const send = (signer: string) =>
    post(`${WALLET}/user-operations/orvane/${id}/update`, { status: 'sent' }, signer);
  expect(await send(piotr)).toMatchObject({ status: 400, body: { code: 1001, message: expect.any(String) } });
  expect([(await send(anna)).status, (await send(anna)).status]).toEqual([200, 200]);

  // 10.50 EUR at 4.3514 costs 45.69 PLN. It must be there once, though "sent" was accepted twice.
  const { bookings } = await (await operator.request(`/operator/books/${uuid}`)).json();
  expect(bookings.filter(({ to }: { to: string }) => to === 'partner:exchange-office')).toMatchObject([
    { amount: 45_69 },
  ]);
  expect((await operator.request(checkout)).headers.get('Location')).toContain('result=paid');
});
