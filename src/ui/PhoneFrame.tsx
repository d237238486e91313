import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePalette } from './theme';

const WIDEST_PHONE = 500;
const FRAME = { width: 412, height: 915 };
const MARGIN = 24;

function frameIn(window: { width: number; height: number }) {
  if (window.width <= WIDEST_PHONE) return { width: window.width, height: window.height, isFramed: false };
  // A window that is hardly higher than the frame is used in full.
  const height = window.height < FRAME.height + 2 * MARGIN ? window.height : FRAME.height;
  return { width: FRAME.width, height, isFramed: true };
}

/** The size that the app fills: the phone's screen, or the frame in a wide window. */
export function useFrameSize(): { width: number; height: number } {
  const { width, height } = frameIn(useWindowDimensions());
  return { width, height };
}

/** Shows the app as wide as a phone, whatever the window. */
export function PhoneFrame({ children }: { children: ReactNode }) {
  const window = useWindowDimensions();
  const { background, neutral } = usePalette();
  const { width, height, isFramed } = frameIn(window);
  const isFree = height < window.height;
  return (
    <View style={[styles.surround, { backgroundColor: isFramed ? neutral.light : background.main }]}>
      <View
        style={[
          styles.screen,
          { backgroundColor: background.main },
          isFramed ? [styles.framed, { width, height }] : styles.full,
          isFree && styles.free,
        ]}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  surround: { flex: 1, justifyContent: 'center' },
  screen: { overflow: 'hidden' },
  full: { flex: 1 },
  framed: { alignSelf: 'center', boxShadow: '0 4px 32px rgba(0, 0, 0, .16)' },
  free: { borderRadius: 28 },
});
