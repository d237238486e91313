/*
 * Describes parcel screens as data: a route, the presses that lead on from it and, for all but
 * `receiver`, a text to be seen there.
 */
import type { Sights } from '#/test/sights';

const history = { press: 'History', role: 'tab' } as const;
const next = { press: 'Next' };
/**
 * The phone has no country prefix, which is the form `firstDraft` takes for a receiver: it puts
 * dashes in but cuts nothing off.
 */
const again = {
  route: 'InpostPost',
  params: { receiverData: { email: 'jan.kowalczyk@example.com', phone: '600200300' } },
} as const;

export const sights: Sights = {
  'on their way': { route: 'Inpost', shows: 'Ready to be sent' },
  tracked: { route: 'Inpost', steps: [{ press: /^Sent from the depot/ }], shows: 'Picked up by the courier' },
  history: { route: 'Inpost', steps: [history, { press: /^Delivered/ }], shows: 'Jan Kowalczyk' },
  none: { user: 'zofia', route: 'Inpost', shows: 'No parcels' },
  size: { route: 'Inpost', steps: [{ press: 'Send a parcel' }], leadsTo: 'InpostPost', shows: '16.99 PLN' },
  sender: { ...again, steps: [next], shows: 'Postcode' },
  receiver: { ...again, steps: [{ press: /^Step 3/ }] },
  lockers: { ...again, steps: [{ press: /^Step 4/ }], shows: "Sender's parcel locker" },
};
