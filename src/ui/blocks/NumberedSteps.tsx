/*
 * Turns a list of steps into a column of cards, each with an icon, a text and a round badge that
 * hangs over the top edge. The number in the badge is the position in the list plus one, so the
 * order of data is the order shown. An empty or absent list leaves an empty column.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AnyIconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

interface Step {
  icon?: AnyIconName;
  /**
   * Rendered inside a Text, so nested pieces of styled text work here.
   */
  text: ReactNode;
}

/** What to do, one card a step. */
export function NumberedSteps({
  data = [],
}: {
  data?: Step[];
  /** Some callers give it; it is not shown. */
  label?: string;
}) {
  const { neutral, primary, immutable } = usePalette();
  const card = useCard();
  // The index serves as key, which suits steps that keep their order. The badge is positioned
  // absolutely, so only the icon at 25% and the text at 60% share the row's width.
  return (
    <View style={{ width: '100%' }}>
      {data.map(({ icon, text }, index) => (
        <View key={index} style={[card, styles.step]}>
          <View style={[styles.badge, { backgroundColor: primary.main }]}>
            <Text style={[font(16, 'semiBold'), { color: immutable.white }]}>{index + 1}</Text>
          </View>
          <SvgIcon name={icon} size="25%" />
          <Text style={[font(14), { width: '60%', color: neutral.darkGray }]}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The badge is 36 high and raised by 18, half above the card and half inside. The top margin of 28
 * leaves 10 between it and whatever is above, and the top padding of 24 keeps the content clear of
 * its lower half.
 */
const styles = StyleSheet.create({
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    marginTop: 28,
    paddingHorizontal: 15,
    paddingTop: 24,
    paddingBottom: 15,
  },
  badge: {
    position: 'absolute',
    top: -18,
    // Half of the badge before the card's middle.
    start: '50%',
    marginStart: -3,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
