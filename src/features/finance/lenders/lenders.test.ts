/*
 * Tests the form steps, the payout account and the consent ticks of both lenders without drawing a
 * screen. fillIn takes a step through the same stages as a form: refill, questions, check, tidy,
 * store, read back. The tests share one 'loan' store, so the session is ended after each of them
 * to keep answers from leaking into the next.
 */
import { clock } from '#/app/services/clock';
import { dayText } from '#/app/services/dates';
import { endSession } from '#/app/services/endSession';
import { areAnswered, tidied } from '#/ui/forms/questions';
import * as aasa from './aasa/steps';
import {
  afterTick,
  areRequiredTicked,
  type Box,
  groupedRows,
  keyedRows,
  type Manner,
  type Ticks,
} from './consents/checklist';
import { Loan } from './Loan';
import * as netCredit from './netCredit/steps';
import { type Answers, refill, type Step, wishStep } from './step';

const loan = Loan.use('loan');
/**
 * A valid number of 26 digits. The cases below spoil it by changing the last digit or by cutting
 * off the first.
 */
const ACCOUNT = '61109010140000071219812874';
const ANNA = {
  mobilePhone: '48600100200',
  firstName: 'Anna',
  lastName: 'Nowak',
  pesel: '90051412343',
  identityCard: 'ABC123456',
  email: 'anna@example.com',
  citizenship: 'PL',
  zipCode: '80-001',
  houseNumber: '5',
  address: 'Długa',
  city: 'Gdańsk',
};
/**
 * Counts from the app's clock, so the dates stay right whenever the tests run. As an expiry date,
 * today is refused and the day after tomorrow is accepted.
 */
const inDays = (days: number) => dayText(new Date(clock.now() + days * 24 * 60 * 60 * 1000));

afterEach(() => endSession());

/** Fills a step in and presses "next". Gives what is stored then, or false when the button is off. */
function fillIn<Stored>(step: Step<Stored>, ...entered: object[]) {
  // Later objects win, so a case's change goes last, over the good answers.
  const answers: Answers<Stored> = Object.assign(refill(step.fallback, step.read()), ...entered);
  // Must come after the merge, because the answers decide which questions there are: 'Other' as
  // housing status adds a required text.
  const questions = step.questions(answers);
  // Leaves before storing, so a refused step does not touch the store.
  if (!areAnswered(questions, answers)) return false;
  step.store(tidied(questions, answers));
  return step.read();
}

/**
 * Amounts from 1000.00 to 5000.00 and periods of 6 or 12 pass. The cases try 999,99 and 5000.01,
 * just outside on either side.
 */
const wish = wishStep(
  { amount_min: '1000.00', amount_max: '5000.00', periods: [6, 12] },
  { read: loan.getFormStep1, write: loan.setFormStep1, allowed: '' },
);
/**
 * The space after the street is expected back unchanged in the first home case.
 */
const HOME = {
  education: 'BA',
  marital_status: 'Single',
  property_type: 'House',
  housing_status: 'Own',
  zip_code: '80-001',
  city: 'Gdańsk',
  street: 'Długa ',
  house_number: '5',
};
const EMPLOYER = {
  employer_name: 'Stocznia',
  employer_NIP: '5260250274',
  employer_position: 'Spawacz',
  employed_since: '2020-01-01',
};
/**
 * Written out again because steps.ts does not export its own; a change there then shows up as a
 * failing case here.
 */
const NO_EMPLOYER = {
  employer_name: null,
  employer_NIP: null,
  employer_position: null,
  employed_since: null,
};

/** Each step with answers that will do. */
const STEPS = {
  // Each entry is a function, so the step is filled in during its test and not while the table is
  // built.
  wish: (change: object) => fillIn(wish, { amount: '1000', period: '6' }, change),
  'Aasa, person': (change: object) => fillIn(aasa.personStep(ANNA), change),
  'Aasa, home': (change: object) => fillIn(aasa.homeStep, HOME, change),
  'Aasa, income': (change: object) =>
    fillIn(
      aasa.incomeStep(ACCOUNT),
      { monthly_income: '2500,75', monthly_expenses: '0', income_source: 'Employed' },
      EMPLOYER,
      change,
    ),
  'NetCredit, person': (change: object) =>
    fillIn(netCredit.personStep(ANNA), { province: 'pomorskie', document_expiry_date: inDays(2) }, change),
  'NetCredit, income': (change: object) =>
    fillIn(
      netCredit.incomeStep,
      {
        monthly_income: '1',
        monthly_liabilities: '0',
        employment_status: 'WORKING',
        education_type: 'MASTER_DEGREE',
      },
      change,
    ),
};

