import { useRef } from 'react';

export interface PageFrameProps {
  address: string;
  /** What a screen reader calls it. */
  title?: string;
  /** The page may ask where the phone is. */
  allowsLocation?: boolean;
  /** Tells every address that the page moves on to, as far as it can be read; the same one may come again. */
  onAddress: (address: string) => void;
  onLoaded: () => void;
  /** The page couldn't be fetched. */
  onFailed: () => void;
}

/**
 * Somebody else's page. A browser tells the addresses of its own origin only, so the operator serves such pages
 * from there. The page can't lead the whole window away.
 */
export function PageFrame({ address, title, allowsLocation, onAddress, onLoaded, onFailed }: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const tell = () => {
    let present: string | undefined;
    try {
      present = frame.current?.contentWindow?.location.href;
    } catch {
      // A page of another origin, or the browser's own one that says that it is offline.
    }
    if (!present && !navigator.onLine) return onFailed();
    onLoaded();
    if (present) onAddress(present);
  };
  return (
    <iframe
      ref={frame}
      title={title}
      src={address}
      onLoad={tell}
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox"
      allow={allowsLocation ? 'geolocation' : undefined}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
