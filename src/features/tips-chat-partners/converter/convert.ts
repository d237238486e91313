import type { Money } from '#/app/services/money';

/** What one unit of a currency is worth, in whole millionths of the operator's own. */
export type Rate = number;

export const readRate = (text: string): Rate => Math.round(Number(text) * 1e6);

/** Rounded once, the half upwards. The product is too large for a number. */
export const convert = (amount: Money, from: Rate, to: Rate): Money =>
  Number((BigInt(amount) * BigInt(from) * 2n + BigInt(to)) / (BigInt(to) * 2n));

/** What one unit buys: four decimals, or as many as show four figures. */
export const rateText = (from: Rate, to: Rate): string =>
  from / to < 0.1 ? (from / to).toPrecision(4) : (from / to).toFixed(4);
