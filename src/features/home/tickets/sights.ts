import type { Sights } from '#/test/sights';

const steps = [{ press: 'Tickets' }];

export const sights: Sights = {
  rides: { route: 'MemberHome', steps, shows: 'Linie Bursztynowe' },
  none: { user: 'zofia', route: 'MemberHome', steps, shows: 'No active tickets' },
};
