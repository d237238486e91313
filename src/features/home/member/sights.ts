/*
 * Lists two sights of the home route, one for another user.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  home: { route: 'MemberHome', shows: 'Kino' },
  'not verified': { user: 'zofia', route: 'MemberHome' },
};
