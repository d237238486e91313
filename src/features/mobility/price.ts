import { type Money, moneyText } from '#/app/services/money';

/** "4.40 PLN": no ticket is sold in another currency. */
export const priceText = (price: Money): string => `${moneyText(price)} PLN`;
