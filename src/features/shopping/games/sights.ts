/*
 * Lists the views of the games pages as data: each entry gives a route, with the user, params and
 * steps to press or type where these are needed. An entry then names what should come of it, such
 * as a text shown, a route that it leads to or a refused path. The "unpaid order" entry alone has
 * to place an order before its route can be opened.
 */
import type { Ask, Sights } from '#/test/sights';

const game = { productId: 1, screenTitle: 'Wyspa Latarników' };

/**
 * Product 2 is read first because the order carries the whole product, spread with a quantity of
 * 1. The caller takes `orderId` from the returned answer.
 */
async function orderByPayPal(ask: Ask) {
  const { data: product } = await ask.post('gamesAndSoftware', '/wallet/products/show', { productId: 2 });
  const order = { products: [{ ...product, qty: 1 }], provider: 'paypal' };
  return (await ask.post('gamesAndSoftware', '/wallet/orders/buy', order)).data;
}

export const sights: Sights = {
  groups: { route: 'GamesAndSoftware', shows: 'Best sellers' },
  filters: { route: 'GamesAndSoftware', steps: [{ press: /^Filters/ }], shows: 'Genres' },
  'watch list': {
    route: 'GamesAndSoftware',
    steps: [{ press: 'Watch list', role: 'tab' }],
    shows: 'Pierogi w Kosmosie',
  },
  orders: {
    user: 'piotr',
    route: 'GamesAndSoftware',
    steps: [{ press: 'History', role: 'tab' }],
    shows: 'Neonowy Kurier',
  },
  game: { route: 'GamesAndSoftwareDetail', params: game, shows: 'Price history' },
  screenshots: { route: 'GamesAndSoftwareDetail', params: game, steps: [{ press: 'Screenshots' }] },
  'price alert': {
    route: 'GamesAndSoftwareDetail',
    params: game,
    steps: [{ press: 'Add a price alert' }, { type: '500', into: 'Price' }],
    shows: 'Price: 0.01',
  },
  'game that is gone': {
    route: 'GamesAndSoftwareDetail',
    params: { productId: 9999 },
    refused: '/wallet/products/',
    shows: 'temporarily unavailable',
  },
  'just bought': {
    route: 'GamesAndSoftwareDetail',
    params: game,
    steps: [
      { press: 'Go to payment' },
      { press: /terms/i, role: 'checkbox' },
      { press: /digital product/, role: 'checkbox' },
      { press: 'Confirm' },
    ],
    leadsTo: 'GamesAndSoftwareHistoryDetail',
    shows: 'Purchase complete!',
  },
  'unpaid order': {
    user: 'piotr',
    route: 'GamesAndSoftwareHistoryDetail',
    // A function, since the order's id exists only once the order is placed.
    params: async (ask) => ({ orderId: (await orderByPayPal(ask)).orderId }),
    shows: 'Pay with PayPal',
  },
  PayPal: {
    user: 'piotr',
    route: 'GamesAndSoftwareDetail',
    params: game,
    steps: [{ press: 'Pay with PayPal' }],
    leadsTo: 'GamesAndSoftwarePayPal',
  },
};
