import { type ReactNode, useEffect, useRef, useState } from 'react';
import { readOrNothing } from '#/app/services/dataSource';
import { useNews } from '#/app/services/useNews';
import { LoadFailure } from './LoadFailure';
import { LoadingOverlay } from './LoadingOverlay';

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
  children: (data: Data) => ReactNode;
}) {
  const [answer, setAnswer] = useState<{ from: typeof load; data: Data | undefined }>();
  const [attempt, setAttempt] = useState(1);
  useEffect(() => {
    let isWanted = true;
    void readOrNothing(load).then((data) => {
      if (isWanted) setAnswer({ from: load, data });
    });
    return () => {
      isWanted = false;
    };
  }, [load, attempt]);

  const latest = useRef(load);
  useEffect(() => {
    latest.current = load;
  }, [load]);
  // What is shown stays until there is something newer.
  useNews(async () => {
    if (once) return;
    const data = await readOrNothing(load);
    if (data !== undefined && latest.current === load) setAnswer({ from: load, data });
  });

  const isAnswered = answer?.from === load;
  if (isAnswered && answer.data !== undefined) return children(answer.data);
  const retry = () => {
    setAnswer(undefined);
    setAttempt(attempt + 1);
  };
  return (
    <>
      {header}
      {isAnswered ? <LoadFailure text={failureText} onRetry={retry} /> : waiting}
    </>
  );
}
