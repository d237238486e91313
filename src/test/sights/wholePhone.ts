/** What the whole app needs of a phone beyond `../phone.ts`, and what a phone's engine lacks. */
import { sep } from 'node:path';

// The app hands out its insides, as in the browser's tests.
process.env.EXPO_PUBLIC_KIT = '1';

// Jest's stacks are a hundred calls deep, and every warning and refusal would note one.
Error.stackTraceLimit = 10;

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageTag: 'en-GB', languageCode: 'en', regionCode: 'GB' }],
}));

// No page is fetched, but each one has loaded at once.
jest.mock('react-native-webview', () => {
  const { createElement, useEffect, useEffectEvent } = require('react');
  function WebView(props: { onLoadEnd?: () => void }) {
    const tell = useEffectEvent(() => void props.onLoadEnd?.());
    useEffect(() => tell(), []);
    return createElement('WebView', props);
  }
  return { __esModule: true, default: WebView, WebView };
});

// The page has a browser to draw with. Here a document shows its title, once its file has been read.
jest.mock('#/platform/documents/PdfPage', () => {
  const { createElement, useEffect, useEffectEvent, useState } = require('react');
  const { Text } = require('react-native');
  const { PDFDocument } = require('pdf-lib');
  function PdfPage(props: import('#/platform/documents/PdfPage').PdfPageProps) {
    const [title, setTitle] = useState('');
    const open = useEffectEvent(async () => {
      try {
        const document = await PDFDocument.load(await props.readFile());
        setTitle(document.getTitle());
        props.onShown();
      } catch {
        props.onFailed('damaged');
      }
    });
    useEffect(() => void open(), []);
    return createElement(Text, null, title);
  }
  return { __esModule: true, default: PdfPage };
});

jest.mock('expo-notifications', () => {
  const listen = () => ({ remove: () => {} });
  return {
    AndroidImportance: {},
    setNotificationHandler: () => {},
    setNotificationChannelAsync: async () => null,
    getLastNotificationResponseAsync: async () => null,
    addNotificationResponseReceivedListener: listen,
    addNotificationReceivedListener: listen,
    getPermissionsAsync: async () => ({ granted: true }),
    requestPermissionsAsync: async () => ({ granted: true }),
    getDevicePushTokenAsync: async () => ({ data: 'a-push-token' }),
  };
});

const { PermissionsAndroid } = require('react-native');
PermissionsAndroid.check = async () => true;
PermissionsAndroid.request = async () => 'granted';
PermissionsAndroid.requestMultiple = async (names: string[]) =>
  Object.fromEntries(names.map((name) => [name, 'granted']));

const APP = `${process.cwd()}${sep}src${sep}`;

function fileThatCalled(callee: () => unknown): string {
  const { prepareStackTrace } = Error;
  const trace: { stack?: string } = {};
  Error.prepareStackTrace = (_error, [caller]) => caller?.getFileName();
  Error.captureStackTrace(trace, callee);
  const file = trace.stack ?? '';
  Error.prepareStackTrace = prepareStackTrace;
  return file;
}

/** The app finds nothing there. The operator and the tests share its globals, and still do. */
function hide(owner: any, names: string): void {
  for (const name of names.split(' ')) {
    let value = owner[name];
    const get = () => (fileThatCalled(get).startsWith(APP) ? undefined : value);
    const set = (other: unknown) => {
      value = other;
    };
    Object.defineProperty(owner, name, { configurable: true, get, set });
  }
}

const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));

hide(Array.prototype, 'toSorted');
hide(Array, 'fromAsync');
hide(Object, 'groupBy');
hide(Map, 'groupBy');
hide(iterators, 'map filter take drop flatMap reduce toArray forEach some every find');
hide(globalThis, 'crypto');
hide(Intl, 'PluralRules RelativeTimeFormat ListFormat DisplayNames Segmenter Locale');
if (process.env.EXPO_OS === 'ios')
  for (const format of [Intl.NumberFormat, Intl.DateTimeFormat]) hide(format.prototype, 'formatToParts');
