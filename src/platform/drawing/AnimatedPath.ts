import { Animated } from 'react-native';
import { Path } from './svg';

/** A path whose attributes follow animated values. */
export const AnimatedPath = Animated.createAnimatedComponent(Path);
