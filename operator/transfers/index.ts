/*
 * Gathers what belongs to moving money and paying bills into one Area object: handlers under
 * routes, demo data under demos, and page parts under sections.
 */
import type { Area } from '../shared/area';
import { demoBills } from './bills/demo';
import { documentServices } from './bills/documents';
import { mailbox } from './bills/mailbox';
import { billButtons, billSection } from './bills/section';
import { requestButtons, requestSection } from './requestSection';
import { topUps } from './topUps';
import { transfers } from './transfers';

export const area: Area = {
  routes: [transfers, topUps, requestButtons, mailbox, documentServices, billButtons],
  demos: [demoBills],
  sections: [requestSection, billSection],
};
