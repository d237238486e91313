import type { RouteName } from './tables';

/** What the tab bar of the member area is drawn with. */
export interface TabBarProps {
  /** In the order of the bar. `navigate(name)` shows a tab as it was left, `navigate(first)` from its start. */
  tabs: {
    name: RouteName;
    first: RouteName;
    /** The screen on top of the tab's stack. */
    top: RouteName;
  }[];
  /** The tab that is shown. */
  index: number;
}

/**
 * How far the bar's round button stands out above it. Screens end there; a list may reach down behind the
 * button with this as a negative margin.
 */
export const TAB_BAR_RISE = 22;
