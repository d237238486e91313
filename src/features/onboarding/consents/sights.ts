/*
 * Describes three routes that show consents, one of them with params that are first asked from the
 * operator.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'of a new account': { user: 'zofia', isLoggingIn: true, route: 'NonMemberNewAgreements' },
  'missing at a login': {
    isLoggingIn: true,
    route: 'MemberAgreements',
    params: async (ask) => {
      // The same scope that `inScope` gives for a login mode other than `social`.
      const scope = { group: 'general', origin: 'wallet_v2' };
      const { data } = await ask.post('laravelWalletApi', '/wallet/agreements/check-agreement', scope);
      return { agreements: data.agreements };
    },
  },
  'of a member': { route: 'AgreementsGeneral' },
};
