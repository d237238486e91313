type Check = (value: any) => boolean;

const text = (value: unknown) => String(value ?? '').trim();
const matches =
  (rule: RegExp): Check =>
  (value) =>
    rule.test(text(value));

// Many scripts write vowels as marks on the letters.
const NAME = /^\p{L}[\p{L}\p{M} .'’-]*$/u;
/** Streets and companies are called all kinds of things. */
const ADDRESS = /^(?=.*[\p{L}\d])[^<>\p{C}]{2,}$/u;

/** A sum of the digits, each times its weight. */
const weighted = (digits: string, weights: number[]) =>
  weights.reduce((sum, weight, at) => sum + weight * Number(digits[at]), 0);

function isValidPesel(value: unknown): boolean {
  const digits = text(value);
  if (!/^\d{11}$/.test(digits)) return false;
  const check = (10 - (weighted(digits, [1, 3, 7, 9, 1, 3, 7, 9, 1, 3]) % 10)) % 10;
  // The month also carries the century: 01 to 12 plus 80, 0, 20, 40 or 60.
  const month = Number(digits.slice(2, 4)) % 20;
  const day = Number(digits.slice(4, 6));
  return check === Number(digits[10]) && month >= 1 && month <= 12 && day >= 1 && day <= 31;
}

function isValidNip(value: unknown): boolean {
  const digits = text(value).replace(/[ -]/g, '');
  return /^\d{10}$/.test(digits) && weighted(digits, [6, 5, 7, 2, 3, 4, 5, 6, 7]) % 11 === Number(digits[9]);
}

const isAmountAbove =
  (least: number): Check =>
  (value) =>
    text(value) !== '' && Number(text(value)) >= least;

const isValidFirstName = matches(NAME);
const isValidLastName = matches(NAME);
const isValidAddress = matches(ADDRESS);
/** Of a house or a flat: "12a/3", "B 4". */
const isValidHouseNumber = matches(/^(?=.*\d)[\p{L}\d]([\p{L}\d\s./-]*[\p{L}\d])?$/u);
const isValidZipCode = matches(/^\d{2}-\d{3}$/);
const isValidCity = matches(/^\p{L}[\p{L}\p{M} .'’-]+$/u);
const isValidEmail = matches(/^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/);
const isValidNotEmpty: Check = (value) => text(value) !== '';
const isValidCompany = isValidNotEmpty;
const isValidIncome = isAmountAbove(1);
const isValidExpenses = isAmountAbove(1);

/** The checks of typed values that forms share: true when the value will do. */
export const validators = {
  isValidFirstName,
  isValidLastName,
  isValidAddress,
  isValidHouseNumber,
  isValidZipCode,
  isValidCity,
  isValidPesel,
  /** An identity card or a passport of any country: letters and digits. */
  isValidIdentityCard: matches(/^(?=.*\d)[A-Z\d]([ -]?[A-Z\d]){5,19}$/i),
  /** A Polish identity card: three letters, six digits. */
  isValidIdCard: matches(/^[A-Z]{3}\s?\d{6}$/i),
  isValidEmail,
  isValidEmailCode: matches(/^\d{4}$/),
  isValidShortPhoneNumber: matches(/^\d{9}$/),
  isValidSelect: isValidNotEmpty,
  isValidNotEmpty,
  isValidNip,
  isValidCompany,
  isValidCompanyAddress: isValidAddress,
  isValidIncome,
  isValidExpenses,
  isValidPersonalData: (record: Record<string, any>) =>
    isValidFirstName(record.firstName) &&
    isValidLastName(record.lastName) &&
    isValidEmail(record.email) &&
    isValidPesel(record.pesel),
  isValidEmploymentInformation: (record: Record<string, any>) =>
    isValidCompany(record.company) && isValidIncome(record.income) && isValidExpenses(record.expenses),
};
