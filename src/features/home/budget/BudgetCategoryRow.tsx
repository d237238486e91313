/*
 * Shows one category of the budget as a heading with month bars below it. `monthsOf` turns the
 * amounts into a list, whose first month is always shown while the others sit in a part that
 * `useUnfolding` opens and closes. Both kinds are drawn by `bar`, and a press on one navigates
 * with the category and the dates of that month.
 */
import { useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { moneyText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { isMotionReduced } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { colors } from '#/ui/palettes';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { useCategoryTexts } from '../categories/categoryTexts';
import { barWidth, type Month, monthsOf } from './months';
import type { ByMonth, CategorySpending } from './requests';

const { blue, green, pink, purple, yellow, orange } = colors.other;
/**
 * Seven colours, then they repeat: the row with index 7 looks like the one with index 0.
 */
const COLORS = [colors.primary.secondary, blue, green, pink, purple, yellow, orange];
/**
 * Used for the style of a row and for the height of the opened part, which is calculated and not
 * measured. Five earlier months open to 220; a row of another height would be cut off or leave a
 * gap.
 */
const MONTH_HEIGHT = 44;

/** A part that opens to its height. While it is closed, nothing of it needs to be drawn. */
function useUnfolding(fullHeight: number) {
  const [isOpen, setIsOpen] = useState(false);
  const [isDrawn, setIsDrawn] = useState(false);
  const [height] = useState(() => new Animated.Value(0));
  // The rows are mounted before the part grows, and taken away only after it has closed. A press
  // during the movement starts a new one, which ends the old with `finished` false, so the old
  // callback can't remove rows that are opening again.
  const toggle = () => {
    setIsOpen(!isOpen);
    setIsDrawn(true);
    // Height is a layout property, which the native driver can't animate.
    Animated.timing(height, {
      toValue: isOpen ? 0 : fullHeight,
      duration: isMotionReduced() ? 0 : 300,
      easing: Easing.bezier(0.4, 0, 0.2, 1),
      useNativeDriver: false,
    }).start(({ finished }) => finished && setIsDrawn(!isOpen));
  };
  return { isOpen, isDrawn, height, toggle };
}

/** A category with this month's bar; opened, with those of the months before. A bar leads to its operations. */
export function BudgetCategoryRow({
  index,
  category,
  highest,
}: {
  /** Its place in the list gives it its colour. */
  index: number;
  category: CategorySpending;
  /** Of all categories. */
  highest: ByMonth;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate } = useNavigation();
  const title = useCategoryTexts().category(category.name);
  // With no months at all `current` is undefined and just the heading is drawn.
  const [current, ...earlier] = monthsOf(category.months);
  const { isOpen, isDrawn, height, toggle } = useUnfolding(earlier.length * MONTH_HEIGHT);

  // The width is measured against the highest amount of the same month, so bars compare categories
  // within a month, not the months of one category.
  const bar = ({ number, name, amount, dateFrom, dateTo }: Month, nameColor: string) => (
    <Press
      key={number}
      aria-label={`${title}, ${t(name)}: ${moneyText(amount)}`}
      onPress={() =>
        navigate('Budget_CategoryPreview', {
          item: { category: category.name, dateFrom, dateTo },
          routeName: 'Budget',
          group: title,
        })
      }
      style={styles.month}
    >
      <Text numberOfLines={1} style={[font(12), styles.name, { color: nameColor }]}>
        {isDrawn ? t(name) : ''}
      </Text>
      <View style={[styles.track, { backgroundColor: neutral.light }]}>
        <View
          style={[
            styles.bar,
            {
              width: `${barWidth(amount, highest[number])}%`,
              backgroundColor: COLORS[index % COLORS.length],
            },
          ]}
        />
        <Text style={[font(11, 'medium'), styles.amount, { color: neutral.darkGray }]}>
          {moneyText(amount)}
        </Text>
      </View>
    </Press>
  );

  return (
    <View>
      <Press aria-expanded={isOpen} onPress={toggle} style={styles.heading}>
        <Text style={[font(14, 'medium'), styles.title, { color: neutral.darkGray }]}>{title}</Text>
        <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} color={neutral.darkGray} />
      </Press>
      {current && bar(current, neutral.darkGray)}
      {isDrawn && (
        <Animated.View style={[styles.earlier, { height }]}>
          {earlier.map((month) => bar(month, neutral.infoGray))}
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The bar may shrink and the amount may not, so beside a bar of 100% the number keeps its full
 * width.
 */
const styles = StyleSheet.create({
  // The words keep close to their bar; the room for the finger lies above them.
  heading: { flexDirection: 'row', alignItems: 'flex-end', minHeight: 44, marginBottom: -6, zIndex: 1 },
  title: { flex: 1 },
  month: { flexDirection: 'row', alignItems: 'center', height: MONTH_HEIGHT },
  name: { width: 42 },
  track: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 22, borderRadius: 11 },
  bar: { height: '100%', flexShrink: 1, borderRadius: 11 },
  amount: { flexShrink: 0, paddingHorizontal: 6 },
  earlier: { overflow: 'hidden' },
});
