export interface HtmlFrameProps {
  /** A whole document. */
  html: string;
  /** What a screen reader calls it. */
  title?: string;
  /** Otherwise fingers and keyboard reach what lies below. */
  isTouchable?: boolean;
  /** A link in the page was pressed. Browsers open it in a window of its own instead. */
  onLink?: (address: string) => void;
}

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
