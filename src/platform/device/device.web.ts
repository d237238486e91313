import { deviceId } from './deviceId';
import { phoneLanguage } from './locale';

/** "PL" of "pl-PL", "TW" of "zh-Hant-TW". Asking `Intl` would hold the first screen back while it loads its tables. */
const regionOf = (tag = '') => /^[a-z]+(?:-[a-z]{4})?-([a-z]{2})\b/i.exec(tag)?.[1].toUpperCase();

export const Device = {
  getCountryCode: async (): Promise<string | undefined> => regionOf(phoneLanguage()),
  getDeviceID: deviceId,
  getInformation: () => `BROWSER ${globalThis.navigator?.platform ?? ''}`.trim(),
  getIpAddress: async () => '',
  getMacAddress: () => '',
};
