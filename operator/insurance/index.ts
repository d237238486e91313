import type { Area } from '../shared/area';

export const area: Area = {
  routes: [],
};
