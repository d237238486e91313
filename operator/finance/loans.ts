/*
 * Answers for the cash loan that the wallet's maker lends itself. Loans share one store with
 * purchases on the limit and are told apart by having no purchase. What the user sees follows from
 * the debt and the date of the last payment rather than from a stored status. Repayments go
 * through repay, and the same loans are also handed out as entries for the list of applications.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { DAY, timeText } from '../shared/clock';
import { anything, language, money, NOT_FOUND, type Operator, Refusal } from '../shared/http';
import { toText } from '../shared/ledger';
import type { Account, State } from '../shared/state';
import type { ApplicationSource } from './applications';
import {
  type Credit,
  creditsOf,
  debtOf,
  formatted,
  lend,
  openInstalments,
  paidOnTime,
  repay,
  total,
} from './credit';
import { documentsOf } from './creditDocuments';
import { limitOf } from './purchaseLimit';

const NO_PESEL = 1050;
const NO_OFFER = 1051;
/** After a loan is paid off. */
const PAUSE = 30 * DAY;

const texts = {
  pl: { connected: 'Twój portfel jest połączony z kontem pożyczkowym' },
  en: { connected: 'Your wallet is connected with your loan account' },
};

/**
 * Leaving out credits with a purchase keeps them from being shown or repaid here; purchaseLimit.ts
 * takes the other half.
 */
const loansOf = (state: State, account: Account) =>
  creditsOf(state, account).filter(({ purchase }) => !purchase);

/**
 * Account 5 becomes 70005. The info answer and the title of a repayment both use it, so the two
 * numbers agree.
 */
const customerId = (account: Account) => 70000 + account.id;

/**
 * Needs a loan with an open instalment, as next is read without a check; the info route makes sure
 * of it by asking debtOf first. Here installment is the next open one, while installment_formated
 * is the first of the whole plan. Payments are listed with a minus sign.
 */
function loanForm(context: Context, loan: Credit) {
  const [next] = openInstalments(loan);
  return {
    id: loan.id,
    status_id: '2',
    value: toText(loan.value),
    pay: toText(total(loan.instalments)),
    saldo: toText(debtOf(loan)),
    installment: toText(next.amount),
    amount: toText(total(loan.payments)),
    date_next_payment: next.due,
    value_formated: formatted(loan.value),
    installment_formated: formatted(loan.instalments[0].amount),
    pay_formated: formatted(total(loan.instalments)),
    month_count: loan.instalments.length,
    payment_history: loan.payments.map(({ at, amount }) => ({
      kwota: toText(-amount),
      data_transakcji: timeText(at),
    })),
    time_table: loan.instalments.map(({ due, amount }) => ({
      kwota: toText(amount),
      waluta: 'PLN',
      termin: due,
    })),
    ...documentsOf(context, loan),
  };
}

/** The maker's own cash loan. */
export function loans(operator: Operator) {
  const { state, clock } = operator;
  const wallet = operator.service('laravel-wallet');

  wallet.user('/wallet/loans/info', anything, ({ account, context }) => {
    // The given data is spread last, so loans in it replaces the empty list.
    const told = (data: object) => ({
      status: 'ok',
      message: texts[language(context)].connected,
      data: {
        customer_id: customerId(account),
        loans: [],
        limit_deatils: { limit_exists: Boolean(limitOf(state, account)) },
        ...data,
      },
    });
    // The order of the cases counts: a debt on the last loan comes first, then the pause after it,
    // then the limit, and the error codes remain for the rest.
    const loan = loansOf(state, account).at(-1);
    if (loan && debtOf(loan)) return told({ status: '1', loans: [loanForm(context, loan)] });
    // A loan whose last payment came on day 10 allows the next from day 40. Without a loan the sum
    // is 30 days after the start of 1970, long past, so no pause applies.
    const nextPossible = (loan?.payments.at(-1)?.at ?? 0) + PAUSE;
    if (nextPossible > clock.now())
      return told({ status: '2', date_next_possible: new Date(nextPossible).toISOString() });
    if (limitOf(state, account)) return told({ status: '1' });
    return { status: 'error', code: account.personalData.pesel ? NO_OFFER : NO_PESEL };
  });

  wallet.user(
    '/wallet/user-operations/send-transfer-to-loan-with-app',
    z.object({ loanId: z.coerce.number(), amountOperation: money, currency: z.literal('PLN') }),
    ({ account, body }) => {
      const loan = loansOf(state, account).find(({ id }) => id === body.loanId);
      if (!loan) throw new Refusal(NOT_FOUND);
      // The list holds just the chosen loan, so the money isn't spread over others.
      repay(operator, account, [loan], body.amountOperation, `Spłata pożyczki: ${customerId(account)}`);
      return { status: 'ok' };
    },
  );
}

export const ownApplications: ApplicationSource = ({ state }, account) =>
  loansOf(state, account).map((loan) => ({
    id: loan.id,
    provider: 'harvix',
    at: loan.at,
    amount: loan.value,
    label: debtOf(loan) ? { pl: 'W trakcie spłaty', en: 'Being repaid' } : { pl: 'Spłacona', en: 'Paid off' },
  }));

export const loanDemo: Demo = ({ state, clock }, { anna }) => {
  // Only the clock is moved; the state is the real one. The loan is therefore taken 140 days ago,
  // and paidOnTime gets the present time to pay up to.
  const then = { state, clock: { now: () => clock.now() - 140 * DAY } };
  paidOnTime(lend(then, anna, { value: 3000_00, months: 12 }), clock.now());
};
