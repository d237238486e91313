import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { readOrNothing } from '#/app/services/dataSource';
import { useNews } from '#/app/services/useNews';
import { LoadFailure } from './LoadFailure';
import { LoadingOverlay } from './LoadingOverlay';

/** What `load` brings, and anew when something has changed: until then the last one stays. */
export function useLoaded<Data>(
  load: () => Promise<Data | undefined>,
  { once = false, known }: { once?: boolean; known?: Data } = {},
) {
  const [answer, setAnswer] = useState({ from: load, data: known, isFailed: false });
  const requests = useRef({ load, sent: 0, shown: 0 });
  const ask = async () => {
    const number = ++requests.current.sent;
    const data = await readOrNothing(load);
    const { sent, shown } = requests.current;
    const isOvertaken = number < (data === undefined ? sent : shown);
    if (isOvertaken || requests.current.load !== load) return;
    if (data !== undefined) requests.current.shown = number;
    setAnswer((before) => {
      const hasData = before.from === load && before.data !== undefined;
      // What is the same isn't drawn again.
      const isOld = hasData && (data === undefined || JSON.stringify(data) === JSON.stringify(before.data));
      return isOld ? before : { from: load, data, isFailed: data === undefined };
    });
  };
  const askFirst = useEffectEvent(ask);
  useEffect(() => {
    requests.current.load = load;
    void askFirst();
  }, [load]);
  useNews(() => once || void ask());

  const isPresent = answer.from === load;
  return {
    data: isPresent ? answer.data : undefined,
    isFailed: isPresent && answer.isFailed,
    reload: () => void ask(),
    /** After a failure. */
    retry: () => {
      setAnswer({ from: load, data: undefined, isFailed: false });
      void ask();
    },
  };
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
  once = false,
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
  const { data, isFailed, reload, retry } = useLoaded(load, { once });
  if (data !== undefined) return children(data, reload);
  return (
    <>
      {header}
      {isFailed ? <LoadFailure text={failureText} onRetry={retry} /> : waiting}
    </>
  );
}
