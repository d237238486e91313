/*
 * Shows users their daily limit beside what they have spent today, and lets them set a new one.
 * Both routes work on `account.dailyLimit`; the schema checks the range before the update stores
 * the amount.
 */
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { money, type Operator } from '../shared/http';
import { toText } from '../shared/ledger';
import { spentToday } from '../shared/payments';

const LOWEST = 1_00;
const HIGHEST = 8000_00;

/** The daily limit that users set for themselves; `pay` keeps it. */
export function limits(operator: Operator) {
  const main = operator.service('laravel-wallet');
  const daily = z.object({ limitType: z.literal('daily') });

  main.user('/wallet/user-operations/limits/index', daily, ({ account }) => {
    const { dailyLimit: limit } = account;
    const spent = spentToday(operator, account);
    // With a limit of 500_00 and 620_00 spent, the difference is held at 0 instead of going to
    // -120_00. Without a limit both it and the difference are null.
    const record = {
      limit_amount: limit ? toText(limit) : null,
      current_amount: toText(spent),
      diff_amount: limit ? toText(Math.max(0, limit - spent)) : null,
    };
    return { data: [record] };
  });

  const change = daily.extend({
    limitAmount: money.refine((amount) => amount >= LOWEST && amount <= HIGHEST),
  });
  main.user('/wallet/user-operations/limits/update', change, ({ account, body }) => {
    account.dailyLimit = body.limitAmount;
    return { status: 'ok' };
  });
}

export const limitDemo: Demo = (_books, { anna }) => {
  anna.dailyLimit = 5000_00;
};
