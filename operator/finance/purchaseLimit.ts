/*
 * Keeps a shopping limit per account and the purchases made on it. Just the granted sum and its
 * end are stored; what is left is worked out from the open debt of the purchases whenever it is
 * needed, so a repayment frees room without a further step. A shop can show limitOffer beforehand,
 * but buyOnLimit checks again before it books and lends. The wallet's routes show the limit with
 * one joint schedule and take repayments.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { DAY, dayText, timeText } from '../shared/clock';
import { anything, money, type Operator, Refusal } from '../shared/http';
import { book, type Cents, toText } from '../shared/ledger';
import { type Books, CANNOT_PAY_NOW, requireVerified } from '../shared/operations';
import { PAYMENT_LIMIT } from '../shared/payments';
import { type Account, part, type State } from '../shared/state';
import {
  APRC,
  type Credit,
  creditsOf,
  debtOf,
  formatted,
  type Instalment,
  lend,
  openInstalments,
  paidOnTime,
  planOf,
  repay,
  total,
} from './credit';
import { documentsOf, standardDocuments } from './creditDocuments';

/**
 * Offer and purchase share this default, so a shop that names no months sells on the plan it has
 * shown.
 */
const USUAL_MONTHS = 6;

interface Limit {
  granted: Cents;
  validTo: number;
}

const limits = (state: State) => part<Record<string, Limit>>(state, 'purchaseLimits', () => ({}));

export const limitOf = (state: State, account: Account): Limit | undefined => limits(state)[account.uuid];

/**
 * A second grant replaces the first, both the sum and the end, which is counted anew from the
 * clock given. Purchases made before stay and still take their part.
 */
export function grantLimit({ state, clock }: Books, account: Account, granted: Cents): void {
  limits(state)[account.uuid] = { granted, validTo: clock.now() + 730 * DAY };
}

const purchasesOf = (state: State, account: Account) =>
  creditsOf(state, account).filter(({ purchase }) => purchase);

/** A purchase frees its part of the limit as it is paid off; its interest takes none. */
function leftToSpend({ state, clock }: Books, account: Account): Cents {
  const limit = limitOf(state, account);
  // An expired limit leaves nothing to spend, though limitOf still returns it and its purchases
  // can still be repaid.
  if (!limit || limit.validTo < clock.now()) return 0;
  // A purchase of 600.00 with instalments of 660.00 in total and 330.00 still owed takes 60000 *
  // 33000 / 66000 = 30000, that is 300.00. Fractions of a cent are rounded up, so the limit is
  // never overstated by them.
  const taken = purchasesOf(state, account).map((credit) => ({
    amount: Math.ceil((credit.value * debtOf(credit)) / total(credit.instalments)),
  }));
  return limit.granted - total(taken);
}

/** What a shop shows before a purchase on the limit; nothing when the user has no limit, or too little of it. */
export function limitOffer(books: Books, account: Account, context: Context, amount: Cents) {
  // An amount equal to what is left still gets an offer.
  if (!amount || amount > leftToSpend(books, account)) return undefined;
  const plan = planOf(amount, USUAL_MONTHS, books.clock.now());
  return {
    offer: [
      {
        value_formated: formatted(amount),
        installment_formated: formatted(plan[0].amount),
        pay_formated: formatted(total(plan)),
        rrso_formated: APRC,
        period_formated: `${plan.length} mies.`,
      },
    ],
    documents: standardDocuments(context),
  };
}

/** The lender pays the shop; the wallet's balance stays. A refusal is thrown: hand out the goods after it. */
export function buyOnLimit(
  books: Books,
  account: Account,
  {
    amount,
    months = USUAL_MONTHS,
    ...purchase
  }: Required<Credit>['purchase'] & { amount: Cents; months?: number },
): Credit {
  // The checks come before the booking, so a refusal leaves neither a booking nor a credit behind.
  // A user without a limit gets CANNOT_PAY_NOW; one whose limit has expired or is too small gets
  // PAYMENT_LIMIT.
  requireVerified(account);
  if (!limitOf(books.state, account)) throw new Refusal(CANNOT_PAY_NOW);
  if (!amount || amount > leftToSpend(books, account)) throw new Refusal(PAYMENT_LIMIT);
  book(books.state, books.clock.now(), { from: 'loans', to: 'shops', amount, reason: 'purchaseOnLimit' });
  // Storing the purchase with the credit is what makes it count against the limit and keeps it out
  // of the cash loans.
  return lend(books, account, { value: amount, months, purchase });
}

