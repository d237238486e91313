/*
 * Buys a music gift card from the entertainment screen until the app says that it is yours.
 */
import { expect } from '@playwright/test';
import { open } from '../app';
import { repeat } from '../paying';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a gift card',
    reach: async (page) => {
      await open(page, 'Entertainment');
      // The pattern is tied to the start of the name, so whatever follows the brand on the button
      // does not matter.
      await page.getByRole('button', { name: /^Muzyka Nutnik/ }).click();
    },
    submit: (page) => page.getByRole('button', { name: 'Buy now' }).click(),
    // Another card is bought through the "Repeat" button instead of a second walk through `reach`.
    wantAnother: (page) => repeat(page, 'Repeat'),
    path: '/wallet/user-operations/send-transfer-to-cards-services',
    price: '29.99 PLN',
    expectDone: (page) => expect(page.getByText('The gift card is yours')).toBeVisible(),
  },
];
