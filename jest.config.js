// The workers inherit these. With room for young objects, the walks spend less on collecting them.
process.execArgv.push('--max-semi-space-size=64', `--require=${require.resolve('./src/test/quickExit.js')}`);

const shared = {
  // Looking up a global in Jest's sandbox is slow, and React does so for every element.
  sandboxInjectedGlobals:
    'Array Boolean Error Function JSON Map Math Number Object Reflect Set String Symbol WeakMap'.split(' '),
  moduleNameMapper: {
    // Jest has no `require.context`; tests read the dictionaries from the folder.
    '^(\\./|#/i18n/)load$': '<rootDir>/src/test/loadTexts.ts',
    '^#/(.*)$': '<rootDir>/src/$1',
  },
};

/** The whole app with one phone's code, through all sights. */
function walkOn(platform) {
  const preset = `jest-expo/${platform}`;
  const SCRIPTS = '\\.[jt]sx?$';
  const [babel, options] = require(`${preset}/jest-preset`).transform[SCRIPTS];
  return {
    displayName: platform,
    preset,
    testMatch: ['<rootDir>/src/**/*.walk.ts'],
    transform: { [SCRIPTS]: [babel, { ...options, plugins: ['./src/test/sights/importAtOnce.js'] }] },
    setupFiles: ['<rootDir>/src/test/phone.ts', '<rootDir>/src/test/sights/wholePhone.ts'],
    ...shared,
  };
}

module.exports = {
  // A fresh clone translates React Native within the first test that draws, which takes long on a busy machine.
  testTimeout: 180_000,
  projects: [
    {
      // Rules without drawing: plain Node, with the browser's twins of what the phone offers.
      displayName: 'logic',
      testEnvironment: 'node',
      // Expo's modules ask for it.
      globals: { __DEV__: false },
      testMatch: ['<rootDir>/{src,operator,scripts}/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': 'babel-jest' },
      transformIgnorePatterns: [
        '/node_modules/(?!(@react-native|react-native|expo|@expo|@react-navigation)/?)',
      ],
      moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'mjs', 'json'],
      moduleNameMapper: {
        ...shared.moduleNameMapper,
        '^react-native$': 'react-native-web',
      },
    },
    {
      displayName: 'components',
      preset: 'jest-expo/ios',
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      setupFiles: ['<rootDir>/src/test/phone.ts'],
      ...shared,
    },
    walkOn('android'),
    walkOn('ios'),
  ],
};
