import { AppState } from 'react-native';

export type AppStateName = 'active' | 'inactive' | 'background';

const known = (state: string): AppStateName =>
  state === 'active' || state === 'inactive' ? state : 'background';

export function watchAppState(report: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => report(known(state)));
  return () => subscription.remove();
}
