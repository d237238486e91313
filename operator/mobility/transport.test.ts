/*
 * Checks the public transport tickets from outside, by posting requests to an operator whose clock
 * the test moves by hand. Each test calls setUp for a fresh operator with two logged-in users,
 * then makes reservations and purchases and compares the answers, the money spent and the tickets
 * at hand.
 */
import { operatorAt } from '../operatorAt';
import { MINUTE } from '../shared/clock';
import { balance, holder } from '../shared/ledger';

async function setUp() {
  const { time, state, anna, piotr, operator, post, logIn } = operatorAt('2026-03-09T12:00:00Z');
  const [his, hers] = [await logIn(piotr.mobilePhone), await logIn(anna.mobilePhone)];
  // Asks as the first user unless another signature is given. It hands back the result or else the
  // error, so a test can match a refusal's code directly.
  const ask = async (name: string, body: object = {}, signature = his) => {
    const answer = (await post(`/mobilet-prod/api/wallet/${name}`, body, signature)).body;
    return answer.return ?? answer.error;
  };
  // Makes a real reservation and returns the body for buying one ticket of it; tests override
  // single fields to spoil it.
  const order = async (providerId: number, ticketId: number) => {
    const { reservation } = await ask('public-transport/reserve-ticket', { providerId, ticketId });
    return { reservationId: reservation.id, price: reservation.ticket.price, quantity: 1 };
  };
  const start = balance(state, holder(piotr), 'PLN');
  return {
    operator,
    ask,
    hers,
    order,
    buy: (body: object, signature?: string) => ask('public-transport/buy-ticket', body, signature),
    atHand: async () => (await ask('public-transport/fetch-active-tickets')).tickets.length,
    spent: () => start - balance(state, holder(piotr), 'PLN'),
    pass: (minutes: number) => void (time.now += minutes * MINUTE),
  };
}

test("a reservation is paid once, and its tickets are nobody else's and end by the clock", async () => {
  const { ask, hers, order, buy, atHand, spent, pass } = await setUp();
  const two = { ...(await order(1, 101)), quantity: 2 };
  expect(await buy(two, hers)).toMatchObject({ code: 1001 });
  // Two tickets at 3.40 make the 6.80 checked below. The reservation stays stored after the
  // purchase, so the repeated one reaches pay with the same order name and is refused there.
  const [ticketId] = (await buy(two)).ticketIds;
  expect(await buy(two)).toMatchObject({ code: 1095 });
  expect([spent(), await atHand()]).toEqual([6_80, 2]);
  expect(await ask('public-transport/fetch-ticket', { ticketId }, hers)).toMatchObject({ code: 1001 });
  pass(20);
  expect(await atHand()).toBe(0);
});

// After the name come the carrier, the ticket kind, the fields to override, the minutes to wait
// before buying, and the expected code. The line of one space is trimmed to nothing and so counts
// as missing.
test.each([
  ['another price', 1, 101, { price: 1 }, 0, 1024],
  ['six tickets', 1, 101, { quantity: 6 }, 0, 900],
  ['no line', 3, 301, { line: ' ' }, 0, 900],
  ['no document', 1, 112, {}, 0, 900],
  ['a reservation that is over', 2, 201, {}, 3, 1202],
])('a purchase with %s is refused', async (_, providerId, ticketId, wrong, minutes, code) => {
  const { order, buy, atHand, spent, pass } = await setUp();
  const body = { ...(await order(providerId, ticketId)), ...wrong };
  pass(minutes);
  expect(await buy(body)).toMatchObject({ code });
  // A refusal must leave neither a charge nor a ticket behind.
  expect([spent(), await atHand()]).toEqual([0, 0]);
});

test('a carrier refuses who has let a reservation go, and nobody else, for two minutes', async () => {
  const { ask, hers, pass } = await setUp();
  await ask('public-transport/providers-locks/register-exceeded-input-time', {
    providerId: 2,
    lockType: 'qrscan',
  });
  const reserve = (signature?: string) =>
    ask('public-transport/reserve-ticket', { providerId: 2, ticketId: 201 }, signature);
  expect(await reserve()).toMatchObject({ code: 1201 });
  expect(await reserve(hers)).toHaveProperty('reservation');
  // At exactly two minutes no seconds are left, so the lock is already over.
  pass(2);
  expect(await reserve()).toHaveProperty('reservation');
});

test("the temporary password opens the ticket operator's site for a quarter of an hour", async () => {
  const { operator, ask, pass } = await setUp();
  const { internalId, code } = await ask('mobilet/generate-tmp-code-for-account');
  const logIn = async (password: string) =>
    (
      await operator.request('/operator/ticket-site', {
        method: 'POST',
        body: new URLSearchParams({ login: internalId, password }),
      })
    ).status;
  expect([await logIn(code), await logIn('guess')]).toEqual([200, 401]);
  pass(15);
  expect(await logIn(code)).toBe(401);
});
