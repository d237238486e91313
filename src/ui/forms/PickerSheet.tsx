/*
 * Frames the content of a picker in a sheet at the bottom of the screen, with a title and a cross
 * above it. It holds no state: the cross and the floating layer both only call the owner, who must
 * turn the visibility off.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** The sheet from which a field's value is picked. */
export function PickerSheet({
  isVisible,
  onClose,
  onHidden,
  label,
  isTall,
  children,
}: {
  isVisible: boolean;
  onClose: () => void;
  onHidden?: () => void;
  /**
   * Serves twice, as the title, cut after two lines, and as the name of the floating layer.
   */
  label: string;
  /** Keeps its height while a search makes the list shorter. */
  isTall?: boolean;
  children: ReactNode;
}) {
  const t = useText();
  const { background, neutral } = usePalette();
  // Of the app's frame. With a height of 800 the sheet grows with its content up to 720, and a
  // tall one is fixed at 640.
  const { height } = useFrameSize();
  // The bottom inset is added to the padding of 20, so the content ends above the system's own
  // area.
  const insets = useInsets();
  return (
    <Floating isVisible={isVisible} onRequestClose={onClose} onHidden={onHidden} label={label} place="bottom">
      <View
        style={[
          styles.sheet,
          { backgroundColor: background.main, maxHeight: height * 0.9, paddingBottom: 20 + insets.bottom },
          isTall && { height: height * 0.8 },
        ]}
      >
        <View style={styles.head}>
          <Text numberOfLines={2} style={[font(18, 'semiBold'), { flex: 1, color: neutral.darkGray }]}>
            {label}
          </Text>
          <Press aria-label={t('close_modal')} onPress={onClose} style={styles.close}>
            <Glyph name="times" color={neutral.darkGray} />
          </Press>
        </View>
        {children}
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    paddingTop: 8,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    overflow: 'hidden',
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingStart: 20, paddingEnd: 8 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
