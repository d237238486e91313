import { createParser } from 'eventsource-parser';
import { fetch } from 'expo/fetch';
import { type Cancel, clock } from '#/app/services/clock';

/** A stream that says nothing for so long has broken. */
const LONGEST_SILENCE = 30_000;

interface StreamHandlers {
  /** The data of one message event. */
  onData: (data: string) => void;
  /** Nothing more comes, for whatever reason. */
  onOver: () => void;
}

/**
 * Follows server-sent events until they are over or the result is called; after that no handler runs. It never
 * connects again by itself, and never tells its address, which holds secrets.
 */
export function followEvents(address: string, { onData, onOver }: StreamHandlers): Cancel {
  const abort = new AbortController();
  let cancelWait: Cancel = () => {};

  const close = () => {
    cancelWait();
    abort.abort();
  };
  const end = () => {
    if (abort.signal.aborted) return;
    close();
    onOver();
  };
  const wait = () => {
    cancelWait();
    cancelWait = clock.after(LONGEST_SILENCE, end);
  };

  const parser = createParser({
    onEvent: ({ event = 'message', data }) => {
      if (event === 'error') end();
      else if (event === 'message' && !abort.signal.aborted) onData(data);
    },
  });

  const read = async () => {
    const answer = await fetch(address, { signal: abort.signal });
    const reader = answer.ok ? answer.body?.getReader() : undefined;
    // A letter may be cut in two between pieces.
    const decoder = new TextDecoder();
    while (reader) {
      const { done, value } = await reader.read();
      if (done || abort.signal.aborted) return reader.cancel();
      wait();
      parser.feed(decoder.decode(value, { stream: true }));
    }
  };

  wait();
  read().then(end, end);
  return close;
}
