/**
 * Money is a whole number of hundredths. Text becomes money once, when it is read, and money becomes
 * text once, when it is shown; between the two nothing is a fraction.
 */
export type Money = number;

/** A wallet holds no more than this. */
export const HIGHEST_BALANCE: Money = 8000_00;

/** "84.21", "84,2", 84.21 or 80 as hundredths; null when it is no amount. Digits after the second are cut. */
export function readMoney(value: string | number | null | undefined): Money | null {
  if (typeof value === 'number') return Number.isFinite(value) ? Math.round(value * 100) : null;
  const match = /^\s*([+-]?)(\d*)(?:[.,](\d*))?\s*$/.exec(value ?? '');
  if (!match || (!match[2] && !match[3])) return null;
  const [, sign, whole, part = ''] = match;
  const amount = Number(whole || '0') * 100 + Number(part.padEnd(2, '0').slice(0, 2));
  return sign === '-' ? -amount : amount;
}

/**
 * Reads an amount that services leave out where it is nothing, such as a fee, a share or what was spent: absent, null
 * or an empty text is `otherwise`. A price that somebody agrees to has to be there.
 */
export const readOptional = (
  value: string | number | null | undefined,
  otherwise: Money = 0,
): Money | null => (value == null || value === '' ? otherwise : readMoney(value));

/** Several amounts together. One that can't be read leaves nothing to rely on. */
export const sumOf = (...amounts: (Money | null)[]): Money | null =>
  amounts.includes(null) ? null : amounts.reduce<Money>((sum, amount) => sum + amount!, 0);

/** Whether it is an amount from `least` to `most`, by default any above nothing. None fits a limit that can't be read. */
export function isAmount(
  value: string | number | null | undefined,
  least: Money | null = 1,
  most: Money | null = Infinity,
): boolean {
  const amount = readMoney(value);
  return amount !== null && least !== null && most !== null && amount >= least && amount <= most;
}

/** "84.21": always two decimals, as servers and screens want it. Nothing stands in place of what can't be read. */
export function moneyText(amount: Money | null): string {
  if (amount === null) return '';
  const whole = Math.trunc(Math.abs(amount) / 100);
  const part = String(Math.abs(amount) % 100).padStart(2, '0');
  return `${amount < 0 ? '-' : ''}${whole}.${part}`;
}

/** "84.21", but "84" for a whole sum: as people write it. */
export const shortMoneyText = (amount: Money | null): string => moneyText(amount).replace(/\.00$/, '');

/** "84.21 PLN": an amount as the operator's record has it. Nothing where it has none. */
export function sumText(amount: string | number | null | undefined, currency: string | null = 'PLN'): string {
  if (amount == null || amount === '') return '';
  return currency ? `${amount} ${currency}` : String(amount);
}

/** "84.21 PLN": an amount that is counted here. Nothing for what can't be read. */
export const inCurrency = (amount: Money | null, currency?: string | null): string =>
  sumText(moneyText(amount), currency);

/** "84 PLN", "84.50 PLN": an amount of a record as people write prices. */
export const priceText = (price: string | number | null | undefined, currency?: string | null): string =>
  sumText(shortMoneyText(readMoney(price)), currency);

/** The decimal number that servers take in place of text; NaN for what can't be read. */
export const moneyNumber = (amount: Money | null): number => Number(moneyText(amount) || NaN);

/** A share in per cent, the half hundredth rounded up. */
export const percentOf = (amount: Money, percent: number): Money => Math.floor((amount * percent + 50) / 100);
