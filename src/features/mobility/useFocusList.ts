import { useRef, useState } from 'react';
import { useFocus } from '#/app/services/navigation';
import type { ListData } from '#/ui/RefreshList';

/**
 * A list without pages that loads whenever its screen or tab comes to the front. `load` brings nothing when it has
 * failed; then no rows are left that may be out of date.
 */
export function useFocusList<Row>(load: () => Promise<Row[] | undefined>) {
  const [{ rows, isBusy, isFailed }, setList] = useState({
    rows: [] as Row[],
    isBusy: true,
    isFailed: false,
  });
  const latest = useRef(0);
  const reload = async () => {
    const number = ++latest.current;
    setList((before) => ({ ...before, isBusy: true }));
    const loaded = await load();
    if (number === latest.current) setList({ rows: loaded ?? [], isBusy: false, isFailed: !loaded });
  };
  useFocus(() => void reload());

  const list = {
    rows,
    isLoading: isBusy && !rows.length,
    isReloading: isBusy && rows.length > 0,
    isFailed,
    reload: () => void reload(),
  } satisfies ListData<Row>;
  return { ...list, isBusy };
}
