import { BlurView } from 'expo-blur';
import { Platform, StyleSheet } from 'react-native';

/** A light blur over everything. Only iOS takes its picture of an app after telling it. */
export const IosInactiveBlur = () =>
  Platform.OS === 'ios' && <BlurView tint="light" intensity={60} style={StyleSheet.absoluteFill} />;
