import { PermissionsAndroid, Platform } from 'react-native';

/** For a page that wants to know where the phone is: Android asks the user beforehand, others when it does. */
export async function prepareLocation(): Promise<void> {
  if (Platform.OS !== 'android') return;
  await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION).catch(() => {});
}
