import type { AppStateName } from './appState';

/** In the browser a hidden page is an app in the background; "inactive" doesn't occur. */
export function watchAppState(report: (state: AppStateName) => void): () => void {
  const listener = () => report(document.hidden ? 'background' : 'active');
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
}
