/*
 * Runs the rule that lets a user go on against lists of consents, from an empty one to numbers
 * that arrive as text.
 */
import { type Agreement, areRequiredGiven } from './agreements';

/**
 * The cast lets `required` and `value` hold text, which the declared type forbids.
 */
const agreement = (required: unknown, value: unknown, type = 'agreements') =>
  ({ uuid: 'a', name: 'a', group: 'general', type, required, value }) as Agreement;

test.each([
  ['without any', [], true],
  ['with optional ones only', [agreement(0, 0)], true],
  ['when all required ones are given', [agreement(1, 1), agreement(1, true), agreement(0, 0)], true],
  ['when one is missing', [agreement(1, 1), agreement(1, 0)], false],
  ['when one that no list shows is missing', [agreement(1, 1), agreement(1, 0, 'document')], false],
  ['when the server sends numbers as text', [agreement('1', '0'), agreement('0', '0')], false],
])('whether the user may go on %s', (_case, agreements, mayGoOn) => {
  expect(areRequiredGiven(agreements)).toBe(mayGoOn);
});
