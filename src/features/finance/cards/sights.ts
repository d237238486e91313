/*
 * Describes scenes of the card screens as data: the route each starts from, the steps to take, and
 * the text or route to arrive at. Steps used more than once are constants above the table. Buttons
 * and fields are named by their English labels, so a changed label has to be changed here as well.
 */
import type { Sights } from '#/test/sights';

const route = 'CreditCard';
/**
 * Holds only while the user has exactly two cards in the slider.
 */
const plastic = { press: 'Slide 2 of 2' };
const operations = { press: 'Show operations' };
const order = { press: 'Order a card' };

/**
 * `card` and `revealed` show both results of `groupedNumber`, masked and whole. The text expected
 * in `activation` is the one `whyNotActivated` gives for status 404.
 */
export const sights: Sights = {
  card: { route, shows: '9999 **** **** ****' },
  revealed: {
    route,
    steps: [{ press: 'Show: Card number' }, { type: '1234', into: /PIN/ }],
    shows: '9999 1042 7731 0058',
  },
  frozen: { route, steps: [{ press: 'Block card' }], shows: 'Unblock card' },
  removing: { route, steps: [{ press: 'Block card permanently' }], shows: "This can't be undone" },
  plastic: { route, steps: [plastic], shows: 'Plastic' },
  activation: {
    route,
    steps: [
      plastic,
      { press: 'Activate card' },
      { type: '9999000011110000', into: 'Card number' },
      { press: 'Activate' },
    ],
    leadsTo: 'CreditCardActivate',
    refused: '/cards/activate',
    shows: 'Błędny numer karty',
  },
  'new ePIN': {
    route,
    steps: [{ press: 'Card ePIN' }, { type: '4711', into: 'New ePIN' }],
    leadsTo: 'CreditCardPin',
  },
  'no card': { route, user: 'piotr', shows: 'You have no card yet' },
  order: { route, user: 'piotr', steps: [order], leadsTo: 'CreditCardAdd', shows: 'Cardholder details' },
  guide: { route: 'CreditCardAddToWallet', shows: 'Choose a debit card' },
  transactions: { route, steps: [operations], leadsTo: 'CreditCardOperations', shows: 'Pamiątki' },
  'a payment abroad': {
    route,
    steps: [operations, { press: /Pamiątki/ }],
    leadsTo: 'CreditCardOperationsDetails',
    shows: '8.90 EUR',
  },
};
