import { useEffect, useState } from 'react';
import { clock } from './clock';

/** The value as it was when it last stood still for so many milliseconds: what is searched for while one types. */
export function useAfterPause<Value>(value: Value, pause = 1_000): Value {
  const [still, setStill] = useState(value);
  useEffect(() => {
    if (value !== still) return clock.after(pause, () => setStill(value));
  }, [value, still, pause]);
  return still;
}
