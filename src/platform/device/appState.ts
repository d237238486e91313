import { AppState } from 'react-native';

export type AppStateName = 'active' | 'inactive' | 'background';

const known = (state: string): AppStateName =>
  state === 'active' || state === 'inactive' ? state : 'background';

/** Tells the present state too: Android may draw the app anew, and its return was told before anybody listened. */
export function watchAppState(report: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => report(known(state)));
  if (AppState.currentState) report(known(AppState.currentState));
  return () => subscription.remove();
}
