import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { readOrNothing } from '#/app/services/dataSource';
import { type ChangedBy, useNews } from '#/app/services/useNews';
import { LoadFailure } from './LoadFailure';
import { LoadingOverlay } from './LoadingOverlay';
import type { ListData } from './RefreshList';

/**
 * What `load` brings, and anew when something has changed: until then, and after a failure, the last one stays.
 * Another `load` is another record.
 */
export function useLoaded<Data>(
  load: () => Promise<Data | undefined>,
  { once = false, changedBy, known }: { once?: boolean; changedBy?: ChangedBy; known?: Data } = {},
) {
  const [answer, setAnswer] = useState({ from: load, data: known, isFailed: false });
  const [isReloading, setIsReloading] = useState(false);
  const requests = useRef({ load, sent: 0, shown: 0 });
  const ask = async (): Promise<boolean> => {
    const number = ++requests.current.sent;
    const data = await readOrNothing(load);
    const isFailed = data === undefined;
    const { sent, shown } = requests.current;
    const isOvertaken = number < (isFailed ? sent : shown);
    if (isOvertaken || requests.current.load !== load) return !isFailed;
    if (!isFailed) requests.current.shown = number;
    setAnswer((before) => {
      const old = before.from === load ? before : { from: load, data: undefined, isFailed: undefined };
      // What is the same isn't drawn again.
      const isSame = isFailed || JSON.stringify(data) === JSON.stringify(old.data);
      if (isSame && isFailed === old.isFailed) return old;
      return { from: load, data: isSame ? old.data : data, isFailed };
    });
    return !isFailed;
  };
  const askFirst = useEffectEvent(ask);
  useEffect(() => {
    requests.current.load = load;
    void askFirst();
  }, [load]);

  const { data, isFailed } = answer.from === load ? answer : { data: undefined, isFailed: false };
  useNews(once ? async () => true : ask, changedBy, isFailed);
  return {
    data,
    isFailed: isFailed && !isReloading,
    isReloading,
    /** By hand: only then `isReloading` says so. */
    reload: async (): Promise<void> => {
      setIsReloading(true);
      await ask();
      setIsReloading(false);
    },
  };
}

const NO_ROWS: never[] = [];

/** The same for a list without pages, which others change too. */
export function useLoadedList<Row>(load: () => Promise<Row[] | undefined>) {
  const { data, isFailed, isReloading, reload } = useLoaded(load, { changedBy: 'others' });
  return {
    rows: data ?? (NO_ROWS as Row[]),
    isLoading: !data && !isFailed,
    isReloading: data !== undefined && isReloading,
    isFailed,
    reload: () => void reload(),
  } satisfies ListData<Row>;
}

/**
 * For screens that have nothing to show before an answer is there: waits for it, and lets the user ask again
 * when it doesn't come.
 */
export function Loaded<Data>({
  load,
  waiting = <LoadingOverlay />,
  failureText,
  header,
  once,
  children,
}: {
  /** Brings nothing, or null, when it has failed. Another function is another record, and loads anew. */
  load: () => Promise<Data | undefined>;
  /** For a part of a screen, which must not cover the rest meanwhile. */
  waiting?: ReactNode;
  failureText?: string;
  /** Stands above until the answer is there, where the way back is part of what is loaded. */
  header?: ReactNode;
  /** What is loaded isn't asked for anew when something has changed: it was made for this screen. */
  once?: boolean;
  /** `reload` is for what others change while it is looked at. */
  children: (data: Data, reload: () => void) => ReactNode;
}) {
  const { data, isFailed, reload } = useLoaded(load, { once });
  if (data !== undefined) return children(data, () => void reload());
  return (
    <>
      {header}
      {isFailed ? <LoadFailure text={failureText} onRetry={() => void reload()} /> : waiting}
    </>
  );
}
