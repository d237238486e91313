/*
 * Describes situations of the account pages as data: who is logged in, which route opens and with
 * what parameters. One gets to its page by steps and a refused request instead.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  blocked: {
    user: 'nobody',
    route: 'NonMemberPhone',
    steps: [{ type: '600100400', into: 'Enter your phone number' }, { press: 'Log in' }],
    refused: '/users/check-by-phone',
    leadsTo: 'NonMemberTokenStatus',
  },
  recovery: { user: 'nobody', route: 'NonMemberAccountRecover' },
  'no connection': { user: 'nobody', route: 'Errors', params: { errorType: 'noConnection' } },
  'details before a login': { user: 'nobody', route: 'NonMemberPersonalData' },
  security: { route: 'UserSecurity' },
};
