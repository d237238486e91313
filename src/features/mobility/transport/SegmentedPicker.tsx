/*
 * Draws a row of pressable segments from a list of named items and reports the one pressed. It
 * keeps no choice of its own: the owner passes back the picked item, which is found by identity
 * and not by name.
 */
import { StyleSheet, View } from 'react-native';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';

/** A strip of equal segments, of which one or none is marked. */
export function SegmentedPicker<Item extends { name: string }>({
  data,
  picked,
  onPress,
}: {
  /**
   * Names serve as React keys, so they must differ within one list.
   */
  data: Item[];
  /** One of `data` itself: an item of another list marks nothing. */
  picked?: Item;
  onPress: (item: Item) => void;
}) {
  const { neutral, primary } = usePalette();
  return (
    <View style={[styles.strip, { backgroundColor: neutral.light }]}>
      {data.map((item) => (
        <Press
          key={item.name}
          aria-pressed={item === picked}
          onPress={() => onPress(item)}
          style={[styles.segment, { backgroundColor: item === picked ? primary.main : neutral.white }]}
        >
          <Text
            numberOfLines={1}
            style={[
              font(data.length > 2 ? 10 : 14, 'medium'),
              { color: item === picked ? '#000' : neutral.darkGray },
            ]}
          >
            {item.name}
          </Text>
        </Press>
      ))}
    </View>
  );
}

/**
 * The gap of 1 lets the strip's background through as a divider between segments, and the hidden
 * overflow cuts their corners to the rounded border.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    gap: 1,
    marginVertical: 5,
    borderWidth: 1,
    borderColor: EDGE_COLOR,
    borderRadius: 6,
    overflow: 'hidden',
  },
  segment: { flex: 1, minHeight: 44, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center' },
});
