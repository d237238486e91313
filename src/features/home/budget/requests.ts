import type { Form } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { type Money, readMoney, readOptional } from '#/app/services/money';

/** By the number of the month, 1 to 12: this month and the eleven before it. Null is what can't be read. */
export type ByMonth = Record<number, Money | null>;

export interface CategorySpending {
  /** The server's. */
  name: string;
  months: ByMonth;
  thisMonth: Money | null;
}

export interface Budget {
  /** What the user wants to spend in a month at most; 0 while they haven't said. */
  limit: Money;
  /** In this month. */
  spent: Money | null;
  months: ByMonth;
  /** The highest of this month first. */
  categories: CategorySpending[];
}

type Amount = number | string | null;

interface Expenses {
  categories?: Record<string, { months?: Record<string, Amount>; current_month_amount?: Amount }> | null;
  months_with_amount?: Record<string, Amount> | null;
  max_amount_per_date?: Amount;
  current_amount?: Amount;
}

const service = () => DataSource.use(APINames.BUDGET);

const byMonth = (amounts: Record<string, Amount> | null | undefined): ByMonth =>
  Object.fromEntries(Object.entries(amounts ?? {}).map(([month, amount]) => [month, readOptional(amount)]));

export async function loadBudget(): Promise<Budget | undefined> {
  const answer = await service().read<{ data?: Expenses }>('/wallet/expenses/index', { asSent: true });
  const expenses = answer?.status === 200 && answer.data?.data;
  if (!expenses) return undefined;
  return {
    limit: readMoney(expenses.max_amount_per_date) ?? 0,
    spent: readOptional(expenses.current_amount),
    months: byMonth(expenses.months_with_amount),
    categories: Object.entries(expenses.categories ?? {})
      .map(([name, amounts]) => ({
        name,
        months: byMonth(amounts?.months),
        thisMonth: readOptional(amounts?.current_month_amount),
      }))
      .sort((one, other) => Number(other.thisMonth) - Number(one.thisMonth)),
  };
}

export function saveLimit(form: Form, typed: string) {
  // A point without decimals is no amount to the service.
  const amount = typed.replace(/\.$/, '');
  return service().save(form, '/wallet/expenses/max-amount-per-month/update', {
    corrects: true,
    name: `${amount} PLN`,
    body: { amount },
    statusOnly: true,
  });
}
