import { clock } from '#/app/services/clock';
import { dayText, polishTime } from '#/app/services/dates';
import { type Money, moneyText } from '#/app/services/money';
import type { TextKey } from '#/i18n';
import type { ByMonth, CategorySpending } from './requests';

const NAMES = [
  'budget__january_short',
  'budget__february_short',
  'budget__march_short',
  'budget__april_short',
  'budget__may_short',
  'budget__june_short',
  'budget__july_short',
  'budget__august_short',
  'budget__september_short',
  'budget__october_short',
  'budget__november_short',
  'budget__december_short',
] satisfies TextKey[];

export interface Month {
  /** 1 to 12. */
  number: number;
  name: TextKey;
  dateFrom: string;
  dateTo: string;
  amount: Money | null;
}

/** As many months as there are amounts, from this one backwards. The service counts by Poland's calendar. */
export function monthsOf(amounts: ByMonth, now = clock.now()): Month[] {
  const [year, month] = polishTime(now, 'YYYY-MM').split('-').map(Number);
  return Object.keys(amounts).map((_key, earlier) => {
    const first = new Date(year, month - 1 - earlier, 1);
    const index = first.getMonth();
    return {
      number: index + 1,
      name: NAMES[index],
      dateFrom: dayText(first),
      dateTo: dayText(new Date(first.getFullYear(), index + 1, 0)),
      amount: index + 1 in amounts ? amounts[index + 1] : 0,
    };
  });
}

/** For each month, the most that went to one category. */
export function highestByMonth(categories: CategorySpending[]): ByMonth {
  const highest: ByMonth = {};
  for (const { months } of categories)
    for (const [month, amount] of Object.entries(months))
      highest[Number(month)] = Math.max(Number(highest[Number(month)] ?? 0), Number(amount));
  return highest;
}

/** In per cent of the track. What the longest bar leaves free is room for its amount. */
export const barWidth = (amount: Money | null, highest: Money | null): number =>
  amount && highest ? Math.max(0, Math.round((80_00 * amount) / highest) / 100) : 0;

/** The highest month fills seven of the axis' eight steps. */
const STEPS = 7;

const highestOf = (amounts: ByMonth): Money => Math.max(0, ...Object.values(amounts).map(Number));

/** The amount at the top of the chart. */
export const scaleOf = (amounts: ByMonth): Money => Math.round((highestOf(amounts) * (STEPS + 1)) / STEPS);

/** Only the first three characters count: 85.71 reads 85.00. */
const rough = (amount: Money): string => {
  const text = moneyText(amount);
  return text.slice(0, 3) + text.slice(3).replace(/\d/g, '0');
};

/** From the top down; the highest month stands there to the hundredth. */
export function axisLabels(amounts: ByMonth): string[] {
  const highest = highestOf(amounts);
  return Array.from({ length: STEPS + 2 }, (_label, place) =>
    place === 1 ? moneyText(highest) : rough(Math.round((highest * (STEPS + 1 - place)) / STEPS)),
  );
}