/** What is open of all purchases, month by month. */
function scheduleOf(purchases: Credit[]): Instalment[] {
  const open = purchases.flatMap(openInstalments);
  // Instalments due on the same day become one entry: 100.00 and 20.00 give 120.00. The plain sort
  // compares texts, which is the order of days as long as the year comes first.
  const days = [...new Set(open.map(({ due }) => due))].sort();
  return days.map((due) => ({ due, amount: total(open.filter((instalment) => instalment.due === due)) }));
}

/**
 * Serves paid-off purchases too: they have no open instalment, so the next date is left empty, and
 * the instalment shown is taken from the whole plan.
 */
const purchaseForm = (context: Context, credit: Credit) => ({
  id: credit.id,
  shop_name: credit.purchase?.shop,
  date_add: timeText(credit.at),
  value_formated: formatted(credit.value),
  order_details: credit.purchase?.products.map((title) => ({ title })),
  date_next_payment: openInstalments(credit)[0]?.due ?? '',
  installment_formated: formatted(credit.instalments[0].amount),
  month_count: credit.instalments.length,
  saldo_formated: formatted(debtOf(credit)),
  ...documentsOf(context, credit),
});

export function purchaseLimit(operator: Operator) {
  const { state } = operator;
  const wallet = operator.service('laravel-wallet');

  wallet.user('/wallet/loans/limit/info', anything, ({ account, context }) => {
    const limit = limitOf(state, account);
    if (!limit) return { data: { limit: null, purchases: [], schedule: [] } };
    // The filter in purchasesOf has made a new array, so turning it round leaves the stored order
    // alone.
    const purchases = purchasesOf(state, account).reverse();
    const schedule = scheduleOf(purchases);
    // The two sums of the limit are numbers in whole units, 45050 cents being 450.5, while those
    // of the purchases are texts. The instalment shown is what falls due on the nearest day over
    // all purchases together.
    return {
      data: {
        limit: {
          limit_dostepny: leftToSpend(operator, account) / 100,
          limit_wartosc: limit.granted / 100,
          limit_wazny_do: dayText(limit.validTo),
          zakupy_rata: toText(schedule[0]?.amount ?? 0),
          zakupy_kwota_do_splaty: toText(total(schedule)),
          waluta: 'PLN',
          harmonogram: schedule.length > 0,
        },
        purchases: purchases.map((credit) => purchaseForm(context, credit)),
        schedule: schedule.map(({ due, amount }) => ({ kwota: toText(amount), waluta: 'PLN', termin: due })),
      },
    };
  });

  wallet.user(
    '/wallet/user-operations/send-transfer-to-limit-with-app',
    z.object({ amountOperation: money, currency: z.literal('PLN') }),
    ({ account, body }) => {
      // Unlike a loan's repayment, this names no credit: repay gets the whole list of purchases to
      // spread the money over.
      repay(operator, account, purchasesOf(state, account), body.amountOperation, 'Spłata limitu');
      return { status: 'ok' };
    },
  );
}

/**
 * Amounts are in cents and add up to 1668.99, which fits the demo's limit of 3000.00 even before
 * anything is repaid.
 */
const PURCHASES = [
  { daysAgo: 100, shop: 'Sklep Rowerowy Szprycha', products: ['Kask', 'Sakwy'], amount: 649_00, months: 10 },
  { daysAgo: 48, shop: 'Elektro Iskierka', products: ['Ekspres do kawy'], amount: 899_99, months: 6 },
  { daysAgo: 9, shop: 'Księgarnia Zakładka', products: [], amount: 120_00, months: 3 },
];

export const limitDemo: Demo = ({ state, clock }, { piotr }) => {
  const ago = (days: number) => ({ state, clock: { now: () => clock.now() - days * DAY } });
  // The grant has to lie before the oldest purchase, 100 days ago, since buyOnLimit refuses
  // without a limit. Counted from 120 days ago, it stays valid for another 610 days.
  grantLimit(ago(120), piotr, 3000_00);
  for (const { daysAgo, ...purchase } of PURCHASES)
    paidOnTime(buyOnLimit(ago(daysAgo), piotr, purchase), clock.now());
};
