/*
 * Hands the insurance routes and demo policies over as one area.
 */
import type { Area } from '../shared/area';
import { policiesDemo } from './demo';
import { documents } from './documents';
import { insurer } from './insurer';

export const area: Area = {
  routes: [insurer, documents],
  demos: [policiesDemo],
};
