/*
 * Describes one sight: the help menu, opened from `MemberHome`.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  menu: { route: 'MemberHome', steps: [{ press: 'Help' }] },
};
