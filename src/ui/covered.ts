import { Platform, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';

/**
 * For what lies under something else or out of view: no keyboard, screen reader or finger reaches it. Phones would
 * build the view only while it is covered, and move all that is in it each time.
 */
export const covered = (isCovered: boolean) =>
  ({ collapsable: false, ...(isCovered && { inert: true, 'aria-hidden': true }) }) as ViewProps;

/** For a page that waits behind another. Without a display an iPhone would forget how far it was scrolled. */
export const OUT_OF_VIEW: ViewStyle =
  Platform.OS === 'web'
    ? { display: 'none' }
    : { ...StyleSheet.absoluteFill, opacity: 0, pointerEvents: 'none' };

/** For a frame whose pages move. A browser would scroll a hidden part into view when it takes the focus, for good. */
export const CUT_OFF = { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle;
