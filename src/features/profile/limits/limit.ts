import { isAmount, type Money, moneyNumber, readMoney } from '#/app/services/money';

/** Decimal texts in PLN; each may be missing or empty. */
export interface UserOperationLimit {
  limit_amount?: string | null;
  /** Spent today. */
  current_amount?: string | null;
  /** What is left. */
  diff_amount?: string | null;
}

export const LOWEST_LIMIT: Money = 1_00;
export const HIGHEST_LIMIT: Money = 8000_00;

export const isAllowedLimit = (text: string): boolean => isAmount(text, LOWEST_LIMIT, HIGHEST_LIMIT);

/** What the field begins with: "1500" for "1500.00", and "0" where no limit is set. */
export const editableLimit = ({ limit_amount }: UserOperationLimit): string =>
  String(moneyNumber(readMoney(limit_amount) ?? 0));

export interface Usage {
  /** From 0 to 1. */
  share: number;
  level: 'low' | 'high' | 'usedUp';
}

/** How much of the limit is spent; nothing where there is no limit to measure by, or the spent can't be read. */
export function usageOf({ limit_amount, current_amount }: UserOperationLimit): Usage | undefined {
  const limit = readMoney(limit_amount);
  const spent = readMoney(current_amount || 0);
  if (!limit || spent === null) return undefined;
  const share = Math.max(0, Math.min(1, spent / limit));
  return { share, level: share === 1 ? 'usedUp' : share >= 0.75 ? 'high' : 'low' };
}
