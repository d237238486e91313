/*
 * Names one view: the choice of the country, where Poland shows.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  countries: { user: 'nobody', route: 'NonMemberRegion', shows: 'Poland' },
};
