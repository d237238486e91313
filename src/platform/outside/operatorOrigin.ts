import Constants from 'expo-constants';

/** Where the operator answers: a build setting, else the computer that the app is loaded from. */
export const operatorOrigin =
  process.env.EXPO_PUBLIC_OPERATOR ?? `http://${Constants.expoConfig?.hostUri ?? 'localhost:8080'}`;
