import type { Text } from 'react-native';

/**
 * Changes a text in place, for numbers that count up: drawing them anew by React takes ten times as long. What
 * React has drawn last stays its truth, so end by drawing the last text.
 */
export const writeText: ((view: Text | null, text: string) => void) | undefined = (view, text) => {
  if (view) (view as unknown as HTMLElement).textContent = text;
};
