import { PermissionsAndroid, Platform } from 'react-native';

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION } = PermissionsAndroid.PERMISSIONS;

/** For a page that wants to know where the phone is: Android asks the user beforehand, others when it does. */
export async function prepareLocation(): Promise<void> {
  if (Platform.OS !== 'android') return;
  // Asked for the exact place alone, Android may say no by itself: the user must be able to give a rough one.
  await PermissionsAndroid.requestMultiple([ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION]).catch(() => {});
}
