/*
 * Draws the closed state of a picker field and reports presses on it; whether the sheet is open is
 * the owner's state, here only announced to screen readers.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';
import { styles as field } from './Field';

/** The box of a field that is filled in from a sheet: what is chosen, and a sign behind it. */
export function PickerBox({
  label,
  shown,
  color,
  border,
  isOpen,
  isDisabled,
  dims,
  onPress,
  style,
  children,
}: {
  label?: string;
  /**
   * Cut to one line on the screen, but given in full as the accessible value.
   */
  shown: string;
  /** Of the text. */
  color: string;
  /**
   * Also decides the shadow: it is drawn only when this equals the palette's plain border gray, so
   * a border in another color stands without it.
   */
  border: string;
  isOpen: boolean;
  isDisabled?: boolean;
  dims?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Stands behind the text, which takes all the width left over.
   */
  children: ReactNode;
}) {
  const { neutral } = usePalette();
  return (
    <Press
      dims={dims}
      role="combobox"
      aria-label={label}
      accessibilityValue={{ text: shown }}
      aria-expanded={isOpen}
      disabled={isDisabled}
      onPress={onPress}
      style={[
        field.box,
        styles.box,
        {
          borderColor: border,
          boxShadow: border === neutral.borderGray ? EDGE : undefined,
          backgroundColor: isDisabled ? neutral.light : neutral.white,
        },
        style,
      ]}
    >
      <Text numberOfLines={1} style={[font(16), { flex: 1, color }]}>
        {shown}
      </Text>
      {children}
    </Press>
  );
}

const styles = StyleSheet.create({ box: { paddingStart: 27, paddingEnd: 12, gap: 8 } });
