/*
 * Pins down how `stepStates` reads wrong and absent flags for the dots, the button and the line.
 */
import { stepStates } from './steps';

const clickable = (flags: Record<string, boolean>) =>
  stepStates(flags, 0, 4).dots.map((dot) => dot.isDotClickable);

test('dots after the first wrong step lead nowhere, its own one does', () => {
  // The first wrong step is at index 1, so the fourth dot is blocked although its own flag is
  // true.
  const flags = { isStep1Valid: true, isStep2Valid: false, isStep3Valid: false, isStep4Valid: true };
  expect(clickable(flags)).toEqual([true, true, false, false]);
  expect(clickable({ isStep1Valid: true })).toEqual([true, true, true, true]);
});

test('the button reads the flags by position, the dots by name', () => {
  // The third step has no flag of its own name.
  const flags = { isStep1Valid: true, isStep2Valid: true, isStep4Valid: true };
  // By position the third value is that of `isStep4Valid`, and a fourth doesn't exist.
  const third = stepStates(flags, 2, 4);
  expect(third.isCurrentValid).toBe(true);
  expect(third.dots[2].isStepValid).toBe(false);
  expect(stepStates(flags, 3, 4).isCurrentValid).toBe(false);
});

test('the line is whole while every step so far is right', () => {
  const flags = { isStep1Valid: true, isStep2Valid: false, isStep3Valid: true };
  expect([0, 1, 2].map((step) => stepStates(flags, step, 3).areAllValid)).toEqual([true, false, false]);
  // No flags at all leave nothing that is wrong, so the line counts as whole.
  expect(stepStates({}, 2, 3).areAllValid).toBe(true);
});
