import { BlurTargetView, BlurView } from 'expo-blur';
import { createRef, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, type View } from 'react-native';

const behind = createRef<View>();

/** Android blurs quickly enough from its version 12 on; before, a darker veil stands in. */
const INTENSITY = Platform.OS === 'android' && Platform.Version < 31 ? 80 : 30;

/** Stands once around the screens: Android has to be told what a blur shows. No blur may stand in it. */
export const BehindBlur = ({ children }: { children: ReactNode }) => (
  <BlurTargetView ref={behind} style={{ flex: 1 }}>
    {children}
  </BlurTargetView>
);

/** A dark blur over what lies behind, filling its parent. */
export const DarkBlur = ({ opacity }: { opacity?: Animated.Value }) => (
  <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
    <BlurView
      tint="dark"
      intensity={INTENSITY}
      blurTarget={behind}
      blurMethod="dimezisBlurViewSdk31Plus"
      style={StyleSheet.absoluteFill}
    />
  </Animated.View>
);
