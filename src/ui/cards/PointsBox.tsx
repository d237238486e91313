/*
 * Stacks an optional badge, an optional heading and a list of centred points in a box that has the
 * look from `useCard`. Each point is a dot with its text below it. The caller's `style` comes
 * after the card's look and the box's own layout, so it can override both.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { useCard } from './useCard';

/** A box of points under a heading, with a number or tick on its upper edge. */
export function PointsBox({
  point,
  label,
  data = [],
  style,
}: {
  /** "1", "2" or "✓". */
  point?: string;
  label?: string;
  /**
   * A line is drawn above each point but the first, so it separates points and doesn't underline
   * the heading. Equal points are allowed, as the key holds the index too.
   */
  data?: string[];
  style?: StyleProp<ViewStyle>;
}) {
  const { neutral, primary } = usePalette();
  const card = useCard();
  const text = [styles.text, { color: neutral.darkGray }];
  return (
    <View style={[card, styles.box, style]}>
      {point ? (
        <View style={[styles.badge, { borderColor: primary.main, backgroundColor: neutral.white }]}>
          <Text style={[font(16, 'semiBold'), { color: primary.main }]}>{point}</Text>
        </View>
      ) : null}
      {label ? (
        <Text role="heading" aria-level={2} style={text}>
          {label}
        </Text>
      ) : null}
      {data.map((item, index) => (
        <View
          key={`${index} ${item}`}
          style={[styles.item, index > 0 && { borderTopWidth: 1, borderColor: neutral.gray }]}
        >
          <View style={[styles.dot, { backgroundColor: primary.main }]} />
          <Text style={text}>{item}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The badge is 30 high and starts 16 above, so about half of it stands out of the box. The top
 * margin of 50 keeps that half clear of what comes before.
 */
const styles = StyleSheet.create({
  box: {
    width: '100%',
    alignItems: 'center',
    marginTop: 50,
    padding: 20,
  },
  badge: {
    position: 'absolute',
    top: -16,
    alignSelf: 'center',
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  item: { width: '100%', alignItems: 'center', paddingVertical: 15 },
  dot: { width: 10, height: 10, borderRadius: 5, marginBottom: 5 },
  text: { ...font(14), textAlign: 'center' },
});
