import { WebView } from 'react-native-webview';
import type { PageFrameProps } from './PageFrame.web';

export type { PageFrameProps };

/** Somebody else's page, in a browser of its own. */
export const PageFrame = ({ address, allowsLocation, onAddress, onLoaded, onFailed }: PageFrameProps) => (
  <WebView
    source={{ uri: address }}
    originWhitelist={['http://*', 'https://*']}
    allowFileAccess={false}
    geolocationEnabled={allowsLocation}
    // Without it a link that wants a window of its own does nothing.
    setSupportMultipleWindows={false}
    onNavigationStateChange={({ url }) => onAddress(url)}
    onLoadEnd={onLoaded}
    onError={onFailed}
    style={{ flex: 1, backgroundColor: 'transparent' }}
  />
);
