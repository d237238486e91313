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

/** Like `readMoney`, with 0 for what is no amount. */
export const toMoney = (value: string | number | null | undefined): Money => readMoney(value) ?? 0;

/** "84.21": always two decimals, as servers and screens want it. */
export function moneyText(amount: Money): string {
  const whole = Math.trunc(Math.abs(amount) / 100);
  const part = String(Math.abs(amount) % 100).padStart(2, '0');
  return `${amount < 0 ? '-' : ''}${whole}.${part}`;
}

/** "84.21", but "84" for a whole sum: as people write it. */
export const shortMoneyText = (amount: Money): string => moneyText(amount).replace(/\.00$/, '');

/** "84.21 PLN": an amount as the operator's record has it. Nothing where it has none. */
export function sumText(amount: string | number | null | undefined, currency: string | null = 'PLN'): string {
  if (amount == null || amount === '') return '';
  return currency ? `${amount} ${currency}` : String(amount);
}

/** The decimal number that servers take in place of text. */
export const moneyNumber = (amount: Money): number => Number(moneyText(amount));

/** A share in per cent, the half hundredth rounded up. */
export const percentOf = (amount: Money, percent: number): Money => Math.floor((amount * percent + 50) / 100);
