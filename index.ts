import { registerRootComponent } from 'expo';
import { App } from './src/app/App';

const start = new URLSearchParams(globalThis.location?.search);

if (process.env.EXPO_PUBLIC_KIT === '1' && start.has('kit')) {
  void import('./src/app/kit').then(({ KitRoot }) => registerRootComponent(KitRoot));
} else {
  registerRootComponent(App);
  if (process.env.EXPO_PUBLIC_KIT === '1' && start.has('demo'))
    void import('./src/app/kit/demoLogin').then(({ startDemo }) => startDemo(start.get('demo')));
}
