import { useEffect, useState } from 'react';
import { PermissionsAndroid, Platform } from 'react-native';

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION, CAMERA } = PermissionsAndroid.PERMISSIONS;

async function askForLocation(): Promise<boolean> {
  // Asked for the exact place alone, Android may say no by itself: the user must be able to give a rough one.
  if (!(await PermissionsAndroid.check(ACCESS_COARSE_LOCATION)))
    await PermissionsAndroid.requestMultiple([ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION]).catch(() => {});
  // The web view has no use for a rough one, and would ask for the exact one at every visit.
  return PermissionsAndroid.check(ACCESS_FINE_LOCATION);
}

/**
 * What a page may use; nothing while the user is asked. Android's web view loses a question that meets another one,
 * and takes no photos unless the app may already. An iPhone asks when the page does.
 */
export function usePageRights(
  allowsLocation = false,
  allowsCamera = false,
): { location: boolean } | undefined {
  const isAsked = Platform.OS === 'android' && (allowsLocation || allowsCamera);
  const [rights, setRights] = useState(isAsked ? undefined : { location: allowsLocation });
  useEffect(() => {
    if (!isAsked) return;
    const ask = async () => {
      const location = allowsLocation && (await askForLocation());
      if (allowsCamera) await PermissionsAndroid.request(CAMERA).catch(() => {});
      setRights({ location });
    };
    void ask();
  }, [isAsked, allowsLocation, allowsCamera]);
  return rights;
}
