import type { AppStateName } from './appState';

/** Whoever leaves the page ends the visit. Browsers may have kept it as it was, and would show it to the next one. */
const startAnew = ({ persisted }: PageTransitionEvent) => {
  if (persisted) location.reload();
};

/** In the browser a hidden page is an app in the background; "inactive" doesn't occur. */
export function watchAppState(report: (state: AppStateName) => void): () => void {
  const listener = () => report(document.hidden ? 'background' : 'active');
  document.addEventListener('visibilitychange', listener);
  window.addEventListener('pageshow', startAnew);
  return () => {
    document.removeEventListener('visibilitychange', listener);
    window.removeEventListener('pageshow', startAnew);
  };
}
