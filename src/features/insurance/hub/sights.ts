/*
 * Names the `AllInsurance` route and the text it is to show.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  categories: { route: 'AllInsurance', shows: 'Travel' },
};
