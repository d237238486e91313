/*
 * Leads to the tab of policies, filled or empty depending on the user, and from there to the
 * details of a life and a travel policy.
 */
import type { Press, Sights } from '#/test/sights';

const policies = (...steps: Press[]) => ({
  route: 'AllInsurance' as const,
  steps: [{ press: 'Twoje polisy', role: 'tab' } as const, ...steps],
});

export const sights: Sights = {
  list: { ...policies(), shows: 'Turystyczne' },
  'none yet': { ...policies(), user: 'zofia', shows: 'You have no policies yet' },
  active: { ...policies({ press: /^Na życie/ }), leadsTo: 'InsurancePolicyDetail', shows: 'PPI-' },
  expired: { ...policies({ press: /^Turystyczne/ }), leadsTo: 'InsurancePolicyDetail', shows: 'TW-' },
};
