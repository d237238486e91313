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
 * For what happens once, though it is told or pressed several times before anything is drawn anew, such as the address
 * at which a page has ended. A button's work has `useWork`.
 */
export function useGuard() {
  const [guard] = useState(newGuard);
  return guard;
}
