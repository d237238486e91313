/*
 * Gathers tickets, parking, tolls and validation into one `Area` of routes, demo data, page
 * sections and document titles. Validation takes part twice, with routes for its buttons and with
 * the section, so removing it means removing both.
 */
import type { Area } from '../shared/area';
import { licensePlates, parkingDemo, parkingTickets } from './parking';
import { ticketSite } from './ticketOperator';
import { tolls, tollsDemo } from './tolls';
import { transport, transportDemo } from './transport';
import { validationButtons, validationSection } from './validation';

export const area: Area = {
  routes: [ticketSite, transport, validationButtons, licensePlates, parkingTickets, tolls],
  demos: [transportDemo, parkingDemo, tollsDemo],
  sections: [validationSection],
  documents: {
    'ticket-terms': { pl: 'Regulamin sprzedaży biletów', en: 'Ticket Sales Terms' },
    'toll-terms': { pl: 'Regulamin biletów autostradowych', en: 'Motorway Ticket Terms' },
  },
};
