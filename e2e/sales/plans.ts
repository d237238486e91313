import { change } from '../answers';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a plan of the account',
    // The list would show the plan as active after the lost answer, and offer no second go.
    prepare: (page) => {
      let first: unknown;
      return change(page, '/laravel-wallet/api/wallet/plans/index', (plans) => (first ??= plans));
    },
    reach: async (page) => {
      for (const name of ['Profile', 'Account plan', 'Slide 2 of 3'])
        await page.getByRole('button', { name, exact: true }).click();
    },
    submit: async (page) => {
      await page
        .getByRole('group', { name: 'Plan medium' })
        .getByRole('button', { name: 'Activate' })
        .click();
      await page.getByRole('button', { name: 'I understand and pay' }).click();
    },
    path: '/wallet/user-operations/send-transfer-buying-plan',
    price: '9.99 PLN',
  },
];
