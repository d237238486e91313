import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { type Money, moneyText } from '#/app/services/money';
import { writeText } from '#/platform/drawing/writeText';
import { isMotionReduced } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const STEPS = 53;

const LARGEST = 19;
/** The width of a digit, of the size of its letters. */
const DIGIT = 0.6;

/** Counts from the amount shown to the new one, in steps that would bring it there from zero, or larger ones. */
function useCountUp(value: Money | undefined, duration: number) {
  const digits = useRef<Text>(null);
  const [shown, setShown] = useState(0);
  const latest = useRef(shown);
  useEffect(() => {
    if (value === undefined) return;
    const show = (amount: Money) => {
      latest.current = amount;
      writeText?.(digits.current, moneyText(amount));
      if (!writeText || amount === value) setShown(amount);
    };
    const way = value - latest.current;
    const step = (Math.abs(way) > Math.abs(value) ? way : value) / STEPS;
    const isThere = (amount: number) => (value < 0 ? amount <= value : amount >= value);
    if (isMotionReduced() || isThere(latest.current)) return show(value);
    let amount = latest.current;
    const stop = clock.every(duration / STEPS, () => {
      amount += step;
      if (!isThere(Math.round(amount))) return show(Math.round(amount));
      stop();
      show(value);
    });
    return stop;
  }, [value, duration]);
  return { shown, digits };
}

/** An amount that counts up when it changes; nothing for a value leaves the number that is shown. */
export function AnimatedAmount({
  value,
  currency,
  animationDuration = 1_500,
  isAmountZero = false,
  width,
}: {
  value: Money | undefined;
  currency: string;
  animationDuration?: number;
  /** On a plain ground, in place of the dark middle of the ring. */
  isAmountZero?: boolean;
  width: number;
}) {
  const { neutral, immutable } = usePalette();
  const { shown, digits } = useCountUp(value, animationDuration);
  const color = isAmountZero ? neutral.darkGray : immutable.white;
  // The size is that of the final amount, or the digits would shrink on their way.
  const { fontScale } = useWindowDimensions();
  const size = Math.min(LARGEST, Math.floor(width / (DIGIT * moneyText(value ?? 0).length * fontScale)));
  return (
    <View style={[styles.column, value === undefined && styles.unknown]}>
      <Text ref={digits} numberOfLines={1} style={[font(size, 'semiBold'), styles.digits, { color }]}>
        {moneyText(shown)}
      </Text>
      <Text style={[font(14), { color }]}>{currency}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  // Nobody shall take it for an empty account.
  unknown: { opacity: 0.3 },
  digits: { fontVariant: ['tabular-nums'] },
});
