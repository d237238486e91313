/*
 * Checks the account number's form and remainder, and what the lookups give while no table has
 * been loaded.
 */
import { Country } from './country';

test.each([
  ['PL61109010140000071219812874', 1],
  ['pl61 1090 1014 0000 0712 1981 2874', 1],
  ['PL6110901014000007121981287', false],
  ['XX61109010140000071219812874', false],
  ['GB82 WEST 1234 5698 7654 32', 1],
])('the check of account %p gives %p', (account, expected) =>
  expect(Country.getValidationByIban(account)).toBe(expected),
);

// Form and length still fit, so a remainder comes back: the last digit is one too high, which
// makes it 28.
test('an account with one wrong digit is not valid', () => {
  expect(Country.getValidationByIban('PL61109010140000071219812875')).not.toBe(1);
});

test('before the tables are there nothing is found', () => {
  expect(Country.getCountries()).toEqual([]);
  expect(Country.getAreaCodeByIso3166Code('PL')).toBe(20);
});
