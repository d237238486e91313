import type { ViewProps } from 'react-native';

/** For what lies under something else or out of view: no keyboard, screen reader or finger reaches it. */
export const covered = (isCovered: boolean) =>
  (isCovered ? { inert: true, 'aria-hidden': true } : {}) as ViewProps;
