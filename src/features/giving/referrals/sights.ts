/*
 * Lists three sights of the `Affiliate` route as plain data: what leads to each, and the text it
 * shows.
 */
import type { Sights } from '#/test/sights';

const report = { press: 'My referrals', role: 'tab' } as const;

export const sights: Sights = {
  recommend: { route: 'Affiliate', shows: 'required to take part' },
  'not verified': { user: 'zofia', route: 'Affiliate', shows: 'Attention' },
  report: { route: 'Affiliate', steps: [report], shows: 'Money earned' },
};
