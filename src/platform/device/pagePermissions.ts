import { PermissionsAndroid, Platform } from 'react-native';

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION, CAMERA } = PermissionsAndroid.PERMISSIONS;

/** For a page that wants to know where the phone is: Android asks the user beforehand, others when it does. */
export async function prepareLocation(): Promise<void> {
  // Who has allowed the rough place alone has answered, and isn't asked at every visit.
  if (Platform.OS !== 'android' || (await PermissionsAndroid.check(ACCESS_COARSE_LOCATION))) return;
  // Asked for the exact place alone, Android may say no by itself: the user must be able to give a rough one.
  await PermissionsAndroid.requestMultiple([ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION]).catch(() => {});
}

/** For a page that takes photos. Android's web view offers no camera that the app may not use yet. */
export async function prepareCamera(): Promise<void> {
  if (Platform.OS === 'android') await PermissionsAndroid.request(CAMERA).catch(() => {});
}
