import { useMemo } from 'react';
import { Animated, type ViewProps } from 'react-native';

export interface MovingViewProps extends ViewProps {
  /** How far it is from its place: `value` times `factor` units, degrees, or times its size. */
  value: Animated.Value;
  factor?: number;
  axis?: 'x' | 'y' | 'turn' | 'grow';
}

/** A box that follows a value, such as one under a finger. */
export function MovingView({ value, factor = 1, axis = 'x', style, ...view }: MovingViewProps) {
  const move = useMemo(() => {
    const way = Animated.multiply(value, factor);
    if (axis === 'x') return { translateX: way };
    if (axis === 'y') return { translateY: way };
    if (axis === 'grow') return { scale: Animated.add(way, 1) };
    return { rotate: way.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '1deg'] }) };
  }, [value, factor, axis]);
  return <Animated.View {...view} style={[style, { transform: [move] }]} />;
}
