import { dayText, polishTime } from '#/app/services/dates';
import { addDays, addMonths, withTimezone } from '../purchase/dates';
import type { CoverLine, PolicyDetails } from '../requests';

/** A policy of the list, or what an operation knows of one. */
export interface RenewedPolicy {
  details: PolicyDetails;
}

/** The chosen offer, on its way through the steps. */
export interface LifeProductData {
  productId: string;
  quoteId: string;
  name: string;
  details: CoverLine[];
  color: string;
  startDate: string;
  endDate: string;
  insuranceToken: string;
}

/** Whole months from tomorrow on, each end with its own offset. */
export function coverPeriod(months: number, now: number) {
  const [here, inPoland] = [dayText(new Date(now)), polishTime(now, 'YYYY-MM-DD')];
  // On an evening far in the west, the phone's tomorrow has begun in Poland, and can't be insured any more.
  const first = addDays(here > inPoland ? here : inPoland, 1);
  const last = addDays(addMonths(first, months), -1);
  return { startDate: withTimezone(`${first}T00:00:00`), endDate: withTimezone(`${last}T23:59:59`) };
}
