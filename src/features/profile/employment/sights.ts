/*
 * Lists states of the employment screen: with data, for another user, and after a save.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  filled: { route: 'ProfileEmploymentInformation', shows: 'Single' },
  empty: { user: 'zofia', route: 'ProfileEmploymentInformation' },
  saved: { route: 'ProfileEmploymentInformation', steps: [{ press: 'Save' }], shows: 'saved' },
};
