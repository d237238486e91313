import { Linking } from 'react-native';

/** Tells the address that opened the app, and every later one that the system hands to it. */
export function watchLinks(open: (address: string) => void): () => void {
  const tell = (address: string | null | undefined) => {
    if (address) open(address);
  };
  void Linking.getInitialURL().then(tell, () => {});
  const subscription = Linking.addEventListener('url', ({ url }) => tell(url));
  return () => subscription.remove();
}
