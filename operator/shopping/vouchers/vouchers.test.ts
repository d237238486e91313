/*
 * Drives the voucher endpoints by HTTP as two logged-in users and checks answers, codes and money.
 * Each test calls `setUp` for itself, then acts through the helpers bound to one user's signature,
 * so the same request can be tried by an owner and by a stranger. Money is read from the ledger as
 * the difference from a starting balance, in cents. Many expectations await several calls inside
 * one array: they run from left to right, and their order is part of the test.
 */
import { operatorAt } from '../../operatorAt';
import { DAY } from '../../shared/clock';
import { balance, holder, sums } from '../../shared/ledger';
import type { Account } from '../../shared/state';
import { addCode, voucherOffers } from './records';

async function setUp() {
  const { time, state, operator, post, logIn } = operatorAt('2026-03-09T13:00Z');
  const userOf = async (account: Account) => {
    const signature = await logIn(account.mobilePhone);
    // Takes the service first and the path later, so `offers('/search')` posts to
    // `/talvek-services/api/search`. Only the body comes back, which is why refusals are told
    // apart by their `code`.
    const ask =
      (service: string) =>
      async (path: string, body = {}) =>
        (await post(`/${service}/api${path}`, body, signature)).body;
    // Read once, before the test buys anything, so `spent` doesn't depend on how much the account
    // holds at the start.
    const start = balance(state, holder(account), 'PLN');
    return {
      ...account,
      offers: ask('talvek-services'),
      stocks: ask('talvek-services-stocks'),
      talvek: ask('talvek'),
      wallet: ask('laravel-wallet'),
      spent: () => start - balance(state, holder(account), 'PLN'),
      // The id travels in the path as base64: 12 becomes "MTI=". Only the HTTP status matters
      // here, 200 for the holder and 404 for others.
      pdfStatus: async (id: number) =>
        (
          await operator.request(`/talvek/api/wallet/talvek-services-stocks/pdf/${btoa(String(id))}`, {
            headers: { Authorization: `Basic ${btoa(signature)}` },
          })
        ).status,
    };
  };
  const offer = (title: string) => voucherOffers(state).find((one) => one.title === title)!;
  return {
    time,
    state,
    operator,
    offer,
    anna: await userOf(state.accounts[0]),
    piotr: await userOf(state.accounts[1]),
  };
}

test('the search knows words without accents, distances and prices', async () => {
  const { anna } = await setUp();
  const titles = async (body: object) =>
    (await anna.offers('/search', body)).data.data.map(({ _source }: any) => _source.title);
  expect(await titles({ search: 'SWICIE balonem' })).toEqual(['Lot balonem']);
  // The same word is searched three ways: the city alone leaves the cruise out, and a radius of 25
  // brings it in. The balloon flight needs no radius.
  expect(await titles({ search: 'zatoce', city: 'Gdańsk' })).toEqual([]);
  expect(await titles({ search: 'zatoce', city: 'Gdańsk', radius: 25 })).toEqual(['Rejs po zatoce']);
  expect(await titles({ search: 'balonem', city: 'Gdańsk' })).toEqual(['Lot balonem']);
  expect(await titles({ sort: 'price_asc', limit: 2 })).toEqual(['Kawa i ciastko', 'Deser lodowy']);
});

test('a voucher costs what it costs that day, and an offer sells no more codes than it has', async () => {
  const { anna, offer, time, state } = await setUp();
  const buy = (title: string, more = {}) =>
    anna.stocks('/buy', { talvekServiceId: offer(title).id, ...more });
  // 62_10 is 62.10 in cents. `priceOf` compares the end of a discount with the clock, so moving
  // `time.now` is enough to change a price.
  await buy('Wieczór we dwoje', { discount_code_id: 4 });
  expect(anna.spent()).toBe(62_10);
  time.now += 31 * DAY;
  await buy('Wieczór we dwoje');
  expect(anna.spent()).toBe(62_10 + 89_00);

  // Adds one code to the stock, so the first purchase takes it and the second gets 1021. The sum
  // below shows that the refused one cost nothing.
  addCode(state, offer('Premiera z twórcami'));
  expect([(await buy('Premiera z twórcami')).status, (await buy('Premiera z twórcami')).code]).toEqual([
    'ok',
    1021,
  ]);
  expect(anna.spent()).toBe(62_10 + 89_00 + 60_00);
});

