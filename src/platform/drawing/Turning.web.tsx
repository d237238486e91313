/*
 * Turns its content endlessly by a CSS animation in jumps.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { TurningProps } from './Turning';

const styles = StyleSheet.create({
  turn: {
    animationKeyframes: { from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } },
    animationIterationCount: 'infinite',
  } as ViewStyle,
});

/**
 * 12 steps of 100 ms make a turn of 1200 ms, 30 degrees a jump.
 */
export const Turning = ({ steps, stepTime, children }: TurningProps) => (
  <View
    style={[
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
