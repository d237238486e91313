/*
 * Runs parcels through the whole operator app, from the signed request to the ledger, with a clock
 * that the tests move by hand. Every test builds a fresh state, so money spent and parcels sent in
 * one don't show in another. The cases cover price and progress, orders that must be turned down,
 * and who may see what.
 */
import { createOperator } from '../../createOperator';
import { newState } from '../../seed';
import { callerOf } from '../../shared/callerOf';
import { HOUR, MINUTE } from '../../shared/clock';
import { balance, holder } from '../../shared/ledger';

const pack = { template: 'B', start_point: 'GDA01M', target_point: 'WAW02M' };
const receiver = { email: 'ola@example.com', phone: '600700800' };
/**
 * The sender shares the receiver's e-mail and phone, so one pattern can look for both people's
 * details on the public page.
 */
const sender = {
  ...receiver,
  first_name: 'Piotr',
  last_name: 'Żak',
  street: 'Długa',
  building_number: '1',
  city: 'Gdańsk',
  post_code: '80-001',
};

async function setUp() {
  // The clock reads this object on each call, so adding to time.now moves the app along too.
  const time = { now: Date.parse('2026-07-09T12:00Z') };
  const clock = { now: () => time.now };
  const state = newState(clock);
  const [anna, piotr] = state.accounts;
  const app = createOperator({ state, clock });
  const { post, logIn } = callerOf(app);
  const [own, others] = [await logIn(piotr.mobilePhone), await logIn(anna.mobilePhone)];
  // Piotr is the one who sends; spent compares his balance now with the one taken before any
  // order.
  const funds = () => balance(state, holder(piotr), 'PLN');
  const start = funds();
  const ask = async (path: string, body = {}, as = own) =>
    (await post(`/inpost/api/wallet/shipments/${path}`, body, as)).body;
  // Changes replace whole top-level fields, so a case that alters one part of pack has to spread
  // the rest itself.
  const send = (change = {}) => ask('create', { pack, sender, receiver, insurance: 'basic', ...change });
  const listed = async (list: string) => (await ask(list)).data.data;
  return { app, time, anna, piotr, others, ask, send, listed, spent: () => start - funds() };
}

test('a parcel costs its size and insurance less the discount, and travels by the clock', async () => {
  const { time, ask, send, listed, spent } = await setUp();
  const { id } = (await send({ discount_code_id: 3 })).data;
  // In cents: 1899 + 110 - 500 = 1509, which the list shows as 15.09.
  expect(spent()).toBe(18_99 + 1_10 - 5_00);
  expect(await listed('current')).toMatchObject([
    { external_status: 'confirmed', payment: { amount: '15.09' } },
  ]);

  // Stages are 3 minutes apart, so after 4 minutes the second has happened and the third, due at
  // 6, has not. Noon UTC in July is 14:00 in Poland, hence +02:00.
  time.now += 4 * MINUTE;
  expect((await ask(`track/${id}`)).data.tracking_details).toEqual([
    { status: 'dispatched_by_sender', datetime: '2026-07-09T14:03:00.000000+02:00' },
    { status: 'confirmed', datetime: '2026-07-09T14:00:00.000000+02:00' },
  ]);

  // Delivery is the eighth stage, due 21 minutes after the start, and 64 have now passed.
  time.now += HOUR;
  expect(await listed('current')).toEqual([]);
  expect(await listed('completed')).toMatchObject([{ id, external_status: 'delivered' }]);
});

test.each([
  ['one locker for both ends', { pack: { ...pack, target_point: 'GDA01M' } }],
  ['a locker that stands nowhere', { pack: { ...pack, target_point: 'XXX01M' } }],
  ['a size that is not sold', { pack: { ...pack, template: 'D' } }],
  ['"none" for an insurance', { insurance: 'none' }],
  ['a phone with its hyphens', { receiver: { ...receiver, phone: '600-700-800' } }],
  ['a code for parking', { discount_code_id: 7 }],
])('with %s nothing is paid or sent', async (_, change) => {
  const { send, listed, spent } = await setUp();
  expect((await send(change)).status).toBe('error');
  // An error answer alone wouldn't prove that the order stopped before the payment, so balance and
  // list are checked as well.
  expect([spent(), await listed('current')]).toEqual([0, []]);
});

test("label and tracking are its owner's, and the public page names nobody", async () => {
  const { app, anna, piotr, others, ask, send } = await setUp();
  const { id } = (await send()).data;
  // The label is requested without a signature; the owner's uuid and the parcel's id in the path
  // have to match.
  const label = (uuid: string) => app.request(`/inpost/api/wallet/shipments/downloadlabel/${uuid}/${id}`);
  expect(await (await label(piotr.uuid)).text()).toMatch(/^%PDF/);
  expect((await label(anna.uuid)).status).toBe(400);
  expect((await ask(`track/${id}`, {}, others)).status).toBe('error');

  const page = await (await app.request((await ask(`track/${id}`)).data.tracking_link)).text();
  expect(page).toContain('Gotowa do nadania');
  expect(page).not.toMatch(/Żak|600700800|ola@/);
});
