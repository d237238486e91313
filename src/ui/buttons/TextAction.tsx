/*
 * Puts a word, and an icon after it if one is given, into a press area of at least 44 by 44. The
 * black ground lies on an inner View, so it fits the word and not the larger area. The remaining
 * props go straight to Press, and `style` changes the area, not the ground.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { Press, type PressProps } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useIsDark, usePalette } from '#/ui/theme';

/** A small word to press, in yellow. Yellow can't be read on white: in the light theme it stands on black. */
export function TextAction({
  label,
  fontSize = 12,
  weight = 'regular',
  icon,
  style,
  ...press
}: Omit<PressProps, 'children' | 'style'> & {
  label: string;
  /**
   * The icon follows it, two units larger: a word of 12 gets an icon of 14.
   */
  fontSize?: number;
  weight?: 'regular' | 'medium';
  /** Behind the word. */
  icon?: GlyphName;
  style?: StyleProp<ViewStyle>;
}) {
  const { primary } = usePalette();
  const isDark = useIsDark();
  return (
    <Press {...press} style={[styles.target, style]}>
      <View style={[styles.word, !isDark && styles.pill]}>
        <Text style={[font(fontSize, weight), { color: primary.main }]}>{label}</Text>
        {icon && <Glyph name={icon} size={fontSize + 2} color={primary.main} />}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  target: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  word: { flexDirection: 'row', alignItems: 'center' },
  pill: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 20, backgroundColor: '#000' },
});
