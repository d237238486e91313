import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
import { usePalette } from '#/ui/theme';
import type { FieldValidity } from './validity';

/** The end of a text field: a tick for a right value, else a cross that empties the field. */
export function ValidationIcon({
  isValid = 'empty',
  isRequired = false,
  onPress,
}: {
  isValid?: FieldValidity;
  /** The sign is drawn only when it is true; the box is there all the same. */
  isRequired?: boolean;
  onPress?: () => void;
}) {
  const t = useText();
  const { other } = usePalette();
  if (isValid !== false && isValid !== 'empty') {
    return (
      <View style={styles.box}>
        {isRequired && isValid && <Glyph name="check" size={18} color={other.green} />}
      </View>
    );
  }
  return (
    <Press
      aria-label={t('more__clear')}
      aria-hidden={!isRequired}
      focusable={isRequired}
      tabIndex={isRequired ? 0 : -1}
      onPress={onPress}
      style={styles.box}
    >
      {isRequired && <Glyph name="closecircleo" size={18} color={other.pink} />}
    </Press>
  );
}

// 30 units of drawing in a box that a finger can hit; the margins take the width back.
const styles = StyleSheet.create({
  box: {
    width: 44,
    height: 44,
    marginHorizontal: -7,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
