/*
 * Exercises gift cards and shop cashback through the app's API and the operator's own forms. Both
 * users are logged in against one shared state, so a sale to one is felt by the other. The tests
 * watch real balances and the cashback limit rather than answers alone, which shows that a refused
 * or repeated action moves no money.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf } from '../shared/callerOf';
import { balance, holder } from '../shared/ledger';
import { purchases } from './cashback/purchases';

async function setUp() {
  // Months count from zero, so this is 9 March 2026, 11:00 UTC. The clock stands still, which
  // makes dates such as a code's last day predictable.
  const clock = { now: () => Date.UTC(2026, 2, 9, 11) };
  const state = newState(clock);
  const operator = createOperator({ clock, state });
  const { post, logIn } = callerOf(operator);
  const [anna, piotr] = await Promise.all(
    state.accounts.slice(0, 2).map(async (account) => {
      // The signature stays in this closure, so each user's ask acts as that user only.
      const signature = await logIn(account.mobilePhone);
      return {
        ask: async (path: string, body = {}) =>
          (await post(`/laravel-wallet/api/wallet${path}`, body, signature)).body,
        money: () => balance(state, holder(account), 'PLN'),
        configs: account.configs,
      };
    }),
  );
  // A URLSearchParams body is sent as a form, just as the operator's pages send theirs.
  const send = (address: string, fields = {}) =>
    operator.request(address, { method: 'POST', body: new URLSearchParams(fields) });
  return { state, anna, piotr, send };
}

test('the last code of a card is sold once, shown to its buyer only, and a delivery brings more', async () => {
  const { anna, piotr, send } = await setUp();
  const buy = (user: typeof anna) =>
    user.ask('/user-operations/send-transfer-to-cards-services', { cardServiceId: 5 });
  // The purchase returns the id of the code sold, while the later show request expects it under
  // the name cardServiceId.
  const { cardServiceStockId: cardServiceId } = await buy(anna);
  const before = piotr.money();
  expect(await buy(piotr)).toMatchObject({ status: 'error', code: 1000 });
  expect(piotr.money()).toBe(before);
  // Card 5 stands at index 4; it stays in the catalogue when sold out and is only marked as
  // unavailable.
  expect((await piotr.ask('/cards-services/index')).data[4]).toMatchObject({ id: 5, available: false });

  const show = (user: typeof anna) => user.ask('/cards-services-stocks/show', { cardServiceId });
  expect((await show(anna)).data).toMatchObject({ status: 'sent', code_valid_to: '2027-03-09' });
  expect(await show(piotr)).toMatchObject({ status: 'error', data: null });

  // One delivery is enough for the purchase refused above to go through.
  await send('/operator/gift-cards/5/deliver');
  expect(await buy(piotr)).toMatchObject({ sent: true });
});

const ADDRESS = { email: 'a@example.com', city: 'Gdańsk', street: 'Długa', house: '1' };

// The last two columns are cents: what Anna has gained straight after the purchase, and after the
// shop's answers. Item 5 goes beyond her limit, so its 144.95 arrives only on confirmation.
test.each([
  ['within the limit, confirmed', 1, 'confirmed', 9_45, 9_45],
  ['within the limit, returned', 1, 'returned', 9_45, 0],
  ['beyond the limit, confirmed', 5, 'confirmed', 0, 144_95],
  ['beyond the limit, returned', 5, 'returned', 0, 0],
])('the cashback of a purchase %s', async (_name, item, answer, atOnce, inTheEnd) => {
  const { state, anna, send } = await setUp();
  const before = anna.money();
  // The limit is kept as a decimal amount; rounding gives whole cents that can be compared with
  // the balance.
  const limit = () => Math.round(Number(anna.configs.cashback_user_current_limit_amount) * 100);
  const limitBefore = limit();
  const { data: link } = await anna.ask('/discounts/clicks/store', { discount_uuid: 'szprycha' });
  const form = { ...ADDRESS, order: crypto.randomUUID() };

  // The item's number goes into the path, in front of the link's query. Both presses carry the
  // same order id, and cashback must be counted once.
  for (let press = 0; press < 2; press++) await send(link.replace('?', `/${item}?`), form);
  expect([anna.money() - before, limitBefore - limit()]).toEqual([atOnce, atOnce]);

  // Only the first answer may count. After "returned", a late "confirmed" must not pay, and after
  // "confirmed", a late "returned" must not take the money back.
  for (const word of [answer, 'confirmed', 'returned'])
    await send(`/operator/cashback/${purchases(state)[0].id}`, { answer: word });
  // Whatever the answer, the limit ends where it began, as a settled purchase no longer occupies
  // it.
  expect([anna.money() - before, limit()]).toEqual([inTheEnd, limitBefore]);
});

test('a purchase earns nothing without a link, or with that of another shop', async () => {
  const { state, anna, send } = await setUp();
  const known = purchases(state).length;
  const { data: link } = await anna.ask('/discounts/clicks/store', { discount_uuid: 'szprycha' });
  // The first round has no click at all; the second carries a click made for szprycha to dymek.
  for (const query of ['', new URL(link).search]) {
    const answer = await send(`/operator/shops/dymek/0${query}`, { ...ADDRESS, order: crypto.randomUUID() });
    // The shop thanks the customer all the same, so only the unchanged number of purchases shows
    // that nothing was earned.
    expect(answer.headers.get('Location')).toContain('/thanks');
  }
  expect(purchases(state)).toHaveLength(known);
});
