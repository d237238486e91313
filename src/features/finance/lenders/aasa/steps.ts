/*
 * Describes steps two to four of the Aasa form as data: the fallback answers, the questions, and
 * how answers are read from and written to the 'loan' store. Questions are functions of the
 * current answers, so a choice can bring further fields in or take them out. Each store function
 * brings the answers into the shape that is kept, and aasaAnswers joins all four steps into one
 * object.
 */
import { Country } from '#/app/services/country';
import { HIGHEST_BALANCE, readMoney } from '#/app/services/money';
import type { PersonalData } from '#/app/services/personalData';
import { validators } from '#/app/services/validators';
import type { Choices } from '#/ui/forms/questions';
import { type Forms, Loan } from '../Loan';
import * as ask from '../questions';
import { blank, type Step } from '../step';

/**
 * The getters below are handed over without their object, so they must work without `this`. The
 * first screen asks for the same name, which is how its answers get into aasaAnswers.
 */
const loan = Loan.use('loan');

/**
 * In this and the next four tables the key is what an answer holds. 'Other', 'Employed' and
 * 'SelfEmployment' are also compared by name further down, so renaming one of them changes which
 * questions appear.
 */
const EDUCATION: Choices = {
  Basic: 'basic',
  Secondary: 'secondary',
  BA: 'BA',
  MSc: 'MSc',
  MBA: 'MBA',
  Vocational: 'vocational',
};
const MARITAL_STATUSES: Choices = {
  Married: 'married',
  Single: 'single',
  InformalRelationship: 'informal_relationship',
  Widow: 'widow',
  Separated: 'separated',
  Divorced: 'divorced',
  MarriedDivorcing: 'married_divorcing',
  Other: 'other',
};
const PROPERTY_TYPES: Choices = {
  Apartment: 'apartment',
  House: 'house',
  TerracedHouse: 'terraced_house',
  Duplex: 'duplex',
  Other: 'other',
};
const OWNERSHIPS: Choices = {
  Own: 'own',
  HousingAssociation: 'housing_association',
  Rented: 'rented',
  LivingWithFamily: 'living_with_family',
  CouncilHousing: 'council_housing',
  Other: 'other',
};
const INCOME_SOURCES: Choices = {
  Employed: 'employed',
  SelfEmployment: 'self_employment',
  NormalPension: 'normal_pension',
  DisabilityPension: 'disability_pension',
  Farmer: 'farmer',
  Student: 'student',
  Unemployed: 'unemployed',
  BenefitOrAlimony: 'benefit_or_alimony',
};

/** A Polish number with its area code. */
const PHONE_LENGTH = 11;

/**
 * The phone is shown and checked here but is not part of the stored form, hence the wider type.
 */
export const personStep = (known: PersonalData): Step<Forms['formStep2'] & { phone: string }> => ({
  fallback: {
    phone: known.mobilePhone ?? '',
    first_name: known.firstName ?? '',
    last_name: known.lastName ?? '',
    pesel: known.pesel ?? '',
    identity_card: known.identityCard ?? '',
    email: known.email ?? '',
  },
  questions: () => [
    {
      kind: 'text',
      name: 'phone',
      label: 'phone_number',
      isReadOnly: true,
      // The field is read-only, so a number of another length cannot be corrected here and blocks
      // the step. 48600100200 has 11 digits and passes.
      check: (phone) => phone.length === PHONE_LENGTH,
      error: 'wrong_phone',
    },
    ask.FIRST_NAME,
    ask.LAST_NAME,
    ask.PESEL,
    ask.IDENTITY_CARD,
    ask.EMAIL,
  ],
  read: loan.getFormStep2,
  // Takes the phone out before storing, since formStep2 has no place for it.
  store: ({ phone: _phone, ...answers }) => loan.setFormStep2(answers),
});

export const homeStep: Step<Forms['formStep3']> = {
  fallback: blank(
    'education',
    'marital_status',
    'property_type',
    'housing_status',
    'zip_code',
    'city',
    'house_number',
    'street',
    'apartment_number',
    'education_other',
    'housing_status_other',
  ),
  // The free text for the ownership is asked for, and must not be empty, only while 'Other' is
  // chosen. The flat number may stay empty: its own check is replaced by one that accepts
  // everything.
  questions: ({ housing_status }) => [
    { kind: 'choice', name: 'education', label: 'education', choices: EDUCATION },
    { kind: 'choice', name: 'marital_status', label: 'marital_status', choices: MARITAL_STATUSES },
    {
      kind: 'choice',
      name: 'property_type',
      heading: 'housing_status',
      label: 'property_type',
      choices: PROPERTY_TYPES,
    },
    { kind: 'choice', name: 'housing_status', label: 'form_of_ownership', choices: OWNERSHIPS },
    housing_status === 'Other' && {
      kind: 'text',
      name: 'housing_status_other',
      label: 'form_of_ownership',
      maxLength: 100,
      check: validators.isValidNotEmpty,
    },
    ask.ZIP_CODE,
    ask.CITY,
    ask.STREET,
    { ...ask.HOUSE, placeholder: 'enter_house_number' },
    { ...ask.FLAT, placeholder: 'enter_apartment_number', isOptional: true, check: () => true },
  ],
  read: loan.getFormStep3,
  // Empty optional answers are stored as null, not as ''. A text typed under 'Other' is dropped
  // when the user then switches to 'Own'. education_other has no question, so it is null each
  // time.
  store: (answers) =>
    loan.setFormStep3({
      ...answers,
      apartment_number: answers.apartment_number || null,
      education_other: null,
      housing_status_other: answers.housing_status === 'Other' ? answers.housing_status_other : null,
    }),
};

