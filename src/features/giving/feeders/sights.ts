/*
 * Describes states of the feeder screens as data: a route, where needed a user, params and presses
 * that lead there, and usually a text that the result shows.
 */
import type { Sights } from '#/test/sights';

const menu = { press: 'More options' };
/**
 * Spread into two entries that differ in their user, one with a dog and one without an animal. `as
 * const` keeps the route a literal type instead of a plain string.
 */
const bought = { route: 'ParkingActiveTicketDetail', params: { justBought: true, filledBowls: 1 } } as const;

export const sights: Sights = {
  'in a group': { route: 'AnimalFeeders', shows: 'Zebrane miski bonusowe' },
  alone: { user: 'piotr', route: 'AnimalFeeders', shows: 'Zebranych misek' },
  'a new group': {
    user: 'piotr',
    route: 'AnimalFeeders',
    steps: [menu, { press: 'Create a group', role: 'menuitem' }],
    shows: 'Zaproś do grupy',
  },
  menu: { route: 'AnimalFeeders', steps: [menu], shows: 'Leave the group' },
  'in a group already': { route: 'AnimalFeeders', params: { isGroup: true }, shows: 'Jesteś już w grupie' },
  choice: { user: 'zofia', route: 'AnimalFeedersChoice', steps: [{ press: 'Dog', role: 'radio' }] },
  invitations: {
    route: 'AnimalFeeders',
    steps: [{ press: 'Invite' }, { press: /^Piotr/, role: 'checkbox' }],
    leadsTo: 'AnimalFeedersInvite',
    shows: 'Użytkownik Zelvora',
  },
  'a bowl filled': { ...bought, user: 'piotr', shows: 'miskę dla psa' },
  'no animal yet': { ...bought, user: 'zofia', shows: "haven't chosen an animal" },
};
