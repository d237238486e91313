import { z } from 'zod';
import { money, type Operator, Refusal } from '../shared/http';
import type { Cents } from '../shared/ledger';
import { type Account, part } from '../shared/state';

const NO_SUCH_CODE = 520;
const USED = 521;
const NONE_LEFT = 522;
const NO_LONGER_AVAILABLE = 523;
const PRICE_TOO_HIGH = 524;

interface Discount {
  id: number;
  code: string;
  /** What is left to pay of a price. */
  price: (full: Cents) => Cents;
  highestPrice?: Cents;
  refusal?: number;
}

/** Codes of six characters for every purchase, and one for vouchers. Everybody can use each once. */
const DISCOUNTS: Discount[] = [
  { id: 1, code: 'TANIEJ', price: (full) => Math.round(full * 0.8) },
  { id: 2, code: 'GRATIS', price: () => 0, highestPrice: 10000 },
  { id: 3, code: 'MINUS5', price: (full) => Math.max(0, full - 500) },
  { id: 4, code: 'BONY10', price: (full) => Math.round(full * 0.9) },
  { id: 5, code: 'ROZDAN', price: (full) => full, refusal: NONE_LEFT },
  { id: 6, code: 'WYGASL', price: (full) => full, refusal: NO_LONGER_AVAILABLE },
];

const used = (state: Operator['state']) => part<Record<string, true>>(state, 'usedDiscounts', () => ({}));

function discounted(
  state: Operator['state'],
  account: Account,
  discount: Discount | undefined,
  full: Cents,
): Cents {
  if (!discount) throw new Refusal(NO_SUCH_CODE);
  if (discount.refusal) throw new Refusal(discount.refusal);
  if (used(state)[`${account.id} ${discount.id}`]) throw new Refusal(USED);
  if (discount.highestPrice && full > discount.highestPrice) throw new Refusal(PRICE_TOO_HIGH);
  return discount.price(full);
}

/**
 * What a purchase costs with the code that was accepted before, if any. Call `useUp` once it has been paid.
 */
export function priceWithDiscount(
  { state }: Pick<Operator, 'state'>,
  account: Account,
  full: Cents,
  discountId: string | number | null | undefined,
): { price: Cents; useUp: () => void } {
  if (!discountId) return { price: full, useUp: () => {} };
  const discount = DISCOUNTS.find(({ id }) => id === Number(discountId));
  return {
    price: discounted(state, account, discount, full),
    useUp: () => void (used(state)[`${account.id} ${discount!.id}`] = true),
  };
}

export function discounts({ state, service }: Operator) {
  const check = z.object({ price: money, operation_type: z.string(), code: z.string() });
  service('laravel-wallet').user('/wallet/discount-codes/check-code', check, ({ account, body }) => {
    const discount = DISCOUNTS.find(({ code }) => code === body.code);
    const price = discounted(state, account, discount, body.price);
    return { data: { fixed_price: price / 100, discount_code_id: discount!.id } };
  });
}
