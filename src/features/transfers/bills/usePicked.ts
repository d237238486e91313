import { useCallback, useMemo, useState } from 'react';

/** The rows that the user has picked for one action. What has left the list is picked no longer. */
export function usePicked<Key>(keys: Key[]) {
  const [marked, setMarked] = useState<Key[]>([]);
  if (marked.some((key) => !keys.includes(key))) setMarked(marked.filter((key) => keys.includes(key)));

  const toggle = useCallback(
    (key: Key) => setMarked((all) => (all.includes(key) ? all.filter((one) => one !== key) : [...all, key])),
    [],
  );
  const choice = useMemo(() => ({ picked: marked, toggle }), [marked, toggle]);
  return {
    /** For the rows. */
    choice,
    /** For the `PickBar`. */
    bar: {
      count: marked.length,
      onClear: () => setMarked([]),
      onPickAll: keys.length ? () => setMarked(keys) : undefined,
    },
  };
}

export interface Choice<Key> {
  picked: Key[];
  toggle: (key: Key) => void;
}
