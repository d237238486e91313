/** What both lenders ask. They set fewer limits to what is typed than the wallet's own forms do. */
import { readMoney } from '#/app/services/money';
import { validators } from '#/app/services/validators';
import { ZIP_CODE as ANY_ZIP_CODE, trimmed } from '#/ui/forms/personQuestions';
import { withoutBlanks } from './step';

const NUMERIC = { keyboardType: 'numeric' } as const;
const NAME = { kind: 'text', tidy: trimmed, input: { autoCapitalize: 'words' } } as const;

export const FIRST_NAME = {
  ...NAME,
  name: 'first_name',
  label: 'first_name',
  check: validators.isValidFirstName,
} as const;
export const LAST_NAME = {
  ...NAME,
  name: 'last_name',
  label: 'last_name',
  check: validators.isValidLastName,
} as const;
export const PESEL = {
  kind: 'text',
  name: 'pesel',
  label: 'pesel',
  tidy: trimmed,
  check: validators.isValidPesel,
  error: 'incorrect_pesel',
  input: NUMERIC,
} as const;
export const IDENTITY_CARD = {
  kind: 'text',
  name: 'identity_card',
  label: 'identity_card',
  maxLength: 9,
  tidy: trimmed,
  check: validators.isValidIdCard,
  error: 'incorrect_identity_number',
  // It can be seen, but the keyboard neither suggests nor learns it.
  input: { secureTextEntry: true, keyboardType: 'visible-password', autoCapitalize: 'characters' },
} as const;
export const EMAIL = {
  kind: 'text',
  name: 'email',
  label: 'email',
  tidy: trimmed,
  check: validators.isValidEmail,
  error: 'incorrect_email_address',
  input: { keyboardType: 'email-address', autoCapitalize: 'none' },
} as const;
export const ZIP_CODE = { ...ANY_ZIP_CODE, name: 'zip_code' } as const;
export const CITY = { kind: 'text', name: 'city', label: 'city', check: validators.isValidCity } as const;
export const STREET = {
  kind: 'text',
  name: 'street',
  label: 'street',
  check: validators.isValidAddress,
} as const;
export const HOUSE = {
  kind: 'text',
  name: 'house_number',
  label: 'house_number',
  maxLength: 6,
  check: validators.isValidHouseNumber,
} as const;
export const FLAT = { ...HOUSE, name: 'apartment_number', label: 'apartment_number' } as const;
export const MONTHLY_SUM = {
  kind: 'text',
  maxLength: 50,
  check: (sum: string) => (readMoney(withoutBlanks(sum)) ?? -1) >= 0,
  input: NUMERIC,
} as const;
export const NIP = {
  kind: 'text',
  name: 'employer_NIP',
  maxLength: 10,
  check: validators.isValidNip,
  input: NUMERIC,
} as const;
