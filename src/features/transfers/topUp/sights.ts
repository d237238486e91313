/*
 * Three views of one route: as it opens, and after pressing either matching radio.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  methods: { route: 'AccountTopUp' },
  'by a payment operator': { route: 'AccountTopUp', steps: [{ press: /Dpay/, role: 'radio' }] },
  'in cash': { route: 'AccountTopUp', steps: [{ press: /Paysafe/, role: 'radio' }] },
};
