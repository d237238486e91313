import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver, useReducedMotion } from '#/ui/motion';

/** Grows to `largest` times its size and back, without end. */
export function usePulse(largest: number) {
  const isStill = useReducedMotion();
  const [scale] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (isStill) return;
    const step = (toValue: number) =>
      Animated.timing(scale, {
        toValue,
        duration: 600,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: nativeDriver,
      });
    const loop = Animated.loop(Animated.sequence([step(largest), step(1)]));
    loop.start();
    return () => loop.stop();
  }, [isStill, scale, largest]);
  return { transform: [{ scale }] };
}
