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
