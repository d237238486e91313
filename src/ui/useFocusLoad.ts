import { useRef, useState } from 'react';
import { onChange } from '#/app/services/changes';
import { readOrNothing } from '#/app/services/dataSource';
import { useFocus } from '#/app/services/navigation';
import type { ListData } from './RefreshList';

/**
 * What loads whenever its screen or tab comes to the front, and when something is changed meanwhile; the latest
 * answer wins. `load` brings nothing when it
 * has failed; then nothing is left that may be out of date.
 */
export function useFocusLoad<Data>(load: () => Promise<Data | undefined>) {
  const [state, setState] = useState<{ data?: Data; isBusy: boolean; isFailed: boolean }>({
    isBusy: true,
    isFailed: false,
  });
  const latest = useRef(0);
  const reload = async () => {
    const number = ++latest.current;
    setState((before) => (before.isBusy ? before : { ...before, isBusy: true }));
    const data = await readOrNothing(load);
    if (number === latest.current) setState({ data, isBusy: false, isFailed: data === undefined });
  };
  useFocus(() => {
    void reload();
    return onChange(() => void reload());
  });
  return { ...state, reload };
}

const NO_ROWS: never[] = [];

/** The same for a list without pages. */
export function useFocusList<Row>(load: () => Promise<Row[] | undefined>) {
  const { data: rows = NO_ROWS as Row[], isBusy, isFailed, reload } = useFocusLoad(load);
  const list = {
    rows,
    isLoading: isBusy && !rows.length,
    isReloading: isBusy && rows.length > 0,
    isFailed,
    reload: () => void reload(),
  } satisfies ListData<Row>;
  return { ...list, isBusy };
}
