import type { View } from 'react-native';

/** On phones the screen reader stays in what is marked as modal, and there is no other focus to keep. */
export const focusedElement = (): object | null => null;

export const holdFocus =
  (_content: View, _before: object | null): (() => void) =>
  () => {};

export const screenLandmark = (_title: string): object => ({});

export const followFocus =
  (_screen: View): (() => void) =>
  () => {};
