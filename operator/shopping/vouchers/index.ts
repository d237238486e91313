/*
 * Puts the voucher part together: five functions each add their routes to one operator, while the
 * demo and web shop section are passed on.
 */
import type { Operator } from '../../shared/http';
import { bought } from './bought';
import { onLimit } from './limit';
import { offers } from './offers';
import { webShopPages, webShopPayments } from './webShop';

export { voucherDemo } from './demo';
export { webShopSection } from './webShop';

export function vouchers(operator: Operator) {
  for (const add of [offers, bought, onLimit, webShopPages, webShopPayments]) add(operator);
}
