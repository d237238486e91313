/*
 * Checks the life forms from a stored policy or profile to the request: the period of cover, the
 * renewal of holder and authorised persons, and the sum of the shares. The tests share one policy
 * with a Pole and a foreigner, and copy it where they need other values.
 */
import { tidied } from '#/ui/forms/questions';
import type { PolicyDetails } from '../requests';
import { calculationOf, policyHolderOf } from './calculation';
import {
  firstSalarieds,
  holderInPolicy,
  holderInProfile,
  holderQuestions,
  isComplete,
  type LifeSalariedValues,
  salariedQuestions,
} from './persons';
import { coverPeriod, type LifeProductData } from './product';

// Cover begins the next day and ends one day before the same date some months on. Where that month
// is shorter its last day counts: from 31 August six months lead to 28 February, so cover ends on
// the 27th. Start and end each have the offset of their own season.
test.each([
  ['2024-05-15', 6, '2024-05-16T00:00:00+02:00', '2024-11-15T23:59:59+01:00'],
  ['2024-02-28', 12, '2024-02-29T00:00:00+01:00', '2025-02-27T23:59:59+01:00'],
  ['2025-08-30', 6, '2025-08-31T00:00:00+02:00', '2026-02-27T23:59:59+01:00'],
  ['2025-12-31', 12, '2026-01-01T00:00:00+01:00', '2026-12-31T23:59:59+01:00'],
])('on %s, %i months run from %s to %s', (today, months, startDate, endDate) =>
  expect(coverPeriod(months, Date.parse(`${today}T09:00Z`))).toEqual({ startDate, endDate }),
);

// 22:30 UTC in May is 00:30 of the 16th in Poland, so the next day there is the 17th.
test('cover never begins on a day that has begun in Poland', () =>
  expect(coverPeriod(6, Date.parse('2024-05-15T22:30Z')).startDate).toBe('2024-05-17T00:00:00+02:00'));

const address = {
  country: 'PL',
  post_code: '80-180',
  city: 'Gdańsk',
  street: 'Długa',
  house_no: '1',
  flat_no: '',
};
/**
 * The PESEL begins with 880203 and so agrees with the birth date, which the request derives from
 * it.
 */
const POLE = {
  first_name: 'Marek',
  last_name: 'Nowak',
  birth_date: '1988-02-03',
  type: 'private',
  pesel: '88020345671',
} as const;
/**
 * Has no document number, which the test of the authorised persons relies on.
 */
const FOREIGNER = {
  first_name: 'Olena',
  last_name: 'Bondar',
  birth_date: '1991-03-08',
  type: 'foreigner',
} as const;

const POLICY: PolicyDetails = {
  policy_number: 'PPI-1',
  policy_holder: {
    data: { ...POLE, nationality: 'PL', document_no: 'EA1111111' },
    address,
    email: 'marek@example.com',
    telephone: '+48600100200',
    document_type: 'PA',
  },
  salarieds: [
    { data: POLE, address, percent: 60 },
    { data: FOREIGNER, address, percent: 40 },
  ],
};
const holder = holderInPolicy(POLICY);
/**
 * Left empty, because the tests look only at parts of the request that don't come from the
 * product.
 */
const productData = {} as LifeProductData;

test('a renewal sends the holder as they were, with a passport number as they have corrected it', () => {
  expect(isComplete(holderQuestions(holder), holder)).toBe(true);
  // The identity card is filled in too, to show that it is not sent while the passport is the
  // chosen document.
  const typed = { ...holder, firstName: 'Marek Jan ', passport: 'ab 12345 ', identityCard: 'OLD123456' };
  expect(policyHolderOf(tidied(holderQuestions(typed), typed))).toEqual({
    data: {
      ...POLE,
      first_name: 'Marek Jan',
      nationality: 'PL',
      document_no: 'AB 12345',
      document_type: 'PA',
    },
    address,
    email: 'marek@example.com',
    telephone: '+48600100200',
  });
});

test('a foreigner is sent with their own birthday, whatever PESEL was typed before', () => {
  const own = holderInProfile({ citizenship: 'UA', dateBirth: '1991-03-08', passport: 'FA123456' });
  // The PESEL is spread last, so it is surely among the values when the request has to leave it
  // out.
  const { data } = policyHolderOf({ ...holder, ...own, pesel: POLE.pesel });
  expect(data).toMatchObject({ type: 'foreigner', birth_date: '1991-03-08', document_no: 'FA123456' });
  expect(data).not.toHaveProperty('pesel');
  // A first name alone is no usable profile. The form takes this `undefined` as the sign to tell
  // the user so.
  expect(holderInProfile({ firstName: 'Olena' })).toBeUndefined();
});

test('a foreign number is left to be typed, and no authorised persons are none', () => {
  const old = { ...POLICY, policy_holder: { telephone: '+4915112345678' }, salarieds: null };
  // The text '0' is what sends the form straight to the consents.
  expect(holderInPolicy(old)).toMatchObject({ areaCode: '', phone: '', salarieds: '0' });
  expect(firstSalarieds(1, old)).toMatchObject([{ firstName: '', percent: '0' }]);
  expect(calculationOf({ productData, policyHolderData: holder }, []).insuranceSalarieds).toBeNull();
});

/**
 * Each person is judged with the whole group, as on the screen.
 */
const areComplete = (persons: LifeSalariedValues[]) =>
  persons.map((person) => isComplete(salariedQuestions(person, persons), person));

test('authorised persons are renewed when they are as many; only a foreigner needs a document, and is sent with it', () => {
  // The policy has two persons, so asking for one gives a blank form and not the first of them.
  expect(firstSalarieds(1, POLICY)[0].firstName).toBe('');
  const [pole, foreigner] = firstSalarieds(2, POLICY);
  // The Pole is complete by PESEL, while the foreigner still lacks a document number.
  expect(areComplete([pole, foreigner])).toEqual([true, false]);
  const salariedsData = [pole, { ...foreigner, identityCard: 'UA1234567' }];
  expect(areComplete(salariedsData)).toEqual([true, true]);
  expect(
    calculationOf({ productData, policyHolderData: holder, salariedsData }, []).insuranceSalarieds,
  ).toEqual([
    { data: POLE, address, percent: 60 },
    { data: { ...FOREIGNER, document_no: 'UA1234567', document_type: 'DO' }, address, percent: 40 },
  ]);
});

// The sum must be exactly 100, so 60 and 50 fail with 110. An empty share adds nothing and does no
// harm beside 100.
test.each([
  [['100'], true],
  [['99'], false],
  [['60', '50'], false],
  [['100', ''], true],
])('the shares %j will do: %s', (shares, willDo) => {
  const [pole] = firstSalarieds(2, POLICY);
  // The persons differ in nothing but the share, so only that decides, and the verdict on the sum
  // is the same for each of them.
  expect(areComplete(shares.map((percent) => ({ ...pole, percent })))).toEqual(shares.map(() => willDo));
});
