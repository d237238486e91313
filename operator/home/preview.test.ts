/*
 * Runs the home features end to end against an operator with freshly seeded state, mostly through
 * signed requests like those of the app. `setUp` gives each test its own state and a frozen clock,
 * so no test sees another's changes. Tests find operations by their seeded titles, so renaming one
 * in the seed breaks them. Several tests depend on the order of their requests, which is why these
 * are awaited one after another.
 */
import { Hono } from 'hono';
import { PDFPage } from 'pdf-lib';
import german from '../../src/i18n/dictionaries/de.json';
import japanese from '../../src/i18n/dictionaries/jp.json';
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf } from '../shared/callerOf';
import { typeName } from './typeName';

/**
 * Months count from 0 here, so this is 9 March 2026, 11:00 UTC, the day that the evidence test
 * asks about.
 */
const NOW = Date.UTC(2026, 2, 9, 11);

async function setUp() {
  const clock = { now: () => NOW };
  const state = newState(clock);
  const operator = createOperator({ clock, state });
  const { post, logIn } = callerOf(operator);
  const [anna, piotr] = state.accounts;
  const signature = await logIn(anna.mobilePhone);
  // Signed as Anna, the first seeded account. Requests as someone else go through `post` with a
  // signature of their own.
  const ask = (service: string, path: string, body = {}) =>
    post(`/${service}/api/wallet${path}`, body, signature);
  // Takes Anna's latest line with that title. The `!` only quiets the type checker: an unknown
  // title gives undefined and fails where it is used.
  const line = (title: string) =>
    state.operations.findLast((one) => one.owner === anna.uuid && one.title === title)!;
  return { operator, post, logIn, anna, piotr, ask, line };
}

test('a split moves spending between categories, within the amount, and its removal moves it back', async () => {
  const { post, logIn, piotr, ask, line } = await setUp();
  const { uuid } = line('Pamiątki');
  const budget = async () => (await ask('budget', '/expenses/show')).body.data;
  const detail = async () => (await ask('laravel-wallet', '/user-operations/show', { uuid })).body.data;
  const add = async (amount: string, other = {}) => {
    // `other` is spread last so that a test can replace a single field and keep the rest valid.
    const position = { operationUuid: uuid, groupName: 'payments', categoryName: 'Taxes', amount, ...other };
    return (await ask('wallet', '/operation/category/add', position)).status;
  };
  const before = await budget();

  // The array's awaits run from left to right, so each call sees the splits before it. After
  // 30.10, adding 8.07 would make 38.17 and is refused, as is zero, while 8.06 brings the sum to
  // exactly 38.16.
  expect([await add('30.10'), await add('8.07'), await add('0'), await add('8.06')]).toEqual([
    200, 400, 400, 200,
  ]);
  expect(await add('1', { operationUuid: line('Kino').uuid })).toBe(400);
  // Fuel is sent here with the group `payments`, while `longHistory` files it under
  // `car_and_transport`.
  expect(await add('1', { operationUuid: line('Kurs pływania').uuid, categoryName: 'Fuel' })).toBe(400);
  const { categories, sumAmountFromCategories } = await detail();
  expect(sumAmountFromCategories).toBe('38.16');
  expect(categories).toMatchObject([{ category: 'Taxes', amount: '30.10' }, { amount: '8.06' }]);
  const after = await budget();
  // The total stays put since splitting only moves money. The old category is gone from the list
  // because nothing is left in it, so `spending` gives it no place.
  expect(after.current_amount).toBe(before.current_amount);
  expect(after.expenses).toContainEqual({ category: 'Taxes', amount: 38.16 });
  expect(after.expenses).not.toContainEqual(expect.objectContaining({ category: 'Entertainment other' }));

  // Piotr is logged in properly but doesn't own the split, so his removal has to fail and leave
  // both splits for Anna to remove below.
  const stranger = await logIn(piotr.mobilePhone);
  const { uuid: first } = categories[0];
  expect((await post('/wallet/api/wallet/operation/category/remove', { uuid: first }, stranger)).status).toBe(
    400,
  );
  for (const position of categories)
    await ask('wallet', '/operation/category/remove', { uuid: position.uuid });
  expect(await budget()).toEqual(before);
});

