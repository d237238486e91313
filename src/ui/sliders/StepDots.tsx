/*
 * Draws how far a form in steps has come: a line whose coloured part slides to the active step,
 * and a pressable dot that grows while its step is active. Both create one animated value on mount
 * and move it from an effect when their props change. Neither keeps the step itself: it comes in
 * through props, and a press goes out through `onPress`.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { MovingView } from '#/platform/drawing/MovingView';
import { useIsMirrored } from '#/ui/language/writing';
import { moveTo } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { usePalette } from '#/ui/theme';

/** How far a form has come, as a line behind the dots of its steps. */
export function StepProgressLine({
  allStepsAmount = 4,
  activeStep,
  isAllStepsValid = true,
}: {
  allStepsAmount?: number;
  activeStep: number;
  isAllStepsValid?: boolean;
}) {
  const { neutral, primary, other } = usePalette();
  const isMirrored = useIsMirrored();
  const [fraction] = useState(() => new Animated.Value(0));
  // Zero until the first layout, so the bar is moved by nothing and stays outside the track.
  const [width, setWidth] = useState(0);
  // Steps count from 0: of four, step 1 gives 1 / 3, which moves the bar by 100 on a track 300
  // wide, and step 3 fills it. With a single step the divisor stays 1 instead of 0.
  useEffect(
    () => moveTo(fraction, activeStep / Math.max(1, allStepsAmount - 1), 500),
    [fraction, activeStep, allStepsAmount],
  );
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.track, { backgroundColor: neutral.lightGray }]}
    >
      <MovingView
        value={fraction}
        factor={isMirrored ? -width : width}
        style={[styles.bar, { backgroundColor: isAllStepsValid ? primary.main : other.pink }]}
      />
    </View>
  );
}

/** One step: yellow up to the present one, pink where something is wrong, grey when it is still to come. */
export function StepDot({
  index,
  count,
  onPress,
  dotSize = 15,
  dotBorderRadius = dotSize / 2,
  isDotActive = false,
  isDotClickable = false,
  isPastDot = false,
  isStepValid = false,
}: {
  index: number;
  /** Of all steps, for screen readers. */
  count?: number;
  onPress?: (index: number) => void;
  dotSize?: number;
  dotBorderRadius?: number;
  isDotActive?: boolean;
  isDotClickable?: boolean;
  isPastDot?: boolean;
  isStepValid?: boolean;
}) {
  const t = useText();
  const { background, neutral, primary, other } = usePalette();
  const [growth] = useState(() => new Animated.Value(0));
  useEffect(() => moveTo(growth, isDotActive ? 1 : 0, 200), [growth, isDotActive]);
  // A past step without `isStepValid` turns pink, while a later one stays grey even when it is
  // valid.
  const color =
    isDotActive || (isPastDot && isStepValid) ? primary.main : isPastDot ? other.pink : neutral.lightGray;
  // A dot of 15 gets a core of 10, which leaves a ring of 2.5 in the background colour around it.
  const inner = dotSize - 5;
  const center = { alignItems: 'center', justifyContent: 'center' } as const;
  // The area to press is 44 wide, but margins of (15 - 44) / 2 = -14.5 at both sides let it take
  // only 15 in the row.
  return (
    <Press
      dims={false}
      aria-label={t('more__step', { number: index + 1, count: count ?? index + 1 })}
      aria-current={isDotActive ? 'step' : undefined}
      disabled={!isDotClickable}
      onPress={() => onPress?.(index)}
      style={[{ width: 44, height: 44, marginHorizontal: (dotSize - 44) / 2 }, center]}
    >
      <MovingView
        value={growth}
        factor={0.5}
        axis="grow"
        style={[
          {
            width: dotSize,
            height: dotSize,
            borderRadius: dotBorderRadius,
            backgroundColor: background.main,
          },
          center,
        ]}
      >
        <View
          style={{ width: inner, height: inner, borderRadius: dotBorderRadius, backgroundColor: color }}
        />
      </MovingView>
    </Press>
  );
}

const styles = StyleSheet.create({
  track: { position: 'absolute', width: '100%', height: 3, borderRadius: 10, overflow: 'hidden' },
  // It lies before the track and is moved over it.
  bar: { position: 'absolute', end: '100%', width: '100%', height: 3, borderRadius: 10 },
});
