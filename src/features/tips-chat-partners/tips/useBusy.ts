import { useState } from 'react';
import { useGuard } from '#/app/services/paymentGuard';

/** The work of one button: it runs once at a time, however quickly the button is pressed. */
export function useBusy() {
  const guard = useGuard();
  const [isBusy, setIsBusy] = useState(false);
  const run = async (work: () => Promise<void>) => {
    if (!guard.take()) return;
    setIsBusy(true);
    await work();
    guard.release();
    setIsBusy(false);
  };
  return [isBusy, run] as const;
}
