/*
 * Looks up a check by its type name and runs it on a value, with a second value for comparisons.
 */
import { validators } from '#/app/services/validators';
import { isEmpty } from './validity';

const Types = { Code: 'code', Email: 'email', NotEmpty: 'notEmpty', Equal: 'equal' } as const;

const CHECKS: Record<(typeof Types)[keyof typeof Types], (value: unknown, other?: unknown) => boolean> = {
  // Exactly four digits: "0123" passes, while null becomes '' and fails.
  code: (value) => /^\d{4}$/.test(String(value ?? '')),
  email: validators.isValidEmail,
  notEmpty: (value) => !isEmpty(value),
  // Strict comparison, so "1" and 1 differ.
  equal: (value, other) => value === other,
};

/** The checks of single fields. Blanks alone count as empty. */
export const Validator = {
  Types,
  isValid: (type: (typeof Types)[keyof typeof Types], value: unknown, other?: unknown) =>
    CHECKS[type](value, other),
};
