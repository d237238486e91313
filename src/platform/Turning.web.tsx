/*
 * Turns its children round without end through CSS keyframes, in jumps instead of a smooth motion.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const styles = StyleSheet.create({
  turn: {
    animationKeyframes: { from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } },
    animationIterationCount: 'infinite',
  } as ViewStyle,
});

export const Turning = ({
  steps,
  stepTime,
  style,
  children,
}: {
  steps: number;
  /**
   * In milliseconds, for one jump: 12 steps of 100 make a turn of 1200 ms, 30 degrees a jump.
   */
  stepTime: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => (
  <View
    style={[
      style,
      styles.turn,
      {
        animationDuration: `${steps * stepTime}ms`,
        animationTimingFunction: `steps(${steps})`,
      } as ViewStyle,
    ]}
  >
    {children}
  </View>
);
