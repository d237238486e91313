import { DAY } from '#/app/services/clock';
import { dayText, readTime } from '#/app/services/dates';
import { isAmount, readMoney, readOptional, sumOf } from '#/app/services/money';
import type { Amount, LoanInfo, LoanRecord } from './requests';

type Situation =
  | 'active'
  | 'veryfing'
  | 'preparing'
  | 'rejected'
  | 'sold'
  | 'nextRequest'
  | 'noOffer'
  | 'noLoanOffer'
  | 'waiting';

const BY_LOAN_STATUS: Record<string, Situation> = {
  '-1': 'rejected',
  0: 'veryfing',
  1: 'preparing',
  2: 'active',
  4: 'sold',
};

/** The one thing that the loan screen shows; nothing for a status that this build doesn't know. */
export function situationOf({ status, data }: LoanInfo): Situation | undefined {
  if (status === 'error' || !data) return 'noOffer';
  if (data.limit_deatils?.limit_exists) return 'noLoanOffer';
  const byStatus: Record<string, Situation | undefined> = {
    0: 'waiting',
    1: BY_LOAN_STATUS[data.loans?.[0]?.status_id ?? '0'],
    2: 'nextRequest',
  };
  return byStatus[data.status];
}

/** How much of the loan is paid, from 0 to 1 in whole per cent; nothing where it can't be told. */
export function paidFraction({
  saldo,
  payment_history: payments,
}: Pick<LoanRecord, 'saldo' | 'payment_history'>): number | undefined {
  const owed = readMoney(saldo);
  if (owed === null || !payments) return undefined;
  const whole = sumOf(owed, ...payments.map(({ kwota }) => readOptional(kwota?.slice(1))));
  return whole && whole > 0 ? (100 - Math.round((100 * owed) / whole)) / 100 : undefined;
}

/** When an instalment would be due if the loan began today. A day that its month lacks becomes the next 1st. */
export function scheduleDueDate(number: number, today: Date): string {
  if (number <= 0) return '--';
  const due = new Date(today.getFullYear(), today.getMonth() + number, today.getDate());
  if (today.getDate() > 29 && due.getDate() < 4) due.setDate(1);
  return dayText(due);
}

export function howManyDaysLeftHandler(date: string | undefined, now: number): number | undefined {
  const time = readTime(date)?.getTime();
  return time === undefined ? undefined : Math.ceil((time - now) / DAY);
}

export const canRepay = (
  { amount, recipient, title }: Record<'amount' | 'recipient' | 'title', string>,
  balance: Amount | undefined,
): boolean => isAmount(amount, 1, readMoney(balance)) && recipient.trim() !== '' && title.trim() !== '';
