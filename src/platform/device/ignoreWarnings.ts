import { LogBox } from 'react-native';

/** Developers aren't shown the warnings that begin so. */
export const ignoreWarnings = (start: string) => LogBox.ignoreLogs([start]);
