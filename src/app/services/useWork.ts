import { useCallback, useRef, useState } from 'react';
import { clock } from './clock';
import { signer } from './signing';

/** The finger of who presses once more doesn't know yet that it is done. */
const LATE_PRESS = 1_000;

/**
 * Runs one piece of work at a time: a press while it runs does nothing, however quickly it comes, since the press
 * itself takes the guard and not the next drawing. What a logout has interrupted runs no longer.
 *
 * `work` may bring "done": then a press too many doesn't begin anew what leads on from here.
 */
export function useWork() {
  const guard = useRef({ login: -1, until: 0 });
  const [busyIn, setBusyIn] = useState<number>();
  const run = useCallback(async (work: () => Promise<unknown>) => {
    const login = signer.session();
    if (guard.current.login === login && clock.now() < guard.current.until) return;
    const taken = { login, until: Number.POSITIVE_INFINITY };
    guard.current = taken;
    setBusyIn(login);
    let end: unknown;
    try {
      end = await work();
    } finally {
      taken.until = end === 'done' ? clock.now() + LATE_PRESS : 0;
      setBusyIn((now) => (now === login ? undefined : now));
    }
  }, []);
  return [busyIn === signer.session(), run] as const;
}