// Each case names a step, a change to its good answers, and the stored fields to look for, or
// false when the step must not go on. The two lenders treat sums differently: '2500,75' stays as
// it is for Aasa but becomes '2500' for NetCredit, while '2.500' is read as 2500 by both. In the
// 'SelfEmployment' case the NIP and position are still filled in, yet all four employer fields are
// stored as null.
test.each<[keyof typeof STEPS, object, object | false]>([
  ['wish', { amount: '2 500,5' }, { amount: '2500.50', period: '6' }],
  ['wish', { amount: '999,99' }, false],
  ['wish', { amount: '5000.01' }, false],
  ['wish', { period: '7' }, false],
  ['Aasa, person', { first_name: ' Anna Maria ' }, { first_name: 'Anna Maria', pesel: ANNA.pesel }],
  ['Aasa, person', { phone: '486001002001' }, false],
  [
    'Aasa, home',
    { housing_status_other: 'Barka' },
    { street: 'Długa ', apartment_number: null, housing_status_other: null },
  ],
  ['Aasa, home', { housing_status: 'Other' }, false],
  [
    'Aasa, home',
    { housing_status: 'Other', housing_status_other: 'Barka' },
    { housing_status_other: 'Barka' },
  ],
  ['Aasa, income', {}, { ...EMPLOYER, monthly_income: '2500,75', bank_account_number: ACCOUNT }],
  [
    'Aasa, income',
    { monthly_income: '2.500', monthly_expenses: '900,' },
    { monthly_income: '2500', monthly_expenses: '900' },
  ],
  ['Aasa, income', { employed_since: '' }, false],
  ['Aasa, income', { monthly_income: 'dużo' }, false],
  ['Aasa, income', { employer_NIP: '5260250275' }, false],
  ['Aasa, income', { income_source: 'SelfEmployment', employer_name: '', employed_since: '' }, NO_EMPLOYER],
  ['Aasa, income', { income_source: 'Student' }, NO_EMPLOYER],
  ['Aasa, income', { bank_account_number: ACCOUNT.replace(/4$/, '5') }, false],
  ['Aasa, income', { bank_account_number: ACCOUNT.slice(1) }, false],
  [
    'NetCredit, person',
    { citizenship: 'polskie' },
    { country_of_birth: 'polskie', street: 'Długa', apartment_number: '' },
  ],
  ['NetCredit, person', { apartment_number: '?' }, false],
  ['NetCredit, person', { document_expiry_date: inDays(0) }, false],
  [
    'NetCredit, income',
    { monthly_income: '2500,75', monthly_liabilities: '007' },
    { monthly_income: '2500', monthly_liabilities: '7' },
  ],
  [
    'NetCredit, income',
    { monthly_income: '2 500', employer_NIP: '1' },
    { monthly_income: '2500', monthly_liabilities: '0', employer_NIP: null },
  ],
  ['NetCredit, income', { monthly_income: '2.500' }, { monthly_income: '2500' }],
  ['NetCredit, income', { monthly_income: '2 500 zł' }, false],
  ['NetCredit, income', { monthly_income: 'abc' }, false],
  ['NetCredit, income', { employment_status: 'SELF_WORKING' }, false],
])('%s with %j stores %j', (step, change, stored) => {
  // A stored value of false is compared as it is. An object is matched in part, so fields that a
  // case leaves out may hold anything.
  expect(STEPS[step](change)).toEqual(stored && expect.objectContaining(stored));
});

test('a step opens with what it stored, but for the test phone; the end of the session takes it all', () => {
  const step = netCredit.contactStep(ANNA, true);
  fillIn(step, { email: 'ania@example.com', force_phone: ' 600 ' });
  // Compares the whole object, so a further answer with a value would fail the test. The spaces
  // around 600 are gone by now.
  expect(netCredit.netCreditAnswers()).toEqual({
    pesel: ANNA.pesel,
    email: 'ania@example.com',
    force_phone: '600',
  });
  // The email comes back from the store, while force_phone opens empty although '600' was stored.
  expect(refill(step.fallback, step.read())).toMatchObject({ email: 'ania@example.com', force_phone: '' });

  Loan.remove('loan');
  // After the removal, asking for the same name must give a usable loan again.
  expect(Loan.use('loan').getNetCreditFormStep2()).toBeDefined();
  // afterEach ends the session once more, so endSession has to bear two calls in a row.
  endSession();
  expect(netCredit.netCreditAnswers()).toEqual({});
});

test('a flat number that the user has removed stays away', () => {
  // The profile's '7' is only a fallback. The first pass stores it, the second stores '', and the
  // third enters nothing and must find '' again: an empty stored answer counts as an answer and is
  // not refilled from the profile.
  const step = netCredit.personStep({ ...ANNA, apartmentNumber: '7' });
  const rest = { province: 'pomorskie', document_expiry_date: inDays(2) };
  expect(fillIn(step, rest)).toMatchObject({ apartment_number: '7' });
  expect(fillIn(step, { apartment_number: '' })).toMatchObject({ apartment_number: '' });
  expect(fillIn(step)).toMatchObject({ apartment_number: '', zip_code: ANNA.zipCode });
});

