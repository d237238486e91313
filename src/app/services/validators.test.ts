/*
 * Runs each listed validator over inputs it must accept and inputs it must refuse, one test per
 * name.
 */
import { validators } from './validators';

// For '44051401359' the weighted sum is 101, so the check digit is 10 - 1 = 9; ending in 8 it
// fails. Eleven zeros pass the checksum but have month 0.
test.each([
  ['isValidFirstName', ['Łucja', "D'Arcy", 'Anna Maria', 'अमित'], ['', 'R2D2', ' ']],
  ['isValidAddress', ['3 Maja 5', 'P.P.H.U. „Max”', 'Yahoo!'], ['', '--', '<b>x</b>']],
  ['isValidPesel', ['44051401359', '02070803628'], ['44051401358', '4405140135', '00000000000']],
  ['isValidNip', ['526-104-08-28', '5261040828'], ['5261040829', '123']],
  ['isValidZipCode', ['80-001'], ['80001', '80-0011']],
  ['isValidHouseNumber', ['12', '12a', '12/3', '7 B', 'A12', '12a/14 m. 3'], ['', 'a', '12/']],
  [
    'isValidEmail',
    ['jan@poczta.pl', 'a.b+c@d.example.com'],
    ['jan@poczta', 'jan@@poczta.pl', 'jan poczta.pl'],
  ],
  ['isValidIdentityCard', ['ABC123456', 'ABC 123456', 'EP1234567'], ['ABC', '!!!!!!1']],
] as const)('%s', (name, valid, invalid) => {
  // The value stands in the compared pair, so a failure names the input.
  for (const value of valid) expect([value, validators[name](value)]).toEqual([value, true]);
  for (const value of invalid) expect([value, validators[name](value)]).toEqual([value, false]);
});
