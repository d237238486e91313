/*
 * Pays a bill from the inbox: a request to the operator has to bring the bill for this buyer
 * first, since `reach` looks for its mail.
 */
import { open } from '../app';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a bill that came by mail',
    prepare: (page, { uuid }) => page.request.post(`/operator/bills/${uuid}`),
    reach: async (page) => {
      await open(page, 'EmailsInbox');
      await page.getByRole('button', { name: /^Prąd/ }).click();
      // Names match by substring unless `exact` is set, so a longer name with "pay" in it would
      // fit too.
      await page.getByRole('button', { name: 'Pay', exact: true }).click();
    },
    submit: (page) => page.getByRole('button', { name: 'SEND', exact: true }).click(),
    service: 'document-transfer',
    path: /^\/approve\/\d+$/,
    price: '184.37 PLN',
  },
];
