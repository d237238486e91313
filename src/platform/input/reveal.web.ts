/*
 * Scrolls no further than needed; a view already in sight stays put.
 */
import type { View } from 'react-native';

export const reveal = (view: View): void =>
  (view as unknown as HTMLElement).scrollIntoView({ block: 'nearest', inline: 'nearest' });
