/*
 * Describes views of the limit screen for the tests: a route, the presses that lead on from it and
 * a text that then shows.
 */
import type { Sights } from '#/test/sights';

/**
 * Shared by the sights that need a limit; 'no limit' names no user.
 */
const limit = { route: 'Limits', user: 'piotr' } as const;

export const sights: Sights = {
  overview: { ...limit, steps: [{ press: /Elektro Iskierka/ }], shows: 'Ekspres do kawy' },
  schedule: {
    ...limit,
    steps: [{ press: 'Schedule', role: 'tab' }, { press: 'Schedule' }],
    shows: 'Due',
  },
  purchase: {
    ...limit,
    steps: [{ press: /Szprycha/ }, { press: 'Details' }],
    leadsTo: 'LimitsLoanDetails',
    shows: '649.00 PLN',
  },
  'no limit': { route: 'Limits', shows: 'You have no active credit limit' },
};
