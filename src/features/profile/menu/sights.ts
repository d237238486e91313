import type { Sights } from '#/test/sights';

export const sights: Sights = {
  profile: { route: 'MemberProfile' },
};
