/*
 * The browser's animated path, under the type of the native one.
 */
import type { AnimatedPath as Native } from './AnimatedPath';
import { animatedElement } from './follow.web';

export const AnimatedPath = animatedElement('path') as unknown as typeof Native;
