/*
 * The browser's animated circle, under the type of the native one.
 */
import type { AnimatedCircle as Native } from './AnimatedCircle';
import { animatedElement } from './follow.web';

export const AnimatedCircle = animatedElement('circle') as unknown as typeof Native;
