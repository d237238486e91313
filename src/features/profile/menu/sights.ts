/*
 * Plain data that names states of the profile pages, each with a route and, where needed, a user
 * and a text shown there.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  profile: { route: 'MemberProfile', shows: 'Your account number' },
  'with a paid plan': { user: 'piotr', route: 'MemberProfile', shows: 'Valid until' },
  'not verified yet': { user: 'zofia', route: 'MemberProfile', shows: 'Plan basic' },
  regulations: { route: 'ProfileRegulations' },
  'removing the account': { route: 'ProfileRemoveAccount', shows: 'withdraw your money' },
};
