/*
 * Describes how to reach the phone book and the name expected there.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'phone book': { route: 'AllTransfer', steps: [{ press: 'To a person', role: 'tab' }], shows: 'Piotr' },
};
