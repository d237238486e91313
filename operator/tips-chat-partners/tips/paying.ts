import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import { money, type Operator, Refusal } from '../../shared/http';
import type { Cents } from '../../shared/ledger';
import { CANNOT_PAY_NOW } from '../../shared/operations';
import { pay } from '../../shared/payments';
import { type Code, findCode, receiverOf } from './records';

/**
 * Open bills of restaurants, with their tips. Each is paid once, for what it says. Later guests order the same:
 * "stolik-4-2" is another bill at that table.
 */
const BILLS = [
  { uuid: 'stolik-4', amount: 4550, title: 'Stolik 4', receiver: 'Bistro Zielony Kąt' },
  { uuid: 'stolik-7', amount: 12800, title: 'Stolik 7', receiver: 'Bistro Zielony Kąt' },
];

export const isTipAmount = (amount: Cents) => amount >= 1_00 && amount <= 500_00;

/** Names the code and this one visit of its page: a link is paid once, a code any number of times. */
export const newTipOrder = (code: Code) => `${code.uuid}_${randomUUID()}`;

/** What a tips link asks the wallet to pay: a restaurant's bill, or a tip of the guest's own choosing. */
export function tipsPayments(operator: Operator) {
  const { state, clock } = operator;
  const order = z.object({
    operation_uuid: z.string(),
    amount_operation: money,
    title: z.string().nullish(),
  });
  operator
    .service('laravel-wallet')
    .user('/wallet/users-operations/dovrin/pay-for-order', order, ({ account, body }) => {
      const { operation_uuid: id, amount_operation: amount } = body;
      const payment = { type: 'outgoingTransferPaymentForOrderTwirlo', amount, order: `tips:${id}` } as const;
      const bill = BILLS.find(({ uuid }) => uuid === id.replace(/(?<=\d)-\d+$/, ''));
      const scanned = findCode(state, ({ uuid }) => id.startsWith(`${uuid}_`));

      if (bill?.amount === amount)
        pay(operator, account, { ...payment, title: bill.title, receiver: bill.receiver });
      else if (scanned && isTipAmount(amount)) {
        const receiver = receiverOf(scanned.company, scanned.code);
        pay(operator, account, { ...payment, title: 'Napiwek', receiver, to: 'partner:tips' });
        scanned.code.tips.push({ at: clock.now(), amount });
      } else throw new Refusal(CANNOT_PAY_NOW);
      return { status: 'ok' };
    });
}
