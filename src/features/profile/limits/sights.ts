/*
 * Lists states of the screen that shows the daily limit and of the one that changes it. 'used up'
 * makes its own data through requests before the screen is looked at.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'daily limit': { route: 'ProfileUserLimits', shows: 'Today you can still spend' },
  'used up': {
    route: 'ProfileUserLimits',
    user: 'piotr',
    params: async (ask) => {
      // 60 is spent before the limit is set to 50, so the share, 60 / 50, is held at 1 and the
      // level is 'usedUp'.
      const transfer = { mobilePhone: '48600100200', title: 'Obiad', amountOperation: 60 };
      await ask.post('laravelWalletApi', '/wallet/user-operations/send-transfer-to-user-with-app', transfer);
      await ask.post('laravelWalletApi', '/wallet/user-operations/limits/update', {
        limitType: 'daily',
        limitAmount: '50',
      });
      // The requests are the whole point here; the route itself needs no params.
      return {};
    },
    shows: "You've used up your daily limit",
  },
  'none set': { user: 'zofia', route: 'ProfileUserLimits', shows: 'Not set' },
  'too high a one': {
    route: 'ProfileUserLimits',
    steps: [{ press: 'Edit' }, { type: '8000,01', into: 'Amount' }],
    leadsTo: 'ProfileUserChangeLimits',
    shows: 'The limit must be between',
  },
};
