import { useEffect, useState } from 'react';
import type { HtmlFrameProps } from './HtmlFrame';

/** HTML from elsewhere, shown without scripts and without access to the app. */
export function HtmlFrame({ html, title, isTouchable = false }: HtmlFrameProps) {
  // A frame takes as long to make as a whole screen, which is painted first.
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setIsDue(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  if (!isDue) return null;
  return (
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
}
