import { expect } from '@playwright/test';
import { expectScreen, open } from '../app';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a plan of the assistants',
    reach: (page) => open(page, 'ChatAI_1', { tabIndex: '2' }),
    submit: (page) =>
      page.getByRole('group', { name: 'Chat Plus' }).getByRole('button', { name: 'Activate' }).click(),
    path: '/wallet/user-operations/send-transfer-buying-chat-ai-plan',
    price: '19.00 PLN',
    expectDone: async (page) => {
      await expectScreen(page, 'ChatAI_1');
      await expect(page.getByRole('group', { name: 'Chat Plus' })).toContainText('Valid until');
    },
  },
];
