/*
 * Draws the children in a card with an optional one-line label that overlaps the top border.
 * `style` is applied last, so a caller can override the box, and an empty label draws nothing.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useCard } from '#/ui/cards/useCard';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A bordered box with a small label set into its top edge. */
export function EdgeLabelled({
  label,
  labelWidth = '90%',
  children,
  style,
}: {
  label?: string;
  /** The most that the label may take of the edge. */
  labelWidth?: `${number}%`;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  const { neutral } = usePalette();
  const card = useCard();
  return (
    <View style={[card, styles.box, style]}>
      {label ? (
        <View style={[card, styles.label, { maxWidth: labelWidth }]}>
          <Text numberOfLines={1} style={[font(11), { color: neutral.darkGray }]}>
            {label}
          </Text>
        </View>
      ) : null}
      {children}
    </View>
  );
}

/**
 * The label is lifted 11 above the box, and the top margin of 14 leaves room for it. Without
 * `pointerEvents: 'none'` it would take presses meant for what lies beneath.
 */
const styles = StyleSheet.create({
  box: { marginTop: 14, marginBottom: 6, justifyContent: 'center' },
  label: {
    position: 'absolute',
    top: -11,
    start: 10,
    zIndex: 1,
    paddingHorizontal: 6,
    paddingVertical: 2,
    pointerEvents: 'none',
  },
});
