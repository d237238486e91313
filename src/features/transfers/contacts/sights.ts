import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'phone book': { route: 'AllTransfer', steps: [{ press: 'Person', role: 'tab' }], shows: 'Piotr' },
};
