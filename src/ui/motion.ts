import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, type EasingFunction, Platform } from 'react-native';
import { create } from 'zustand';

const useMotion = create(() => ({ isReduced: false }));

const setReduced = (isReduced: boolean) => useMotion.setState({ isReduced });
void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

/** Whether the system asks for less motion: then nothing slides, bounces or counts up. */
export const useReducedMotion = (): boolean => useMotion((motion) => motion.isReduced);
export const isMotionReduced = (): boolean => useMotion.getState().isReduced;

/** Phones move things beside our scripts; browsers have no such driver. */
export const nativeDriver = Platform.OS !== 'web';

/** Moves a value there in so many milliseconds, or at once when the system asks for less motion. */
export function moveTo(
  value: Animated.Value,
  toValue: number,
  duration: number,
  {
    easing = Easing.ease,
    delay,
    onEnd,
  }: { easing?: EasingFunction; delay?: number; onEnd?: (isThere: boolean) => void } = {},
): void {
  if (isMotionReduced()) {
    value.setValue(toValue);
    onEnd?.(true);
    return;
  }
  Animated.timing(value, { toValue, duration, easing, delay, useNativeDriver: nativeDriver }).start(
    ({ finished }) => onEnd?.(finished),
  );
}

/** Nobody sees less than half a unit, and by then a spring has taken half its time. */
const RESTED = { restDisplacementThreshold: 0.5, restSpeedThreshold: 5 };

export function springTo(value: Animated.Value, toValue: number): void {
  if (isMotionReduced()) value.setValue(toValue);
  else Animated.spring(value, { toValue, ...RESTED, useNativeDriver: nativeDriver }).start();
}

/** For what comes in once, when it is first shown: it appears while moving to its place. */
export function useEntrance(from: { x?: number; y?: number }, duration = 800, delay = 0) {
  const [presence] = useState(() => new Animated.Value(0));
  useEffect(
    () => moveTo(presence, 1, duration, { easing: Easing.out(Easing.cubic), delay }),
    [presence, duration, delay],
  );
  const way = (distance = 0) => presence.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return { opacity: presence, transform: [{ translateX: way(from.x) }, { translateY: way(from.y) }] };
}
