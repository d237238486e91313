/*
 * Checks the 5 % entry of `donationChoices`: how its sum is rounded, and when it can be chosen.
 */
import { moneyText } from '#/app/services/money';
import { donationChoices } from './donation';

const five = (amount: string, balance: string, hasFoundation = true) => {
  const [, { donation, canChoose }] = donationChoices({
    percentages: ['0', '5'],
    amount,
    balance,
    hasFoundation,
  });
  return [moneyText(donation), canChoose];
};

test('5 % of a transfer is a whole number of hundredths, and the last of them can be given', () => {
  expect(five('2.30', '100')).toEqual(['0.12', true]);
  // 80.20 and 4.01 make exactly 84.21, which still counts as covered; a balance one hundredth
  // lower does not.
  expect(five('80.20', '84.21')).toEqual(['4.01', true]);
  expect(five('80.20', '84.20')).toEqual(['4.01', false]);
  expect(five('0.09', '100')).toEqual(['0.00', false]);
  expect(five('50', '100', false)).toEqual(['2.50', false]);
});
