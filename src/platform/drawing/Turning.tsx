import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';

export interface TurningProps {
  /** One turn is made in so many steps; each takes so many milliseconds. */
  steps: number;
  stepTime: number;
  children: ReactNode;
}

/** Turns its content step by step for as long as it is shown, without any work of our scripts. */
export function Turning({ steps, stepTime, children }: TurningProps) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: steps * stepTime,
        easing: (time) => Math.floor(time * steps) / steps,
        useNativeDriver: true,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [turn, steps, stepTime]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
