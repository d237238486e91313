import { type ComponentType, createElement } from 'react';
import { Animated } from 'react-native';
import type { AnimatedCircle as Native } from './AnimatedCircle';

interface Given {
  style?: unknown;
  collapsable?: unknown;
}

/** What the animation adds for phones is nothing that a browser's own element knows. */
const Plain = ({ style: _style, collapsable: _collapsable, ...circle }: Given) =>
  createElement('circle', circle);

export const AnimatedCircle = Animated.createAnimatedComponent(
  Plain as ComponentType<any>,
) as unknown as typeof Native;
