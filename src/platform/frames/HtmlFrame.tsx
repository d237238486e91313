import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

export interface HtmlFrameProps {
  /** A whole document. Its links ask for a window of their own: `<base target="_blank">`. */
  html: string;
  /** What a screen reader calls it. */
  title?: string;
  /** Otherwise fingers and keyboard reach what lies below. */
  isTouchable?: boolean;
  /** A link in the page was pressed. Browsers open it in a window of its own instead. */
  onLink?: (address: string) => void;
}

const OWN = /^(about:|data:)/;

/** HTML from elsewhere, shown without scripts and without access to the app. */
export const HtmlFrame = ({ html, isTouchable = false, onLink }: HtmlFrameProps) => (
  <View style={[StyleSheet.absoluteFill, { pointerEvents: isTouchable ? 'auto' : 'none' }]}>
    <WebView
      source={{ html }}
      originWhitelist={['*']}
      javaScriptEnabled={false}
      domStorageEnabled={false}
      allowFileAccess={false}
      scrollEnabled={false}
      // Only a press gets a window. Of other loads Android doesn't tell whether the page began them by itself.
      onOpenWindow={({ nativeEvent }) => onLink?.(nativeEvent.targetUrl)}
      onShouldStartLoadWithRequest={({ url, isTopFrame, navigationType }) => {
        if (OWN.test(url) || isTopFrame === false) return true;
        if (navigationType === 'click') onLink?.(url);
        return false;
      }}
      style={{ backgroundColor: 'transparent' }}
    />
  </View>
);