test("the maker's offer keeps the last of equal variants, and an empty one the limit", () => {
  const last = { value: 300, months: 6 };
  // Variants are kept by value. 300 comes twice, and the later entry replaces the earlier one
  // whole, months included.
  loan.setOffer([{ value: 300 }, { value: 500 }, last]);
  expect(loan.getOffer()).toEqual({ variants: { 300: last, 500: { value: 500 } } });
  // An empty offer clears the variants but leaves the limit at 300.
  loan.setOffer([]);
  expect([loan.getOffer(), loan.getLimit()]).toEqual([{ variants: {} }, 300]);
});

// The first two cases mark the edge: 5000.00 + 3000 is still allowed, one hundredth more is not. A
// missing balance or amount gives no account, and neither does a status other than 'verified'.
test.each([
  ['verified', '5000.00', '3000', ACCOUNT],
  ['verified', '5000.01', '3000', ''],
  ['verified', undefined, '3000', ''],
  ['verified', '0.00', undefined, ''],
  ['active', '0.00', '3000', ''],
])('%s, holding %s and asking for %s, is offered the account "%s"', (status, balance, amount, offered) => {
  expect(aasa.walletForPayout({ status, accountNumber: ACCOUNT, balance }, amount)).toBe(offered);
});

describe('consents', () => {
  // Both sets come out with the ids A, A0, A1 and B, so the same presses work on either. B is
  // required in both and A in neither. The sub-items differ: grouped ones are all required, while
  // of the keyed ones only A0 is.
  const ROWS = {
    grouped: groupedRows([
      { title: 'T', name: 'A', content: '', groups: ['', ''] },
      { title: 'T', name: 'B', content: '', required: true },
    ]),
    keyed: keyedRows({
      A: { text: '', consents: { A0: { text: '', mandatory: true }, A1: { text: '' } } },
      B: { text: '', mandatory: true },
    }),
  };

  /** "+all -B": the boxes that are ticked and unticked; "A*" is the "select all" of A. */
  function after(manner: Manner, presses: string): Ticks {
    const rows = ROWS[manner];
    const [row, other] = rows;
    const boxes: Record<string, Box> = {
      all: { kind: 'all' },
      A: { kind: 'row', row },
      B: { kind: 'row', row: other },
      'A*': { kind: 'group', row },
      A0: { kind: 'item', row, id: 'A0' },
      A1: { kind: 'item', row, id: 'A1' },
    };
    // The first character of a press says on or off, the rest names the box. Each press works on
    // the result of the one before, beginning with nothing ticked.
    return presses
      .split(' ')
      .reduce<Ticks>(
        (ticks, press) => afterTick(manner, rows, ticks, boxes[press.slice(1)], press[0] === '+'),
        { ticked: [], all: false, groups: [] },
      );
  }

  // Pairs of equal presses show where the manners part. After '+B +A* -A*' the grouped list keeps
  // A0 and A1 and loses only the mark, while the keyed one is back to B. After '+all -all' both
  // have no ticks left, but the grouped list still shows A*. In '+all -A' the keyed list can be
  // sent, since A itself is not required.
  test.each<[Manner, presses: string, ticked: string, boxes: string, canSend: boolean]>([
    ['grouped', '+B +A0', 'B A0', '', false],
    ['keyed', '+B +A0', 'B A0', '', true],
    ['grouped', '+A0 +B +A*', 'A0 B A1', 'A*', true],
    ['grouped', '+B +A* -A*', 'B A0 A1', '', true],
    ['keyed', '+B +A* -A*', 'B', '', false],
    ['grouped', '+A* -A0', 'A1', '', false],
    ['grouped', '+B +all', 'B A A0 A1', 'all A*', true],
    ['grouped', '+all -B', 'A A0 A1', 'A*', false],
    ['keyed', '+all -A', 'A0 A1 B', '', true],
    ['grouped', '+all -all', '', 'A*', false],
    ['keyed', '+all -all', '', '', false],
  ])('%s, %s: gives "%s" and shows "%s"', (manner, presses, given, boxes, canSend) => {
    const { ticked, all, groups } = after(manner, presses);
    // The order counts too: ids already ticked keep their place and new ones follow, so '+B +all'
    // gives B first.
    expect(ticked.join(' ')).toBe(given);
    // Only A's mark is looked at. '+all' puts B among the groups as well, but B has no sub-items
    // and so no such box.
    expect([all && 'all', groups.includes('A') && 'A*'].filter(Boolean).join(' ')).toBe(boxes);
    expect(areRequiredTicked(ROWS[manner], ticked)).toBe(canSend);
  });
});
