import { z } from 'zod';
import { money, type Operator, Refusal } from '../shared/http';
import { CANNOT_PAY_NOW } from '../shared/operations';
import { pay } from '../shared/payments';

/**
 * Open bills of restaurants, with their tips. Each is paid once, for what it says. Later guests order the same:
 * "stolik-4-2" is another bill at that table.
 */
const ORDERS = [
  { uuid: 'stolik-4', amount: 4550, title: 'Stolik 4', restaurant: 'Bistro Zielony Kąt' },
  { uuid: 'stolik-7', amount: 12800, title: 'Stolik 7', restaurant: 'Bistro Zielony Kąt' },
];

export function tips(operator: Operator) {
  const order = z.object({
    operation_uuid: z.string(),
    amount_operation: money,
    title: z.string().nullish(),
  });
  operator
    .service('laravel-wallet')
    .user('/wallet/users-operations/dovrin/pay-for-order', order, ({ account, body }) => {
      const bill = ORDERS.find(({ uuid }) => uuid === body.operation_uuid.replace(/(?<=\d)-\d+$/, ''));
      if (!bill || bill.amount !== body.amount_operation) throw new Refusal(CANNOT_PAY_NOW);
      pay(operator, account, {
        type: 'outgoingTransferPaymentForOrderTwirlo',
        title: bill.title,
        amount: bill.amount,
        receiver: bill.restaurant,
        order: `tips:${body.operation_uuid}`,
      });
      return { status: 'ok' };
    });
}
