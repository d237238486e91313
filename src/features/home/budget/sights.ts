/*
 * Names the states of the budget screens to be looked at, each with its route, the steps that lead
 * there and the text or route expected.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  categories: { route: 'Budget', shows: '2000' },
  'months of a category': { route: 'Budget', steps: [{ press: /^Food[^:]*$/ }], shows: 'May' },
  chart: { route: 'Budget', steps: [{ press: 'Slide 2 of 2' }], shows: 'May' },
  'nothing spent': { user: 'zofia', route: 'Budget', shows: 'You have no spending this month yet' },
  settings: {
    route: 'Budget',
    steps: [{ press: 'Settings' }, { type: '1800', into: 'Monthly budget' }],
    leadsTo: 'BudgetSettings',
  },
};
