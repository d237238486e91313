/*
 * Describes the tickets panel for three users, opened from the home screen: with rides, with
 * parking that leads on to its details, and empty.
 */
import type { Sights } from '#/test/sights';

const steps = [{ press: 'Tickets' }];

export const sights: Sights = {
  rides: { route: 'MemberHome', steps, shows: 'Linie Bursztynowe' },
  parking: { user: 'piotr', route: 'MemberHome', steps, shows: 'WA 3057P' },
  'to the parking ticket': {
    user: 'piotr',
    route: 'MemberHome',
    steps: [...steps, { press: /WA 3057P/ }],
    leadsTo: 'ParkingActiveTicketDetail',
  },
  none: { user: 'zofia', route: 'MemberHome', steps, shows: 'No active tickets' },
};
