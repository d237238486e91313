import { BackHandler } from 'react-native';

/** Calls when the user presses the back key; who is asked last answers first, and true ends the asking. */
export function onBackKey(answer: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', answer);
  return () => subscription.remove();
}
