/*
 * Tests the games shop through its requests, from the search to paying, price alerts and refunds.
 * Each test that needs an operator gets its own from `setUp`, so orders and money don't carry
 * over. The helpers act as the app's user or press the operator's buttons, and money is judged by
 * the wallet's balance before and after.
 */
import { operatorAt } from '../../operatorAt';
import { HOUR } from '../../shared/clock';
import { balance, holder, toCents } from '../../shared/ledger';
import { noticesOf } from '../../shared/messages';
import { motifs } from '../../shared/pictures/draw';
import { GROUPS, isPreorder, PRODUCTS } from './catalogue';
import { alertsOf } from './products';

/**
 * The clock starts at a fixed moment, and `wait` moves it on, so hours pass without real waiting.
 */
async function setUp() {
  const { time, state, anna, piotr, operator, post, logIn } = operatorAt('2026-03-09T12:00:00Z');
  // Binds a login to the requests, so that one test can ask as two users.
  const as =
    (signature: string) =>
    async (path: string, body: object = {}) =>
      (await post(`/games-and-software/api/wallet${path}`, body, signature)).body;
  const ask = as(await logIn(anna.mobilePhone));
  const shown = async (productId: number) => (await ask('/products/show', { productId })).data;
  return {
    state,
    ask,
    askAsPiotr: as(await logIn(piotr.mobilePhone)),
    shown,
    // Sends back the product just as it was shown, its price included, which is what lets a test
    // buy at an outdated price. `more` goes beside the products, for a provider or a discount.
    buy: (product: object, more = {}) => ask('/orders/buy', { products: [{ ...product, qty: 1 }], ...more }),
    order: async (orderId: number) => (await ask('/orders/show', { orderId })).data,
    press: (address: string, answer = '') =>
      operator.request(address, { method: 'POST', body: new URLSearchParams({ answer }) }),
    funds: () => balance(state, holder(anna), 'PLN'),
    wait: (ms: number) => void (time.now += ms),
  };
}

test('every product has a cover that can be drawn, and a group in which it can be found', () => {
  // The first price is the current one here, as no state has changed it. Comparing the list
  // itself, not its length, makes a failure name the products.
  const lost = PRODUCTS.filter(
    (product) =>
      !motifs()[product.motif] || !GROUPS.some(([, , holds]) => holds(product, product.firstPrice)),
  );
  expect(lost).toEqual([]);
});

test('a search needs no accents, and passes every filter', async () => {
  const { ask } = await setUp();
  // Sorted by name, so the expected lists don't depend on the sales figures.
  const names = async (query: string, name = '') =>
    (await ask(`/products/get?limit=100${query}`, { name })).data.data.map((row: any) => row.name).sort();
  // The words come in another order and case than in the title, and without its accent.
  expect(await names('&tags=dlc', 'latarnikow WYSPA')).toEqual(['Wyspa Latarników: Nowy Rozdział']);
  // The encoded part reads "Point & click", and the comma means either genre will do. All three
  // titles contain "or": Borsuk, Orbita, Sektor.
  expect(await names('&genre=Point%20%26%20click,FPS&tags=dlc', 'or')).toEqual([
    'Detektyw Borsuk: Nowy Rozdział',
    'Orbita Kruka: Nowy Rozdział',
    'Sektor Rdzy: Nowy Rozdział',
  ]);
  expect(await names('&tags=prepaid&platform=Other&priceFrom=24.99&priceTo=50.')).toEqual([
    'Klub Gracza, 1 miesiąc',
    'Sakiewka 1500 dukatów',
  ]);
  // Prepaid cards are all region free, which is region 3, so asking for 1 and 2 leaves none.
  expect(await names('&tags=prepaid&regionId=1,2')).toEqual([]);
});

test('a lowered price is told to who waits for it, and the old one buys nothing', async () => {
  const { state, shown, buy, press, funds } = await setUp();
  const [alert] = alertsOf(state);
  // Both are taken before the price drops: the product still carries the old price, and the
  // balance is the one to compare with.
  const [old, before] = [await shown(alert.productId), funds()];
  await press(`/operator/games/alerts/${alert.id}`);
  expect(noticesOf({ state })[0]).toMatchObject({
    owner: alert.owner,
    text: { en: ['Price alert', expect.any(String)] },
  });
  expect(await buy(old)).toMatchObject({ code: 1024 });
  await buy(await shown(alert.productId));
  // Also shows that the refused purchase took no money.
  expect(before - funds()).toBe(alert.price);
});

// Each row holds a name, the buttons pressed, the time waited first, and the status and number of
// keys expected. The first two rows press a second button to show that the first answer stands. An
// hour leaves the order open, while after three hours paying is too late.
test.each([
  ['paid', ['pay', 'refuse'], 0, 'completed', 1],
  ['refused', ['refuse', 'pay'], 0, 'canceled', 0],
  ['left open', [], HOUR, 'processing', 0],
  ['paid too late', ['pay'], 3 * HOUR, 'canceled', 0],
])('an order by PayPal that is %s', async (_name, answers, delay, status, keys) => {
  const { shown, buy, order, press, funds, wait, askAsPiotr } = await setUp();
  const before = funds();
  const { orderId, payment_link } = (await buy(await shown(2), { provider: 'paypal' })).data;
  wait(delay);
  for (const answer of answers) await press(payment_link, answer);
  const now = await order(orderId);
  // The balance stays the same in every case, since an order by PayPal doesn't touch the wallet.
  expect([now.status, now.products[0].keys.length, funds()]).toEqual([status, keys, before]);
  // An order is shown to its buyer only.
  expect(await askAsPiotr('/orders/show', { orderId })).toMatchObject({ status: 'error' });
});

test('a pre-order waits for its key, and a refund gives back what was paid, once', async () => {
  const { shown, buy, order, press, funds } = await setUp();
  const before = funds();
  const product = await shown(PRODUCTS.find(isPreorder)!.id);
  const { orderId } = (await buy(product, { discount_code_id: 3 })).data;
  // The discount with the id 3 takes 5.00 off the price shown.
  expect(before - funds()).toBe(toCents(product.ourPrice)! - 5_00);
  expect(await order(orderId)).toMatchObject({
    status: 'processing',
    is_paid: true,
    products: [{ keys: [] }],
  });
  // The second refund and the late delivery must change nothing: no money twice, and no key for a
  // refunded order.
  for (const answer of ['refund', 'refund', 'deliver'])
    await press(`/operator/games/orders/${orderId}`, answer);
  expect(await order(orderId)).toMatchObject({ status: 'refunded', products: [{ keys: [] }] });
  // Exactly the reduced price came back; the full one would leave 5.00 too much.
  expect(funds()).toBe(before);
});
