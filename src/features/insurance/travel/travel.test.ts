/*
 * Checks the plain functions behind the travel purchase: the request and its warnings, the offers
 * sold and their cover, the holder's questions, and the calculation with its persons. Trips start
 * from `trip`, a complete one for a single adult, with a few fields changed. The time is passed in
 * as a number, so the trip cases don't depend on the day they run.
 */
import { endSession } from '#/app/services/endSession';
import { areAnswered } from '#/ui/forms/questions';
import type { InsuranceOffer } from '../requests';
import {
  alsoAccepting,
  CAR_QUESTIONS,
  HOLDER_QUESTIONS,
  holderInProfile,
  missingContact,
  renewedPerson,
  withPersons,
} from './holder';
import { calculationOf, coverOf, NO_CAR, shortName, soldOffers } from './offers';
import { addOfferData, useInsurance } from './store';
import { ACTIVITIES, newTrip, offerRequestOf, type Trip, warningFor, warningOf } from './trip';

/**
 * 12:34:56 in Poland, two hours ahead of UTC in summer; a trip starting that day is expected to
 * begin at 12:34:00.
 */
const NOW = Date.parse('2026-07-15T10:34:56Z');

const trip = (change: Partial<Trip> = {}): Trip => ({
  ...newTrip(['1990-05-14']),
  departureDate: { start: '2026-08-01', end: '2026-08-08' },
  ...change,
});
const days = (start: string, end: string) => ({ departureDate: { start, end } });
const request = (change?: Partial<Trip>, now = NOW) => offerRequestOf(trip(change), now);

// Each end of a trip carries the offset of its own date: the autumn change on 25 October 2026 puts
// +02:00 at the start and +01:00 at the end. At 22:10 UTC on 15 July it is already 00:10 on the
// 16th in Poland, so that day starts from the present minute.
test.each([
  ['a winter trip bought in summer', NOW, '2027-01-10T00:00:00+01:00', '2027-01-17T23:59:00+01:00'],
  ['a trip over the change of the clocks', NOW, '2026-10-24T00:00:00+02:00', '2026-10-26T23:59:00+01:00'],
  ['a trip from today', NOW, '2026-07-15T12:34:00+02:00', '2026-07-15T23:59:00+02:00'],
  [
    'a day that has just begun in Poland',
    Date.parse('2026-07-15T22:10Z'),
    '2026-07-16T00:10:00+02:00',
    '2026-07-20T23:59:00+02:00',
  ],
])('%s is sent with its own days', (_name, now, insuranceStartDate, insuranceEndDate) => {
  // The days to pick are cut from the expected timestamps, so a row needs its dates just once.
  const picked = days(insuranceStartDate.slice(0, 10), insuranceEndDate.slice(0, 10));
  expect(request(picked, now)).toMatchObject({ insuranceStartDate, insuranceEndDate });
});

const adults = (count: number) => Array<string>(count).fill('1980-01-01');
const working = { travelActivity: [ACTIVITIES.PRACA] };

// The borders: nine persons are no group and ten are. In 2026 a birth year of 2001 counts as young
// (2026 - 25) and 2000 doesn't; one young person sets WIEK and turns PRACA back to N for the whole
// trip.
test.each<[Partial<Trip>, string]>([
  [{ birthDates: adults(9) }, 'PRACA:N SPWYS:N SPWYC:N SPEKS:N WIEK:N GRUPA:N'],
  [{ birthDates: adults(10) }, 'PRACA:N SPWYS:N SPWYC:N SPEKS:N WIEK:N GRUPA:T'],
  [{ ...working, birthDates: ['2000-12-31'] }, 'PRACA:T SPWYS:N SPWYC:N SPEKS:N WIEK:N GRUPA:N'],
  [
    { ...working, birthDates: ['1980-01-01', '2001-01-01'] },
    'PRACA:N SPWYS:N SPWYC:N SPEKS:N WIEK:T GRUPA:N',
  ],
  [
    { travelActivity: ['Wyczynowe uprawianie sportów'], baggageInsurance: true, suitcases: 3 },
    'WALIZKA:3 PRACA:N SPWYS:N SPWYC:T SPEKS:N WIEK:N GRUPA:N',
  ],
])('%j has the add-ons %s', (change, addons) =>
  expect(
    request(change)
      .insuranceAddons.map(({ code, value }) => `${code}:${value}`)
      .join(' '),
  ).toBe(addons),
);

const ABROAD = expect.stringContaining('najwcześniej po upływie 2 dni');

// With a wait of two days, 16 July is too early and 17 July is the first day accepted, even half
// an hour before local midnight. Presence in Poland lifts the wait, and an empty start skips it
// and falls to the warning about dates.
test.each<[Partial<Trip>, unknown]>([
  [days('2026-07-16', '2026-07-20'), ABROAD],
  [days('2026-07-17', '2026-07-20'), undefined],
  [{ ...days('2026-07-15', '2026-07-20'), insuredsArePresent: true }, undefined],
  [days('', ''), 'Uzupełnij wszystkie daty!'],
  [days('2026-08-01', ''), 'Uzupełnij wszystkie daty!'],
  [{ birthDates: ['1990-05-14', ''] }, 'Uzupełnij wszystkie daty!'],
])('on 15 July, %j warns: %p', (change, warning) =>
  expect(warningOf(trip(change), new Date('2026-07-15T23:30').getTime())).toEqual(warning),
);

