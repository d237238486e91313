import { useCallback, useState } from 'react';
import { useGuard } from './paymentGuard';

/** Runs one piece of work at a time: a press while it runs does nothing, however quickly it comes. */
export function useWork() {
  const guard = useGuard();
  const [isBusy, setIsBusy] = useState(false);
  const run = useCallback(
    async (work: () => Promise<unknown>) => {
      if (!guard.take()) return;
      setIsBusy(true);
      await work();
      guard.release();
      setIsBusy(false);
    },
    [guard],
  );
  return [isBusy, run] as const;
}
