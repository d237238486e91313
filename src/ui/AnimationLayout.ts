import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native';
import { isMotionReduced } from './motion';

function animate(config: LayoutAnimationConfig): void {
  if (!isMotionReduced()) LayoutAnimation.configureNext(config);
}

const FADE = { type: 'linear', property: 'opacity' } as const;

/** Call one before a change of state: on phones what comes and goes fades, and the rest moves to its new place. */
export const AnimationLayout = {
  easeInEaseOut: (duration = 300) => animate(LayoutAnimation.create(duration, 'easeInEaseOut', 'opacity')),
  linear: (duration = 300) => animate(LayoutAnimation.create(duration, 'linear', 'opacity')),
  spring: (duration = 300, damping = 0.4) =>
    animate({ duration, create: FADE, delete: FADE, update: { type: 'spring', springDamping: damping } }),
};
