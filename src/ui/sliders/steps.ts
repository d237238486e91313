/** Whether each step is filled in rightly, in the order of the steps: `isStep1Valid`, `isStep2Valid` ... */
export type StepFlags = Record<string, boolean>;

interface DotState {
  isDotActive: boolean;
  isPastDot: boolean;
  isStepValid: boolean;
  isDotClickable: boolean;
}

/**
 * What the flags mean on the step `current` (from 0). The button and the line read them by their position,
 * the dots by their names: a form may leave out a name, and the next flag then counts for that step.
 */
export function stepStates(flags: StepFlags, current: number, count: number) {
  const inOrder = Object.values(flags);
  const named = (step: number) => flags[`isStep${step + 1}Valid`];
  const firstWrong = Array.from({ length: count }, (_, step) => named(step)).indexOf(false);
  return {
    isCurrentValid: inOrder[current] === true,
    areAllValid: inOrder.slice(0, current + 1).every(Boolean),
    dots: Array.from(
      { length: count },
      (_, step): DotState => ({
        isDotActive: step === current,
        isPastDot: step < current,
        isStepValid: named(step) === true,
        isDotClickable: firstWrong === -1 || step <= firstWrong,
      }),
    ),
  };
}
