/*
 * Draws a dashed frame with a round badge over its top edge and the children below. The children
 * are either wrapped in the card's own Text or placed in the frame as they are.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';

/** A dashed card with a sign on its upper edge. */
export function InfoCard({
  sign = 'question',
  isContentText = true,
  style,
  children,
}: {
  sign?: GlyphName;
  /** False when the children draw their texts themselves. */
  isContentText?: boolean;
  /** Of the text; its colour stays. */
  style?: StyleProp<TextStyle>;
  /**
   * With `isContentText` false a bare string fails here, since React Native takes strings only
   * inside a Text; `style` then has no effect either.
   */
  children?: ReactNode;
}) {
  const { neutral, primary, immutable } = usePalette();
  return (
    <View style={styles.card}>
      <View style={[styles.badge, { backgroundColor: primary.main }]}>
        <Glyph name={sign} size={30} color={immutable.white} />
      </View>
      {isContentText ? (
        <Text style={[styles.text, style, { color: neutral.darkGray }]}>{children}</Text>
      ) : (
        children
      )}
    </View>
  );
}

/**
 * The badge is 40 high and placed from inside the border of 2, so -22 puts 20 above the outer edge
 * and 20 below. The top margin of 30 leaves room for the upper half, the top padding of 40 for the
 * lower.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    alignItems: 'center',
    marginTop: 30,
    padding: 20,
    paddingTop: 40,
    borderRadius: 23,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: EDGE_COLOR,
  },
  badge: {
    position: 'absolute',
    top: -22,
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { ...font(14), textAlign: 'justify' },
});
