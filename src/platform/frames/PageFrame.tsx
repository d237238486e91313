import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard, Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import { usePageRights } from './usePageRights';

interface PageState {
  isLoading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface PageHandle {
  /** Runs a script in the page that is shown now. */
  run: (script: string) => void;
  back: () => void;
  forward: () => void;
}

export interface PageFrameProps {
  address: string;
  /** What a screen reader calls it. */
  title?: string;
  /** The page may ask where the phone is. */
  allowsLocation?: boolean;
  /** The page may ask for the camera and the microphone. */
  allowsCamera?: boolean;
  /** The page finds no cookies of earlier visits. Browsers keep those of other sites apart themselves. */
  isPrivate?: boolean;
  /** The page fills its frame and doesn't scroll: it stands in a screen that does. */
  isFixed?: boolean;
  /** What the page takes the browser for. A browser can't pretend to be another one. */
  userAgent?: string;
  /** Runs in every page as soon as it is there. */
  script?: string;
  /** Tells every address that the page moves on to, as far as it can be read; the same one may come again. */
  onAddress: (address: string, state: PageState) => void;
  /** In a browser: it has moved on to another origin, whose address can't be read. */
  onUnknownAddress?: () => void;
  /** Whether the keyboard is open; in a browser, whether a field of the page has the focus. */
  onTyping?: (isTyping: boolean) => void;
  /** In a browser: the user does something in the page. A phone sees the touches itself. */
  onActivity?: () => void;
  /** What a page tells by `ReactNativeWebView.postMessage`. It may be anything, and from wherever links have led. */
  onMessage?: (text: string, origin: string | undefined) => void;
  /** The page leads to what is no page, such as a call. Browsers hand that on by themselves. */
  onLink?: (address: string) => void;
  onLoaded: () => void;
  /** The page couldn't be fetched, or is gone. */
  onFailed: () => void;
  ref?: Ref<PageHandle>;
}

/** Pages of the web, and the frames that they make themselves. */
const SHOWN = /^(https?|about|blob|data):/i;

/** Apple's web view warns of scripts that end in something it can't hand over. */
const toScript = (text: string | undefined) => text && `${text}\n;true;`;

function originOf(address: string): string | undefined {
  try {
    return new URL(address).origin;
  } catch {
    return undefined;
  }
}

/** Somebody else's page, in a browser of its own. */
export function PageFrame({
  address,
  allowsLocation,
  allowsCamera,
  isPrivate,
  isFixed,
  userAgent,
  script,
  onAddress,
  onTyping,
  onMessage,
  onLink,
  onLoaded,
  onFailed,
  ref,
}: PageFrameProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    run: (text) => view.current?.injectJavaScript(toScript(text)!),
    back: () => view.current?.goBack(),
    forward: () => view.current?.goForward(),
  }));
  useEffect(() => {
    if (!onTyping) return;
    // Android tells only afterwards.
    const when = Platform.OS === 'ios' ? 'Will' : 'Did';
    const listeners = [
      Keyboard.addListener(`keyboard${when}Show`, () => onTyping(true)),
      Keyboard.addListener(`keyboard${when}Hide`, () => onTyping(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [onTyping]);
  const rights = usePageRights(allowsLocation, allowsCamera);
  if (!rights) return null;
  return (
    <WebView
      ref={view}
      source={{ uri: address }}
      // What this list lacks the library would open outside, unchecked.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (SHOWN.test(url)) return true;
        // Android doesn't tell which frame it is.
        if (isTopFrame !== false) onLink?.(url);
        return false;
      }}
      allowFileAccess={false}
      geolocationEnabled={rights.location}
      // Or an iPhone would show what its camera sees in a player of its own.
      allowsInlineMediaPlayback={allowsCamera}
      incognito={isPrivate}
      scrollEnabled={!isFixed}
      userAgent={userAgent}
      injectedJavaScript={toScript(script)}
      // Without it a link that wants a window of its own does nothing.
      setSupportMultipleWindows={false}
      onNavigationStateChange={({ url, loading, canGoBack, canGoForward }) =>
        onAddress(url, { isLoading: loading, canGoBack, canGoForward })
      }
      // A page can write to us only when somebody listens, and only then an iPhone runs the script.
      onMessage={
        onMessage || script
          ? ({ nativeEvent }) => onMessage?.(nativeEvent.data, originOf(nativeEvent.url))
          : undefined
      }
      onLoadEnd={onLoaded}
      onError={onFailed}
      // The system ends a page's process when it needs the memory, such as for the bank's app.
      onContentProcessDidTerminate={onFailed}
      onRenderProcessGone={onFailed}
      style={{ flex: 1, backgroundColor: 'transparent' }}
    />
  );
}
