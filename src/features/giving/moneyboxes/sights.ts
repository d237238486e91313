/*
 * Lists named scenes of the moneybox screens as data: the route to open, the parameters it needs,
 * the presses that follow, the route they lead to and a text to be seen there. Parameters are
 * functions that fetch a moneybox through the ask they are given, so nothing is requested while
 * the table is built. Scenes about the same moneybox share a base that is spread into them.
 */
import type { Ask, Sights } from '#/test/sights';

/**
 * Searches by title and takes the first match; with no match fundraisingData is undefined. The
 * title is encoded because it may hold letters such as the ó of "Ogród", which is sent as %C3%B3.
 */
const mine = (title: string) => async (ask: Ask) => {
  const path = `/v2/wallet/moneyboxes/auth-user?q=${encodeURIComponent(title)}`;
  return { fundraisingData: (await ask.get('moneyboxApi', path)).data.data[0] };
};
/**
 * Asks for one moneybox by its id, so the answer holds it directly and not in a list, as the
 * search does.
 */
const piotrs = async (ask: Ask) => ({
  fundraisingData: (await ask.get('moneyboxApi', '/v2/wallet/moneyboxes/1')).data,
});

const shelter = { route: 'FundraisingDetail', params: mine('budy') } as const;
const garden = { route: 'FundraisingDetail', params: mine('Ogród') } as const;

export const sights: Sights = {
  mine: { route: 'AllFundraising', shows: 'To be corrected' },
  public: {
    route: 'AllFundraising',
    steps: [{ press: 'Public collections', role: 'tab' }],
    shows: 'Żaglówka dla harcerzy',
  },
  history: { route: 'AllFundraising', steps: [{ press: 'History', role: 'tab' }], shows: 'Wigilia w biurze' },
  'before the verification': { user: 'zofia', route: 'AllFundraising', shows: 'Attention' },
  'my private one': { route: 'FundraisingDetail', params: mine('Weekend'), shows: 'Tomasz Lis' },
  'my public one': { ...shelter, shows: '4000.00 PLN' },
  'opened by its link': { route: 'FundraisingPayUp', params: piotrs, shows: 'Rower dla Kuby' },
  'paying in': {
    route: 'FundraisingPayUp',
    params: piotrs,
    steps: [{ press: 'Pay in' }],
    leadsTo: 'FundraisingTransferConfirmation',
    shows: 'Piotr Zieliński',
  },
  payments: {
    ...shelter,
    steps: [{ press: 'More' }],
    leadsTo: 'FundraisingAllOperations',
    shows: 'Olga Baran',
  },
  withdrawal: {
    ...shelter,
    steps: [{ press: 'Money withdrawal' }],
    leadsTo: 'FundraisingWithdraw',
    shows: 'to withdraw',
  },
  'answering the administrator': {
    ...garden,
    steps: [{ press: 'Message history' }, { press: 'Write a message' }],
    leadsTo: 'FundraisingMessages',
    shows: 'zgodę właściciela',
  },
  'a new one': { route: 'FundraisingCreate', shows: 'Choose an icon' },
  'a new public one': {
    route: 'FundraisingCreate',
    steps: [{ press: 'Public', role: 'radio' }],
    shows: 'Add a cover photo',
  },
  correcting: { ...garden, steps: [{ press: 'Edit' }], leadsTo: 'FundraisingCreate', shows: 'Add documents' },
  'just made': {
    route: 'FundraisingDetail',
    // mine returns a function, so it has to be called with ask here before justCreated can join
    // its result.
    params: async (ask) => ({ ...(await mine('Weekend')(ask)), justCreated: true }),
    shows: 'Weekend w górach',
  },
};
