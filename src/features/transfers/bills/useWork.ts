import { useCallback, useRef, useState } from 'react';

/** Runs one piece of work at a time: a press while it runs does nothing. */
export function useWork() {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);
  const run = useCallback(async (work: () => Promise<unknown>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    await work();
    isRunning.current = false;
    setIsBusy(false);
  }, []);
  return { isBusy, run };
}
