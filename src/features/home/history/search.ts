import { dayText } from '#/app/services/dates';
import type { TextKey } from '#/i18n';

/** Both days belong to it: "2026-03-01". */
export interface Period {
  dateFrom: string;
  dateTo: string;
}

export const NO_FILTERS = {
  operationAmount: '',
  operationType: '',
  /** The direction. */
  operationCategory: '',
};

/** What the sheet of filters holds. */
export type Filters = Period & typeof NO_FILTERS;

export type Search = Filters & { phrase: string };

export const hasFilters = ({ operationAmount, operationType, operationCategory }: Filters): boolean =>
  Boolean(operationAmount || operationType || operationCategory);

/** The same day so many months later, or the last one of a month that is too short for it. */
function monthsLater(day: string, months: number): string {
  const [year, month, date] = day.split('-').map(Number);
  const last = new Date(year, month + months, 0).getDate();
  return dayText(new Date(year, month - 1 + months, Math.min(date, last)));
}

export const firstPeriod = (today: string): Period => ({ dateFrom: monthsLater(today, -3), dateTo: today });

export const movedPeriod = ({ dateFrom, dateTo }: Period, months: number): Period => ({
  dateFrom: monthsLater(dateFrom, months),
  dateTo: monthsLater(dateTo, months),
});

/** A day that would make the period end before it begins is passed over. */
export function withPickedDay({ dateFrom, dateTo }: Period, end: keyof Period, day: string): Period {
  const picked = { dateFrom, dateTo, [end]: day };
  return picked.dateFrom <= picked.dateTo ? picked : { dateFrom, dateTo };
}

/** Names of companies are the same in every language. */
export type Choices = [value: string, label: TextKey | { name: string }][];

export const TYPES: Choices = [
  ['', 'all'],
  ['shopping', 'harvix_shopping'],
  ['transferWithApp', 'transfer_with_app'],
  ['transferAny', 'any_transfer'],
  ['transferRequestWithApp', 'transfer_request'],
  ['foundation', 'foundation'],
  ['outgoingTransferKinguin', 'games_and_software'],
  ['rozozedo', 'my_cards'],
  ['cardsServices', 'entertainment'],
  ['loadUp', { name: 'dpay' }],
  ['paysafecash', { name: 'PaysafeCash' }],
  ['affiliate', 'affiliate__title'],
  ['loan', 'loan'],
  ['mobilet', 'transport_and_parking'],
  ['buyingPlan', 'tariff_plan'],
  ['insurance', 'insurance'],
  ['transferCorrect', 'correction'],
  ['invoice', 'documents'],
  ['inpost', 'inpost'],
  ['moneybox', 'fundraising'],
  ['availableDiscount', 'cashback'],
];

export const DIRECTIONS: Choices = [
  ['', 'all'],
  ['incoming', 'incoming'],
  ['outgoing', 'outgoing'],
];
