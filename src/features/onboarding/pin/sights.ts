import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'PIN of a login': {
    user: 'nobody',
    route: 'NonMemberPhone',
    steps: [{ type: '600100200', into: 'Enter your phone number' }, { press: 'Log in' }],
    leadsTo: 'NonMemberPinEnter',
  },
  'new PIN': { user: 'zofia', isLoggingIn: true, route: 'NonMemberPinCreate' },
};
