import type { HtmlFrameProps } from './HtmlFrame';

/** HTML from elsewhere, shown without scripts and without access to the app. */
export const HtmlFrame = ({ html, title, isTouchable = false }: HtmlFrameProps) => (
  <iframe
    title={title}
    srcDoc={html}
    sandbox={isTouchable ? 'allow-popups allow-popups-to-escape-sandbox' : ''}
    tabIndex={isTouchable ? 0 : -1}
    style={{
      position: 'absolute',
      inset: 0,
      width: '100%',
      height: '100%',
      border: 0,
      pointerEvents: isTouchable ? 'auto' : 'none',
      // In the dark theme browsers would lay a white ground under the page.
      colorScheme: 'light',
    }}
  />
);
