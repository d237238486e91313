/*
 * Draws a letter in a coloured circle. It is hidden from screen readers, so the lender must be
 * named beside it, and the letter ignores the system's font scaling to stay within the fixed 40 by
 * 40 circle.
 */
import { StyleSheet, View } from 'react-native';
import { letterColor } from '#/features/home';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Stands for a lender. */
export function LetterBadge({ letter }: { letter: string }) {
  const { immutable } = usePalette();
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor: letterColor(letter) }]}>
      <Text allowFontScaling={false} style={[font(24, 'medium'), { color: immutable.white }]}>
        {letter.toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
