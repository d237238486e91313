import { useEffect, useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { FIRST_PHOTO_SLIDE } from './documents';
import { keptProgress, type VerificationProgress } from './progress';

/** Users see their answers again before the wizard takes them on. */
const JUMP_AFTER = 1_250;

/** Keeps the progress after each change of slide, and leads a user who comes back to the one that they had reached. */
export function useResuming(
  reached: number | undefined,
  answers: Omit<VerificationProgress, 'navigateBackToSlide'>,
) {
  const [startAtIndex, setStartAtIndex] = useState(0);
  // Until the jump, the slide to come back to is still the one that was reached.
  const [currentSlide, setCurrentSlide] = useState(reached ?? 0);
  const latest = useRef(answers);
  useEffect(() => {
    latest.current = answers;
  });

  useEffect(() => (reached ? clock.after(JUMP_AFTER, () => setStartAtIndex(reached)) : undefined), [reached]);
  useEffect(() => {
    const navigateBackToSlide = Math.min(currentSlide, FIRST_PHOTO_SLIDE);
    keptProgress.keepSoon(() => ({ ...latest.current, navigateBackToSlide }));
  }, [currentSlide]);

  return { startAtIndex, setCurrentSlide };
}
