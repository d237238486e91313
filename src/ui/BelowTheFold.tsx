import { type ReactNode, useDeferredValue } from 'react';

/** The end of a long page, which nobody sees before scrolling: it is drawn right after what is in view. */
export function BelowTheFold({ children, when = true }: { children: ReactNode; when?: boolean }) {
  return useDeferredValue(true, !when) && children;
}
