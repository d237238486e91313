/*
 * Checks and converts the application forms of the two lenders. Both start from the same shared
 * fields, bounded by the lender's own terms, and then add the questions that this lender asks.
 * Text comes in and amounts come out in hundredths, so code behind the forms can calculate without
 * parsing again.
 */
import { z } from 'zod';
import { isCardNumber, isPesel } from '../../profile/documentNumbers';
import { bankAccount } from '../../shared/accounts';
import { money } from '../../shared/http';

/**
 * The terms, offer shares and required consents are all keyed by these names, so a new lender
 * needs an entry in each.
 */
export type Provider = 'aasa' | 'netcredit';

/** What each lends, and for how many months. */
export const TERMS = {
  aasa: { name: 'Aasa', least: 1000_00, most: 10_000_00, periods: [6, 12, 18, 24, 36] },
  netcredit: { name: 'NetCredit', least: 500_00, most: 5000_00, periods: [3, 6, 9, 12] },
};

/**
 * The codes are separated by single spaces, so a code can't contain one.
 */
const oneOf = (codes: string) => z.enum(codes.split(' '));
const text = (most = 255) => z.string().min(1).max(most);
const nip = z.string().regex(/^\d{10}$/);
/**
 * Takes digits alone: "4000" becomes 400000 hundredths, while "2500,75" is refused. Nine digits
 * keep the result far within exact integers.
 */
const wholeZloty = z
  .string()
  .regex(/^\d{1,9}$/)
  .transform((digits) => Number(digits) * 100);
/** As people write it: "2 500,75". */
const typedMoney = z.preprocess((typed) => String(typed).replace(/\s/g, ''), money);

/**
 * The amount is compared after its conversion to hundredths, and the period after "12" has become
 * 12. The identity card is put in capitals before its check, so small letters are accepted.
 */
function common(provider: Provider) {
  const { least, most, periods } = TERMS[provider];
  return {
    amount: money.refine((amount) => amount >= least && amount <= most),
    period: z.coerce.number().refine((months) => periods.includes(months)),
    first_name: text(),
    last_name: text(),
    pesel: z.string().refine(isPesel),
    identity_card: z.string().toUpperCase().refine(isCardNumber),
    email: z.string().regex(/^[^\s@]+@[^\s@]+$/),
    zip_code: z.string().regex(/^\d\d-\d{3}$/),
    city: text(),
    street: text(),
    house_number: text(6),
    agreements: z.array(z.string()),
  };
}

/**
 * A nullable field may be null but may not be left out, so the app has to send its key even
 * without an answer.
 */
export const aasaForm = z.object({
  ...common('aasa'),
  education: oneOf('Basic Secondary BA MSc MBA Vocational'),
  marital_status: oneOf(
    'Married Single InformalRelationship Widow Separated Divorced MarriedDivorcing Other',
  ),
  property_type: oneOf('Apartment House TerracedHouse Duplex Other'),
  housing_status: oneOf('Own HousingAssociation Rented LivingWithFamily CouncilHousing Other'),
  apartment_number: text(6).nullable(),
  education_other: z.null(),
  housing_status_other: text(100).nullable(),
  monthly_income: typedMoney,
  monthly_expenses: typedMoney,
  income_source: oneOf(
    'Employed SelfEmployment NormalPension DisabilityPension Farmer Student Unemployed BenefitOrAlimony',
  ),
  employer_name: text(100).nullable(),
  employer_NIP: nip.nullable(),
  employer_position: text(100).nullable(),
  employed_since: z.iso.date().nullable(),
  bank_account_number: bankAccount,
});

/**
 * A missing flat number is an empty string here, where Aasa's form has null. Income and
 * liabilities must be in whole zlotys.
 */
export const netCreditForm = z.object({
  ...common('netcredit'),
  force_phone: z.string(),
  country_of_birth: text(),
  citizenship: text(),
  apartment_number: z.string().max(6),
  province: text(),
  document_expiry_date: z.iso.date(),
  employment_status: oneOf('WORKING INDIVIDUAL_ENTERPRENEUR SELF_WORKING PENSIONER STUDENT UNEMPLOYED'),
  education_type: oneOf('PRIMARY_EDUCATION VOCATIONAL_EDUCATION SECONDARY_EDUCATION MASTER_DEGREE'),
  monthly_income: wholeZloty,
  monthly_liabilities: wholeZloty,
  employer_NIP: nip.nullable(),
});
