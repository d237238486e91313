/*
 * Maps views of the gift card feature to the way that reaches them: a start route, the presses
 * from there, the route they lead to and a text to be seen at the end. The longer paths are put
 * together from the two constants at the top.
 */
import type { Sights } from '#/test/sights';

const history = { press: 'History', role: 'tab' } as const;
/**
 * The tab is pressed first, since the purchase is found in the history; the manual's path goes one
 * press further.
 */
const bought = [history, { press: /Księgarnia Zakładka/ }];

export const sights: Sights = {
  catalogue: { route: 'Entertainment', shows: '29.99 PLN' },
  'a card': {
    route: 'Entertainment',
    steps: [{ press: /Kawiarnia Ziarenko/ }],
    leadsTo: 'EntertainmentDetail',
    shows: 'valid for a year',
  },
  history: { user: 'piotr', route: 'Entertainment', steps: [history], shows: 'Kino Iskra' },
  'nothing bought': { user: 'zofia', route: 'Entertainment', steps: [history], shows: 'No history' },
  'a code': {
    route: 'Entertainment',
    steps: bought,
    leadsTo: 'EntertainmentHistoryDetail',
    shows: 'Show and copy',
  },
  manual: {
    route: 'Entertainment',
    steps: [...bought, { press: 'Show: Instructions' }],
    leadsTo: 'EntertainmentManual',
    shows: 'Show the barcode.',
  },
  'not paid yet': {
    user: 'piotr',
    route: 'Entertainment',
    steps: [history, { press: /Kino Iskra/ }],
    leadsTo: 'EntertainmentHistoryDetail',
    shows: 'Waiting for payment',
  },
  'given up': {
    user: 'piotr',
    route: 'Entertainment',
    steps: [history, { press: /Muzyka Nutnik/ }],
    leadsTo: 'EntertainmentHistoryDetail',
    shows: "couldn't be bought",
  },
};
