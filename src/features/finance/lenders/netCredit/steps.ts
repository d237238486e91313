/*
 * Describes the NetCredit form after its first page as Step objects: which questions to ask, what
 * the fields fall back to, and how answers are read from and written to the loan store. The
 * screens hand one step at a time to FormStep, while the consents page takes them all, together
 * with the merged answers. Every step works on the same store, so what one page saves is there for
 * the last one.
 */
import { clock, DAY } from '#/app/services/clock';
import { dayText } from '#/app/services/dates';
import type { PersonalData } from '#/app/services/personalData';
import { validators } from '#/app/services/validators';
import { trimmed } from '#/ui/forms/personQuestions';
import type { Choices } from '#/ui/forms/questions';
import { type Forms, Loan } from '../Loan';
import * as ask from '../questions';
import { blank, type Step, tidySum } from '../step';

/**
 * Its getters and setters are handed over below without their object, so they must work without
 * `this`.
 */
const loan = Loan.use('loan');

/**
 * The name is both the stored value and the label. Splitting on any whitespace also takes care of
 * the line break inside the list.
 */
const PROVINCES: Choices = Object.fromEntries(
  `dolnośląskie kujawsko-pomorskie lubelskie lubuskie łódzkie małopolskie mazowieckie opolskie podkarpackie
  podlaskie pomorskie śląskie świętokrzyskie warmińsko-mazurskie wielkopolskie zachodniopomorskie`
    .split(/\s+/)
    .map((name) => [name, { asIs: name }]),
);
/**
 * The key is what gets stored and the value is the label's text key; incomeStep compares the
 * answer with 'SELF_WORKING', so a key can't be renamed here alone.
 */
const EMPLOYMENTS: Choices = {
  WORKING: 'working',
  INDIVIDUAL_ENTERPRENEUR: 'individual_enterpreneur',
  SELF_WORKING: 'self_employment',
  PENSIONER: 'pensioner',
  STUDENT: 'student',
  UNEMPLOYED: 'unemployed',
};
const EDUCATION: Choices = {
  PRIMARY_EDUCATION: 'primary_education',
  VOCATIONAL_EDUCATION: 'vocational_education',
  SECONDARY_EDUCATION: 'secondary_education',
  MASTER_DEGREE: 'master_degree',
};

/**
 * `known` feeds only the fallback, so an answer already in the store wins over it. Outside test
 * mode the first entry is false instead of a question.
 */
export const contactStep = (known: PersonalData, isTest: boolean): Step<Forms['netCreditFormStep2']> => ({
  fallback: { pesel: known.pesel ?? '', email: known.email ?? '', force_phone: '' },
  questions: () => [
    isTest && {
      kind: 'text',
      name: 'force_phone',
      label: { asIs: 'NR TEL DO TESTÓW' },
      isOptional: true,
      tidy: trimmed,
      // Accepts whatever was typed, as the field is optional and meant for tests only.
      check: () => true,
      input: { keyboardType: 'phone-pad' },
    },
    ask.PESEL,
    ask.EMAIL,
  ],
  // The blank comes after the spread, so a stored test number is not filled in again when the page
  // opens.
  read: () => ({ ...loan.getNetCreditFormStep2(), force_phone: '' }),
  store: loan.setNetCreditFormStep2,
});

export const personStep = (known: PersonalData): Step<Forms['netCreditFormStep3']> => ({
  fallback: {
    first_name: known.firstName ?? '',
    last_name: known.lastName ?? '',
    identity_card: known.identityCard ?? '',
    country_of_birth: '',
    citizenship: known.citizenship ?? '',
    zip_code: known.zipCode ?? '',
    apartment_number: known.apartmentNumber ?? '',
    house_number: known.houseNumber ?? '',
    street: known.address ?? '',
    city: known.city ?? '',
    province: '',
    document_expiry_date: '',
  },
  // FLAT is the house question made optional, with an error text of its own.
  questions: () => [
    ask.FIRST_NAME,
    ask.LAST_NAME,
    ask.STREET,
    ask.HOUSE,
    { ...ask.FLAT, canBeEmpty: true, error: 'incorrect_data_check' },
    ask.ZIP_CODE,
    ask.CITY,
    { kind: 'choice', name: 'province', label: 'province', choices: PROVINCES },
    { kind: 'text', name: 'citizenship', label: 'citizenship', check: validators.isValidCity },
    ask.IDENTITY_CARD,
    {
      kind: 'date',
      name: 'document_expiry_date',
      label: 'document_expiry_date',
      limits: (now) => ({ minimumDate: new Date(now + DAY) }),
      // Today is refused, in line with the earliest day in the picker, which is one DAY from now.
      // The days are compared as text, which needs dayText to put the year first.
      check: (day) => day > dayText(new Date(clock.now())),
    },
  ],
  read: loan.getNetCreditFormStep3,
  // No question asks for country_of_birth, so it is stored with the answer about citizenship.
  store: (answers) => loan.setNetCreditFormStep3({ ...answers, country_of_birth: answers.citizenship }),
});

/** This lender takes no decimals. */
const wholeSum = (typed: string) => tidySum(typed).replace(/^0+(?=\d)|[.,]\d+$/g, '');

/**
 * Both sums go through wholeSum: "2.500,75" first becomes "2500,75" and then "2500", "007" becomes
 * "7", and a lone "0" stays.
 */
export const incomeStep: Step<Forms['netCreditFormStep4']> = {
  fallback: blank(
    'employment_status',
    'education_type',
    'monthly_income',
    'monthly_liabilities',
    'employer_NIP',
  ),
  // Runs on the current answers, so the NIP question comes and goes with the chosen employment.
  questions: ({ employment_status }) => [
    { ...ask.MONTHLY_SUM, name: 'monthly_income', label: 'monthly_income_at_hand', tidy: wholeSum },
    { ...ask.MONTHLY_SUM, name: 'monthly_liabilities', label: 'monthly_liabilities', tidy: wholeSum },
    { kind: 'choice', name: 'employment_status', label: 'employment_status', choices: EMPLOYMENTS },
    { kind: 'choice', name: 'education_type', label: 'education_type', choices: EDUCATION },
    employment_status === 'SELF_WORKING' && { ...ask.NIP, label: { asIs: 'NIP' } },
  ],
  read: loan.getNetCreditFormStep4,
  // A NIP typed before the employment was changed must not be kept, so it is stored as null for
  // all but SELF_WORKING.
  store: (answers) =>
    loan.setNetCreditFormStep4({
      ...answers,
      employer_NIP: answers.employment_status === 'SELF_WORKING' ? answers.employer_NIP : null,
    }),
};

/**
 * Built for an empty person outside test mode: the questions don't depend on `known`, and the test
 * phone is left out.
 */
export const netCreditSteps: Step<any>[] = [contactStep({}, false), personStep({}), incomeStep];

/**
 * A function, so the store is read at the moment of the call and not when the module loads. If two
 * steps shared a field name, the later one would win.
 */
export const netCreditAnswers = () => ({
  ...loan.getNetCreditFormStep1(),
  ...loan.getNetCreditFormStep2(),
  ...loan.getNetCreditFormStep3(),
  ...loan.getNetCreditFormStep4(),
});
