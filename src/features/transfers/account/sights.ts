/*
 * Names the route under which this folder's form is shown.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  form: { route: 'AnyTransfer' },
};
