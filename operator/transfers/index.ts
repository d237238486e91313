import type { Area } from '../shared/area';
import { requestButtons, requestSection } from './requestSection';
import { topUps } from './topUps';
import { transfers } from './transfers';

export const area: Area = {
  routes: [transfers, topUps, requestButtons],
  sections: [requestSection],
};
