/*
 * Lists states of the person screens for tests, with the params that each route is opened with.
 */
import type { Sights } from '#/test/sights';

const piotr = { mobilePhone: '48600100300', recipient: 'Piotr Zieliński', screenTitle: 'Piotr Zieliński' };
const iga = { mobilePhone: '48607890123', recipient: 'Iga Zając', screenTitle: 'Iga Zając' };

/**
 * The last entry asks for 'mobilePhone' but gives no number, so the screen falls back to the
 * account, whose field the step fills.
 */
export const sights: Sights = {
  history: { route: 'PersonHistory', params: { ...piotr, hasQuintaroApp: true }, shows: 'Kino' },
  'with the app': { route: 'PersonWithAppTransfer', params: piotr },
  'without the app': { route: 'PersonWithOutAppTransfer', params: iga },
  'again, to nobody known': {
    route: 'PersonWithOutAppTransfer',
    params: { recipient: 'Jan Kowalczyk', sendBy: 'mobilePhone', screenTitle: 'transfer' },
    steps: [{ type: '61109010140000071219812874', into: 'Account number' }],
  },
};
