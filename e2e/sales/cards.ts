/*
 * Orders a virtual card for nothing, from the card screen to the message that the card is ready.
 */
import { expect } from '@playwright/test';
import { open } from '../app';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a virtual card',
    reach: async (page) => {
      await open(page, 'HomeCard');
      await page.getByRole('button', { name: 'Order a card' }).click();
    },
    // Without `exact` the name would also fit "Order a card", the button that `reach` has pressed.
    submit: (page) => page.getByRole('button', { name: 'Order', exact: true }).click(),
    path: '/wallet/rozozedo/card/store-with-plan',
    price: '0.00 PLN',
    expectDone: (page) => expect(page.getByText('Your card is ready')).toBeVisible(),
  },
];
