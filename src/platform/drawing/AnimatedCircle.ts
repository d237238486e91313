import { Animated } from 'react-native';
import { Circle } from './svg';

/** A circle whose attributes follow animated values. */
export const AnimatedCircle = Animated.createAnimatedComponent(Circle);
