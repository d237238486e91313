import { Country } from '#/app/services/country';
import { isAmount, readMoney } from '#/app/services/money';

/** Banks pass on letters, digits, white space and , - . / _ only; whatever else is typed disappears. */
export const bankText = (text: string): string => text.replace(/[^\p{L}0-9\s,\-./_]/gu, '');

/** An account number as a bill or an earlier transfer gives it, without its country and its blanks. */
export const bareAccountNumber = (number: string | null | undefined): string =>
  (number ?? '').replace(/\s/g, '').replace(/^[A-Za-z]{2}/, '');

/** Money goes to accounts of this country only. */
export const bankCountry = () => Country.getCountryByAreaCode('48');

export function isAccountNumber(number: string): boolean {
  const { iso3166Code = '', validators } = bankCountry() ?? {};
  const length = validators?.accountNumberLength;
  return (
    Country.getValidationByIban(iso3166Code + number) === 1 &&
    (!validators || number.length === Number(length))
  );
}

/** Nobody sends nothing, or more than they have. Whoever asks for money needs none. */
export const isAmountFine = (
  amount: string,
  balance: string | number | undefined,
  isRequest = false,
): boolean => isAmount(amount, 1, isRequest ? undefined : readMoney(balance));
