/*
 * Registers all the moneybox routes on one operator, and passes on the demo and the section for
 * the area.
 */
import type { Operator } from '../../shared/http';
import { collecting, managing } from './collecting';
import { making } from './making';
import { staffButtons } from './staff';

export { moneyboxDemo } from './demo';
export { moneyboxSection } from './staff';

/** Collections that people share. */
export function moneyboxes(operator: Operator) {
  for (const routes of [making, managing, collecting, staffButtons]) routes(operator);
}
