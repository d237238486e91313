import { dayText } from '#/app/services/dates';
import { type Money, readMoney } from '#/app/services/money';
import type { t as lookUp, TextKey } from '#/i18n';
import { localTime, readLocal } from '../localTime';
import type { GamePricePoint } from '../requests';

const FEWEST_POINTS = 14;
const TICKS = 6;

const MONTHS = 'january february march april may june july august september october november december'.split(
  ' ',
);

export function lastSixMonths(now: number): { from: string; to: string } {
  const today = new Date(now);
  const from = new Date(today.getFullYear(), today.getMonth() - 6, today.getDate());
  // The 31st of a shorter month is its last day.
  if (from.getDate() !== today.getDate()) from.setDate(0);
  return { from: dayText(from), to: dayText(today) };
}

interface Chart {
  /** Oldest first. */
  prices: Money[];
  /** Of the first, the middle and the last price. */
  days: string[];
  /** The axis from top to bottom, in equal steps. */
  ticks: Money[];
}

/** Nothing where there are too few prices to tell a story. */
export function chartOf(newestFirst: GamePricePoint[], t: typeof lookUp): Chart | undefined {
  const points = newestFirst
    .flatMap(({ final_price, created_at }) => {
      const price = readMoney(final_price);
      return price === null ? [] : { price, created_at };
    })
    .reverse();
  if (points.length < FEWEST_POINTS) return undefined;
  const prices = points.map(({ price }) => price);
  const days = [0, Math.floor(points.length / 2), points.length - 1].map((at) => {
    const day = points[at].created_at;
    const month = MONTHS[readLocal(day).getMonth()];
    return month ? `${t(`budget__${month}_short` as TextKey)} ${localTime(day, 'DD')}` : '';
  });
  // Steps of whole zlotys; a price that never changed gets one too.
  const lowest = Math.floor(Math.min(...prices) / 100) * 100;
  const step = Math.max(1, Math.ceil((Math.max(...prices) - lowest) / (TICKS - 1) / 100)) * 100;
  return { prices, days, ticks: Array.from({ length: TICKS }, (_, at) => lowest + (TICKS - 1 - at) * step) };
}
