/** What both lenders ask: the wallet's own questions, by the names that the lenders know. */
import { isAmount } from '#/app/services/money';
import { validators } from '#/app/services/validators';
import * as person from '#/ui/forms/personQuestions';
import { tidySum } from './step';

/** A contract needs the whole name. */
const ANY_LENGTH = { maxLength: undefined };

/**
 * ANY_LENGTH must come last: its explicit undefined overwrites a maxLength from the wallet's
 * question.
 */
export const FIRST_NAME = { name: 'first_name', ...person.FIRST_NAME, ...ANY_LENGTH } as const;
export const LAST_NAME = { name: 'last_name', ...person.LAST_NAME, ...ANY_LENGTH } as const;
export const PESEL = { name: 'pesel', ...person.PESEL } as const;
/**
 * What follows the spread replaces the wallet's own label, length, tidying and check.
 */
export const IDENTITY_CARD = {
  name: 'identity_card',
  ...person.CARD,
  label: 'identity_card',
  maxLength: 9,
  tidy: person.trimmed,
  check: validators.isValidIdCard,
} as const;
export const EMAIL = { name: 'email', ...person.EMAIL } as const;
export const ZIP_CODE = { name: 'zip_code', ...person.ZIP_CODE } as const;
export const CITY = { name: 'city', ...person.CITY } as const;
export const STREET = { name: 'street', ...person.STREET, label: 'street' } as const;
export const HOUSE = { name: 'house_number', ...person.HOUSE, label: 'house_number' } as const;
/**
 * Takes over everything from HOUSE except the name and the label; a step that lets it stay empty
 * has to say so itself.
 */
export const FLAT = { ...HOUSE, name: 'apartment_number', label: 'apartment_number' } as const;
/**
 * Has no name or label, so whoever spreads it must add both.
 */
export const MONTHLY_SUM = {
  kind: 'text',
  maxLength: 50,
  tidy: tidySum,
  // Zero is the lower bound and there is no upper one here.
  check: (sum: string) => isAmount(sum, 0),
  input: { keyboardType: 'numeric' },
} as const;
/**
 * The name is the field in which NetCredit's income step stores the answer.
 */
export const NIP = {
  kind: 'text',
  name: 'employer_NIP',
  maxLength: 10,
  check: validators.isValidNip,
  input: { keyboardType: 'numeric' },
} as const;
