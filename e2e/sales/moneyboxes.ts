/*
 * Pays a share into a moneybox that is newly made for the sale and reached by its link.
 */
import { expectScreen } from '../app';
import { newMoneybox } from '../moneyboxes';
import { follow } from '../paying';
import type { Sale } from '../sale';

/**
 * Set by `reach` and read by `wantAnother`, so `reach` has to run first; the second share then
 * goes into the same moneybox.
 */
let link = '';

export const sales: Sale[] = [
  {
    name: "a share in a friend's moneybox",
    reach: async (page) => follow(page, (link = `moneybox/id-${await newMoneybox(page, 'Pizza')}`)),
    wantAnother: async (page) => {
      await page.getByRole('link', { name: 'History' }).click();
      await follow(page, link);
    },
    submit: (page) => page.getByRole('button', { name: 'Pay in' }).click(),
    path: '/wallet/user-operations/send-transfer-to-moneybox-with-app',
    price: '12.50 PLN',
    expectDone: (page) => expectScreen(page, 'AllFundraising'),
  },
];
