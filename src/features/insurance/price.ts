import { shortMoneyText, toMoney } from '#/app/services/money';

/** "289 PLN", "45.50 PLN". */
export const priceText = (value: number | string, currency: string) =>
  `${shortMoneyText(toMoney(value))} ${currency}`;
