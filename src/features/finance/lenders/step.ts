import { moneyText, readMoney, shortMoneyText, toMoney } from '#/app/services/money';
import { validators } from '#/app/services/validators';
import type { Questions } from '#/ui/forms/questions';
import type { Wish } from './Loan';
import type { Terms } from './requests';

/** What stands in the fields of a step. */
export type Answers<Stored> = { [Name in keyof Stored]: string };

/** One page of an application. */
export interface Step<Stored> {
  /** What its fields hold when nothing was stored or typed. */
  fallback: Answers<Stored>;
  questions: (answers: Answers<Stored>) => Questions<Answers<Stored>>;
  read: () => Partial<Stored> | null | undefined;
  store: (answers: Answers<Stored>) => void;
}

/** Each field takes what was stored for it, unless that is empty. */
export const refill = <Stored>(
  fallback: Answers<Stored>,
  stored?: Partial<Stored> | null,
): Answers<Stored> => ({
  ...fallback,
  ...Object.fromEntries(Object.entries(stored ?? {}).filter(([, value]) => value)),
});

export const blank = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, ''])) as Record<Name, string>;

export const trimmed = (text: string) => text.trim();
export const NUMERIC = { keyboardType: 'numeric' } as const;

const NAME = { kind: 'text', tidy: trimmed, input: { autoCapitalize: 'words' } } as const;

/** The questions that both lenders ask. */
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
export const ZIP_CODE = {
  kind: 'text',
  name: 'zip_code',
  label: 'zip_code',
  check: validators.isValidZipCode,
  error: 'incorrect_zip_code',
  input: { ...NUMERIC, mask: 'XX-XXX' },
} as const;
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
  check: validators.isValidNotEmpty,
  input: NUMERIC,
} as const;
export const NIP = {
  kind: 'text',
  name: 'employer_NIP',
  maxLength: 10,
  check: validators.isValidNip,
  input: NUMERIC,
} as const;

export const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** How much and for how long, within what the lender lends. */
export function wishStep(
  terms: Terms,
  { read, write, allowed }: { read: Step<Wish>['read']; write: (wish: Wish) => void; allowed: string },
): Step<Wish> {
  const [least, most] = [toMoney(terms.amount_min), toMoney(terms.amount_max)];
  const range = `${shortMoneyText(least)} – ${shortMoneyText(most)} PLN`;
  const isLent = (amount: number | null) => amount !== null && amount >= least && amount <= most;
  return {
    fallback: blank('amount', 'period'),
    questions: () => [
      {
        kind: 'text',
        name: 'amount',
        heading: 'how_much_money_do_you_need',
        label: 'loan_amount',
        placeholder: { asIs: range },
        error: { asIs: `${allowed} ${range}` },
        maxLength: 10,
        tidy: withoutBlanks,
        check: (text) => isLent(readMoney(text)),
        input: NUMERIC,
      },
      {
        kind: 'choice',
        name: 'period',
        label: 'period',
        choices: Object.fromEntries(terms.periods.map((months) => [months, { asIs: String(months) }])),
      },
    ],
    read,
    store: ({ amount, period }) => write({ amount: moneyText(toMoney(amount)), period }),
  };
}
