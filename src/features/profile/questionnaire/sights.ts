/*
 * Describes states of the questionnaire as data: the route, the presses that lead to a page and a
 * text found on it. A page is reached by the start of its label, so `step(2)` presses what begins
 * with "Step 2 of".
 */
import type { Sights } from '#/test/sights';

const route = 'ProfilePersonalData';
const step = (number: number) => ({ press: new RegExp(`^Step ${number} of`) });

export const sights: Sights = {
  'who the user is': { route, shows: 'Poland' },
  address: { route, steps: [step(2)] },
  'a business to live on': { user: 'piotr', route, steps: [step(3)], shows: 'Self-employ' },
  declarations: { route, steps: [step(4)], shows: 'Marketing consents' },
  'an exposed relative and another owner': {
    route,
    steps: [
      step(4),
      { press: /^The beneficial owner is/, role: 'checkbox' },
      { press: /^A member of my family/, role: 'checkbox' },
    ],
  },
  'warning before the save': { route, steps: [step(4), { press: 'Save' }], shows: 'verified again' },
};
