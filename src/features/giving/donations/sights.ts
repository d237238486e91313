/*
 * Lists the states in which the donation screens are to be seen, each with its route, the steps
 * that lead there and a text that it shows.
 */
import type { Sights } from '#/test/sights';

const history = { press: 'History', role: 'tab' } as const;
/**
 * Entries that spread this and give their own params replace the whole object, so id 8 takes the
 * place of id 1.
 */
const warmHome = { route: 'FoundationContainer', params: { id: 1 } } as const;

export const sights: Sights = {
  foundations: { route: 'MainDonation', shows: 'Fundacja Zielony Brzeg' },
  history: { route: 'MainDonation', steps: [history], shows: 'Your donations' },
  'nothing given': { user: 'zofia', route: 'MainDonation', steps: [history], shows: 'Your donations' },
  'a foundation': { ...warmHome, steps: [{ type: '12.5', into: 'Amount' }], shows: 'Remontujemy' },
  'the last donation': { ...warmHome, steps: [history], shows: 'Donated on' },
  'no donation yet': { ...warmHome, params: { id: 8 }, steps: [history], shows: "haven't donated" },
  thanks: { ...warmHome, params: { id: 2, justBought: true }, shows: 'Thank you!' },
};
