/*
 * Plays the purchase of insurance through the operator's requests, from offer to printed policy,
 * on a clock that the tests can move. The setup logs in two accounts, so that one can try to pay
 * for the other's quote. An order fetches the offers once and returns two steps, calculating and
 * paying, which share its token and can be called in any order or repeatedly.
 */
import { operatorAt } from '../operatorAt';
import { DAY } from '../shared/clock';
import { balance, holder } from '../shared/ledger';
import { policyDocument } from './documents';
import { policiesOf } from './policies';

/**
 * Both fields go together; a request with only one of them is refused.
 */
const LIFE = { mode: 'ppi', insuranceCategories: ['ZDROW'] };
/** Four days, over the night when the clocks go forward. */
const DAYS = {
  insuranceStartDate: '2026-03-27T00:00:00+01:00',
  insuranceEndDate: '2026-03-30T23:59:00+02:00',
};
const born = (...days: string[]) => ({ insuranceBirthDate: days.map((birth_date) => ({ birth_date })) });

const data = {
  first_name: 'Anna',
  last_name: 'Nowak',
  birth_date: '1990-05-14',
  type: 'private',
  pesel: '90051412343',
};
const address = { country: 'PL', post_code: '80-180', city: 'Gdańsk', street: 'Długa', house_no: '1' };
const agreements = ['OWU', 'RODO'].map((code) => ({ code, value: true }));
const HOLDER = { data, address, email: 'anna@example.com', telephone: '+48600100200', agreements };

async function setUp() {
  const { time, state, anna, piotr, operator, post, logIn } = operatorAt('2026-03-09T13:00Z');
  const [own, other] = [await logIn(anna.mobilePhone), await logIn(piotr.mobilePhone)];
  // The balance is in cents, so what was spent is compared in cents as well.
  const funds = () => balance(state, holder(anna), 'PLN');
  const start = funds();
  const ask = async (path: string, body: object, as = own) =>
    (await post(`/wallet/api/wallet/insurance/tueuropa/${path}`, body, as)).body;
  const offers = (change = {}) => ask('offer/get', { ...DAYS, ...born('1990-05-14'), ...change });

  /** The steps after the offers, for the second of them. */
  const order = async (common = {}) => {
    // The common fields go into the offer, the calculation and the payment alike, because each of
    // these requests must name the same kind of insurance.
    const { offer, insuranceToken } = (await offers(common)).data;
    const chosen = {
      insuranceQuoteId: offer[1].quote_id,
      insuranceProductId: offer[1].product_id,
      insuranceToken,
    };
    const persons = { insurancePolicyHolder: HOLDER, insuranceInsureds: [{ data }] };
    return {
      calculate: (change = {}) =>
        ask('calculation/get', { ...DAYS, ...common, ...chosen, ...persons, ...change }),
      // The default amount is the price of the second travel product for four days and one person.
      pay: (change = {}, as = own) =>
        ask(
          'status/set',
          { ...common, insuranceToken, status: 'paid', amount: 16.8, currency: 'PLN', ...change },
          as,
        ),
    };
  };
  const list = async () =>
    (await ask('list/get', { status: 'confirmed', sortBy: 'createdAt', orderBy: 'desc' })).data;
  return { time, state, operator, other, spent: () => start - funds(), offers, order, list };
}

test('the price follows days, persons and add-ons, and what cannot be insured is refused', async () => {
  const { offers } = await setUp();
  // The prices build on 4.2 for a person and day: four days cost 16.8, two persons 33.6. The first
  // add-on raises the price by half to 25.2, and two suitcases add 12. Of the refused dates, one
  // ends a minute before it starts, and the other starts fourteen hours before the clock's 14:00
  // Polish time.
  const cases: [object, number | RegExp][] = [
    [{}, 16.8],
    [{ insuranceEndDate: '2026-03-27T23:59:00+01:00' }, 4.2],
    [born('1990-05-14', '1988-02-03'), 33.6],
    [{ insuranceAddons: [{ code: 'SPWYS', value: 'T' }] }, 25.2],
    [
      { insuranceAddons: [{ code: 'WALIZKA', value: '2' }], insuranceConfiguredRisks: [{ code: 'WALIZKA' }] },
      28.8,
    ],
    [{ insuranceEndDate: '2026-03-26T23:59:00+01:00' }, /^Invalid Attribute end date/],
    [{ insuranceStartDate: '2026-03-09T00:00:00+01:00' }, /^Invalid Attribute data.start date/],
    [{ ...LIFE, ...born('1950-01-01') }, /65 lat/],
  ];
  for (const [change, expected] of cases) {
    const { data, error } = await offers(change);
    // The change is part of the comparison only so that a failure shows which case it was.
    if (expected instanceof RegExp) expect(error).toMatch(expected);
    else expect([change, data.offer[1].premium.value]).toEqual([change, expected]);
  }
});

