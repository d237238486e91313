import type { Area } from '../shared/area';
import { ticketSite } from './ticketOperator';
import { transport, transportDemo } from './transport';
import { validationButtons, validationSection } from './validation';

export const area: Area = {
  routes: [ticketSite, transport, validationButtons],
  demos: [transportDemo],
  sections: [validationSection],
  documents: {
    'ticket-terms': { pl: 'Regulamin sprzedaży biletów', en: 'Ticket Sales Terms' },
  },
};
