import type { Area } from '../shared/area';
import { partnerPages } from './partners';
import { tips } from './tips';

export const area: Area = {
  routes: [tips, partnerPages],
  documents: {
    'car-service-terms': { pl: 'Regulamin serwisu samochodowego', en: 'Car Service Terms' },
    'exchange-office-terms': { pl: 'Regulamin kantoru', en: 'Exchange Office Terms' },
  },
};
