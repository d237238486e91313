import { polishTime } from '#/app/services/dates';
import { moneyNumber, readOptional, sumOf } from '#/app/services/money';
import type { DonationHistoryItem } from './requests';

/** What an emptied field holds. Other zeros, such as "0.00", are the service's to refuse. */
export const NO_AMOUNT = '0';

export const canDonate = (amount: string): boolean => amount !== '' && amount !== NO_AMOUNT;

/** As a plain number: 35.3. Every currency counts as PLN. */
export function givenBy(donations: DonationHistoryItem[]): string {
  const sum = sumOf(...donations.map(({ user_operation }) => readOptional(user_operation?.amount_operation)));
  return sum === null ? '' : String(moneyNumber(sum));
}

/** "5.03.24" */
export const shortDay = (time: string): string =>
  polishTime(time, 'DD.MM.YYYY')
    .replace(/^0/, '')
    .replace(/\d\d(\d\d)$/, '$1');
