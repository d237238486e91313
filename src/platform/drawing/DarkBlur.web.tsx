import type { ReactNode } from 'react';
import { Animated, StyleSheet, type ViewStyle } from 'react-native';

const blur = { backdropFilter: 'blur(5px)', backgroundColor: 'rgba(20, 20, 20, .6)' } as ViewStyle;

export const BehindBlur = ({ children }: { children: ReactNode }) => children;

/** The opacity stands on the blur itself: a browser blurs nothing from within a fading box. */
export const DarkBlur = ({ opacity }: { opacity?: Animated.Value }) => (
  <Animated.View style={[StyleSheet.absoluteFill, blur, { opacity }]} />
);
