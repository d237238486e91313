/*
 * Puts an optional icon and a text side by side in one pressable row, which is announced as a link
 * under the name in `label`.
 */
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useLinkText } from '#/ui/theme';

/** An underlined text that does something, with a sign before it if wanted. */
export function LinkButton({
  label = '',
  onPress = () => {},
  disabled = false,
  icon,
  iconColor,
  iconSize = 20,
  iconStyle,
  labelStyle,
  style,
  wrapperStyle,
}: {
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  icon?: GlyphName;
  iconColor?: ColorValue;
  /**
   * The icon's box stays 35 wide whatever the size, so the text begins at the same place; an icon
   * wider than that would run into it.
   */
  iconSize?: number;
  iconStyle?: StyleProp<ViewStyle>;
  /**
   * Can't change what `useLinkText` sets, as that comes after it.
   */
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
}) {
  const link = useLinkText();
  return (
    <Press
      role="link"
      aria-label={label}
      disabled={disabled}
      onPress={() => onPress()}
      style={[styles.link, disabled && styles.off, style]}
    >
      {icon && (
        <View style={styles.icon}>
          <Glyph name={icon} size={iconSize} color={iconColor} style={iconStyle} />
        </View>
      )}
      <View style={[styles.label, wrapperStyle]}>
        <Text style={[font(18), labelStyle, link]}>{label}</Text>
      </View>
    </Press>
  );
}

/**
 * `flexShrink` lets a long label wrap within the row instead of running past its edge. `off` is
 * applied before the caller's `style`, so an opacity given there replaces the dimming.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', minHeight: 44 },
  off: { opacity: 0.4 },
  icon: { width: 35 },
  label: { flexShrink: 1 },
});
