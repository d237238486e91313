import type { View } from 'react-native';

/** Scrolls until the view can be seen. Phones have no such call: there, mark what is in view at once. */
export const reveal = (_view: View): void => {};
