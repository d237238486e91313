import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readOrNothing } from '#/app/services/dataSource';
import { useAwaitedPayment } from '#/app/services/openedPayments';
import { type ChangedBy, useNews } from '#/app/services/useNews';
import { covered, OUT_OF_VIEW } from './covered';
import { LoadFailure } from './LoadFailure';
import { LoadingOverlay } from './LoadingOverlay';
import type { ListData } from './RefreshList';

/**
 * What `load` brings, and anew when something has changed: until then, and after a failure, the last one stays.
 * Another `load` is another record.
 */
export function useLoaded<Data>(
  load: () => Promise<Data | undefined>,
  {
    once = false,
    changedBy,
    known,
    mustBeNew = false,
  }: { once?: boolean; changedBy?: ChangedBy; known?: Data; mustBeNew?: boolean } = {},
) {
  const [answer, setAnswer] = useState({ from: load, data: known, isFailed: false });
  const [isOld, setIsOld] = useState(false);
  const [isReloading, setIsReloading] = useState(false);
  const requests = useRef({ load, sent: 0, shown: 0 });
  const ask = async (): Promise<boolean> => {
    const number = ++requests.current.sent;
    const data = await readOrNothing(load);
    const isFailed = data === undefined;
    const { sent, shown } = requests.current;
    const isOvertaken = number < (isFailed || mustBeNew ? sent : shown);
    if (isOvertaken || requests.current.load !== load) return !isFailed;
    if (!isFailed) requests.current.shown = number;
    setIsOld(mustBeNew && isFailed);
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

  const askAnew = () => {
    setIsOld(mustBeNew);
    return ask();
  };

  const { data, isFailed } = answer.from === load ? answer : { data: undefined, isFailed: false };
  useNews(once ? async () => true : askAnew, changedBy, isFailed);
  return {
    data,
    isFailed: isFailed && !isReloading,
    /** What `mustBeNew` is asked for anew, or has failed. */
    isOld,
    isReloading,
    /** By hand: only then `isReloading` says so. */
    reload: async (): Promise<void> => {
      setIsReloading(true);
      await askAnew();
      setIsReloading(false);
    },
  };
}

const NO_ROWS: never[] = [];

/** The data of a `RefreshList` without pages. Others change it too, so it is loaded anew at each return. */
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
  mayBeOffline,
  header,
  once,
  mustBeNew = false,
  children,
}: {
  /** Brings nothing, or null, when it has failed. Another function is another record, and loads anew. */
  load: () => Promise<Data | undefined>;
  /** For a part of a screen, which must not cover the rest meanwhile. */
  waiting?: ReactNode;
  failureText?: string;
  /** A failure reminds the user of the connection too. */
  mayBeOffline?: boolean;
  /** Stands above until the answer is there, where the way back is part of what is loaded. */
  header?: ReactNode;
  /** What is loaded isn't asked for anew when something has changed: it was made for this screen. */
  once?: boolean;
  /**
   * What one pays by, such as a debt, is asked for anew at each return too. Until it has come, nobody sees or presses
   * the last answer, and a failure takes its place.
   */
  mustBeNew?: boolean;
  /** `reload` is for what others change while it is looked at. */
  children: (data: Data, reload: () => void) => ReactNode;
}) {
  const changedBy = mustBeNew ? 'others' : undefined;
  const { data, isFailed, isOld, reload } = useLoaded(load, { once, changedBy, mustBeNew });
  // The operator may not have heard of it yet.
  const isCovered = useAwaitedPayment(mustBeNew) || isOld;
  if (data !== undefined && !mustBeNew) return children(data, () => void reload());
  if (data !== undefined && !isFailed) {
    return (
      <>
        <View style={[styles.page, isCovered && OUT_OF_VIEW]} {...covered(isCovered)}>
          {children(data, () => void reload())}
        </View>
        {isCovered && waiting}
      </>
    );
  }
  return (
    <>
      {header}
      {isFailed ? (
        <LoadFailure text={failureText} mayBeOffline={mayBeOffline} onRetry={() => void reload()} />
      ) : (
        waiting
      )}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
