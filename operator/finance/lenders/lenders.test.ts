/*
 * Tests a loan application with an outside lender from the form to the payout, including the
 * refusals on the way. The steps run through the same paths that the app and the operator's pages
 * use: apply, wait, pick an offer where there is a choice, confirm the identity, pay out. The
 * setup moves the time by hand, because a decision is told only after a delay.
 */
import { operatorAt } from '../../operatorAt';
import { MINUTE } from '../../shared/clock';
import { balance, holder, sums } from '../../shared/ledger';
import { receive } from '../../shared/operations';
import { REQUIRED_CONSENTS } from './consents';
import { offerForm } from './offers';
import { CLIENT_PESEL } from './requests';

/**
 * Answers that both lenders accept. A test changes just the field it is about.
 */
const PERSON = {
  amount: '2000.00',
  period: '12',
  first_name: 'Anna',
  last_name: 'Nowak',
  pesel: '90051412343',
  identity_card: 'ABC123456',
  email: 'anna@example.com',
  zip_code: '80-001',
  city: 'Gdańsk',
  street: 'Długa',
  house_number: '5',
  employer_NIP: null,
  monthly_income: '4000',
};
const FORMS = {
  aasa: {
    ...PERSON,
    education: 'BA',
    marital_status: 'Single',
    property_type: 'House',
    housing_status: 'Own',
    apartment_number: null,
    education_other: null,
    housing_status_other: null,
    monthly_expenses: '1 500,50',
    income_source: 'Student',
    employer_name: null,
    employer_position: null,
    employed_since: null,
  },
  netcredit: {
    ...PERSON,
    force_phone: '',
    country_of_birth: 'PL',
    citizenship: 'PL',
    apartment_number: '',
    province: 'pomorskie',
    document_expiry_date: '2030-01-01',
    employment_status: 'WORKING',
    education_type: 'MASTER_DEGREE',
    monthly_liabilities: '0',
  },
};

async function setUp() {
  const { time, clock, state, anna, piotr, operator, post, logIn } = operatorAt('2026-03-09T13:00Z');
  const [own, others] = [await logIn(anna.mobilePhone), await logIn(piotr.mobilePhone)];
  const loans = async (path: string, body = {}, as = own) =>
    (await post(`/laravel-wallet/api/wallet/loans/${path}`, body, as)).body;
  // The change is spread last so that it can replace any field, the agreements included. The
  // account number is that of Anna's own wallet, which is why an Aasa payout shows in her funds.
  const apply = (provider: keyof typeof FORMS, change = {}) =>
    loans(`${provider}/store`, {
      ...FORMS[provider],
      bank_account_number: anna.accountNumber,
      agreements: REQUIRED_CONSENTS[provider],
      ...change,
    });
  // A minute is well over the two seconds for which an application is shown as processing. Each
  // call moves the time on by another minute.
  const later = async (id: number) => {
    time.now += MINUTE;
    return (await loans('applications/show', { id: String(id) })).data;
  };
  const press = (address: string) => operator.request(address, { method: 'POST' });
  const funds = () => balance(state, holder(anna), 'PLN');
  return { state, clock, anna, others, loans, apply, later, press, funds };
}

test('the offer that was chosen is paid out once, after the verification and while the wallet has room', async () => {
  const { state, clock, anna, others, loans, apply, later, press, funds } = await setUp();
  const start = funds();
  const { id, status, offers: early } = (await apply('aasa')).data;
  expect([status, early]).toEqual(['processing', []]);
  // For 2000.00 Aasa offers 2000.00, 1500.00 and 1000.00, in that order. An offer's amount also
  // holds what is lent for the fee and the medical pack: 1575.00 for the second.
  const [highest, second] = (await later(id)).offers;
  expect((await loans('applications/show', { id }, others)).code).toBe(1001);

  const { verification_url } = (await loans('aasa/pick-offer', { id, amount: second.amount })).data;
  expect((await loans('aasa/pick-offer', { id, amount: highest.amount })).code).toBe(900);
  // The identity isn't confirmed yet, so the application isn't among those to decide and no money
  // moves.
  await press(`/operator/lenders/${id}/paid`);
  expect(funds()).toBe(start);

  await press(verification_url);
  await press(`/operator/lenders/${id}/paid`);
  // The second press finds the application already paid, so 1500.00 arrives once.
  await press(`/operator/lenders/${id}/paid`);
  expect(funds()).toBe(start + 1500_00);
  expect(sums(state).PLN).toBe(0);
  expect(await later(id)).toMatchObject({ status: 'paid', amount: '1500.00' });

  const next = await later((await apply('aasa', { amount: '1000' })).data.id);
  await press(
    (await loans('aasa/pick-offer', { id: next.id, amount: next.offers[0].amount })).data.verification_url,
  );
  // Fills the wallet to 7500.00 exactly, so that the approved loan has no room and pressing the
  // payout leaves the balance as it is.
  receive({ state, clock }, anna, {
    type: 'incomingTransferAny',
    title: 'Pensja',
    amount: 7500_00 - funds(),
  });
  await press(`/operator/lenders/${next.id}/paid`);
  expect(funds()).toBe(7500_00);
});

// An income of 1600 less expenses of 1500.50 leaves 99.50, too little for even the smallest offer.
// The 8000 is within the bounds of the form, so its 1203 is a different refusal from the 900 of a
// form that fails.
test.each([
  ['aasa', { agreements: ['form', 'data', 'registers'] }, 900],
  ['aasa', { amount: '8000' }, 1203],
  ['aasa', { monthly_income: '1600' }, 'rejected'],
  ['netcredit', { monthly_income: '2500,75' }, 900],
  ['netcredit', { pesel: CLIENT_PESEL }, 1202],
  ['netcredit', { monthly_liabilities: '3900' }, 'rejected'],
  ['netcredit', {}, 'verification'],
] as const)('%s answers %j with %s', async (provider, change, outcome) => {
  const { apply, later } = await setUp();
  const { code, data } = await apply(provider, change);
  // A refused application has a code and no data, so the later status is asked for only when there
  // is no code.
  expect(code ?? (await later(data.id)).status).toBe(outcome);
});

test('NetCredit takes no second application, neither while one is open nor after a loan', async () => {
  const { apply, later, press } = await setUp();
  const { id } = (await apply('netcredit')).data;
  expect((await apply('netcredit')).code).toBe(1201);
  await press((await later(id)).verification_url);
  await press(`/operator/lenders/${id}/paid`);
  expect((await apply('netcredit')).code).toBe(1202);
});

// Without a fee, 1% a month compounds to 1.01 to the power of 12, less 1, which is 12.68%. The
// second check allows a difference of less than 0.5.
test('the rate of charge is the compounded interest, and rises with the fee', () => {
  const rateWith = (fee: number) =>
    offerForm({ paidOut: 10_000_00, fee, medicalPack: 0, months: 12 }, 'en').rrso_formatted;
  expect(rateWith(0)).toBe('12.68%');
  expect(Number.parseFloat(rateWith(500_00))).toBeCloseTo(23.7, 0);
});
