/*
 * Joins the routes, demos, sections and document titles of tips, assistants and partners into one
 * area. It holds no logic of its own; a new route or demo here must be added to these lists.
 */
import type { Area } from '../shared/area';
import { assistantDemo, assistants } from './assistants';
import { partners } from './partners';
import { tipsDemo, tipsRoutes, tipsSection } from './tips';

export const area: Area = {
  routes: [...tipsRoutes, ...assistants, ...partners],
  demos: [tipsDemo, assistantDemo],
  sections: [tipsSection],
  documents: {
    'tips-terms': { pl: 'Regulamin Twirlo', en: 'Twirlo Terms' },
    'car-service-terms': { pl: 'Regulamin serwisu samochodowego', en: 'Car Service Terms' },
    'exchange-office-terms': { pl: 'Regulamin kantoru', en: 'Exchange Office Terms' },
  },
};
