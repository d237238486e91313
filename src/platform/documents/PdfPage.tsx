'use dom';

import type { DOMProps } from 'expo/dom';
import * as pdfjsWorker from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs';
import { bytesOf } from '../storage/bytes';
import { PdfPages, type PdfViewProps } from './PdfPages';
import * as library from './showPdf';

// Whatever a document holds, this page runs no other script and asks no network. Metro's own needs both.
if (process.env.NODE_ENV === 'production') {
  const policy = document.createElement('meta');
  policy.httpEquiv = 'Content-Security-Policy';
  policy.content = "default-src 'none'; style-src 'unsafe-inline'; img-src blob: data:; font-src blob: data:";
  document.head.append(policy);
}

// A page from a file can start no worker. The library finds its work here instead.
Object.assign(globalThis, { pdfjsWorker });

export interface PdfPageProps extends Omit<PdfViewProps, 'uri'> {
  /** Tells the file as Base64 text. */
  readFile: () => Promise<string>;
  dom: DOMProps;
}

/** The page that shows a PDF within a phone's web view. It is built into the app and fetches nothing. */
export default function PdfPage({ readFile, dom: _dom, ...props }: PdfPageProps) {
  const read = async () => bytesOf(await readFile());
  return <PdfPages load={async () => library} read={read} {...props} />;
}
