/*
 * Pays a restaurant's bill by following a link that carries the amount and the recipient; number 7
 * makes the operation `stolik-4-7`, so another number means another bill.
 */
import { follow } from '../paying';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: "a restaurant's bill from its link",
    submit: (page, { number }) =>
      follow(page, `twirlo?from=x&operation_uuid=stolik-4-${number}&amount_operation=45.50&recipent=Bistro`),
    path: '/wallet/users-operations/dovrin/pay-for-order',
    price: '45.50 PLN',
  },
];
