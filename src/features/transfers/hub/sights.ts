/*
 * Two sights of one route: with transfers and, for another user, without.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'to accounts': { route: 'AllTransfer', shows: 'Kurs pływania' },
  'nothing sent yet': { user: 'zofia', route: 'AllTransfer' },
};
