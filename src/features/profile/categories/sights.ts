/*
 * Lists states of the category screen, some reached by presses in order. Saving an unchanged name
 * is enough to see it refused, since the category then meets itself in the list.
 */
import type { Sights } from '#/test/sights';

const route = 'Profile_UserOperationCategory';
const pencil = { press: 'Edit: Żagle' };

export const sights: Sights = {
  'own categories': { route, shows: 'Kawa na mieście' },
  'none yet': { user: 'zofia', route },
  'what can be done with one': { route, steps: [pencil], shows: 'Edit the name' },
  'a name that is taken': {
    route,
    steps: [pencil, { press: 'Edit the name', role: 'link' }, { press: 'Save' }],
    shows: 'already has this category',
  },
  deleting: { route, steps: [pencil, { press: 'Delete', role: 'link' }], shows: 'Are you sure' },
};
