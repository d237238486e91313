/*
 * Checks a discount code for the app: the code is put in capitals while it is parsed, so its case
 * doesn't matter, and the reduced price is answered with the code's id.
 */
import { z } from 'zod';
import { DISCOUNTS, discounted } from '../shared/discounts';
import { money, type Operator } from '../shared/http';

export function discounts({ state, service }: Operator) {
  const check = z.object({ price: money, operation_type: z.string(), code: z.string().toUpperCase() });
  service('laravel-wallet').user('/wallet/discount-codes/check-code', check, ({ account, body }) => {
    const discount = DISCOUNTS.find(({ code }) => code === body.code);
    const price = discounted(state, account, discount, body.price, body.operation_type);
    return { data: { fixed_price: price / 100, discount_code_id: discount!.id } };
  });
}
