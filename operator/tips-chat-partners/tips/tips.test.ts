/*
 * Drives the tips endpoints and the wallet's payments over HTTP, with the operator's clock and
 * state in the tests' own hands. Each test calls `setUp` for itself, which logs Anna in and
 * registers her; other users come in through the `partner` it returns. The wallet is asked with
 * the login signature, the tips service with a bearer token got in exchange for that login. Most
 * expectations are status codes, and balances are read back through the same endpoints.
 */
import { operatorAt } from '../../operatorAt';
import { DAY, MINUTE } from '../../shared/clock';
import { sums } from '../../shared/ledger';
import { newTipOrder } from './paying';
import { companies } from './records';

const [ANNA, PIOTR, ZOFIA] = ['48600100200', '48600100300', '48600100600'];

async function setUp() {
  const { time, state, operator, post, logIn } = operatorAt('2026-03-09T13:00Z');

  /** Registers the user, if they may, and asks the tips service in their name. */
  const partner = async (number: string) => {
    // The signature reads `user_uuid:token`. The wallet takes it whole, while registration and the
    // token exchange want the two halves in the body.
    const signature = await logIn(number);
    const [user_uuid, token] = signature.split(':');
    const wallet = (path: string, body: object) => post(`/laravel-wallet/api/wallet${path}`, body, signature);
    const { code } = (await wallet('/twirlo/register-lbl-partner', { user_uuid, token })).body;
    const exchange = await post('/dovrin/api/v1/auth/access-token', { user_uuid, token });
    // `route` is a method and a path with one space between them. A user who was turned away gets
    // this function too, but sends "Bearer undefined". Without a `body` none is sent, and an
    // answer that isn't JSON gives an undefined body instead of throwing.
    const ask = async (route: string, body?: object) => {
      const [method, path] = route.split(' ');
      const answer = await operator.request(`/dovrin/api${path}`, {
        method,
        headers: { Authorization: `Bearer ${exchange.body.data?.token}` },
        body: JSON.stringify(body),
      });
      return { status: answer.status, body: await answer.json().catch(() => undefined) };
    };
    return { ask, wallet, registration: [code, exchange.status] };
  };
  // Taken by position, so the order of the demo companies matters here and in the balances
  // expected below.
  const [cafe, barber] = companies(state);
  return { time, state, partner, cafe, barber, anna: await partner(ANNA) };
}

test('who is not verified becomes no partner', async () => {
  const { partner } = await setUp();
  expect((await partner(ZOFIA)).registration).toEqual([1000, 422]);
  expect((await partner(PIOTR)).registration).toEqual([0, 200]);
});

test("a stranger may do nothing, and who shares a company nothing that is the owner's", async () => {
  const { partner, anna, barber } = await setUp();
  const piotr = await partner(PIOTR);
  // Anna shares the barber's company without owning it. The first code she may neither delete nor
  // reset, the second she may delete.
  const [own, tomek] = barber.codes;
  const address = {
    address: 'Długa',
    street_number: '1',
    house_number: '',
    postal_code: '80-001',
    city: 'Gdańsk',
  };
  const phone = { phone_number: '600100300' };
  // The rows run in order on one state: 'tomek' is refused as a name before the row that deletes
  // that code.
  const requests: [route: string, body: object | undefined, statusForAnna: number][] = [
    [`GET /v1/companies/${barber.id}/codes`, undefined, 200],
    [`POST /v1/companies/${barber.id}/codes`, { name: 'Ewa' }, 200],
    [`POST /v1/companies/${barber.id}/codes`, { name: 'tomek' }, 422],
    [`DELETE /v1/companies/${barber.id}/codes/${own.id}`, undefined, 403],
    [`DELETE /v1/companies/${barber.id}/codes/${tomek.id}`, undefined, 200],
    [`PUT /v1/companies/${barber.id}`, { name: 'Moja', ...phone, ...address }, 403],
    [`GET /v2/companies/${barber.id}/users`, undefined, 403],
    [`POST /v2/companies/${barber.id}/share-invitation`, phone, 403],
    [`POST /v2/companies/${barber.id}/unshare`, phone, 403],
    [
      `POST /v1/companies/${barber.id}/orders/order-starter`,
      { received_materials: true, send_materials: true },
      403,
    ],
    ['POST /v1/operations/generate-statistics', { company_id: String(barber.id), range: 'daily' }, 403],
    ['POST /v1/operations/statistics-reset', { code_ids: [own.id] }, 403],
  ];
  // Piotr asks first. As he is refused each time, Anna still finds everything in place, even the
  // code she deletes. The route stands in both arrays so that a failure names it.
  for (const [route, body, status] of requests)
    expect([route, (await piotr.ask(route, body)).status, (await anna.ask(route, body)).status]).toEqual([
      route,
      403,
      status,
    ]);
});

