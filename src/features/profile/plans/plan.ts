import { isAmount, sumText } from '#/app/services/money';

export interface Plan {
  id: number;
  name: string;
  current_plan: boolean;
  /** The fee for a month. */
  charges_per_period: string;
  charges_per_day: string;
  currency: string;
  /** Groups of benefits, each a JSON text of its rows by language. */
  plans_configs?: { data?: string | null }[];
}

export interface Benefit {
  label: string;
  description: string;
}

/** A daily charge may be less than a hundredth, so the texts aren't read as money. */
export const isFree = (plan: Plan): boolean =>
  Number(plan.charges_per_period) + Number(plan.charges_per_day) === 0;

/** "9.99 PLN"; empty where a month costs nothing. */
export const feeText = ({ charges_per_period: fee, currency }: Plan): string =>
  isAmount(fee) ? sumText(fee, currency) : '';

function rowsOf(json: string | null | undefined, language: 'pl' | 'en'): Benefit[] {
  try {
    const rows = JSON.parse(json ?? '')[language];
    return Array.isArray(rows) ? rows.filter((row) => typeof row?.label === 'string') : [];
  } catch {
    return [];
  }
}

/** The groups that have something to say: in Polish to Poles, in English to everybody else. */
export const benefitsOf = ({ plans_configs: groups }: Plan, language: string): { data: Benefit[] }[] =>
  (groups ?? [])
    .map(({ data }) => ({ data: rowsOf(data, language === 'pl' ? 'pl' : 'en') }))
    .filter(({ data }) => data.length);
