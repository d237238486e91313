import type { ComponentType } from 'react';
import type { PdfFrameProps } from './PdfFrame';

/** The browser's own viewer. Browsers show no PDF in a sandbox, and `saveFile` lets no page pass as one. */
export const PdfFrame: ComponentType<PdfFrameProps> | undefined = ({ uri, title }) => (
  <iframe title={title} src={uri} style={{ flex: 1, width: '100%', border: 0 }} />
);
