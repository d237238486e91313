/*
 * Runs a chain of wait, jump and wait again on one animated value, and returns it as a transform.
 * With reduced motion no wait starts.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { type Cancel, clock } from '#/app/services/clock';
import { nativeDriver, useReducedMotion } from '#/ui/motion';

/** Jumps now and then to be noticed: first after `pause` milliseconds, then as long after each jump. */
export function useBounce(pause = 15_000) {
  const [jump] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();
  useEffect(() => {
    if (isReduced) return;
    let cancel: Cancel;
    const wait = () => {
      cancel = clock.after(pause, () => {
        jump.setValue(0);
        Animated.timing(jump, {
          toValue: 1,
          duration: 1_000,
          easing: Easing.linear,
          useNativeDriver: nativeDriver,
        }).start(({ finished }) => finished && wait());
      });
    };
    wait();
    // Stopping ends a running jump with `finished` false, so its callback doesn't start another
    // wait after the cleanup.
    return () => {
      cancel();
      jump.stopAnimation();
    };
  }, [jump, pause, isReduced]);
  // Over one second it rests for 200 ms, is 30 up at 400 ms and down at 530 ms, then hops 15 and
  // 4. Both ends are 0, so the reset before each jump isn't seen.
  const translateY = jump.interpolate({
    inputRange: [0, 0.2, 0.4, 0.43, 0.53, 0.7, 0.8, 0.9, 1],
    outputRange: [0, 0, -30, -30, 0, -15, 0, -4, 0],
  });
  return { transform: [{ translateY }] };
}
