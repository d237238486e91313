/*
 * Checks parking, discount codes and toll tickets through the operator's own requests, with a
 * clock that the tests move by hand. The helpers log Anna in, wrap the address of each service and
 * measure her spending as the drop in her PLN balance since the start, so a full refund brings it
 * back to 0. Toll requests need a token that is fetched from the wallet first, and Piotr gets one
 * of his own to try his luck with Anna's ticket.
 */
import { operatorAt } from '../operatorAt';
import { DAY, MINUTE, timeText } from '../shared/clock';
import { balance, holder, sums } from '../shared/ledger';

async function setUp() {
  const { time, state, anna, piotr, post, logIn } = operatorAt('2026-03-09T13:00Z');
  const funds = () => balance(state, holder(anna), 'PLN');
  const start = funds();
  const signature = await logIn(anna.mobilePhone);
  const wallet = async (path: string, body = {}, as = signature) =>
    (await post(`/laravel-wallet/api/wallet/${path}`, body, as)).body;
  const parking = async (path: string, body = {}) =>
    (await post(`/mobilet-prod/api/wallet/parking/${path}`, body, signature)).body;
  const tollsOf = async (as: string) => {
    // The signature is exchanged for a token here; the toll requests then go out with an empty
    // signature and this header.
    const Authorization = `Bearer ${(await wallet('etoll/token', {}, as)).data.token}`;
    return (path: string, body = {}) => post(`/etoll-prod/api${path}`, body, '', { Authorization });
  };
  const [tolls, othersTolls] = [await tollsOf(signature), await tollsOf(await logIn(piotr.mobilePhone))];
  return { time, state, spent: () => start - funds(), wallet, parking, tolls, othersTolls };
}

async function setUpParking() {
  const given = await setUp();
  const licensePlateId = (await given.parking('license-plates')).return.licensePlates[0].id;
  // Kraków, Podstrefa A: 9_00 an hour makes 4_50 for 30 minutes, and the city adds a fee of 50.
  const choice = { tariffId: 103, subareaId: 3001, duration: 30, licensePlateId };
  const { parkingTicket } = (await given.parking('test-buy-parking-ticket', choice)).return;
  return { ...given, choice, parkingTicket };
}

test('a parking ticket costs what was calculated, is the only one, and ends by the clock', async () => {
  const { time, spent, parking, choice, parkingTicket } = await setUpParking();
  const buy = (change = {}) =>
    parking('buy-parking-ticket', { parkingTicket: { ...parkingTicket, ...change } });
  const deletePlate = async () => (await parking('license-plates/destroy', choice)).return;
  // 1 + 50 isn't 5_00. A changed price is refused in `error`, unlike the codes below, which come
  // within `return`.
  expect((await buy({ price: 1 })).error.code).toBe(1024);
  // Subarea 1003 has summer prices while Gdańsk charges the standard ones, so it isn't sold.
  expect((await buy({ tariffId: 101, subareaId: 1003 })).return.errorCode).toBe(103);
  // 13:00Z is 14:00 by Polish winter time, and the ticket lasts 30 minutes.
  expect((await buy()).return.parkingTicket.validTo).toBe('2026-03-09 14:30:00');
  expect((await buy()).return.errorCode).toBe(101);
  expect(spent()).toBe(4_50 + 50);
  expect((await deletePlate()).errorCode).toBe(112);
  // Exactly the end of the ticket, which no longer counts as parked.
  time.now += 30 * MINUTE;
  expect((await parking('fetch-parking-ticket-active')).return.errorCode).toBe(102);
  expect((await deletePlate()).positive).toBe(true);
});

test('a code that is bound to one kind is unknown to the check and the payment of others', async () => {
  const { spent, wallet, parking, parkingTicket } = await setUpParking();
  const check = (code: string, operation_type: string) =>
    wallet('discount-codes/check-code', { code, operation_type, price: '5.00' });
  expect([(await check('BONY10', 'parking')).code, (await check('PARKUJ', 'talvek')).code]).toEqual([
    520, 520,
  ]);
  const [vouchers, own] = [(await check('BONY10', 'talvek')).data, (await check('PARKUJ', 'parking')).data];
  expect((await parking('buy-parking-ticket', { parkingTicket, ...vouchers })).error.code).toBe(520);
  await parking('buy-parking-ticket', { parkingTicket, ...own });
  // Half of 5.00, the fee included: `fixed_price` is in whole złoty, `spent` in cents.
  expect([own.fixed_price, spent()]).toEqual([2.5, 2_50]);
});

test('a toll ticket is paid once and refunded once, by its owner and before its start', async () => {
  const { time, state, spent, tolls, othersTolls } = await setUp();
  const car = { plate_number: 'WX 1234', country_of_registration: 'PL', type: 2 };
  const tickets = `/vehicles/${(await tolls('/vehicles', car)).body.data.id}/tickets`;
  const compute = async (ahead: number) => {
    const ticket_start_at = timeText(time.now + ahead).slice(0, 16);
    const trip = { ticket_start_at, motorway: 'A2', start_junction_id: 205, end_junction_id: 200 };
    return (await tolls(`${tickets}/pre-paid`, trip)).body.data;
  };
  // One after the other, since each answer depends on what the earlier actions did to the ticket.
  const statuses = async (id: number, ...actions: string[]) => {
    const all = [];
    for (const action of actions) all.push((await tolls(`${tickets}/${id}/${action}`)).status);
    return all;
  };
  const PAY = 'pre-paid/pay';
  expect((await compute(-6 * DAY)).message).toMatch(/termin/);

  // Both start in a minute. The first is paid and refunded before that; the second is paid once
  // the start has come, when a refund is too late.
  const [first, second] = [await compute(MINUTE), await compute(MINUTE)];
  expect(first).toMatchObject({ price: 9.9, length_of_route: 99.015 });
  expect(await statuses(first.id, 'refund', PAY, PAY)).toEqual([400, 200, 400]);
  expect((await othersTolls(`${tickets}/${first.id}/refund`)).status).toBe(400);
  expect(spent()).toBe(9_90);
  expect(await statuses(first.id, 'refund', 'refund', PAY)).toEqual([200, 400, 400]);
  expect(spent()).toBe(0);

  time.now += MINUTE;
  expect(await statuses(second.id, PAY, 'refund')).toEqual([200, 400]);
  // What remains spent is the second ticket, and the ledger's PLN still adds up to 0 after two
  // payments and a refund.
  expect([spent(), sums(state).PLN]).toEqual([9_90, 0]);
});
