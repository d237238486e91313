/*
 * Names the states of the identity screens worth looking at, each with its route and, where
 * needed, a user, the steps that lead there and a text to expect.
 */
import type { Sights } from '#/test/sights';

const route = 'IdentifyVerificationSteps';
/**
 * Matches only the beginning of a label, whatever the total after it. Labels count from 1, so
 * step(5) is the slide at index 4, FIRST_PHOTO_SLIDE.
 */
const step = (number: number) => ({ press: new RegExp(`^Step ${number} of`) });

export const sights: Sights = {
  introduction: { user: 'zofia', route: 'Identify' },
  'names and document': { user: 'zofia', route },
  'no bonus': {
    user: 'zofia',
    route,
    steps: [{ type: '90051412343', into: 'PESEL' }],
    shows: 'no verification bonus',
  },
  'front of a card': { route, steps: [step(5)], shows: 'shows your picture' },
  'page of a passport': { route, steps: [{ press: 'Passport', role: 'radio' }, step(5)] },
  camera: { route, steps: [step(5), { press: 'Take a photo' }], keepsWaiting: true },
  'sum-up': { user: 'zofia', route: 'IdentifySumUp' },
};
