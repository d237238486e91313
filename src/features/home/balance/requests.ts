import { DataSource } from '#/app/services/dataSource';
import type { Spending } from './spending';

/** Where this month's money went. */
export const askSpending = (onAnswer: (spending: Spending) => void) =>
  DataSource.use('budgetApi').read<{ data: Spending }>(
    '/wallet/expenses/show',
    {},
    { onStatus200: ({ data }) => onAnswer(data.data) },
  );
