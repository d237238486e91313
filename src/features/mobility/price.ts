import { inCurrency, type Money, readMoney } from '#/app/services/money';

type Price = number | string | null | undefined;

/** The ticket operator counts in hundredths: 440 or "440". */
export function readHundredths(price: Price): Money | null {
  const amount = readMoney(price);
  return amount === null ? null : Math.round(amount / 100);
}

/** "4.40 PLN": no ticket is sold in another currency. */
export const priceText = (price: Price): string => inCurrency(readHundredths(price));
