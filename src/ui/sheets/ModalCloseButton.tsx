/*
 * Draws a cross for closing a card and calls `onPress` without the press event, so a handler with
 * an optional parameter doesn't receive one by accident.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Press, roomFor } from '#/ui/Press';
import { usePalette } from '#/ui/theme';

/** The small cross in the corner of a card. */
export function ModalCloseButton({ onPress = () => {} }: { onPress?: () => void }) {
  const t = useText();
  // Both colours are the same in the two themes, so the cross doesn't change in the dark.
  const { other, background } = usePalette();
  return (
    <Press aria-label={t('close')} onPress={() => onPress()} style={roomFor(30)}>
      <View style={[styles.cross, { backgroundColor: other.pink }]}>
        <Glyph name="times" size={20} color={background.white} />
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  cross: {
    width: 30,
    height: 30,
    borderRadius: 5,
    borderTopEndRadius: 15,
    justifyContent: 'center',
    alignItems: 'center',
  },
});
