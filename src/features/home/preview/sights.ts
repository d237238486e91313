/*
 * Describes states of the operation preview for the tests: where to go, which presses and typing
 * lead to the state, and what is shown then. The operation is searched for by its words when
 * params is called, so no uuid has to be written here. Several sights share one operation and
 * differ only in their steps.
 */
import type { Ask, Sights } from '#/test/sights';

/** Anna's latest operation with these words in it. */
const operation = (phrase: string) =>
  ({
    route: 'Home_PreviewOperation',
    params: async (ask: Ask) => {
      const found = await ask.post('laravelWalletApi', '/wallet/user-operations/search', { phrase });
      // Takes the first one found. When the search finds none, this destructuring throws, so each
      // phrase must match an existing operation.
      const [{ operationUuid, translations }] = found.data.data;
      return { operationUuid, operationTypeTranslated: translations.operationType };
    },
  }) as const;

const request = operation('Składka na prezent dla Ewy');
/**
 * One sight cancels this transfer while another expects it in progress, so the effect of one must
 * not carry over to the other.
 */
const waiting = operation('Kurs pływania');
const shopping = operation('Zakupy spożywcze');
/**
 * The const assertion keeps the role a literal; in an array without a declared type it would widen
 * to string.
 */
const pickCategory = [{ press: 'Split' }, { press: 'Category', role: 'combobox' } as const];

export const sights: Sights = {
  'a request for money': { ...request, shows: 'To be accepted' },
  'asked before it is accepted': { ...request, steps: [{ press: 'Accept' }], shows: 'Are you sure' },
  'a transfer that waits': { ...waiting, shows: 'In progress' },
  'a transfer that was cancelled': {
    ...waiting,
    steps: [{ press: 'Cancel' }, { press: 'Yes' }],
    shows: 'Cancelled',
  },
  'a received transfer, with thanks': {
    ...operation('Kino'),
    steps: [{ press: 'Like' }],
    shows: '32.00 PLN',
  },
  'a payment abroad': { ...operation('Pamiątki'), shows: '8.90 EUR' },
  'a card payment that was split': { ...shopping, shows: 'Recipient history' },
  'the categories': { ...shopping, steps: pickCategory, shows: 'Eating out' },
  'too much for a category': {
    ...shopping,
    steps: [...pickCategory, { press: 'Alcohol' }, { type: '900', into: 'Amount' }],
    shows: 'From 0.01',
  },
  'with a suggested cashback': { ...operation('Zamówienie 20417'), shows: /Suggested\s+cashback/ },
  'the suggested shop': {
    ...operation('Zamówienie 20417'),
    steps: [{ press: 'Suggested cashback' }],
    leadsTo: 'CashbackDetail',
    shows: 'Gear for training',
  },
  'a policy to renew': { ...operation('Ubezpieczenie w podróży'), shows: 'Repeat' },
  'a loan': { ...operation('Pożyczka'), shows: 'Completed' },
  'its menu': { ...waiting, steps: [{ press: 'More options' }], shows: 'Download confirmation' },
};
