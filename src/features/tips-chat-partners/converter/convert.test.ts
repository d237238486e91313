/*
 * Checks conversion and rate text together, from the typed texts through to the shown ones.
 */
import { moneyText, readMoney } from '#/app/services/money';
import { convert, rateText, readRate } from './convert';

// Columns: amount, source rate, target rate, result, rate text. Below 0.1 the rate has four
// significant figures: 0.010874 / 4.2871 gives 0.002536.
test.each([
  ['100', '4.2871', '1', '428.71', '4.2871'],
  ['100', '1', '4.2871', '23.33', '0.2333'],
  ['100', '4.2871', '3.9412', '108.78', '1.0878'],
  // A half that floating point takes for less.
  ['1', '1.005', '1', '1.01', '1.0050'],
  ['1', '0.010874', '4.2871', '0.00', '0.002536'],
  ['999999999.99', '4.2871', '0.010874', '394252345039.28', '394.2523'],
])('%s at %s against %s is %s', (amount, from, to, result, rate) => {
  expect(moneyText(convert(readMoney(amount)!, readRate(from), readRate(to)))).toBe(result);
  expect(rateText(readRate(from), readRate(to))).toBe(rate);
});
