import { z } from 'zod';
import { operationsOf } from '../home/operations';
import { timeText } from '../shared/clock';
import type { Operator } from '../shared/http';
import { toText } from '../shared/ledger';
import { page } from '../shared/paging';
import type { Operation } from '../shared/state';

const isByCard = ({ type }: Operation) => type.endsWith('TransferRozozedo');

const listForm = ({ id, title, type, status, amount, currency, at }: Operation) => ({
  id,
  title,
  type,
  status,
  amount_operation: toText(amount),
  currency,
  transaction_created_at: timeText(at),
});

/** What was paid by card, and what came back to it. */
export function cardTransactions(operator: Operator) {
  operator
    .service('laravel-wallet')
    .user(
      '/wallet/rozozedo/transaction/index',
      z.object({ title: z.string() }),
      ({ account, body, ...request }) => {
        const found = operationsOf(operator, account).filter(
          (line) => isByCard(line) && line.title === body.title,
        );
        return { data: page(request, found, listForm) };
      },
    );
}
