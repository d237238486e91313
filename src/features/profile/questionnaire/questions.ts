import { Common } from '#/app/services/common';
import type { Beneficiary, PersonalData, SelfEmploymentData } from '#/app/services/personalData';
import { validators } from '#/app/services/validators';
import { areAnswered, type Field, type Questions, type Typed } from '#/ui/forms/questions';
import { COUNTRIES, ID_TYPES, INCOME_SOURCES, SELF_EMPLOYED, TURNOVERS } from './choices';

const text = (label: Field<object>['label'], rules: Omit<Typed, 'kind'>) =>
  ({ kind: 'text', label, ...rules }) as const;

const DAY = 24 * 60 * 60 * 1000;
const trimmed = (typed: string) => typed.trim();

const NAME = { maxLength: 30, tidy: trimmed, input: { autoCapitalize: 'words' } } as const;
const DIGITS = { clean: Common.onlyDigitalAsString, input: { keyboardType: 'numeric' } } as const;
/** It can be seen, but the keyboard neither suggests nor learns it. */
const DOCUMENT_NUMBER = {
  maxLength: 20,
  check: validators.isValidIdentityCard,
  input: { secureTextEntry: true, keyboardType: 'visible-password', autoCapitalize: 'characters' },
} as const;

const inCapitals = (typed: string) => typed.trim().toUpperCase();

const FIRST_NAME = text('first_name', { ...NAME, check: validators.isValidFirstName });
const LAST_NAME = text('last_name', { ...NAME, check: validators.isValidLastName });
const EMAIL = text('email', {
  check: validators.isValidEmail,
  clean: trimmed,
  error: 'incorrect_email_address',
  input: { keyboardType: 'email-address', autoCapitalize: 'none' },
});
const PESEL = text('pesel', {
  ...DIGITS,
  maxLength: 11,
  check: validators.isValidPesel,
  error: 'incorrect_pesel',
});
const STREET = text('enter_address', { maxLength: 100, check: validators.isValidAddress });
const HOUSE = text('enter_house_number', { maxLength: 6, check: validators.isValidHouseNumber });
const FLAT = text('enter_apartment_number', {
  maxLength: 100,
  check: validators.isValidHouseNumber,
  isOptional: true,
});
const ZIP_CODE = text('zip_code', {
  check: validators.isValidZipCode,
  error: 'incorrect_zip_code',
  input: { keyboardType: 'numeric', mask: 'XX-XXX' },
});
const CITY = text('city', { maxLength: 50, check: validators.isValidCity });
const CARD = text('series_and_number_of_identity_card', {
  ...DOCUMENT_NUMBER,
  error: 'incorrect_identity_number',
});
const PASSPORT = text('series_and_number_of_passport', { ...DOCUMENT_NUMBER, error: 'incorrect_passport' });
const BIRTH_DATE = {
  kind: 'date',
  label: 'birth_date',
  // With a last day in the past, the calendar opens at the years.
  limits: (now: number) => ({ maximumDate: new Date(now - DAY) }),
} as const;
/** A declaration, and which function it is. */
const PUBLIC_FUNCTION = { kind: 'own' } as const;
const CITIZENSHIP = { kind: 'choice', label: 'citizenship', choices: COUNTRIES } as const;
const COUNTRY = { kind: 'choice', label: 'country', choices: COUNTRIES } as const;
const ID_TYPE = { kind: 'choice', label: 'id_document_type', choices: ID_TYPES } as const;

/** Only Polish citizens have a PESEL; the others tell their date of birth. */
const isForeign = (citizenship?: string) => !!citizenship && citizenship !== 'PL';
const isLocked = ({ editable }: PersonalData) => editable === false;

/** What the screen around the steps decides. */
export interface Asking {
  /** The account has no mail address yet. */
  showEmailField?: boolean;
  /** The PESEL can be typed. */
  isPeselOpen?: boolean;
  /** The identity check asks for the PESEL and the document by itself. */
  isVerify?: boolean;
}

