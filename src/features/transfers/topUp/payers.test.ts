/*
 * Checks the limits of each payer at their edges, with one amount that must pass and one that must
 * not.
 */
import { isWithin, limitsOf, type Payer } from './payers';

// Balances are in hundredths, amounts are as typed. A balance of 7999_00 leaves room for 1 below
// 8000, so '1' passes and '1.01' doesn't.
test.each<[Payer, balance: number, accepted: string, refused: string, Record<string, string>?]>([
  ['dotpay', 7000_00, '999.99', '1000'],
  ['dpay', 7000_00, '999', '1000'],
  ['paymenterio', 7000_00, '1000', '1000.01'],
  // No rounding on the way: in fractions 8000 - 7000.10 is less than 999.90.
  ['paymenterio', 7000_10, '999.90', '999.91'],
  ['paypal', 0, '10', '9.99'],
  ['paypal', 0, '100', '5', { paypalMinAmount: '20' }],
  ['paysafecash', 0, '4000', '4000.01'],
  ['paysafecash', 0, '10', '9.99', { paysafescashMinAmount: '10' }],
  ['paysafecash', 7999_00, '1', '1.01'],
  ['dpay', 0, '1', ''],
  ['dpay', 0, '0.01', '0', { dpayMinAmount: '0' }],
])(
  '%s with a balance of %d accepts %s and refuses %s',
  (payer, balance, accepted, refused, ...[settings]) => {
    // Rows without settings pass undefined here, which tests the built-in limits.
    const limits = limitsOf(payer, settings, balance);
    expect([accepted, refused].map((amount) => isWithin(amount, limits))).toEqual([true, false]);
  },
);
