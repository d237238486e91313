/*
 * Checks the sum of donations, the test on the amount field and the short date, each on plain
 * values without a service.
 */
import { canDonate, givenBy, shortDay } from './donations';

test.each([
  [['10.10', '20.20', 5], '35.3'],
  [['0.07', 0.22], '0.29'],
  [['12.50', '12.50'], '25'],
  [['12.50', ''], '12.5'],
  [[], '0'],
])('donations of %j add up to %s', (amounts, sum) => {
  // The currency is EUR on purpose of contrast: the expected sums show that givenBy leaves it out
  // of account.
  const donations = amounts.map((amount_operation) => ({
    foundation: { name: '', logo: '' },
    user_operation: { amount_operation, currency: 'EUR', created_at: '' },
  }));
  expect(givenBy(donations)).toBe(sum);
});

test('only an empty field and a bare zero hold the button back', () => {
  expect(['', '0', '0.00', '0.5', '5'].filter(canDonate)).toEqual(['0.00', '0.5', '5']);
});

test('a day has no leading zero, and a short year', () => {
  expect(['2024-03-05 00:10:00', '2020-10-20 23:59:00', ''].map(shortDay)).toEqual([
    '5.03.24',
    '20.10.20',
    '',
  ]);
});
