/** What forms ask of a person. Each gives a question its name: `{ name: 'city', ...CITY }`. */
import { DAY } from '#/app/services/clock';
import { Common } from '#/app/services/common';
import { validators } from '#/app/services/validators';
import type { Choices, Field, Typed } from './questions';

/**
 * The keys are the answers that are kept, the values are only their texts. `isAnswered` takes a
 * choice when its answer is a key here, so "PL" will do, while "poland" or an empty answer won't.
 */
export const COUNTRIES: Choices = { PL: 'poland', DE: 'germany', UA: 'ukraine', ES: 'spain' };
const ID_TYPES: Choices = { identity_card: 'identity_card', passport: 'passport' };

/**
 * `as const` keeps the kind as the literal 'text' by which `Field` tells its sorts of question
 * apart. The rules are spread last, but their type leaves out `kind`, so they aren't meant to
 * change it.
 */
export const text = (label: Field<object>['label'], rules: Omit<Typed, 'kind'>) =>
  ({ kind: 'text', label, ...rules }) as const;

export const trimmed = (typed: string) => typed.trim();

/**
 * Trimmed as `tidy`, not as `clean`: `isAnswered` judges " Anna " as "Anna", while the field keeps
 * a space that is still being typed.
 */
const NAME = { maxLength: 30, tidy: trimmed, input: { autoCapitalize: 'words' } } as const;
export const DIGITS = { clean: Common.onlyDigitalAsString, input: { keyboardType: 'numeric' } } as const;
/** It can be seen, but the keyboard neither suggests nor learns it. */
const DOCUMENT_NUMBER = {
  maxLength: 20,
  check: validators.isValidIdentityCard,
  input: { secureTextEntry: true, keyboardType: 'visible-password', autoCapitalize: 'characters' },
} as const;

/**
 * It trims as well: " ab1 " becomes "AB1".
 */
export const inCapitals = (typed: string) => typed.trim().toUpperCase();

export const FIRST_NAME = text('first_name', { ...NAME, check: validators.isValidFirstName });
export const LAST_NAME = text('last_name', { ...NAME, check: validators.isValidLastName });
/**
 * Here trimming is the `clean` rule, so `changeOf` drops a space at either end before the record
 * gets the answer.
 */
export const EMAIL = text('email', {
  check: validators.isValidEmail,
  clean: trimmed,
  error: 'incorrect_email_address',
  input: { keyboardType: 'email-address', autoCapitalize: 'none' },
});
/**
 * The `clean` rule of DIGITS is applied in `changeOf`, so the check sees what was left of the
 * typed text, not the text itself.
 */
export const PESEL = text('pesel', {
  ...DIGITS,
  maxLength: 11,
  check: validators.isValidPesel,
  error: 'incorrect_pesel',
});
export const STREET = text('enter_address', { maxLength: 100, check: validators.isValidAddress });
export const HOUSE = text('enter_house_number', { maxLength: 6, check: validators.isValidHouseNumber });
/**
 * `isOptional` settles the matter in `isAnswered` before the check is asked, so a filled-in number
 * doesn't hold the step up either. `canBeEmpty` would let only an empty one pass.
 */
export const FLAT = text('enter_apartment_number', {
  maxLength: 100,
  check: validators.isValidHouseNumber,
  isOptional: true,
});
export const ZIP_CODE = text('zip_code', {
  check: validators.isValidZipCode,
  error: 'incorrect_zip_code',
  input: { keyboardType: 'numeric', mask: 'XX-XXX' },
});
export const CITY = text('city', { maxLength: 50, check: validators.isValidCity });
export const CARD = text('series_and_number_of_identity_card', {
  ...DOCUMENT_NUMBER,
  error: 'incorrect_identity_number',
});
export const PASSPORT = text('series_and_number_of_passport', {
  ...DOCUMENT_NUMBER,
  error: 'incorrect_passport',
});
/**
 * `limits` is a function so that the last day follows the `now` it is given, not the moment this
 * module was loaded. At 14:30 on 31 May the maximum is 14:30 on 30 May; `isDayAllowed` compares
 * whole days, so all of the 30th can be picked and the 31st can't. There is no check: `isAnswered`
 * takes any date that isn't empty.
 */
export const BIRTH_DATE = {
  kind: 'date',
  label: 'birth_date',
  // With a last day in the past, the calendar opens at the years.
  limits: (now: number) => ({ maximumDate: new Date(now - DAY) }),
} as const;
/**
 * Neither this nor the two below set `canBeUndone`, so an answer can be replaced by another one
 * but not taken back from the list.
 */
export const CITIZENSHIP = { kind: 'choice', label: 'citizenship', choices: COUNTRIES } as const;
export const COUNTRY = { kind: 'choice', label: 'country', choices: COUNTRIES } as const;
export const ID_TYPE = { kind: 'choice', label: 'id_document_type', choices: ID_TYPES } as const;
