/*
 * Buys a key for a product of the games shop and waits for its code, with the PayPal setting of
 * the games module at '0' for this user.
 */
import { expect } from '@playwright/test';
import { PRODUCTS } from '../../operator/shopping/games/catalogue';
import { open } from '../app';
import type { Sale } from '../sale';

/**
 * The id comes from the operator's own catalogue, so it cannot drift from it. A product renamed
 * there makes this line throw while the module loads.
 */
const { id } = PRODUCTS.find(({ name }) => name === 'Kajet Biurowy')!;

export const sales: Sale[] = [
  {
    name: 'a key from the games shop',
    user: { configs: { 'module:paypal_games': '0' } },
    reach: (page) => open(page, 'GamesAndSoftwareDetail', { productId: id }),
    submit: (page) => page.getByRole('button', { name: 'Go to payment' }).click(),
    service: 'games-and-software',
    path: '/wallet/orders/buy',
    price: '89.00 PLN',
    expectDone: (page) => expect(page.getByRole('button', { name: /^Code: \w{5}-/ })).toBeVisible(),
  },
];
