/*
 * Describes ways through the public transport screens: where each starts, what is pressed or
 * typed, and a text to be found at the end. The shared constants hold the route and the first
 * steps, and the entries spread them and add their own. Labels given as patterns match a part of
 * the text.
 */
import type { Ask, Sights } from '#/test/sights';

const next = { press: 'Next' };
const home = { route: 'PublicTransport', leadsTo: 'PublicTransport' } as const;
const purchase = { route: 'PublicTransport', leadsTo: 'PublicTransportBuyTicket' } as const;
const detail = { route: 'PublicTransport', leadsTo: 'PublicTransportHistoryDetail' } as const;
/**
 * Leads to a ticket whose purchase is limited in time; shared by the two entries about a
 * reservation.
 */
const timed = [next, { press: /Kraków/ }, { press: /30-minutowy Normalny/ }];

/**
 * Takes the last entry of the history, so the history must not be empty. The result has the same
 * two parameters with which `openTicket` opens the detail screen.
 */
const oldest = async (ask: Ask) => {
  const { data } = await ask.post('mobiletProd', '/wallet/public-transport/tickets-history');
  const { ticket_id, description } = data.data.at(-1);
  return { ticketId: ticket_id, screenTitle: description };
};

/**
 * Entries with `params` or a bare route have no steps, since they open their screen directly.
 */
export const sights: Sights = {
  history: { ...home, steps: [next], shows: 'Do skasowania' },
  'no history': { ...home, user: 'zofia', steps: [next], shows: 'No tickets in your history' },
  offer: {
    ...home,
    steps: [next, { press: /Gdańsk/ }, { press: 'Okresowe' }, { press: 'Ulgowe' }, { press: 'Like' }],
    shows: '24-godzinny Ulgowy',
  },
  favourites: {
    ...home,
    steps: [next, { press: /Kraków/ }, { press: 'Like' }, { press: 'Favourites', role: 'tab' }],
    shows: '30-minutowy Normalny',
  },
  'purchase for a line': {
    ...purchase,
    steps: [
      next,
      { press: /Poznań/ },
      { press: /Na jedną linię Normalny/ },
      { type: '174', into: /Numer linii/ },
      { press: 'Amount +1' },
    ],
    shows: '9.20 PLN',
  },
  reservation: { ...purchase, steps: timed, shows: 'Czas na kupno biletu' },
  'leaving a reservation': {
    ...purchase,
    steps: [...timed, { press: 'Go back' }],
    shows: 'możliwy za 2 min',
  },
  'just bought': {
    ...detail,
    steps: [
      next,
      { press: /Gdańsk/ },
      { press: /20-minutowy Normalny/ },
      { press: 'Go to payment' },
      { press: 'Confirm' },
    ],
    shows: 'Czas od skasowania',
  },
  'ticket to validate': { ...detail, steps: [next, { press: /Do skasowania/ }], shows: 'Purchase date' },
  'old ticket': { route: 'PublicTransportHistoryDetail', params: oldest, shows: 'Valid until' },
  prolonging: { route: 'PublicTransportProlong', shows: 'Linie Bursztynowe' },
};
