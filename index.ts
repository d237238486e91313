import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';

/** The name by which a native shell of the operator's own starts the app; Expo's shells know another. */
const APP_REGISTRATION = { name: 'QuintaroApp1', displayName: 'Zelvora' };
AppRegistry.registerComponent(APP_REGISTRATION.name, () => App);

const start = new URLSearchParams(globalThis.location?.search);

if (process.env.EXPO_PUBLIC_KIT === '1' && start.has('kit')) {
  void import('./src/app/kit').then(({ KitRoot }) => registerRootComponent(KitRoot));
} else {
  registerRootComponent(App);
  if (process.env.EXPO_PUBLIC_KIT === '1' && start.has('demo'))
    void import('./src/app/kit/demoLogin').then(({ startDemo }) => startDemo(start.get('demo')));
}
