import { moneyText, readMoney } from '#/app/services/money';

/** "9999,50", but "12 345,50": Poles group from five digits on. A dash stands for what is no amount. */
export function polishPrice(price: string | number | undefined): string {
  const amount = readMoney(price);
  if (amount === null) return '–';
  const [whole, part] = moneyText(amount).split('.');
  return `${whole.length > 4 ? whole.replace(/\B(?=(\d{3})+$)/g, '\u00a0') : whole},${part}`;
}
