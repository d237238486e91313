import { PdfPages, type PdfViewProps } from './PdfPages';

/** It is large, and comes with the first document. */
const load = () => import('./showPdf');

const startWorker = () =>
  new Worker(new URL('pdfjs-dist/legacy/build/pdf.worker.min.mjs', window.location.href));

/** A PDF in the space it gets. */
export const PdfView = ({ uri, ...props }: PdfViewProps) => (
  <PdfPages
    load={load}
    read={async () => new Uint8Array(await (await fetch(uri)).arrayBuffer())}
    startWorker={startWorker}
    {...props}
  />
);
