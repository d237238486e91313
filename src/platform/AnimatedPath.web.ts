import { type ComponentType, createElement } from 'react';
import { Animated } from 'react-native';
import type { AnimatedPath as Native } from './AnimatedPath';

interface Given {
  style?: unknown;
  collapsable?: unknown;
}

/** What the animation adds for phones is nothing that a browser's own element knows. */
const Plain = ({ style: _style, collapsable: _collapsable, ...path }: Given) => createElement('path', path);

export const AnimatedPath = Animated.createAnimatedComponent(
  Plain as ComponentType<any>,
) as unknown as typeof Native;
