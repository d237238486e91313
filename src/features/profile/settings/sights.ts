/*
 * Lists views of the settings screen, each with its route, any presses that lead to it, and a text
 * found there.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  settings: { route: 'ProfileSettings', shows: 'Show the balance in notifications' },
  themes: { route: 'ProfileSettings', steps: [{ press: /^Theme/ }], shows: 'Dark' },
  'showing what is hidden': {
    route: 'ProfileSettings',
    steps: [{ press: 'Show hidden operations', role: 'switch' }],
    shows: 'Confirm that it is you',
  },
};