test('a policy costs its own price less the discount, once, and only its buyer can pay for it', async () => {
  const { state, other, spent, order, list } = await setUp();
  const { calculate, pay } = await order();
  // Nothing has been calculated yet, so there is no contract to pay for and the answer carries no
  // code.
  expect(await pay()).toEqual({ seted: false });
  await calculate();
  // Another account gets the same answer as for a missing calculation, so it learns nothing about
  // the quote.
  expect(await pay({}, other)).toEqual({ seted: false });
  expect(await pay({ amount: 0.01 })).toEqual({ seted: false, code: 1024 });
  expect(await pay({ discount_code_id: 7 })).toEqual({ seted: false, code: 520 });
  expect(await pay({ discount_code_id: 3 })).toEqual({ seted: true });
  // The contract is still on the quote after the sale, so the repeat gets as far as the payment
  // and comes back with a code.
  expect(await pay()).toEqual({ seted: false, code: 1095 });
  expect(spent()).toBe(16_80 - 5_00);

  const [bought, ...older] = await list();
  expect(older).toHaveLength(2);
  // Midnight at +01:00 is 23:00 UTC of the day before, and 23:59 at +02:00 is 21:59 UTC. The value
  // is 16.8 less the discount of 5.
  expect(bought).toMatchObject({
    documentValidFrom: '2026-03-26 23:00:00',
    documentValidTo: '2026-03-30 21:59:00',
    documentValue: 11.8,
  });
  expect(state.operations.at(-1)?.details).toEqual({ userInsurance: bought.details });
  expect(JSON.stringify(policyDocument(policiesOf(state).at(-1)!))).toMatch(
    /2026-03-27 00:00.*2026-03-30 23:59.*Anna Nowak/,
  );
});

test('a refused calculation takes back the one before, and an old quote is no longer sold', async () => {
  const { time, spent, order } = await setUp();
  const { calculate, pay } = await order(LIFE);
  // Each change trips a different check: dates unlike the offer, a missing consent, shares that
  // add up to 90. A good calculation goes before each, so the refused payment proves that the
  // earlier contract is gone.
  for (const change of [
    { insuranceEndDate: '2026-12-31T23:59:00+01:00' },
    { insurancePolicyHolder: { ...HOLDER, agreements: agreements.slice(1) } },
    { insuranceSalarieds: [{ data, address, percent: 90 }] },
  ]) {
    expect((await calculate()).status).toBe('success');
    expect((await calculate(change)).status).toBe('error');
    expect(await pay()).toEqual({ seted: false });
  }
  await calculate();
  // A quote must be younger than a day, so exactly one day is already too old. Cover starts weeks
  // later and is not the reason.
  time.now += DAY;
  expect(await pay()).toEqual({ seted: false });
  expect(spent()).toBe(0);
});

test('a policy is printed only for who knows its checksum', async () => {
  const { operator, list } = await setUp();
  const { policy_id, checksum } = (await list())[0].details;
  const print = async (sum: string) => {
    // The kind is part of the token, so of the two kinds only the policy's own may succeed.
    // Sorting spares the test from knowing which that is.
    const statuses = ['ppi', 'travel'].map(async (mode) => {
      const token = btoa(`${policy_id}|${sum}|${mode}`);
      return (await operator.request(`/print/api/insurance/tueuropa/policies/print/${token}`)).status;
    });
    return (await Promise.all(statuses)).sort();
  };
  expect(await print(checksum)).toEqual([200, 404]);
  expect(await print('guess')).toEqual([404, 404]);
});