/**
 * Takes the 26 digits without the country code and adds PL for the IBAN check. The length alone
 * would let a mistyped digit through: the tests change the last 4 of a good number to 5 and expect
 * a refusal.
 */
export const isPayoutAccount = (digits: string) =>
  digits.length === 26 && Country.getValidationByIban(`PL${digits}`) === 1;

/** The wallet's own account number, where the loan can be paid into it. */
export function walletForPayout(
  wallet: { status: string; accountNumber: string; balance?: string | number },
  amount?: string,
): string {
  const [held, asked] = [readMoney(wallet.balance), readMoney(amount)];
  // A balance or amount that cannot be read gives null and counts as no room. Reaching the highest
  // balance exactly is still allowed: 5000.00 held and 3000 asked fits, 5000.01 held does not.
  const hasRoom = held !== null && asked !== null && held + asked <= HIGHEST_BALANCE;
  return wallet.status === 'verified' && hasRoom ? wallet.accountNumber : '';
}

/**
 * Laid over the answers when the user is not employed, so the four fields are sent as null and not
 * left out.
 */
const NO_EMPLOYER = {
  employer_name: null,
  employer_NIP: null,
  employer_position: null,
  employed_since: null,
};

/** `ownAccount` stands in the field of the payout only until the user has put something there. */
export const incomeStep = (ownAccount: string): Step<Forms['formStep4']> => ({
  fallback: {
    ...blank(
      'monthly_income',
      'monthly_expenses',
      'income_source',
      'employer_name',
      'employer_NIP',
      'employer_position',
      'employed_since',
    ),
    bank_account_number: ownAccount,
  },
  questions: ({ income_source }) => {
    // 'Employed' must fill in the employer's fields, 'SelfEmployment' sees them but may leave them
    // empty, and any other source, 'Student' for one, does not see them.
    const isOptional = income_source !== 'Employed';
    const works = !isOptional || income_source === 'SelfEmployment';
    const words = { kind: 'text', maxLength: 100, check: validators.isValidNotEmpty, isOptional } as const;
    return [
      { ...ask.MONTHLY_SUM, name: 'monthly_income', label: 'monthly_income_at_hand' },
      { ...ask.MONTHLY_SUM, name: 'monthly_expenses', label: 'monthly_outcome_at_hand' },
      { kind: 'choice', name: 'income_source', label: 'employment_status', choices: INCOME_SOURCES },
      works && { ...words, name: 'employer_name', label: 'employer_name' },
      works && { ...ask.NIP, label: 'employer_nip', isOptional },
      works && { ...words, name: 'employer_position', label: 'employer_position' },
      works && {
        kind: 'date',
        name: 'employed_since',
        label: 'employed_since',
        isOptional,
        // Employment cannot begin after the present moment, which the caller passes in.
        limits: (now) => ({ maximumDate: new Date(now) }),
      },
      {
        kind: 'own',
        name: 'bank_account_number',
        label: 'account_number_for_loan_disbursement',
        check: isPayoutAccount,
      },
    ];
  },
  read: loan.getFormStep4,
  // Only 'Employed' keeps the employer's details. For any other source, self-employment included,
  // NO_EMPLOYER comes last in the spread and overwrites what was typed. For 'Employed' the spread
  // of false adds nothing.
  store: (answers) =>
    loan.setFormStep4({ ...answers, ...(answers.income_source !== 'Employed' && NO_EMPLOYER) }),
});

/**
 * Both factories use their argument only for the fallback, so empty ones still give the same
 * questions.
 */
export const aasaSteps: Step<any>[] = [personStep({}), homeStep, incomeStep('')];

/**
 * Reads the store anew at each call. Where two steps share a field name, the later one wins.
 */
export const aasaAnswers = () => ({
  ...loan.getFormStep1(),
  ...loan.getFormStep2(),
  ...loan.getFormStep3(),
  ...loan.getFormStep4(),
});
