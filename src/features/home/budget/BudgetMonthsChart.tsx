/*
 * Draws a column for each month beside an axis of amounts, with a line at the height of the
 * budget. `axisLabels` and `scaleOf` read the same data, and `heightOf` turns amounts into heights
 * for both the columns and the budget line. When the content gets its size, the view scrolls to
 * the end without animation, where the latest month stands. A budget above the scale gets no line,
 * as it would lie outside the chart.
 */
import { useId, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Money, moneyText } from '#/app/services/money';
import { useText } from '#/i18n';
import { Defs, LinearGradient, Rect, Stop, Svg } from '#/platform/drawing/svg';
import { LeftToRight } from '#/ui/language/writing';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { axisLabels, monthsOf, scaleOf } from './months';
import type { ByMonth } from './requests';

const HEIGHT = 210;
const BAR = 15;
/** Of an axis label, whose middle lies on its line. */
const LABEL = 16;

/** Else the slider around the chart would take a drag that is meant to show earlier months. */
const KEEPS_THE_FINGER = { onMoveShouldSetResponder: () => true, onResponderTerminationRequest: () => false };

/** What was spent in each of the last months, under the line of the budget. It opens at this month. */
export function BudgetMonthsChart({ data, budgetAmount }: { data: ByMonth; budgetAmount: Money }) {
  const t = useText();
  const { primary, other, neutral } = usePalette();
  // The months take twice the width of the frame, so about half of them are seen at a time.
  const width = 2 * useFrameSize().width;
  const scroll = useRef<ScrollView>(null);
  // `monthsOf` gives the latest month first; the chart runs from the oldest on the left.
  const months = monthsOf(data).reverse();
  const labels = axisLabels(data);
  const scale = scaleOf(data);
  // A missing or negative amount has no height, and a scale of 0 is caught before the division.
  // With a scale of 100,000 an amount of 25,000 is 52.5 high.
  const heightOf = (amount: Money | null) => (scale > 0 ? (Math.max(0, Number(amount)) * HEIGHT) / scale : 0);

  return (
    <LeftToRight style={styles.chart}>
      <View aria-hidden style={styles.axis}>
        {labels.map((label, place) => (
          <Text key={place} style={[font(10), styles.label, { color: neutral.infoGray }]}>
            {label}
          </Text>
        ))}
      </View>
      <ScrollView
        ref={scroll}
        horizontal
        tabIndex={0}
        onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: false })}
      >
        <View {...KEEPS_THE_FINGER} style={[styles.months, { width }]}>
          <View style={styles.lines}>
            {labels.map((_label, place) => (
              <View key={place} style={[styles.line, { backgroundColor: primary.secondary }]} />
            ))}
          </View>
          {months.map(({ number, name, amount }) => (
            <View
              key={number}
              accessible
              role="img"
              aria-label={`${t(name)}: ${moneyText(amount)}`}
              style={styles.month}
            >
              <Bar height={heightOf(amount)} color={primary.main} />
              <Text style={[font(12), styles.name, { color: neutral.darkGray }]}>{t(name)}</Text>
            </View>
          ))}
          {budgetAmount <= scale || scale === 0 ? (
            <View
              style={[styles.budget, { top: HEIGHT - heightOf(budgetAmount), backgroundColor: other.pink }]}
            />
          ) : null}
        </View>
      </ScrollView>
    </LeftToRight>
  );
}

/**
 * `useId` gives each bar a gradient of its own, since the fill finds it by id. SVG counts `y` from
 * the top, so the bar starts at `HEIGHT - height` to stand on the ground.
 */
function Bar({ height, color }: { height: number; color: string }) {
  const id = useId();
  return (
    <Svg width={BAR} height={HEIGHT}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect y={HEIGHT - height} width={BAR} height={height} rx={BAR / 2} fill={`url(#${id})`} />
    </Svg>
  );
}

/**
 * The axis is higher than the chart by one label and the months start half a label lower, so the
 * middle of each label meets its line: the first at 8, the last at 218.
 */
const styles = StyleSheet.create({
  chart: { flexDirection: 'row', gap: 8 },
  axis: { height: HEIGHT + LABEL, justifyContent: 'space-between', alignItems: 'flex-end' },
  label: { lineHeight: LABEL },
  months: { flexDirection: 'row', marginTop: LABEL / 2 },
  lines: { position: 'absolute', width: '100%', height: HEIGHT + 1, justifyContent: 'space-between' },
  line: { height: 1, opacity: 0.12 },
  month: { flex: 1, alignItems: 'center' },
  name: { marginVertical: 6 },
  budget: { position: 'absolute', width: '100%', height: 1 },
});
