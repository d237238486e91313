import { useEffect, useEffectEvent, useRef } from 'react';
import type { PdfEvents, PdfSource, ShownPdf } from './showPdf';

export interface PdfViewProps extends PdfEvents {
  /** Of a file on the phone or in the browser's memory. */
  uri: string;
  /** What a screen reader calls it. */
  title: string;
  /** At 1 its pages are as wide as the view. */
  zoom: number;
  largestZoom: number;
}

type Library = typeof import('./showPdf');

interface Props extends Omit<PdfViewProps, 'uri'> {
  load: () => Promise<Library>;
  read: PdfSource['read'];
  startWorker?: () => Worker;
}

/** A document's pages in a browser's element; on phones a web view has the browser. */
export function PdfPages({ load, read, startWorker, title, zoom, largestZoom, ...events }: Props) {
  const box = useRef<HTMLDivElement>(null);
  const shown = useRef<ShownPdf>(undefined);
  const open = useEffectEvent(async (isWanted: () => boolean) => {
    const library = await load().catch(() => undefined);
    if (!isWanted()) return;
    if (!library) return events.onFailed('other');
    shown.current = library.showPdf(box.current!, { read, worker: startWorker?.(), largestZoom }, events);
  });
  useEffect(() => {
    let isWanted = true;
    void open(() => isWanted);
    return () => {
      isWanted = false;
      shown.current?.close();
    };
  }, []);
  useEffect(() => shown.current?.zoomTo(zoom), [zoom]);
  return (
    <div
      ref={box}
      role="document"
      aria-label={title}
      tabIndex={0}
      style={{
        position: 'absolute',
        inset: 0,
        overflow: 'auto',
        touchAction: 'pan-x pan-y',
        direction: 'ltr',
      }}
    />
  );
}
