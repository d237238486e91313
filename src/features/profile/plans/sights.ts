/*
 * Plain data that names states of the tariff page, with the steps that lead to them.
 */
import type { Sights } from '#/test/sights';

/**
 * Brings the second of the three plan cards into view; shared by the states that start from it.
 */
const paid = [{ press: 'Slide 2 of 3' }];

export const sights: Sights = {
  'the plan of today': { route: 'ProfileTariff', params: { planId: 1 }, shows: 'Free bank transfers' },
  'a paid plan': { route: 'ProfileTariff', steps: paid, shows: '9.99' },
  'choosing it': { route: 'ProfileTariff', steps: [...paid, { press: 'Activate' }], shows: 'a paid plan' },
  'back to the free one': {
    user: 'piotr',
    route: 'ProfileTariff',
    steps: [{ press: 'Activate' }],
    shows: 'the free plan',
  },
};
