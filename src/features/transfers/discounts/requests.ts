/*
 * Asks the wallet service whether a discount code holds for a price and a kind of purchase. The
 * answer is typed loosely, with nearly everything optional, so the caller must check each part.
 */
import { APINames, DataSource } from '#/app/services/dataSource';

export type Price = string | number;
export type CodeId = string | number;

interface Verdict {
  /** Of a refusal. */
  code?: number;
  /** Its `code` complains about what was typed. */
  data?: { discount_code_id?: CodeId; fixed_price?: Price | null; code?: unknown } | null;
}

export const checkDiscountCode = (code: string, price: Price, operationType?: string) =>
  DataSource.use(APINames.LARAVEL_WALLET).read<Verdict | null>('/wallet/discount-codes/check-code', {
    body: { price, operation_type: operationType, code },
  });
