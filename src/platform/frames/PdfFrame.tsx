import type { ComponentType } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';

export interface PdfFrameProps {
  /** Of a file on the phone or in the browser's memory. */
  uri: string;
  /** What a screen reader calls it. */
  title: string;
}

const ApplePdf = ({ uri }: PdfFrameProps) => (
  <WebView
    source={{ uri }}
    originWhitelist={['file://*']}
    allowingReadAccessToURL={uri}
    javaScriptEnabled={false}
    style={{ flex: 1, backgroundColor: 'transparent' }}
  />
);

/** A PDF within a screen; undefined on Android, whose web view shows none. */
export const PdfFrame: ComponentType<PdfFrameProps> | undefined =
  Platform.OS === 'ios' ? ApplePdf : undefined;
