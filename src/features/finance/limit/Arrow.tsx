/*
 * Draws a chevron in a ring, up when unfolded and down when folded. It keeps no state: the owner
 * passes isOpen and handles the press.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Glyph } from '#/ui/artwork/Glyph';

/** Shows whether what it stands in is unfolded. */
export const Arrow = ({ isOpen, color }: { isOpen: boolean; color: ColorValue }) => (
  <View style={[styles.ring, { borderColor: color }]}>
    <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={color} />
  </View>
);

/**
 * The radius is half the side, which makes the ring a circle.
 */
const styles = StyleSheet.create({
  ring: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
