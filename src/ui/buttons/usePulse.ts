import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver, useReducedMotion } from '#/ui/motion';

/** Grows to `largest` times its size and back: on phones without end, in browsers a few times. */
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
    // A browser would run a script for every frame as long as the page is open.
    const loop = Animated.loop(Animated.sequence([step(largest), step(1)]), {
      iterations: nativeDriver ? -1 : 3,
    });
    loop.start();
    return () => loop.stop();
  }, [isStill, scale, largest]);
  return { transform: [{ scale }] };
}
