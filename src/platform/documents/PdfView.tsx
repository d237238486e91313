import { File } from 'expo-file-system';
import { useEffect, useEffectEvent, useRef } from 'react';
import PdfPage from './PdfPage';
import type { PdfViewProps } from './PdfPages';

/** A web view that is too old for the page's code says nothing of it. A development server first has to build it. */
const LONGEST_START = __DEV__ ? 180_000 : 15_000;

/** A PDF in the space it gets. */
export function PdfView({ uri, ...props }: PdfViewProps) {
  const hasStarted = useRef(false);
  const giveUp = useEffectEvent(() => hasStarted.current || props.onFailed('other'));
  useEffect(() => {
    const wait = setTimeout(giveUp, LONGEST_START);
    return () => clearTimeout(wait);
  }, []);
  const readFile = () => {
    hasStarted.current = true;
    return new File(uri).base64();
  };
  // The page scrolls itself.
  const dom = { scrollEnabled: false, contentInsetAdjustmentBehavior: 'never' } as const;
  return <PdfPage {...props} readFile={readFile} dom={dom} />;
}
