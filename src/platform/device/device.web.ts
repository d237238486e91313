import { getLocales } from 'expo-localization';
import { deviceId } from './deviceId';

export const Device = {
  getCountryCode: async (): Promise<string | undefined> => getLocales()[0]?.regionCode?.toUpperCase(),
  getDeviceID: deviceId,
  getInformation: () => `BROWSER ${globalThis.navigator?.platform ?? ''}`.trim(),
  getIpAddress: async () => '',
  getMacAddress: () => '',
};
