/*
 * Describes screens of the toll feature for the tests: the route to open, its params, the steps to
 * take there and a text that should then show. Params that depend on the service's data are
 * functions, which ask for it first.
 */
import type { Ask, Sights } from '#/test/sights';

const annasCar = async (ask: Ask) => ({ vehicle: (await ask.get('etollProd', '/vehicles')).data[0] });
/**
 * Names the road and both junctions by the names the purchase steps look up. The sights that use
 * it therefore need no presses for the road or its ends.
 */
const renewal = async (ask: Ask) => ({
  ...(await annasCar(ask)),
  motorway: 'A4',
  junctionStart: 'Wrocław',
  junctionEnd: 'Strzelce Opolskie',
});
/**
 * Chooses a motorway whose label begins with "A4", then opens the picker for the entry.
 */
const toEntry = [
  { press: /^A4/, role: 'radio' },
  { press: 'Entry', role: 'radio' },
] as const;
/**
 * Shared by the sights that start in the list and end in a ticket's details.
 */
const ticket = { route: 'AllEtoll', leadsTo: 'EtollTicketDetails' } as const;

export const sights: Sights = {
  'active tickets': { route: 'AllEtoll', shows: 'Rusocin' },
  history: { route: 'AllEtoll', steps: [{ press: 'History', role: 'tab' }], shows: 'Stryków' },
  'without a vehicle': { user: 'piotr', route: 'AllEtoll', shows: 'Start by adding' },
  vehicles: { route: 'EtollPersonalizeVehicle', shows: 'GD 19M2' },
  'a plate that is known': {
    route: 'EtollVehicle',
    steps: [{ type: 'gd4821k', into: /Number plate/ }, { press: 'Add a vehicle' }],
    refused: '/vehicles',
    shows: 'already on the list',
  },
  ticket: { ...ticket, steps: [{ press: /Rusocin/ }], shows: '95.270 KM' },
  refunded: {
    ...ticket,
    steps: [{ press: /Rusocin/ }, { press: 'Get a refund' }, { press: 'Zwróć' }],
    shows: 'Ticket refunded',
    keepsWaiting: true,
  },
  motorways: { route: 'EtollBuyTicket', params: annasCar, shows: 'Konin' },
  junctions: { route: 'EtollBuyTicket', params: annasCar, steps: [...toEntry], shows: 'Krapkowice' },
  'a planned start': {
    route: 'EtollBuyTicket',
    params: renewal,
    steps: [{ press: 'Plan ahead', role: 'radio' }],
  },
  summary: { route: 'EtollBuyTicket', params: renewal, steps: [{ press: 'Next' }], shows: '12.33 PLN' },
};
