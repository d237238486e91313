import NetInfo from '@react-native-community/netinfo';
import * as ExpoDevice from 'expo-device';
import { getLocales } from 'expo-localization';
import { deviceId } from './deviceId';

/** What the operator wants to know of the device that somebody logs in from. */
export const Device = {
  /** "PL"; nothing when the phone doesn't tell. */
  getCountryCode: async (): Promise<string | undefined> => getLocales()[0]?.regionCode?.toUpperCase(),
  getDeviceID: deviceId,
  /** "SAMSUNG SM-G991B" */
  getInformation: () => `${(ExpoDevice.brand ?? '').toUpperCase()} ${ExpoDevice.modelName ?? ''}`.trim(),
  getIpAddress: async (): Promise<string> => {
    const details = (await NetInfo.fetch().catch(() => null))?.details as {
      ipAddress?: string | null;
    } | null;
    return details?.ipAddress ?? '';
  },
  /** No phone tells it any more. */
  getMacAddress: () => '',
};
