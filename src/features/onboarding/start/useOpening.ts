import { useEffect, useRef } from 'react';

/** Runs once, when the screen opens. */
export function useOpening(run: () => void): void {
  const first = useRef(run);
  useEffect(() => void first.current(), []);
}