export function personalQuestions(record: PersonalData, { showEmailField }: Asking): Questions<PersonalData> {
  const isReadOnly = isLocked(record);
  return [
    { name: 'firstName', ...FIRST_NAME, isReadOnly },
    { name: 'lastName', ...LAST_NAME, isReadOnly },
    !!showEmailField && { name: 'email', ...EMAIL, isReadOnly },
    {
      name: 'citizenship',
      ...CITIZENSHIP,
      also: (code) => (isForeign(code) ? { pesel: '' } : { dateBirth: '' }),
    },
  ];
}

/** In place of the personal ones when the identity is checked. */
export const identityQuestions = ({ showEmailField }: Asking): Questions<PersonalData> => [
  { name: 'firstName', ...FIRST_NAME },
  { name: 'lastName', ...LAST_NAME },
  { name: 'pesel', ...PESEL },
  !!showEmailField && { name: 'email', ...EMAIL },
];

export function contactQuestions(record: PersonalData): Questions<PersonalData> {
  const isReadOnly = isLocked(record);
  return [
    { name: 'countryBirth', ...COUNTRY },
    { name: 'address', ...STREET, label: 'enter_street', isReadOnly },
    { name: 'houseNumber', ...HOUSE, isReadOnly },
    { name: 'apartmentNumber', ...FLAT, isReadOnly },
    { name: 'zipCode', ...ZIP_CODE, isReadOnly },
    { name: 'city', ...CITY, isReadOnly },
  ];
}

export const INCOME_QUESTIONS: Questions<PersonalData> = [
  {
    name: 'incomeSource',
    kind: 'choice',
    label: 'enter_income_source',
    choices: INCOME_SOURCES,
    also: (source) => (source === SELF_EMPLOYED ? {} : { selfEmploymentData: {} }),
  },
];

export const companyQuestions = ({ incomeSource }: PersonalData): Questions<SelfEmploymentData> =>
  incomeSource !== SELF_EMPLOYED
    ? []
    : [
        // Cut after cleaning, so that a number pasted with its dashes fits.
        {
          name: 'nip',
          ...text({ asIs: 'NIP' }, { ...DIGITS, check: (digits) => digits.length === 10 }),
          clean: (typed) => Common.onlyDigitalAsString(typed).slice(0, 10),
        },
        { name: 'companyName', ...STREET, label: 'the_company_name' },
        { name: 'addressCompany', ...STREET },
        { name: 'houseNumberCompany', ...HOUSE },
        { name: 'apartmentNumberCompany', ...FLAT },
        { name: 'zipCodeCompany', ...ZIP_CODE },
        { name: 'cityCompany', ...CITY },
      ];

function documentQuestions(record: PersonalData, { isPeselOpen }: Asking): Questions<PersonalData> {
  const own = { clean: inCapitals, isReadOnly: isLocked(record) };
  return [
    isForeign(record.citizenship)
      ? { name: 'dateBirth', ...BIRTH_DATE, also: () => ({ pesel: '' }) }
      : { name: 'pesel', ...PESEL, isUnchecked: true, isReadOnly: !isPeselOpen },
    {
      name: 'idType',
      ...ID_TYPE,
      also: (type) => (type === 'passport' ? { identityCard: '' } : { passport: '' }),
    },
    record.idType === 'identity_card' && { name: 'identityCard', ...CARD, ...own },
    record.idType === 'passport' && { name: 'passport', ...PASSPORT, ...own },
  ];
}

export const financialQuestions = (record: PersonalData, asking: Asking): Questions<PersonalData> => [
  ...(asking.isVerify ? [] : documentQuestions(record, asking)),
  {
    name: 'monthlyTurnover',
    kind: 'choice',
    label: 'expected_account_turnover',
    choices: TURNOVERS,
    canBeUndone: true,
  },
];

export const exposureQuestions = (record: PersonalData): Questions<PersonalData> => [
  {
    name: 'politicalParticipation',
    ...PUBLIC_FUNCTION,
    label: 'personal_data__political_myself',
    also: (held) => ({ userPolitics: !!held }),
  },
  {
    name: 'politicalParticipationLovedOne',
    ...PUBLIC_FUNCTION,
    label: 'personal_data__political_family',
    also: (held) => ({
      userPoliticsRelatives: !!held,
      ...(!held && {
        politicalParticipationLovedOneFirstName: '',
        politicalParticipationLovedOneLastName: '',
      }),
    }),
  },
  !!record.politicalParticipationLovedOne && {
    name: 'politicalParticipationLovedOneFirstName',
    ...FIRST_NAME,
  },
  !!record.politicalParticipationLovedOne && { name: 'politicalParticipationLovedOneLastName', ...LAST_NAME },
];

