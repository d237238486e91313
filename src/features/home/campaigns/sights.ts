/*
 * Describes the campaign shown before cashback, with its slides parsed from the service's answer.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'before a feature': {
    route: 'AllTransferCampaign',
    params: async (ask) => {
      const { data } = await ask.post('laravelWalletApi', '/campaigns/show', { type: 'cashback' });
      return { listData: JSON.parse(data.content), buttonLabel: 'Cashback' };
    },
  },
};
