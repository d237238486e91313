import { useState } from 'react';

function newGuard() {
  let isTaken = false;
  return {
    /** True for the first who asks. */
    take(): boolean {
      if (isTaken) return false;
      isTaken = true;
      return true;
    },
    release: (): void => void (isTaken = false),
    isTaken: () => isTaken,
  };
}

/**
 * One press, one run: the guard is taken within the press itself, not by the next drawing, and stays
 * taken until it is given back. For all that must not happen twice.
 */
export function useGuard() {
  const [guard] = useState(newGuard);
  return guard;
}
