import { z } from 'zod';
import { type Operator, Refusal } from './http';
import type { Cents } from './ledger';
import { type Account, part } from './state';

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
  /** The one kind of purchase that it holds for, as the app's `operation_type` names it. */
  only?: string;
  refusal?: number;
}

/** Codes of six characters for every purchase, one for vouchers and one for parking. Everybody can use each once. */
export const DISCOUNTS: Discount[] = [
  { id: 1, code: 'TANIEJ', price: (full) => Math.round(full * 0.8) },
  { id: 2, code: 'GRATIS', price: () => 0, highestPrice: 10000 },
  { id: 3, code: 'MINUS5', price: (full) => Math.max(0, full - 500) },
  { id: 4, code: 'BONY10', price: (full) => Math.round(full * 0.9), only: 'talvek' },
  { id: 5, code: 'ROZDAN', price: (full) => full, refusal: NONE_LEFT },
  { id: 6, code: 'WYGASL', price: (full) => full, refusal: NO_LONGER_AVAILABLE },
  { id: 7, code: 'PARKUJ', price: (full) => Math.round(full * 0.5), only: 'parking' },
];

const used = (state: Operator['state']) => part<Record<string, true>>(state, 'usedDiscounts', () => ({}));

export function discounted(
  state: Operator['state'],
  account: Account,
  discount: Discount | undefined,
  full: Cents,
  kind: string | undefined,
): Cents {
  if (!discount || (discount.only && discount.only !== kind)) throw new Refusal(NO_SUCH_CODE);
  if (discount.refusal) throw new Refusal(discount.refusal);
  if (used(state)[`${account.id} ${discount.id}`]) throw new Refusal(USED);
  if (discount.highestPrice && full > discount.highestPrice) throw new Refusal(PRICE_TOO_HIGH);
  return discount.price(full);
}

/** For the schema of a purchase: the `discount_code_id` that the app adds once a code was accepted. */
export const discountId = z.union([z.string(), z.number()]).nullish();

export type DiscountId = z.output<typeof discountId>;

/** What a purchase costs with that code, if any. `pay` asks this, and calls `spendCode` once it is booked. */
export function priceWithDiscount(
  { state }: Pick<Operator, 'state'>,
  account: Account,
  full: Cents,
  wanted: DiscountId,
  kind: string | undefined,
): { price: Cents; spendCode: () => void } {
  if (!wanted) return { price: full, spendCode: () => {} };
  const discount = DISCOUNTS.find(({ id }) => id === Number(wanted));
  return {
    price: discounted(state, account, discount, full, kind),
    spendCode: () => void (used(state)[`${account.id} ${discount!.id}`] = true),
  };
}
