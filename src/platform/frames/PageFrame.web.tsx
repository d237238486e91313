import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { coverFrameEntries } from '../input/backButton.web';
import { SIGNS } from '../input/userActivity.web';
import type { PageFrameProps } from './PageFrame';

type PageWindow = Window & { eval: (script: string) => void; ReactNativeWebView?: object };

const FIELD =
  'textarea, input:not([type=button], [type=submit], [type=reset], [type=checkbox], [type=radio], [type=file])';

/** A press that takes the focus has to end before what stands around the page may move. */
const PRESS_TIME = 200;

function watchFields(page: Window, onTyping: (isTyping: boolean) => void): void {
  const tell = () => onTyping(Boolean(page.document.activeElement?.matches(FIELD)));
  page.addEventListener('focusin', tell);
  page.addEventListener('focusout', () => page.setTimeout(tell, PRESS_TIME));
  tell();
}

/**
 * Somebody else's page. A browser tells the addresses of its own origin only, so the operator serves such pages
 * from there. The page can't lead the whole window away.
 */
export function PageFrame({
  address,
  title,
  allowsLocation,
  allowsCamera,
  isFixed,
  script,
  onAddress,
  onUnknownAddress,
  onTyping,
  onActivity,
  onMessage,
  onLoaded,
  onFailed,
  ref,
}: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  /** Does nothing to a page of another origin, nor to the browser's own one that says that it is offline. */
  const inPage = <Result,>(act: (page: PageWindow) => Result): Result | undefined => {
    try {
      return act(frame.current?.contentWindow as PageWindow);
    } catch {
      return undefined;
    }
  };
  /** Where the page stands among those that were opened; a frame doesn't tell. */
  const trail = useRef({ at: -1, last: -1, isMoving: false });

  const move = (by: 1 | -1) =>
    inPage((page) => {
      page.history.go(by);
      trail.current.at += by;
      trail.current.isMoving = true;
    });
  useImperativeHandle(ref, () => ({
    run: (text) => inPage((page) => page.eval(text)),
    back: () => move(-1),
    forward: () => move(1),
  }));

  useEffect(() => coverFrameEntries, []);

  const listen = useEffectEvent(({ source, data, origin }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data, origin);
  });
  useEffect(() => {
    // Pages of another origin can write in this way only.
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  const tell = () => {
    const present = inPage((page) => page.location.href);
    if (!present && !navigator.onLine) return onFailed();
    onLoaded();
    const here = trail.current;
    if (!here.isMoving) here.last = ++here.at;
    here.isMoving = false;
    if (!present) {
      onTyping?.(false);
      const isAsGiven = here.at === 0 && new URL(address, location.href).origin !== location.origin;
      return isAsGiven ? undefined : onUnknownAddress?.();
    }
    inPage((page) => {
      const { origin } = page;
      if (onMessage)
        page.ReactNativeWebView = { postMessage: (text: unknown) => onMessage(String(text), origin) };
      if (onTyping) watchFields(page, onTyping);
      if (onActivity) for (const sign of SIGNS) page.addEventListener(sign, onActivity, true);
      if (script) page.eval(script);
    });
    onAddress(present, { isLoading: false, canGoBack: here.at > 0, canGoForward: here.at < here.last });
  };
  return (
    <iframe
      ref={frame}
      title={title}
      // What scrolls around it may hold nothing else that a keyboard can reach.
      tabIndex={0}
      src={address}
      onLoad={tell}
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox"
      allow={allowsLocation ? 'geolocation' : allowsCamera ? 'camera; microphone' : undefined}
      scrolling={isFixed ? 'no' : undefined}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
