import type { Area } from '../shared/area';
import { ticketSite } from './ticketOperator';

export const area: Area = {
  routes: [ticketSite],
  documents: {
    'ticket-terms': { pl: 'Regulamin sprzedaży biletów', en: 'Ticket Sales Terms' },
  },
};
