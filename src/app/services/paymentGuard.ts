import { useRef } from 'react';

/**
 * One press, one run: the guard is taken within the press itself, not by the next drawing, and stays
 * taken until it is given back. For all that must not happen twice.
 */
export function useGuard() {
  const taken = useRef(false);
  return useRef({
    /** True for the first who asks. */
    take: (): boolean => {
      if (taken.current) return false;
      taken.current = true;
      return true;
    },
    release: (): void => void (taken.current = false),
    isTaken: () => taken.current,
  }).current;
}
