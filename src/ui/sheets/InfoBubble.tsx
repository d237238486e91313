/*
 * Draws a round button and the sheet it opens, side by side in one component, so a screen places
 * both at once. The press asks the owner to raise the flag and the close request of `Floating`
 * asks to lower it; the sheet follows only if the owner does so.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useText } from '#/i18n';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { Press, roomFor } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A small round "?" that opens a sheet with an explanation. The owner holds the flag. */
export function InfoBubble({
  isVisible,
  setIsVisible = () => {},
  content,
  icon = '?',
  buttonSize = 45,
  textSize = 25,
  invertStyles = false,
  style,
}: {
  isVisible: boolean;
  setIsVisible?: (isVisible: boolean) => void;
  content?: ReactNode;
  /**
   * Stands on the button and again on the badge of the sheet. The button's spoken name is the
   * translated `more__help`, whatever the sign.
   */
  icon?: string;
  /**
   * The diameter; half of it is the corner radius, so 45 gives 22.5 and a full circle.
   */
  buttonSize?: number;
  textSize?: number;
  invertStyles?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const insets = useInsets();
  const { neutral, primary, immutable } = usePalette();
  // Swaps the colours of the button only; the badge keeps the main colour with a white sign. White
  // comes from `immutable`, as `neutral.white` is nearly black in the dark.
  const [background, sign] = invertStyles ? [immutable.white, primary.main] : [primary.main, immutable.white];
  return (
    <>
      <Floating
        isVisible={isVisible}
        onRequestClose={() => setIsVisible(false)}
        label={t('more__help')}
        place="bottom"
      >
        <View style={[styles.sheet, { backgroundColor: neutral.white, paddingBottom: 15 + insets.bottom }]}>
          <View style={styles.badgeRow}>
            <View style={[styles.badge, { backgroundColor: primary.main }]}>
              <Text style={[font(25, 'semiBold'), { color: immutable.white }]}>{icon}</Text>
            </View>
          </View>
          {content}
        </View>
      </Floating>
      <View style={[styles.box, style]}>
        <Press aria-label={t('more__help')} onPress={() => setIsVisible(true)} style={roomFor(buttonSize)}>
          <View
            style={[
              styles.button,
              {
                width: buttonSize,
                height: buttonSize,
                borderRadius: buttonSize / 2,
                borderColor: neutral.borderGray,
                backgroundColor: background,
              },
            ]}
          >
            <Text style={[font(textSize, 'semiBold'), { color: sign }]}>{icon}</Text>
          </View>
        </Press>
      </View>
    </>
  );
}

/**
 * The badge is 45 high and begins 20 above the sheet, so 25 reach into it and the top padding of
 * 30 leaves 5 before the content. The sheet doesn't scroll, so content that may outgrow half the
 * height has to bring its own scrolling.
 */
const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    minHeight: 100,
    maxHeight: '50%',
    paddingTop: 30,
    paddingHorizontal: 30,
    borderTopStartRadius: 25,
    borderTopEndRadius: 25,
  },
  badgeRow: { position: 'absolute', top: -20, start: 0, end: 0, zIndex: 1, alignItems: 'center' },
  badge: { width: 45, height: 45, borderRadius: 22.5, justifyContent: 'center', alignItems: 'center' },
  box: { width: '100%', paddingVertical: 10, alignItems: 'center' },
  button: { borderWidth: 1, justifyContent: 'center', alignItems: 'center' },
});
