/*
 * Loads the module afresh for each script address: one of http or https gives its scheme, host and
 * port, any other the local default.
 */
import { NativeModules } from 'react-native';

test.each([
  [
    'a build by cable',
    'http://localhost:8081/.expo/.virtual-metro-entry.bundle?dev=true',
    'http://localhost:8081',
  ],
  ['a build in the network', 'http://192.168.1.5:8081/index.bundle?platform=ios', 'http://192.168.1.5:8081'],
  ['a tunnel', 'https://abc.example/index.ts.bundle', 'https://abc.example'],
  ['a release of iOS', 'file:///var/app/main.jsbundle', 'http://localhost:8080'],
  ['a release of Android', 'assets://index.android.bundle', 'http://localhost:8080'],
])('%s asks the operator where its script comes from', (_build, scriptURL, origin) => {
  NativeModules.SourceCode.getConstants = () => ({ scriptURL });
  // The origin is worked out once, on import, so `getConstants` is replaced first and each row
  // gets its own registry.
  jest.isolateModules(() => expect(require('./operatorOrigin').operatorOrigin).toBe(origin));
});
