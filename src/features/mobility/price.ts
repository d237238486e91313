import { inCurrency, type Money, readMoney, readOptional } from '#/app/services/money';

type Price = number | string | null | undefined;

/** The ticket operator counts in hundredths: 440 or "440". */
export function readHundredths(price: Price, read = readMoney): Money | null {
  const amount = read(price);
  return amount === null ? null : Math.round(amount / 100);
}

/** "4.40 PLN": no ticket is sold in another currency. */
export const hundredthsText = (price: Price): string => inCurrency(readHundredths(price));

/** The price of what a ticket or a zone may do without, such as a fee: "0 PLN" where there is none. */
export const optionalHundredthsText = (price: Price): string =>
  readHundredths(price, readOptional) === 0 ? '0 PLN' : hundredthsText(price);
