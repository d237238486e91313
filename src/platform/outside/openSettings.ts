import { Linking } from 'react-native';

/** Opens the app's own page in the phone's settings; undefined where there is none. */
export const openSettings: (() => void) | undefined = () => void Linking.openSettings();