export function beneficiaryQuestions({
  userBeneficiary,
  beneficiary = {},
}: PersonalData): Questions<Beneficiary> {
  if (!userBeneficiary) return [];
  const { citizenshipBeneficiary: citizenship, idTypeBeneficiary: idType } = beneficiary;
  return [
    { name: 'firstNameBeneficiary', ...FIRST_NAME },
    { name: 'lastNameBeneficiary', ...LAST_NAME },
    {
      name: 'citizenshipBeneficiary',
      ...CITIZENSHIP,
      also: (code) => (isForeign(code) ? { peselBeneficiary: '' } : { dateBirthBeneficiary: '' }),
    },
    { name: 'addressBeneficiary', ...STREET },
    { name: 'houseNumberBeneficiary', ...HOUSE },
    { name: 'apartmentNumberBeneficiary', ...FLAT },
    { name: 'zipCodeBeneficiary', ...ZIP_CODE },
    { name: 'cityBeneficiary', ...CITY },
    { name: 'countryBirthBeneficiary', ...COUNTRY },
    {
      name: 'idTypeBeneficiary',
      ...ID_TYPE,
      also: (type) => (type === 'passport' ? { identityCardBeneficiary: '' } : { passportBeneficiary: '' }),
    },
    idType === 'identity_card' && { name: 'identityCardBeneficiary', ...CARD, clean: trimmed },
    idType === 'passport' && { name: 'passportBeneficiary', ...PASSPORT, clean: trimmed },
    isForeign(citizenship)
      ? { name: 'dateBirthBeneficiary', ...BIRTH_DATE, also: () => ({ peselBeneficiary: '' }) }
      : { name: 'peselBeneficiary', ...PESEL, also: () => ({ dateBirthBeneficiary: '' }) },
    {
      name: 'politicalParticipationBeneficiary',
      ...PUBLIC_FUNCTION,
      label: 'personal_data__political_beneficiary',
      also: (held) => ({ userPoliticsBeneficiary: !!held }),
    },
  ];
}

/** Whether each of the four steps is filled in rightly. */
export const stepFlags = (record: PersonalData, asking: Asking) => ({
  isStep1Valid: areAnswered(
    asking.isVerify ? identityQuestions(asking) : personalQuestions(record, asking),
    record,
  ),
  isStep2Valid: areAnswered(contactQuestions(record), record),
  isStep3Valid:
    areAnswered([...INCOME_QUESTIONS, ...financialQuestions(record, asking)], record) &&
    areAnswered(companyQuestions(record), record.selfEmploymentData ?? {}),
  isStep4Valid:
    areAnswered(exposureQuestions(record), record) &&
    areAnswered(beneficiaryQuestions(record), record.beneficiary ?? {}),
});

const typeOfDocument = (card?: string, passport?: string) =>
  card ? 'identity_card' : passport ? 'passport' : undefined;

/** The saved record as the form begins with it: what follows from its answers is filled in. */
export function recordToEdit(saved: PersonalData): PersonalData {
  const beneficiary = saved.beneficiary ?? {};
  const ownersDocument = typeOfDocument(beneficiary.identityCardBeneficiary, beneficiary.passportBeneficiary);
  return {
    ...saved,
    countryBirth: Object.hasOwn(COUNTRIES, saved.countryBirth ?? '') ? saved.countryBirth : 'PL',
    idType: typeOfDocument(saved.identityCard, saved.passport) ?? saved.idType,
    selfEmploymentData: saved.selfEmploymentData ?? {},
    userBeneficiary: Object.keys(beneficiary).length > 0,
    beneficiary: ownersDocument ? { ...beneficiary, idTypeBeneficiary: ownersDocument } : beneficiary,
  };
}

/** Unfinished answers over the saved record. What the form doesn't ask for may have changed since, and stays. */
export const withDraft = (saved: PersonalData, draft: PersonalData = {}): PersonalData =>
  recordToEdit({
    ...saved,
    ...draft,
    email: saved.email || draft.email,
    mobilePhone: saved.mobilePhone,
    editable: saved.editable,
  });
