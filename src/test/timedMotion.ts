import { Animated } from 'react-native';

/** The test phone ends every native animation at once. After this call they take their time on the fake clock. */
export function timeMotion(): void {
  const { timing, spring } = Animated;
  jest
    .spyOn(Animated, 'timing')
    .mockImplementation((value, config) => timing(value, { ...config, useNativeDriver: false }));
  jest
    .spyOn(Animated, 'spring')
    .mockImplementation((value, config) => spring(value, { ...config, useNativeDriver: false }));
}
