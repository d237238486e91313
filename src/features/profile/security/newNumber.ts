import { Country } from '#/app/services/country';

/** Digits only, the area code without "+". */
export interface PhoneNumber {
  areaCode: string;
  mobilePhone: string;
}

/** Only a country whose rules are known has whole numbers. */
export function isWhole({ areaCode, mobilePhone }: PhoneNumber): boolean {
  const length = Country.getValidatorsByAreaCode(areaCode)?.mobilePhoneLength;
  return mobilePhone !== '' && mobilePhone.length === Number(length);
}

/** The same digits in another country are another person's number. */
export const confirms = (repeated: PhoneNumber, wanted: PhoneNumber): boolean =>
  isWhole(repeated) && repeated.areaCode === wanted.areaCode && repeated.mobilePhone === wanted.mobilePhone;
