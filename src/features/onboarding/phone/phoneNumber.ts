import { Country, type CountryRecord } from '#/app/services/country';
import { settingsStorage, walletStorage } from '#/app/services/storage';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { Device } from '#/platform/device/device';
import { layOut } from '#/ui/forms/mask';
import { storedPin } from '../pin/storedPin';

export interface PhoneNumber {
  /** Digits without "+". */
  areaCode: string;
  /** Digits without the area code. */
  mobilePhone: string;
}

export const DEFAULT_AREA_CODE = '48';

type Rules = CountryRecord['validators'];

/** Countries without rules of their own take any number. */
export const isComplete = ({ areaCode, mobilePhone }: PhoneNumber, rules: Rules): boolean =>
  Boolean(areaCode && mobilePhone) &&
  (!rules?.mobilePhoneLength || mobilePhone.length === Number(rules.mobilePhoneLength));

/** "+48 600-100-200" */
export function numberText({ areaCode, mobilePhone }: PhoneNumber): string {
  const mask = Country.getValidatorsByAreaCode(areaCode)?.mobilePhoneMask;
  return `+${areaCode} ${mask ? layOut(mobilePhone, mask) : mobilePhone}`;
}

/** The number of the last login; a new device begins with the area code of its country. */
export async function readNumber(): Promise<PhoneNumber> {
  let areaCode = await walletStorage.read<string>('areaCode');
  if (areaCode === undefined) {
    const country = (await Device.getCountryCode()) ?? Country.getDefaultCountry()?.iso3166Code ?? '';
    areaCode = String(Country.getAreaCodeByIso3166Code(country));
    await walletStorage.setItem('areaCodeID', String(Country.getAreaCodeIDByIso3166Code(country)));
    await walletStorage.setItem('areaCode', areaCode);
  }
  const isOffered = Country.getPrefixes().some((prefix) => prefix.areaCode === Number(areaCode));
  return {
    areaCode: isOffered ? areaCode : DEFAULT_AREA_CODE,
    mobilePhone: (await walletStorage.read<string>('mobilePhone')) ?? '',
  };
}

/** Remembers the number for the next login. Another number is another user: what was kept of the last one goes. */
export async function keepNumber({ areaCode, mobilePhone }: PhoneNumber): Promise<void> {
  const [lastAreaCode, lastPhone] = await Promise.all([
    walletStorage.read<string>('areaCode'),
    walletStorage.read<string>('mobilePhone'),
  ]);
  if (lastPhone === mobilePhone && lastAreaCode === areaCode) {
    recordAction(ACTION_NAMES.START, 'LoginClick');
    return;
  }
  // The first number of a device changes nothing, so the first login may switch the sensor on.
  if (lastPhone !== undefined) await storedPin.forget();
  await settingsStorage.removeItem('firstName');
  await walletStorage.setItem('areaCode', areaCode);
  await walletStorage.setItem('mobilePhone', mobilePhone);
}
