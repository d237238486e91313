/*
 * Describes the history's screens for the tests by the route to open, the steps to take there and
 * a text that must then be seen. The empty states are reached by opening the same route as another
 * user.
 */
import type { Sights } from '#/test/sights';

const categories = { press: 'Categories', role: 'tab' } as const;

export const sights: Sights = {
  operations: { route: 'MemberRecent', shows: 'Kurs pływania' },
  'no operations': { user: 'zofia', route: 'MemberRecent', shows: 'No history' },
  filters: { route: 'MemberRecent', steps: [{ press: 'Filters' }], shows: 'Download operation history' },
  categories: { route: 'MemberRecent', steps: [categories], shows: 'Number of operations' },
  'no categories': { user: 'zofia', route: 'MemberRecent', steps: [categories], shows: 'No categories' },
  'one category': {
    route: 'MemberRecent',
    steps: [categories, { press: /Food/ }],
    leadsTo: 'Recent_CategoryPreview',
    shows: 'Zakupy spożywcze',
  },
};
