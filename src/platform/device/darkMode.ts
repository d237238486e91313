/*
 * Tells whether the colour scheme is dark; any other answer counts as light.
 */
import { Appearance } from 'react-native';

export const isDarkMode = (): boolean => Appearance.getColorScheme() === 'dark';

/**
 * Reports changes alone; `isDarkMode` gives the present value.
 */
export function watchDarkMode(report: (isDark: boolean) => void): () => void {
  const subscription = Appearance.addChangeListener(({ colorScheme }) => report(colorScheme === 'dark'));
  return () => subscription.remove();
}