test("an invitation's code holds for a quarter of an hour and ten tries, and the owner can't be put out", async () => {
  const { time, state, anna, cafe } = await setUp();
  // `body` is spread last, so a call can put another number in place of the invited one.
  const ask = async (step: string, body = {}) =>
    (await anna.ask(`POST /v2/companies/${cafe.id}/${step}`, { phone_number: '600100300', ...body })).status;
  const invite = async () => {
    await ask('share-invitation');
    return { code: state.sms[0].text.slice(0, 4) };
  };

  const late = await invite();
  // Exactly fifteen minutes is already too late.
  time.now += 15 * MINUTE;
  expect(await ask('share', late)).toBe(400);

  const guessed = await invite();
  // Ten wrong tries use the invitation up, so the right code is refused as the eleventh.
  for (let tries = 0; tries < 10; tries++) await ask('share', { code: 'none' });
  expect(await ask('share', guessed)).toBe(400);
  time.now += DAY;

  const good = await invite();
  // The same code works once; sent again, it gets 400.
  expect([await ask('share', good), await ask('share', good)]).toEqual([200, 400]);
  expect([await ask('unshare', { phone_number: ANNA }), await ask('unshare')]).toEqual([400, 200]);
});

test("a tip's link is paid once, a removed code takes none, and a reset leaves other companies alone", async () => {
  const { state, partner, anna, cafe } = await setUp();
  const piotr = await partner(PIOTR);
  const ola = cafe.codes[3];
  const tip = async (operation_uuid: string, amount_operation = '7.50') =>
    (await piotr.wallet('/users-operations/dovrin/pay-for-order', { operation_uuid, amount_operation }))
      .status;
  const balances = async () =>
    (await anna.ask('GET /v2/companies')).body.data.map(
      (one: { total_balance: string }) => one.total_balance,
    );
  expect(await balances()).toEqual(['124.00', '45.00']);

  const link = newTipOrder(ola);
  // An amount of zero is refused without using the link up, since the next try with it succeeds.
  // The third is refused as paid already, and a new order for the same code goes through.
  expect([await tip(link, '0.00'), await tip(link), await tip(link), await tip(newTipOrder(ola))]).toEqual([
    400, 200, 400, 200,
  ]);
  await anna.ask(`DELETE /v1/companies/${cafe.id}/codes/${ola.id}`);
  expect(await tip(newTipOrder(ola))).toBe(400);
  // 124.00 + 2 × 7.50 = 139.00: what Ola's code took still counts after the code is gone.
  expect(await balances()).toEqual(['139.00', '45.00']);
  expect(sums(state).PLN).toBe(0);

  // Only the three remaining codes are named, yet the café's whole total falls to zero, with the
  // 15.00 from the removed one.
  await anna.ask('POST /v1/operations/statistics-reset', {
    code_ids: cafe.codes.slice(0, 3).map(({ id }) => id),
  });
  expect(await balances()).toEqual(['0.00', '45.00']);
});
