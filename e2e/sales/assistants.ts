/*
 * Buys the Chat Plus plan: the list of plans is held at its first answer, the plans' tab is
 * opened, Activate is pressed, and the tariff screen must then name a date of validity.
 */
import { expect } from '@playwright/test';
import { change } from '../answers';
import { expectScreen, open } from '../app';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a plan of the assistants',
    // The list would show the plan as paid after the lost answer, and offer no second go.
    prepare: (page) => {
      // `first ??= plans` keeps the first answer that is not null and hands it back for each later
      // one, so Activate stays there for another go.
      let first: unknown;
      return change(page, '/chat/api/plans/index', (plans) => (first ??= plans));
    },
    reach: (page) => open(page, 'ChatAI_1', { tabIndex: '2' }),
    submit: (page) =>
      page.getByRole('group', { name: 'Chat Plus' }).getByRole('button', { name: 'Activate' }).click(),
    path: '/wallet/user-operations/send-transfer-buying-chat-ai-plan',
    price: '19.00 PLN',
    expectDone: async (page) => {
      await expectScreen(page, 'ChatAI_1');
      // The held list has to go before the tariff screen opens, which must show the plan as
      // bought; errors of handlers still at work are ignored.
      await page.unrouteAll({ behavior: 'ignoreErrors' });
      await open(page, 'ChatAITariff');
      await expect(page.getByRole('group', { name: 'Chat Plus' }).last()).toContainText('Valid until');
    },
  },
];