test.each([
  [
    'Invalid Attribute end date.date musi być datą późniejszą niż start date.date.',
    'Data wyjazdu musi być wcześniej, niż data powrotu.',
  ],
  [
    'Invalid Attribute data.start date musi być datą równą lub późniejszą niż 2026-07-15.',
    'Data wyjazdu musi być późniejsza, niż aktualna data.',
  ],
  [undefined, undefined],
])('the refusal %s reads %s', (error, warning) => expect(warningFor(error)).toBe(warning));

/**
 * Holds just the fields that `soldOffers`, `shortName` and `coverOf` read. The cast covers the
 * rest, so the ids are undefined in calculations built from it.
 */
const offer = (name: string) => ({ name: `TRAVEL WORLD ${name}`, details: [] }) as unknown as InsuranceOffer;

test('three variants are sold, each with its Covid cover, and with two more lines for a suitcase', () => {
  const sold = soldOffers(['STANDARD MINI', 'STANDARD MAX', 'STANDARD PLUS', 'VIP', 'THE BEST'].map(offer));
  // Maps the cover lines to their values, in order; `details` is empty, so just the added lines
  // appear.
  const sums = (one: InsuranceOffer, change = {}) => coverOf(one, request(change)).map(({ value }) => value);
  expect(sold.map((one) => [shortName(one.name), ...sums(one)])).toEqual([
    ['STANDARD', 30000],
    ['VIP', 100000, 2000],
    ['THE BEST', 300000, 2000],
  ]);
  expect(sums(offer('VIP 2'), { baggageInsurance: true })).toEqual([0, undefined, undefined]);
});

/**
 * The PESEL begins with 900514, the birth date 1990-05-14 that the test with the twin relies on.
 */
const PROFILE = {
  firstName: 'Anna Maria',
  lastName: 'Nowak',
  pesel: '90051412343',
  city: 'Gdańsk',
  address: 'Długa',
  houseNumber: 'bez nr',
  zipCode: '80-180',
  email: 'anna@example.com',
  mobilePhone: '48600100200',
};
const holder = holderInProfile(PROFILE);
const calculation = (change?: Partial<Trip>) =>
  calculationOf(offer('VIP'), request(change), { offer: [], insuranceToken: 't' });

test("the holder's PESEL goes to the holder alone, and not to a twin or a namesake", () => {
  // Same day with another first name, same name with another day, then a full match in different
  // letter case: the last alone may carry the PESEL.
  const insureds = [
    { firstName: 'Ewa', lastName: 'Nowak', birthDate: '1990-05-14' },
    { firstName: 'Anna Maria', lastName: 'Nowak', birthDate: '1962-07-18' },
    { firstName: 'anna maria', lastName: 'NOWAK', birthDate: '1990-05-14' },
  ];
  const { insuranceInsureds } = withPersons(calculation(), { holder, car: NO_CAR, insureds }, PROFILE);
  expect(insuranceInsureds.map(({ data }) => data.pesel)).toEqual([undefined, undefined, '90051412343']);
});

test('risks keep their order, and the car is named; without any there is none to offer and null to calculate', () => {
  const all = calculation({ carAssistance: true, healthCare: true, baggageInsurance: true });
  const car = { brand: 'Renault', model: 'Megane II', reg_no: 'WA12345' };
  const attributes = [
    { code: 'brand', value: 'Renault' },
    { code: 'model', value: 'Megane II' },
    { code: 'reg_no', value: 'WA12345' },
  ];
  // `healthCare` stands for two codes, so three ticks give four risks, and `CAR` alone carries
  // possessions.
  expect(withPersons(all, { holder, car, insureds: [] }, PROFILE).insuranceConfiguredRisks).toEqual([
    { code: 'CAR', possessions: [{ name: 'samochód', type: 'car', attributes }] },
    { code: 'L_WD' },
    { code: 'L_PS' },
    { code: 'WALIZKA' },
  ]);
  expect(request()).not.toHaveProperty('insuranceConfiguredRisks');
  expect(calculation().insuranceConfiguredRisks).toBeNull();
});

// The profile's text has to be matched in full: "bez" differs from the known "bez nr", so it meets
// the ordinary check and fails.
test.each([
  [{}, true],
  [{ apartmentNo: '???' }, true],
  [{ houseNo: 'bez' }, false],
  [{ pesel: '' }, false],
])("the profile's odd house number will do; with %j the holder is complete: %s", (change, isComplete) =>
  expect(areAnswered(alsoAccepting(HOLDER_QUESTIONS, holder), { ...holder, ...change })).toBe(isComplete),
);

test.each([
  ['WA1', false],
  ['WA 1234', false],
  ['WA12345', true],
])('the plate %s is valid: %s', (reg_no, isValid) =>
  expect(areAnswered(CAR_QUESTIONS, { brand: 'VW', model: 'Up', reg_no })).toBe(isValid),
);

test('a profile without a way to reach the holder says which is missing', () => {
  expect(missingContact(PROFILE)).toBeUndefined();
  expect(missingContact({ email: PROFILE.email })).toMatch(/w profilu numer telefonu\.$/);
});

test('nothing of a purchase outlives the session', () => {
  // A record is put in first, as an empty store would pass without any clearing.
  addOfferData(request());
  endSession();
  expect(useInsurance.getState()).toEqual({});
});

test('a renewed policy names a person only as long as the birth date is theirs', () => {
  const known = { birthDate: '1990-05-14', firstName: 'Anna', lastName: 'Nowak' };
  expect(renewedPerson('1990-05-14', known)).toEqual(known);
  expect(renewedPerson('2015-02-03', known)).toEqual({
    birthDate: '2015-02-03',
    firstName: '',
    lastName: '',
  });
});
