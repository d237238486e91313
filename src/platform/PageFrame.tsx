import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { PageFrameProps, PageHandle, PageState } from './PageFrame.web';

export type { PageFrameProps, PageHandle, PageState };

/** Apple's web view warns of scripts that end in something it can't hand over. */
const toScript = (text: string | undefined) => text && `${text}\n;true;`;

/** Somebody else's page, in a browser of its own. */
export function PageFrame({
  address,
  allowsLocation,
  userAgent,
  script,
  onAddress,
  onMessage,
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
  return (
    <WebView
      ref={view}
      source={{ uri: address }}
      originWhitelist={['http://*', 'https://*']}
      allowFileAccess={false}
      geolocationEnabled={allowsLocation}
      userAgent={userAgent}
      injectedJavaScript={toScript(script)}
      // Without it a link that wants a window of its own does nothing.
      setSupportMultipleWindows={false}
      onNavigationStateChange={({ url, loading, canGoBack, canGoForward }) =>
        onAddress(url, { isLoading: loading, canGoBack, canGoForward })
      }
      // A page can write to us only when somebody listens.
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onLoadEnd={onLoaded}
      onError={onFailed}
      style={{ flex: 1, backgroundColor: 'transparent' }}
    />
  );
}
