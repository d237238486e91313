/*
 * Names views of the social login and of a social account: each has a user and a route, and those
 * with steps press a label and tell which route that leads to.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'choice of the provider': { user: 'nobody', route: 'NonMemberSocial', shows: 'Facebook' },
  "provider's page": {
    user: 'nobody',
    route: 'NonMemberSocial',
    steps: [{ press: 'Google' }],
    leadsTo: 'NonMemberSocialLogin',
  },
  'home of a social account': { user: 'lena', route: 'MemberHome', shows: 'Market mood' },
  'profile of a social account': { user: 'lena', route: 'MemberProfile' },
  'settings of a social account': {
    user: 'lena',
    route: 'MemberProfile',
    steps: [{ press: 'Settings' }],
    leadsTo: 'ProfileSettings',
  },
};
