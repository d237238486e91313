// The library's worker has no types.
declare module 'pdfjs-dist/legacy/build/pdf.worker.min.mjs';
