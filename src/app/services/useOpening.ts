import { useEffect, useRef } from 'react';

/** Runs once, when the component opens, and its clean-up when it closes, whatever is drawn meanwhile. */
export function useOpening(run: () => void | (() => void)): void {
  const first = useRef(run);
  useEffect(() => first.current(), []);
}
