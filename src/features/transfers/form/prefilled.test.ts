/*
 * Checks that a given amount, text or number, is taken over, and that another currency or null
 * gives 0.
 */
import { startingAmount } from './prefilled';

test.each([
  [{ amountOperation: '50.00', monetaryUnit: 'EUR' }, 'PLN', '0'],
  [{ amountOperation: '50.00', monetaryUnit: 'EUR' }, 'EUR', '50.00'],
  [{ amountOperation: 50, monetaryUnit: null }, 'PLN', '50'],
  [{ amountOperation: null }, 'PLN', '0'],
])('a form opened with %j that pays in %s begins with %s', (given, currency, amount) =>
  expect(startingAmount(given, currency)).toBe(amount),
);
