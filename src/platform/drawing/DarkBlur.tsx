import { BlurView } from 'expo-blur';
import { Animated, StyleSheet } from 'react-native';

/** A dark blur over what lies behind, filling its parent. */
export const DarkBlur = ({ opacity }: { opacity?: Animated.Value }) => (
  <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
    <BlurView tint="dark" intensity={30} style={StyleSheet.absoluteFill} />
  </Animated.View>
);
