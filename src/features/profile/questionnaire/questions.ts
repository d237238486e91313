/*
 * Decides which questions each step asks and whether their answers will do. The lists are built
 * from the record itself, because one answer can bring up or remove other questions; an entry's
 * `also` empties or derives the answers that depend on it. `stepFlags` runs the same lists against
 * the record, so what is asked and what is required can't differ. `recordToEdit` and `withDraft`
 * prepare the record that all this starts from.
 */
import { Common } from '#/app/services/common';
import type { Beneficiary, PersonalData, SelfEmploymentData } from '#/app/services/personalData';
import {
  BIRTH_DATE,
  CARD,
  CITIZENSHIP,
  CITY,
  COUNTRIES,
  COUNTRY,
  DIGITS,
  EMAIL,
  FIRST_NAME,
  FLAT,
  HOUSE,
  ID_TYPE,
  inCapitals,
  LAST_NAME,
  PASSPORT,
  PESEL,
  STREET,
  text,
  trimmed,
  ZIP_CODE,
} from '#/ui/forms/personQuestions';
import { areAnswered, type Questions } from '#/ui/forms/questions';
import { INCOME_SOURCES, SELF_EMPLOYED, TURNOVERS } from './choices';

/** A declaration, and which function it is. */
const PUBLIC_FUNCTION = { kind: 'own' } as const;

/** Only Polish citizens have a PESEL; the others tell their date of birth. */
const isForeign = (citizenship?: string) => !!citizenship && citizenship !== 'PL';
/**
 * Only an explicit `false` locks; a record without the field can be edited.
 */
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
      // Choosing "DE" empties the PESEL, and choosing "PL" the date of birth. Step 3 then asks for
      // the other of the two, and a hidden leftover would be sent along.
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
  // The lock covers the address but not the country of birth, which can still be chosen.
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
    // Leaving self-employment replaces the company's answers with an empty object. Choosing it
    // adds no change, so answers already there stay.
    also: (source) => (source === SELF_EMPLOYED ? {} : { selfEmploymentData: {} }),
  },
];

/**
 * These answers live in `selfEmploymentData`, not in the record itself, so they have to be checked
 * against that object. For other sources the list is empty and counts as answered.
 */
export const companyQuestions = ({ incomeSource }: PersonalData): Questions<SelfEmploymentData> =>
  incomeSource !== SELF_EMPLOYED
    ? []
    : [
        // Cut after cleaning, so that a number pasted with its dashes fits.
        {
          name: 'nip',
          ...text({ asIs: 'NIP' }, { ...DIGITS, check: (digits) => digits.length === 10 }),
          // "123-456-32-18" has 13 characters and becomes "1234563218". Cutting first would leave
          // "123-456-32", which is eight digits and fails the check.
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
  // Spread after `CARD` and `PASSPORT` below, so this `clean` replaces any that they bring: "
  // abc123456 " is kept as "ABC123456".
  const own = { clean: inCapitals, isReadOnly: isLocked(record) };
  return [
    isForeign(record.citizenship)
      ? { name: 'dateBirth', ...BIRTH_DATE, also: () => ({ pesel: '' }) }
      : { name: 'pesel', ...PESEL, isUnchecked: true, isReadOnly: !isPeselOpen },
    {
      name: 'idType',
      ...ID_TYPE,
      // Empties the number of the document not chosen, so that a switch leaves at most one. The
      // number is asked for anew, and step 3 stays unfinished until it is given.
      also: (type) => (type === 'passport' ? { identityCard: '' } : { passport: '' }),
    },
    record.idType === 'identity_card' && { name: 'identityCard', ...CARD, ...own },
    record.idType === 'passport' && { name: 'passport', ...PASSPORT, ...own },
  ];
}

/**
 * The identity check asks for the PESEL and the document elsewhere, so just the turnover is left
 * here. A turnover that has been taken back is an empty answer, and holds the step up.
 */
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
    // Taking the choice back gives an empty string, which sets the flag to false. The flag is
    // derived here so that it can't contradict the chosen function.
    also: (held) => ({ userPolitics: !!held }),
  },
  {
    name: 'politicalParticipationLovedOne',
    ...PUBLIC_FUNCTION,
    label: 'personal_data__political_family',
    // With no function held, the relative's names are emptied, as the two questions below
    // disappear with it. Changing from one function to another keeps them, since spreading `false`
    // adds nothing.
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
  // An unticked box asks for nothing, so step 4 isn't held up by half-filled owner's answers that
  // may still be in the record.
  if (!userBeneficiary) return [];
  const { citizenshipBeneficiary: citizenship, idTypeBeneficiary: idType } = beneficiary;
  // Differs from the user's own questions in two ways. The owner's PESEL is checked, so a Polish
  // owner without one leaves step 4 unfinished, and document numbers are trimmed but not
  // capitalised: " fa123456 " becomes "fa123456".
  return [
    { name: 'firstNameBeneficiary', ...FIRST_NAME },
    { name: 'lastNameBeneficiary', ...LAST_NAME },
    {
      name: 'citizenshipBeneficiary',
      ...CITIZENSHIP,
      // The same rule as for the user, but on the owner's fields: the change belongs in
      // `beneficiary`, not at the top of the record.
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
      // Every type but the passport empties the passport number, so an undone choice does so too.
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

/**
 * An empty string counts as no number. If both numbers are there, the card wins.
 */
const typeOfDocument = (card?: string, passport?: string) =>
  card ? 'identity_card' : passport ? 'passport' : undefined;

/** The saved record as the form begins with it: what follows from its answers is filled in. */
export function recordToEdit(saved: PersonalData): PersonalData {
  // The box is ticked by the number of keys, not by their values: `{ firstNameBeneficiary: '' }`
  // ticks it, `{}` doesn't. That way a resumed draft with blank owner's fields still shows them.
  const beneficiary = saved.beneficiary ?? {};
  // Undefined when neither number is given; the owner's object is then left as it is, so a type
  // chosen in a draft before its number was typed survives.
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
