/*
 * Draws a pale arc for the budget and over it a coloured one for the part that was spent, with
 * both amounts as text in the middle. `target` is the length to fill; half a second after it
 * changes, `filled` springs there, and the dash offset follows it.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { type Money, moneyText, shortMoneyText } from '#/app/services/money';
import { useText } from '#/i18n';
import { AnimatedCircle } from '#/platform/drawing/AnimatedCircle';
import { Circle, G, Svg } from '#/platform/drawing/svg';
import { springTo } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const SIZE = 250;
const STROKE = 15;
const DEGREES = 234;
const MIDDLE = SIZE / 2;
/**
 * A stroke lies half on either side of its circle, so half of it is taken off to keep the arc
 * within the square.
 */
const RADIUS = MIDDLE - STROKE / 2;
const ROUND = 2 * Math.PI * RADIUS;
const ARC = (ROUND * DEGREES) / 360;
/** The gap at the bottom takes no room. */
const HEIGHT = 190;

/** An arc that fills with what was spent of the budget, and turns pink when nothing is left. */
export function BudgetRing({ limit, spent }: { limit: Money; spent: Money | null }) {
  const t = useText();
  const { primary, other, neutral } = usePalette();
  const [filled] = useState(() => new Animated.Value(0));
  // Half of the budget fills half of `ARC`, about 240 of 480. More than the budget still fills it
  // just once; without a limit or a known amount the coloured arc isn't drawn.
  const target = limit > 0 && spent !== null ? ARC * Math.min(1, spent / limit) : 0;
  useEffect(() => clock.after(500, () => springTo(filled, target)), [filled, target]);

  // The gap is longer than the circle, so no second dash can appear when the offset moves the
  // first one.
  const arc = {
    cx: MIDDLE,
    cy: MIDDLE,
    r: RADIUS,
    fill: 'none',
    strokeWidth: STROKE,
    strokeLinecap: 'round',
    strokeDasharray: `${ARC} ${2 * ROUND}`,
  } as const;
  const label = [font(13), styles.label, { color: neutral.infoGray }];
  return (
    <View>
      <Svg width={SIZE} height={HEIGHT}>
        {/* A circle begins at the right: turned, its arc lies evenly around the top. */}
        <G transform={`rotate(${-90 - DEGREES / 2} ${MIDDLE} ${MIDDLE})`}>
          <Circle {...arc} stroke={primary.secondary} />
          {target > 0 && (
            <AnimatedCircle
              {...arc}
              strokeWidth={STROKE + 1}
              stroke={spent! >= limit ? other.pink : primary.main}
              strokeDashoffset={filled.interpolate({
                inputRange: [0, ARC],
                outputRange: [ARC, 0],
                extrapolate: 'clamp',
              })}
            />
          )}
        </G>
      </Svg>
      <View style={styles.texts}>
        <Text style={label}>{t('budget__amount')}</Text>
        <Text style={[font(26, 'semiBold'), { color: neutral.darkGray }]}>{shortMoneyText(limit)}</Text>
        <Text style={label}>{t('spent')}</Text>
        <Text style={[font(20, 'medium'), { color: neutral.darkGray }]}>{moneyText(spent)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', paddingTop: 45 },
  label: { maxWidth: 160, textAlign: 'center' },
});
