import type { ReactNode } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { openAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { operatorOrigin } from '#/platform/outside/operatorOrigin';
import { Text } from '#/ui/Text';
import { InLanguage } from './language/writing';
import { Press } from './Press';
import { font, usePalette } from './theme';

const WIDEST_PHONE = 500;
const FRAME = { width: 412, height: 915 };
const MARGIN = 24;
const LINK_WIDTH = 190;

function frameIn(window: { width: number; height: number }) {
  if (window.width <= WIDEST_PHONE) return { width: window.width, height: window.height, isFramed: false };
  // A window that is hardly higher than the frame is used in full, and so is a tablet: what makes room for its
  // keyboard measures from the screen's edge.
  const isFull = Platform.OS !== 'web' || window.height < FRAME.height + 2 * MARGIN;
  const height = isFull ? window.height : FRAME.height;
  return { width: FRAME.width, height, isFramed: true };
}

/** The size that the app fills: the phone's screen, or the frame in a wide window. */
export function useFrameSize(): { width: number; height: number } {
  const { width, height } = frameIn(useWindowDimensions());
  return { width, height };
}

/** The width in system letters of the usual size: large ones leave room for fewer. */
export function useRoomForText(): number {
  const { fontScale } = useWindowDimensions();
  return useFrameSize().width / fontScale;
}

/** How many tiles stand beside each other: fewer where their names, in large letters, would not fit. */
export const useTilesInRow = (): number => (useRoomForText() < 300 ? 2 : 3);

/** Shows the app as wide as a phone, whatever the window. */
export function PhoneFrame({ children }: { children: ReactNode }) {
  const window = useWindowDimensions();
  const { background, neutral } = usePalette();
  const { width, height, isFramed } = frameIn(window);
  const isFree = height < window.height;
  return (
    <InLanguage style={[styles.surround, { backgroundColor: isFramed ? neutral.light : background.main }]}>
      <View
        style={[
          styles.screen,
          { backgroundColor: background.main },
          isFramed && [styles.framed, { width }],
          isFree ? [styles.free, { height }] : styles.full,
        ]}
      >
        {children}
      </View>
      {isStandIn && window.width >= FRAME.width + 2 * (LINK_WIDTH + MARGIN) && <OperatorLink />}
    </InLanguage>
  );
}

/** Without an operator of its own the app talks to the stand-in, which comes from the same address. */
const isStandIn = process.env.EXPO_PUBLIC_OPERATOR === undefined;

/** Leads to what happens outside of the phone: whoever registers finds the code there. */
function OperatorLink() {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <Press role="link" onPress={() => openAddress(`${operatorOrigin}/operator/`)} style={styles.link}>
      <Text style={[font(16, 'medium'), styles.underlined, { color: neutral.darkGray }]}>
        {t('more__operator_page')}
      </Text>
      <Text style={[font(13), { color: neutral.infoGray }]}>{t('more__operator_page_info')}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  surround: { flex: 1, justifyContent: 'center' },
  screen: { overflow: 'hidden' },
  full: { flex: 1 },
  framed: { alignSelf: 'center', boxShadow: '0 4px 32px rgba(0, 0, 0, .16)' },
  free: { borderRadius: 28 },
  link: {
    position: 'absolute',
    start: '50%',
    marginStart: FRAME.width / 2 + MARGIN,
    width: LINK_WIDTH,
    gap: 4,
    paddingVertical: 8,
  },
  underlined: { textDecorationLine: 'underline' },
});
