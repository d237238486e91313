import { useEffect, useId, useState } from 'react';
import { Animated, Easing, type EasingFunction, StyleSheet, View } from 'react-native';
import { AnimatedPath } from '#/platform/drawing/AnimatedPath';
import { Svg } from '#/platform/drawing/svg';
import { moveTo } from '#/ui/motion';
import { CircularProgress } from '#/ui/sliders/CircularProgress';
import { useGradient } from '#/ui/theme';
import { Gradient } from './Gradient';

const SIZE = 130;
const MARK = 'M10 50 L30 70 L90 20';
/** Of the path above. */
const LENGTH = Math.hypot(20, 20) + Math.hypot(60, 50);

/** A ring that closes while a check mark draws itself in it. */
export function CheckMark({
  run,
  isRunning,
  duration,
  easing,
}: {
  /** From 0, nothing yet, to 1, the whole mark. */
  run: Animated.Value;
  /** The ring takes as long as the mark, with the same curve. */
  isRunning: boolean;
  duration: number;
  easing: EasingFunction;
}) {
  const colors = useGradient();
  const id = useId();
  const scale = run.interpolate({ inputRange: [0, 0.9, 0.97, 1], outputRange: [1, 1, 1.08, 1] });
  return (
    <Animated.View aria-hidden style={[styles.box, { transform: [{ scale }] }]}>
      <CircularProgress
        radius={SIZE / 2}
        percentage={isRunning ? 100 : 0}
        animationType="timing"
        duration={duration}
        additionalAnimationProps={{ easing }}
        backgroundStrokeWidth={10}
        foregroundStrokeWidth={8}
        backgroundStrokeOpacity={0}
        foregroundlinearGradient={colors}
        showDot={false}
        // An empty ring would show its first point.
        style={{ opacity: isRunning ? 1 : 0 }}
      />
      <View style={styles.mark}>
        <Svg width={SIZE / 2} height={SIZE / 2} viewBox="0 0 100 100">
          <Gradient id={id} colors={colors} />
          <AnimatedPath
            d={MARK}
            fill="none"
            stroke={`url(#${id})`}
            strokeWidth={12}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeDasharray={`${LENGTH} ${LENGTH}`}
            strokeDashoffset={run.interpolate({ inputRange: [0, 1], outputRange: [LENGTH, 0] })}
          />
        </Svg>
      </View>
    </Animated.View>
  );
}

/** A check mark in a ring, which draws itself once when it is first shown. */
export function SuccessAnimation({ duration = 1_200 }: { duration?: number }) {
  const [run] = useState(() => new Animated.Value(0));
  useEffect(() => moveTo(run, 1, duration, { easing: EASING }), [run, duration]);
  return <CheckMark run={run} isRunning duration={duration} easing={EASING} />;
}

const EASING = Easing.out(Easing.cubic);

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
