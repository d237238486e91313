/** What a phone offers and the test machine doesn't. */
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-secure-store', () => {
  const kept = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => kept.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void kept.set(key, value),
    deleteItemAsync: async (key: string) => void kept.delete(key),
  };
});

// The library's own twins for browsers encrypt for real, with Node's WebCrypto.
jest.mock('expo-crypto/build/ExpoCrypto', () => require('expo-crypto/build/ExpoCrypto.web'));
jest.mock('expo-crypto/build/aes/ExpoCryptoAES', () => require('expo-crypto/build/aes/ExpoCryptoAES.web'));

jest.mock('expo/fetch', () => ({
  fetch: (...request: Parameters<typeof fetch>) => global.fetch(...request),
}));

require('react-native').AppState.currentState = 'active';

const mockGranted = { granted: true, status: 'granted', canAskAgain: true };

jest.mock('expo-camera', () => ({
  CameraView: 'CameraView',
  useCameraPermissions: () => [mockGranted, async () => mockGranted, async () => mockGranted],
}));

// The user puts every picker away, unless a test gives it something to find.
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker/src/ImagePicker.types'),
  requestCameraPermissionsAsync: async () => mockGranted,
  requestMediaLibraryPermissionsAsync: async () => mockGranted,
  launchCameraAsync: jest.fn(async () => ({ canceled: true, assets: null })),
  launchImageLibraryAsync: jest.fn(async () => ({ canceled: true, assets: null })),
}));
// A test that needs a smaller photo says what comes.
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: { manipulate: jest.fn() },
}));
jest.mock('expo-document-picker', () => ({
  getDocumentAsync: jest.fn(async () => ({ canceled: true, assets: null })),
}));

jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView', WebView: 'WebView' }));

// The same people as in the browser's phone book.
jest.mock('expo-contacts', () => ({
  ContactField: {},
  getPermissionsAsync: async () => ({ granted: true }),
  requestPermissionsAsync: async () => ({ granted: true }),
  Contact: {
    getAllDetails: async () =>
      (await require('#/platform/device/contacts.web').Contact.getAll()).map((person: any) => ({
        ...person,
        phones: person.phoneNumbers.map((number: string) => ({ number })),
      })),
  },
}));

// React reads this clock for every component, and the preset's mock would keep a note of each reading.
const { now } = Date;
performance.now = () => now();

// Until it has counted 10,000 in a second, React notes a stack for every element, for its developer tools.
Object.defineProperty(
  require('react').__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE,
  'recentlyCreatedOwnerStacks',
  { get: () => Number.POSITIVE_INFINITY, set: () => {} },
);
