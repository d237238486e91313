import { isAmount, type Money, moneyText, readMoney, sumOf, sumText } from '#/app/services/money';
import type { TextKey } from '#/i18n';
import { inGroups } from '#/ui/blocks/AccountNumberCard';
import { TRANSFER_TYPES } from '../errorCodes';
import type { Payment } from './contract';

/** A code that was accepted for the purchase. */
export interface Discount {
  id: string | number;
  price: string | number;
}

export interface Summary {
  caption: TextKey;
  /** What leaves the account, or is asked for. Empty where no amount was given: that can't be confirmed. */
  total: string;
  /** The total without the discount. */
  before?: string;
  rows: { label: TextKey; value: string }[];
}

const NAMING: TextKey[] = ['recipient', 'from', 'phone_number', 'email', 'account_number', 'title'];

/** Account numbers as people read them; whatever else was typed stays. */
const accountText = (number = '') => {
  const plain = number.replace(/\s/g, '');
  return /^\d{10,}$/.test(plain) ? inGroups(plain) : number;
};

/** Numbers of phones in groups too: they come with their area code. */
const phoneText = (number = '') => number.replace(/^(?=\d{10,}$)/, '+').replace(/\B(?=(\d{3})+$)/g, ' ');

/** The payment in one line. */
export const nameOf = ({ total, rows }: Summary): string =>
  [total, ...rows.filter(({ label }) => NAMING.includes(label)).map(({ value }) => value)].join(' · ');

/** What the user confirms: each thing once, in the order in which they would check it. */
export function summaryOf(payment: Partial<Payment>, discount?: Discount): Summary {
  const { currency = '', amountOperation, type, foundationAmount, foundationName } = payment;
  const inCurrency = (amount: Money | null) => sumText(moneyText(amount), currency);
  const amount = readMoney(amountOperation);
  const donation = readMoney(foundationAmount ?? 0);
  const hasDonation = isAmount(foundationAmount);

  const isRequest = type === TRANSFER_TYPES.TRANSFER_REQUEST;
  const rows: [TextKey, string | undefined | false][] = [
    [isRequest ? 'from' : 'recipient', payment.receiverName || payment.recipientName || payment.recipient],
    ['phone_number', /\d/.test(payment.mobilePhone ?? '') && phoneText(payment.mobilePhone)],
    ['email', payment.email],
    ['account_number', accountText(payment.accountNumber)],
    ['address', payment.recipientAddress],
    ['title', payment.title],
    ['amount', hasDonation && inCurrency(amount)],
    ['donation', hasDonation && [inCurrency(donation), foundationName].filter(Boolean).join('\n')],
  ];
  return {
    caption: isRequest ? 'more__payment_request' : 'to_pay',
    total: inCurrency(sumOf(discount ? readMoney(discount.price) : amount, donation)),
    before: discount && inCurrency(sumOf(amount, donation)),
    rows: rows.flatMap(([label, value]) => (value ? [{ label, value }] : [])),
  };
}
