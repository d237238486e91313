/*
 * Describes the forms for companies and codes as lists of questions, each joining a field of the
 * service to its label, check and limits. Shared pieces are spread in first, and what follows them
 * overrides them.
 */
import { validators } from '#/app/services/validators';
import { CITY, DIGITS, FIRST_NAME, text, trimmed, ZIP_CODE } from '#/ui/forms/personQuestions';
import type { Questions } from '#/ui/forms/questions';
import type { CompanyData, TipsCode, TipsCompany } from './requests';

const { isValidAddress, isValidHouseNumber, isValidNotEmpty, isValidShortPhoneNumber } = validators;

const WORDS = { maxLength: 50, tidy: trimmed };
const NAME = text('the_company_name', { ...WORDS, check: isValidAddress });
/**
 * Required as it stands; `COMPANY` relaxes it with `canBeEmpty`, `NEW_COMPANY` doesn't.
 */
const PHONE = text('phone_number', {
  ...DIGITS,
  maxLength: 30,
  check: isValidShortPhoneNumber,
  error: 'phone_number_is_incorrect',
});

/**
 * `maxLength` has to follow the spread: 30 then replaces the 50 that `NAME` takes from `WORDS`.
 */
export const NEW_COMPANY: Questions<Pick<CompanyData, 'name' | 'phone_number'>> = [
  { name: 'name', ...NAME, maxLength: 30 },
  { name: 'phone_number', ...PHONE },
];

/** The service's `house_number` is the flat; the building is its `street_number`. */
export const COMPANY: Questions<CompanyData> = [
  { name: 'name', ...NAME },
  { name: 'phone_number', ...PHONE, canBeEmpty: true },
  { name: 'address', ...text('street', { ...WORDS, check: isValidAddress }) },
  { name: 'street_number', ...text('house_number', { ...WORDS, check: isValidHouseNumber }) },
  {
    name: 'house_number',
    ...text('apartment_number', { ...WORDS, check: isValidHouseNumber, canBeEmpty: true }),
  },
  { name: 'postal_code', ...ZIP_CODE, placeholder: { asIs: 'xx-xxx' } },
  { name: 'city', ...CITY, tidy: trimmed },
];

/**
 * Turns a loaded company into form values. Null becomes an empty text, as `CompanyData` holds
 * strings alone, and fields that the form doesn't edit, such as `role`, are dropped.
 */
export const dataOf = (company: TipsCompany): CompanyData => ({
  name: company.name ?? '',
  address: company.address ?? '',
  phone_number: company.phone_number ?? '',
  street_number: company.street_number ?? '',
  house_number: company.house_number ?? '',
  city: company.city ?? '',
  postal_code: company.postal_code ?? '',
});

/**
 * `as const` keeps the placeholder's literal type instead of widening it to string.
 */
const PRINTED = {
  maxLength: 30,
  check: isValidNotEmpty,
  placeholder: 'qr_code_text',
  isOptional: true,
} as const;

export const NEW_CODE: Questions<Pick<TipsCode, 'name'>> = [{ name: 'name', ...FIRST_NAME }];

export const CODE: Questions<TipsCode> = [
  { name: 'name', ...FIRST_NAME },
  { name: 'header_text', ...text('qr_code_top_text_optional', PRINTED) },
  { name: 'bottom_text', ...text('qr_code_bottom_text_optional', PRINTED) },
];
