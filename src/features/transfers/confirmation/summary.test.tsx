/*
 * Checks what `summaryOf` shows for a payment and how `nameOf` puts it into one line. Both are
 * pure functions, so plain objects go in and texts come out.
 */
import type { Payment } from './contract';
import { type Discount, nameOf, summaryOf } from './summary';

// The last two columns are `total` and `before`. A donation of "0.20" on 0.1 gives exactly 0.30,
// and a discount replaces the amount, so 12 with a code priced "9.5" costs 9.50. A price or
// donation that can't be read empties the total, which keeps the confirmation from being ready.
test.each<[string, Partial<Payment>, Discount | undefined, string, string | undefined]>([
  ['the text of a free card order', { amountOperation: '0' }, undefined, '0.00 PLN', undefined],
  ['a donation on top', { amountOperation: 0.1, foundationAmount: '0.20' }, undefined, '0.30 PLN', undefined],
  ['a code that makes it free', { amountOperation: 50 }, { id: 2, price: 0 }, '0.00 PLN', '50.00 PLN'],
  ['a code without a price', { amountOperation: 50 }, { id: 2, price: '' }, '', '50.00 PLN'],
  ['a donation nobody can read', { amountOperation: 50, foundationAmount: '?' }, undefined, '', undefined],
  ['a code that takes a part', { amountOperation: '12' }, { id: 1, price: '9.5' }, '9.50 PLN', '12.00 PLN'],
])('to pay: %s', (_, payment, discount, total, before) => {
  expect(summaryOf({ currency: 'PLN', ...payment }, discount)).toMatchObject({ total, before });
});

test('a payment is known by whom it goes to, however it is sent', () => {
  const jan = { currency: 'PLN', amountOperation: 10, recipient: 'Jan', title: 'Zwrot' };
  const ways: Partial<Payment>[] = [
    { accountNumber: '61109010140000071219812874' },
    { accountNumber: '27114020040000300201355387' },
    { mobilePhone: '48600100300' },
    { email: 'jan@example.com' },
  ];
  // The 11 digits 48600100300 get a plus and are grouped by three from the end. The two accounts
  // differ in the name, so payments to the same person stay apart.
  expect(ways.map((way) => nameOf(summaryOf({ ...jan, ...way })))).toEqual([
    '10.00 PLN · Jan · 61 1090 1014 0000 0712 1981 2874 · Zwrot',
    '10.00 PLN · Jan · 27 1140 2004 0000 3002 0135 5387 · Zwrot',
    '10.00 PLN · Jan · +48 600 100 300 · Zwrot',
    '10.00 PLN · Jan · jan@example.com · Zwrot',
  ]);
});

test('the money goes to the name as it was changed, and a missing phone number is not shown', () => {
  // "NO-ID" holds no digit, so its row is dropped, and a donation of 0 adds neither an amount nor
  // a donation row.
  const { rows } = summaryOf({
    currency: 'EUR',
    amountOperation: 5,
    recipient: 'Jan',
    receiverName: 'Jan Kowal',
    mobilePhone: 'NO-ID',
    accountNumber: '61109010140000071219812874',
    foundationAmount: 0,
  });
  expect(rows).toEqual([
    { label: 'recipient', value: 'Jan Kowal' },
    { label: 'account_number', value: '61 1090 1014 0000 0712 1981 2874' },
  ]);
});
