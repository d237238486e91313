/*
 * Pins down money as whole hundredths: reading it, writing it, adding it up and cleaning what is
 * typed into a field. Null stands for an amount that can't be read and must carry through each
 * calculation instead of turning into zero.
 */
import { Common } from './common';
import {
  inCurrency,
  isAmount,
  moneyNumber,
  moneyText,
  percentOf,
  priceText,
  readMoney,
  readOptional,
  sumOf,
} from './money';

// Digits past the second decimal are cut off, so 1.239 gives 123, yet 0.1 + 0.2, slightly above
// 0.3, still gives 30.
test.each([
  ['84.21', 8421],
  ['84,2', 8420],
  [' 80 ', 8000],
  ['.5', 50],
  ['1.239', 123],
  ['-3.10', -310],
  [0.1 + 0.2, 30],
  [999.9, 99990],
  ['', null],
  ['.', null],
  ['12a', null],
  [undefined, null],
  [Number.NaN, null],
])('reads %p as %p hundredths', (value, expected) => expect(readMoney(value)).toBe(expected));

test('what is left out is nothing, but not what nobody can read', () => {
  expect([undefined, null, '', 0, '1.10', '?', Number.NaN].map((fee) => readOptional(fee))).toEqual([
    0,
    0,
    0,
    0,
    1_10,
    null,
    null,
  ]);
  // The fallback replaces only what is left out: a limit of 0 stays 0.
  expect(['', 0, '?'].map((limit) => readOptional(limit, 3000_00))).toEqual([3000_00, 0, null]);
});

test('money keeps every hundredth', () => {
  expect(moneyText(5)).toBe('0.05');
  expect(moneyText(-12305)).toBe('-123.05');
  // 5 % of 2.30 is 11.5 hundredths, and 80.20 with its 5 % is the whole of a balance of 84.21.
  expect(percentOf(230, 5)).toBe(12);
  expect(8020 + percentOf(8020, 5)).toBe(8421);
  expect(moneyNumber(700010)).toBe(7000.1);
});

test("what can't be read is no amount: nothing is added to it, and it fits no limits", () => {
  expect([sumOf(16_99, 1_10), sumOf(16_99, null), sumOf()]).toEqual([18_09, null, 0]);
  expect([inCurrency(null), inCurrency(5, null), priceText('84.00'), priceText('?')]).toEqual([
    '',
    '0.05',
    '84 PLN',
    '',
  ]);
  expect(moneyNumber(null)).toBeNaN();
  const isUpTo = (most: number | null) =>
    ['', '0', '0.01', '5', '5.01'].filter((text) => isAmount(text, 1, most));
  // From 1 to 500 hundredths, "0" falls below and "5.01" is 501. A limit that can't be read lets
  // nothing through.
  expect([isUpTo(5_00), isUpTo(null)]).toEqual([['0.01', '5'], []]);
});

describe('an amount field', () => {
  // With both separators present, the last one marks the decimals: "1.234,56" is 1234.56. A lone
  // comma does so too.
  test.each([
    ['0005', '5'],
    ['.5', '0.5'],
    ['12,345', '12.34'],
    ['1..5', '1.5'],
    ['a1b2', '12'],
    ['000.5', '0.5'],
    ['12.5.', '12.5'],
    ['', ''],
    ['1,234.56', '1234.56'],
    ['1.234,56', '1234.56'],
    ['1.000,00', '1000.00'],
    ['1.234.567,89', '1234567.89'],
    ['1 234,50 zł', '1234.50'],
  ])('makes %p of pasted %p', (typed, expected) => expect(Common.onlyMonetaryAsString(typed)).toBe(expected));

  test.each([
    ['1.2.3', '1.23'],
    ['007,455', '7.45'],
    ['.,99', '0.99'],
  ])('typed key by key, %p ends as %p', (keys, expected) => {
    // Each result is the start of the next key, as in a real field: "1.2" and "." stay "1.2", then
    // "3" makes "1.23".
    expect([...keys].reduce((text, key) => Common.onlyMonetaryAsString(text + key), '')).toBe(expected);
  });
});