test('a gift changes hands once, and leaves the giver nothing to use', async () => {
  const { anna, piotr, offer } = await setUp();
  const { id } = (await anna.stocks('/buy', { talvekServiceId: offer('Lot balonem').id })).data;
  const named = { talvekServiceStockId: id };
  const before = (await anna.stocks('/show', named)).data;
  expect([(await piotr.stocks('/show', named)).code, await piotr.pdfStatus(id)]).toEqual([1001, 404]);

  // Gives the refusal's code if there is one, otherwise the status, so one value tells both
  // outcomes.
  const give = async (mobilePhone: string, by = anna) => {
    const { code, status } = await by.stocks('/give', { ...named, mobilePhone, message: 'Leć!' });
    return code ?? status;
  };
  expect([await give(anna.mobilePhone), await give('48600100400')]).toEqual([1001, 1001]);
  // Giving again to the same person is answered with "ok", while another receiver, or the receiver
  // passing it on, gets 1002.
  expect([await give(piotr.mobilePhone), await give(piotr.mobilePhone)]).toEqual(['ok', 'ok']);
  expect([await give('48600100600'), await give(anna.mobilePhone, piotr)]).toEqual([1002, 1002]);

  const his = (await piotr.stocks('/history', { search: '' })).data.data[0];
  expect(his).toMatchObject({ id, received: true, receiver_user_message: 'Leć!' });
  // The gift gets a new code, so one that the giver noted down before is worth nothing afterwards.
  expect(his.code).not.toBe(before.code);
  expect(JSON.stringify(await anna.stocks('/show', named))).not.toContain(his.code);
  expect([await anna.pdfStatus(id), await piotr.pdfStatus(id)]).toEqual([404, 200]);

  const activate = async (by: typeof anna, { code, pin } = his) =>
    (await by.stocks('/approve', { id, code, pin })).status;
  // The third call uses the voucher up, so the fourth, with the same code and pin, must fail. The
  // failing calls come first to show that they leave it unused.
  expect([
    await activate(anna),
    await activate(piotr, before),
    await activate(piotr),
    await activate(piotr),
  ]).toEqual(['error', 'error', 'ok', 'error']);
});

test('an order of the web shop is paid once, by its buyer, at its price', async () => {
  const { anna, piotr, offer, operator } = await setUp();
  const ordered = await operator.request(`/operator/partners/vouchers/orders?user_uuid=${anna.uuid}`, {
    method: 'POST',
    body: new URLSearchParams({ offer: String(offer('Pizza z pieca').id), count: '2' }),
  });
  // The whole address is parsed as a query, so the path sticks to the name of the first parameter.
  // `uuid` is read correctly because it comes later.
  const control = new URLSearchParams(ordered.headers.get('Location')!).get('uuid');
  expect((await piotr.talvek('/wallet/talvek-payments/store', { control })).code).toBe(1001);
  const { data } = await anna.talvek('/wallet/talvek-payments/store', { control });
  const pay = async (amount = data.payment_amount) => {
    const { code, status } = await anna.wallet('/wallet/user-operations/send-transfer-grouped-orders', {
      amount,
      amount_before_discount: amount,
      order_id: data.order.id,
      order_number: data.order.number,
      commercial_users: data.commercial_users,
      title: 'Bony',
      discount_code_id: null,
      payment_operation_id: data.paymentOperation.id,
    });
    return code ?? status;
  };
  // A wrong amount gives 900 and leaves the order payable, and a second payment gives 1095. Two
  // vouchers at 42.50 make the 85.00 that is spent once.
  expect([await pay('0.01'), await pay(), await pay(), anna.spent()]).toEqual([900, 'ok', 1095, 85_00]);
  const rows = (await anna.stocks('/history', { search: '' })).data.data;
  expect(rows.filter((row: any) => row.talvek_service.title === 'Pizza z pieca')).toHaveLength(2);
});

test('the limit buys a voucher only at the agreed price and with the consents', async () => {
  const { anna, piotr, offer, state } = await setUp();
  const { id, shop } = offer('Manicure');
  const terms = async (user: typeof anna) =>
    (await user.wallet('/wallet/talvek/can-buy-in-installments', { shop_uuid: shop, value: '110.00' })).data
      .offer;
  expect([(await terms(anna)).length, (await terms(piotr)).length]).toEqual([0, 1]);

  const left = async () => (await piotr.wallet('/wallet/loans/limit/info')).data.limit.limit_dostepny;
  const before = await left();
  const buy = (more = {}, user = piotr) =>
    user.wallet('/wallet/talvek/buy-in-installments', {
      talvekServiceId: id,
      value: '110.00',
      agreements: ['contract', 'voucher_terms'],
      ...more,
    });
  // Each call breaks one condition: the price, the consents, then a user to whom no terms were
  // offered.
  const refusals = [await buy({ value: '90' }), await buy({ agreements: ['contract'] }), await buy({}, anna)];
  expect(refusals.map(({ code }) => code)).toEqual([900, 900, 1021]);
  expect((await buy()).status).toBe('ok');
  // The limit pays, so the wallet's balance stays as it was and the ledger still sums to zero.
  // Rounding removes the floating-point remainder of the subtraction.
  expect([Math.round(before - (await left())), piotr.spent(), sums(state).PLN]).toEqual([110, 0, 0]);
});
