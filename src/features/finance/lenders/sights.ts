/*
 * Lists the lender screens to be visited in tests, each with its route and, where needed, a user,
 * parameters, steps to take and what should appear or open. Parameters that depend on an
 * application are functions: they ask the wallet's API for the list and take the id from there, so
 * no id is fixed here. Small helpers hold the presses that several steps share.
 */
import type { Ask, Sights } from '#/test/sights';

/**
 * Takes the first application of the provider in the order the server sends. If there is none,
 * reading `id` throws and the sight fails at this point.
 */
async function applicationWith(provider: string, ask: Ask): Promise<{ id: number }> {
  const { data } = await ask.post('laravelWalletApi', '/wallet/loans/applications/index');
  return { id: data.data.find((row: { provider: string }) => row.provider === provider).id };
}
const withAasa = (ask: Ask) => applicationWith('aasa', ask);
const withNetCredit = (ask: Ask) => applicationWith('netcredit', ask);

/**
 * Two presses make one choice: the first opens the field, the second takes the option from the
 * list.
 */
const choose = (field: RegExp, choice: string) =>
  [
    { press: field, role: 'combobox' },
    { press: choice, role: 'radio' },
  ] as const;
/**
 * Marks the highest offer first and then confirms it; spreading it into `steps` gives a fresh,
 * mutable array.
 */
const PICK = [{ press: /Highest offer/i, role: 'radio' }, { press: 'I choose this' }] as const;

/**
 * Labels are matched in the wording the user sees, so a changed translation can break a sight. The
 * agreements are looked for in English or Polish, since either text will do. Form steps are opened
 * directly by route, without walking through the earlier ones.
 */
export const sights: Sights = {
  'Aasa, too much': {
    route: 'AasaNewLoan',
    steps: [{ type: '20000', into: 'Loan amount' }],
    shows: 'Allowed amount',
  },
  'Aasa, the person': { route: 'AasaNewLoanFormStep2' },
  'Aasa, the home': { route: 'AasaNewLoanFormStep3', shows: 'Housing situation' },
  'Aasa, the income': {
    route: 'AasaNewLoanFormStep4',
    steps: [...choose(/Employment status/, 'Employment contract')],
    shows: 'Job title',
  },
  'Aasa, the consents': {
    route: 'AasaNewLoanFormStep5',
    steps: [{ press: /^Show more/ }, { press: /^Show more/ }],
    shows: /register of debtors|rejestrze dłużników/,
  },
  'Aasa rejects': { route: 'AasaNewLoanHandler', params: withAasa, shows: "we can't give you this loan" },
  'Aasa offers': {
    user: 'piotr',
    route: 'AasaLoanOffers',
    params: withAasa,
    shows: 'Price of the medical package',
  },
  'Aasa, the chosen offer': {
    user: 'piotr',
    route: 'AasaLoanOffers',
    params: withAasa,
    steps: [...PICK],
    leadsTo: 'AasaPickedOffer',
    shows: 'PLN 4000.00',
  },
  'Aasa has all it needs': { route: 'AasaVerification' },
  'Aasa in the history': {
    user: 'piotr',
    route: 'AasaLoanHistoryDetails',
    // The history screen expects its application under data.item, while the handler and offers
    // screens take the id at the top level. Only the id is passed, so the rest has to be loaded by
    // the screen.
    params: async (ask) => ({ data: { item: await withAasa(ask) } }),
    shows: 'Waiting for you to choose an offer',
  },
  'NetCredit, the amount': { route: 'NetCreditNewLoan', shows: 'How much money' },
  'NetCredit, the contact': { route: 'NetCreditNewLoanFormStep2' },
  'NetCredit, the person': { route: 'NetCreditNewLoanFormStep3', shows: 'Province' },
  'NetCredit, the income': {
    route: 'NetCreditNewLoanFormStep4',
    steps: [...choose(/Employment status/, 'Self-employment')],
    shows: 'NIP',
  },
  'NetCredit, the consents': {
    route: 'NetCreditNewLoanFormStep5',
    steps: [{ press: /^Show more/ }],
    shows: /register of debtors|rejestrze dłużników/,
  },
  'NetCredit rejects': {
    route: 'NetCreditNewLoanHandler',
    params: withNetCredit,
    shows: "we can't give you this loan",
  },
  'NetCredit accepts': {
    user: 'piotr',
    route: 'NetCreditNewLoanHandler',
    params: withNetCredit,
    leadsTo: 'NetCreditResult',
  },
  'NetCredit has an open application': { route: 'NetCreditError' },
  'NetCredit knows its client': { route: 'NetCreditExistsError' },
  'NetCredit in the history': {
    user: 'piotr',
    route: 'NetCreditLoanHistoryDetails',
    // Nested like Aasa's history, but with the NetCredit application.
    params: async (ask) => ({ data: { item: await withNetCredit(ask) } }),
    shows: 'Waiting for your verification',
  },
  "the lender's page": {
    user: 'piotr',
    route: 'NetCreditLoanHistoryDetails',
    // Opens the same screen as the sight above, this time to press the button and check where it
    // leads.
    params: async (ask) => ({ data: { item: await withNetCredit(ask) } }),
    steps: [{ press: 'Complete the verification' }],
    leadsTo: 'LoanVerify',
  },
};