// Covers both directions of a request, weighted language lists, and `ja`, which is served from the
// dictionary named `jp`. An unknown language, or one written like a path, falls back to English.
test.each([
  ['incomingTransferRequestWithApp', 'pl', 'Prośba o przelew'],
  ['outgoingTransferRequestWithApp', 'en', 'Transfer request sent'],
  ['incomingTransferRequestWithApp', 'de', german.transfer_request],
  ['outgoingTransferAny', 'de-AT,de;q=0.9', german.transfer],
  ['moneyRelease', 'ja', japanese.operation],
  ['moneyRelease', 'xx', 'Released funds'],
  ['moneyRelease', '../more/en', 'Released funds'],
])('%s is named for a reader of %s', async (type, language, name) => {
  // `typeName` reads the language from a request context, so a one-route app is made just to
  // supply a real one.
  const answer = await new Hono()
    .get('/', (context) => context.text(typeName(type, context)))
    .request('/', { headers: { 'Accept-Language': language } });
  expect(await answer.text()).toBe(name);
});

test('a cancelled payment is no expense any more', async () => {
  const { ask, line } = await setUp();
  const spent = async () => {
    const { body } = await ask('wallet', '/operations/evidence', {
      dateFrom: '2026-03-09',
      dateTo: '2026-03-09',
    });
    // Rounding to whole cents clears floating-point remainders, so that `toBe` can compare
    // exactly.
    return Math.round(body[0].expenses.amount * 100);
  };
  const before = await spent();
  await ask('laravel-wallet', '/user-operations/cancel', { uuid: line('Kurs pływania').uuid });
  // Cancelling makes the operation void, and `totalsOf` then leaves out its whole cost of 120.00.
  expect(await spent()).toBe(before - 120_00);
});

test('a confirmation needs both ids, and tells a payment from what is none', async () => {
  const { operator, anna, piotr, line } = await setUp();
  // The text inside a finished PDF is hard to read back, so the words are caught as they are
  // drawn. The spy still calls the real method, and is cleared before each read so that texts of
  // an earlier document don't mix in.
  const drawText = jest.spyOn(PDFPage.prototype, 'drawText');
  const read = async (user: string, title: string) => {
    drawText.mockClear();
    const { status } = await operator.request(
      `/wallet/api/wallet/pdf/confirmation-payment/${user}/${line(title).uuid}`,
    );
    return status === 200 ? drawText.mock.calls.map(([text]) => text).join('\n') : status;
  };
  const paid = await read(anna.uuid, 'Kino');
  // `[^]*` also matches line breaks, so this checks the order as well: the amount, then Piotr,
  // then Anna.
  expect(paid).toMatch(/32,00 zł[^]*Piotr Zieliński[^]*Anna Nowak/);
  expect(paid).not.toContain('nie jest dowodem');
  expect(await read(anna.uuid, 'Kurs pływania')).toContain('nie jest dowodem');
  // The line is Anna's, so her operation's uuid with Piotr's user id must find nothing.
  expect(await read(piotr.uuid, 'Kino')).toBe(404);
});

test('wrong PINs at the identity question and at the login are counted together', async () => {
  const { post, anna, ask } = await setUp();
  const check = async (pin: string) => (await ask('laravel-wallet', '/users/pin/check', { pin })).body;
  const { uuid, unique_token } = (
    await post('/laravel-wallet/api/users/check-by-phone', { mobilePhone: anna.mobilePhone })
  ).body.data;
  const logIn = async (pin: string) =>
    (await post('/laravel-wallet/api/users/login', { user_uuid: uuid, unique_token, pin })).body;

  expect(await check('1234')).toEqual({ status: 'ok' });
  // Three wrong PINs at the identity question make the wrong login below the fourth, which shows
  // that both places add to one counter.
  for (const pin of ['0001', '0002', '0003']) await check(pin);
  expect(await logIn('0004')).toMatchObject({ code: 1022, data: { count_enter_incorrect_pin: 4 } });
  // The order matters: the fifth wrong PIN brings the block, and after it even the correct PIN is
  // refused with 1025 in both places.
  expect([await check('0005'), await check('1234'), await logIn('1234')]).toMatchObject(
    Array(3).fill({ code: 1025 }),
  );
});
