/*
 * Names three states of the `EmailsInbox` route, each with the way to reach it and what it shows.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  inbox: { route: 'EmailsInbox', shows: 'Hydraulik.png' },
  'what the address is for': {
    route: 'EmailsInbox',
    steps: [{ press: 'Information' }],
    shows: /Give this address/,
  },
  'not verified': { user: 'zofia', route: 'EmailsInbox', refused: '/index', shows: 'Attention' },
};
