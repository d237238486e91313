/*
 * Fetches the prices of the last six months and draws them as a line over a grid of price steps.
 * `chartOf` turns the points into prices, days and ticks, and this code only places them on the
 * screen. With too few prices there is no chart at all.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { type Money, moneyText } from '#/app/services/money';
import { useText } from '#/i18n';
import { Path, Svg } from '#/platform/drawing/svg';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { LeftToRight } from '#/ui/language/writing';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { fetchPrices, type GamePricePoint, type Id } from '../requests';
import { chartOf, lastSixMonths } from './priceHistory';

const HEIGHT = 200;
/** Above the highest line and below the lowest. */
const ROOM = 10;
const AXIS = 70;
const MARGIN = 20;

/** Newest first; none until they are there, or when they don't come. */
export function usePrices(productId: Id): GamePricePoint[] {
  const [prices, setPrices] = useState<GamePricePoint[]>([]);
  // `void` drops the promise, since React would take a returned value for the effect's cleanup. An
  // answer other than 200 arrives as an empty list.
  useEffect(() => void fetchPrices(productId, lastSixMonths(clock.now())).then(setPrices), [productId]);
  return prices;
}

export function PriceChart({ points }: { points: GamePricePoint[] }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const width = useFrameSize().width - 2 * MARGIN - AXIS;
  const chart = chartOf(points, t);
  if (!chart) return null;

  const { prices, days, ticks } = chart;
  // The ticks run from top to bottom. Their step is at least one zloty, so the two ends differ and
  // `yOf` never divides by zero, even when the price stayed the same.
  const [top, bottom] = [ticks[0], ticks[ticks.length - 1]];
  // In SVG y grows downwards, so the highest tick gets the smallest value: the top one lies at 10,
  // the bottom one at 190 and a price halfway at 100.
  const yOf = (price: Money) => ROOM + ((top - price) / (top - bottom)) * (HEIGHT - 2 * ROOM);
  // Spaced evenly by position, not by date. `chartOf` gives no chart below 14 points, so the
  // divisor is never zero.
  const line = prices.map((price, at) => `${(at * width) / (prices.length - 1)} ${yOf(price)}`).join('L');
  // Each label on the axis is twice `ROOM` high, which puts the middle of the first at 10 and of
  // the last at 190, level with their lines. Change these sizes together.
  const grid = ticks.map((tick) => `M0 ${yOf(tick)}H${width}`).join('');
  // Read out in place of the drawing, together with the first and the last day.
  const range = `${moneyText(Math.min(...prices))} – ${moneyText(Math.max(...prices))} PLN`;
  const small = [font(11), { color: neutral.infoGray }];
  return (
    <View style={styles.block}>
      <SectionLabel label={t('price_chart')} labelStyle={font(15, 'semiBold')} />
      <LeftToRight accessible role="img" aria-label={`${days[0]} – ${days[2]}: ${range}`}>
        <View style={styles.plot}>
          <View style={styles.axis}>
            {ticks.map((tick) => (
              <Text key={tick} numberOfLines={1} style={[small, { lineHeight: 2 * ROOM }]}>
                {`${moneyText(tick)} PLN`}
              </Text>
            ))}
          </View>
          <Svg width={width} height={HEIGHT}>
            <Path d={grid} stroke={EDGE_COLOR} strokeWidth={1} />
            <Path d={`M${line}`} fill="none" stroke={primary.main} strokeWidth={2} strokeLinejoin="round" />
          </Svg>
        </View>
        <View style={styles.days}>
          {days.map((day, at) => (
            <Text key={at} style={small}>
              {day}
            </Text>
          ))}
        </View>
      </LeftToRight>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: MARGIN },
  plot: { flexDirection: 'row' },
  axis: { width: AXIS, justifyContent: 'space-between' },
  days: { flexDirection: 'row', justifyContent: 'space-between', paddingStart: AXIS },
});
