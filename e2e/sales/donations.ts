/*
 * Gives a donation to the foundation with id 3, from the amount to the thanks.
 */
import { expect } from '@playwright/test';
import { open } from '../app';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a donation',
    reach: async (page) => {
      await open(page, 'FoundationContainer', { id: 3 });
      // The amount is typed as 12.5 and has to come out as 12.50 PLN in the price.
      await page.getByRole('textbox', { name: 'Amount' }).fill('12.5');
    },
    submit: (page) => page.getByRole('button', { name: 'Go to payment' }).click(),
    service: 'donations',
    path: '/create-payment',
    price: '12.50 PLN',
    expectDone: (page) => expect(page.getByText('Thank you!')).toBeVisible(),
  },
];
