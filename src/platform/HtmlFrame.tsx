/*
 * Shows a given HTML string in a web view that ignores touches unless asked otherwise, and passes
 * pressed links to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { HtmlFrameProps } from './HtmlFrame.web';

/**
 * Tied to the start, so a web address that merely contains "data:" still counts as a link.
 */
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
      setSupportMultipleWindows={false}
      scrollEnabled={false}
      onShouldStartLoadWithRequest={({ url }) => {
        if (OWN.test(url)) return true;
        onLink?.(url);
        // Refusing keeps the document in place; without onLink the press has no effect.
        return false;
      }}
      style={{ backgroundColor: 'transparent' }}
    />
  </View>
);
