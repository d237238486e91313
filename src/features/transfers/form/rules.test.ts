/*
 * Holds the form's rules to examples: what is left of a text for the bank, which account numbers
 * pass and which amounts can be sent.
 */
import { Country, type CountryRecord } from '#/app/services/country';
import { bankText, bareAccountNumber, isAccountNumber, isAmountFine } from './rules';

// In the third text the Arabic digit goes because only 0-9 count as digits, while the line break
// stays as white space.
test.each([
  ['Za (obiad) #1: pizza! "dwie" 🍕', 'Za obiad 1 pizza dwie '],
  ['Żółć, Київ - ul. Długa 1/2_a', 'Żółć, Київ - ul. Długa 1/2_a'],
  ['٣ €5\n', ' 5\n'],
])('of %p a bank gets %p', (typed, passed) => expect(bankText(typed)).toBe(passed));

const NUMBER = '61109010140000071219812874';

test('an account number is right with its check digits, its length and its own country only', () => {
  const poland = { iso3166Code: 'PL', validators: { accountNumberLength: '26' } } as CountryRecord;
  // With the country fixed, the length of 26 and the prefix PL don't depend on the app's country
  // records.
  jest.spyOn(Country, 'getCountryByAreaCode').mockReturnValue(poland);
  expect(isAccountNumber(NUMBER)).toBe(true);
  // Empty, a digit short, a digit long, wrong check digits, and a prefix that isAccountNumber
  // would add a second time.
  for (const wrong of ['', NUMBER.slice(1), `${NUMBER}1`, NUMBER.replace('61', '16'), `PL${NUMBER}`])
    expect(isAccountNumber(wrong)).toBe(false);
  expect(bareAccountNumber('PL61 1090 1014 0000 0712 1981 2874')).toBe(NUMBER);
});

test.each([
  ['84.21', '84.21', true],
  ['84.22', '84.21', false],
  ['0.3', 0.1 + 0.2, true],
  ['0', '84.21', false],
  ['', '84.21', false],
  ['1', undefined, false],
])('sending %p with a balance of %p', (amount, balance, isFine) =>
  expect(isAmountFine(amount, balance)).toBe(isFine),
);

// For a request the balance isn't read at all, but the lower limit still holds.
test('asking needs no balance, but an amount', () => {
  expect(isAmountFine('9000', undefined, true)).toBe(true);
  expect(isAmountFine('0.00', '84.21', true)).toBe(false);
});
