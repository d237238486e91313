import { useEffect, useState } from 'react';
import { type Cancel, clock } from '#/app/services/clock';
import { fetchTracking, type Tracking } from './requests';

const PAUSE = 1_000;

/** One timer for all cards: who leafs through them asks the carrier about the last one only. */
let cancelPending: Cancel | undefined;

/** The way of a parcel, asked for anew whenever its card is opened; nothing while it loads. */
export function useTracking(id: number, isOpen: boolean): Tracking | undefined {
  const [tracking, setTracking] = useState<Tracking>();
  useEffect(() => {
    if (!isOpen) return;
    cancelPending?.();
    let isWanted = true;
    const cancel = clock.after(PAUSE, async () => {
      setTracking(undefined);
      const answer = await fetchTracking(id);
      if (isWanted) setTracking(answer);
    });
    cancelPending = cancel;
    return () => {
      isWanted = false;
      cancel();
    };
  }, [id, isOpen]);
  return tracking;
}
