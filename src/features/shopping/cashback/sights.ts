/*
 * Describes states of the cashback screens as data: a route to open, steps to press, the route
 * they lead to and a text to be seen. Entries that go beyond the terms on `AllCashback` begin with
 * accepting them, while those that open another route directly need no such step.
 */
import type { Sights } from '#/test/sights';

const accept = { press: 'Next' };
/**
 * The order counts, since the tab is reached only past the terms. `as const` keeps the role as the
 * literal `tab` instead of any string.
 */
const history = [accept, { press: 'History', role: 'tab' } as const];

export const sights: Sights = {
  'terms first': { route: 'AllCashback' },
  'terms again': { route: 'CashbackRegulations' },
  shops: { route: 'AllCashback', steps: [accept], shows: 'Sport and outdoors' },
  'a shop': {
    route: 'AllCashback',
    steps: [accept, { press: /Szprycha/ }],
    leadsTo: 'CashbackDetail',
    shows: 'Gear for training',
  },
  'a shop that has left': {
    route: 'CashbackDetail',
    // The detail route takes a whole shop, so one is asked for first: the first shop of the first
    // category found. The search must find something, or reading `data[0].discounts` throws.
    params: async (ask) => {
      const { data } = await ask.post('laravelWalletApi', '/wallet/discounts/categories/index', {
        search: 'wioslo',
      });
      const [item] = data[0].discounts;
      return { item, uuid: item.uuid };
    },
    shows: 'Shop temporarily unavailable',
  },
  "the shop's page": {
    route: 'AllCashback',
    steps: [accept, { press: /Szprycha/ }, { press: 'Shop' }],
    leadsTo: 'CashbackWebViewShop',
  },
  history: { route: 'AllCashback', steps: history, shows: 'Frozen cashback' },
  'no history': { user: 'zofia', route: 'CashbackStatuses', shows: 'No cashback to show' },
  'a refused purchase': {
    route: 'AllCashback',
    steps: [...history, { press: /Zakładka, Cashback/ }],
    leadsTo: 'CashbackStatusDetail',
    shows: 'The goods were returned',
  },
};
