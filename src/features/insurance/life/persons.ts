import { Common } from '#/app/services/common';
import type { PersonalData } from '#/app/services/personalData';
import {
  BIRTH_DATE,
  CARD,
  CITIZENSHIP,
  COUNTRY,
  EMAIL,
  FIRST_NAME,
  ID_TYPE,
  inCapitals,
  LAST_NAME,
  PASSPORT,
  PESEL,
  text,
} from '#/ui/forms/personQuestions';
import { areAnswered, type Field, type Questions } from '#/ui/forms/questions';
import { type AddressValues, addressInPolicy, addressInProfile, addressQuestions } from '../purchase/address';
import type { IssuedPerson, PolicyDetails } from '../requests';

/** What the holder and the authorised persons have in common. */
export interface Person extends AddressValues {
  firstName: string;
  lastName: string;
  /** Poles are known by their PESEL, all others by their day of birth and a document. */
  citizenship: string;
  pesel: string;
  birthDate: string;
  /** "identity_card" or "passport": which of the two numbers counts. */
  docType: string;
  identityCard: string;
  passport: string;
  country: string;
}

export interface LifeHolderValues extends Person {
  email: string;
  areaCode: string;
  phone: string;
  /** How many authorised persons there are: "0", "1" or "2". */
  salarieds: string;
}

export interface LifeSalariedValues extends Person {
  /** Of the benefit; digits. */
  percent: string;
}

const NOBODY: Person = {
  ...addressInPolicy(),
  firstName: '',
  lastName: '',
  citizenship: 'PL',
  pesel: '',
  birthDate: '',
  docType: '',
  identityCard: '',
  passport: '',
  country: 'PL',
};

export const NEW_HOLDER: LifeHolderValues = { ...NOBODY, email: '', areaCode: '', phone: '', salarieds: '0' };
const NEW_SALARIED: LifeSalariedValues = { ...NOBODY, docType: 'identity_card', percent: '0' };

export const isPolish = ({ citizenship }: Person) => citizenship === 'PL';

const NAMES: Field<Person>[] = [
  { name: 'firstName', ...FIRST_NAME },
  { name: 'lastName', ...LAST_NAME },
];

const identityQuestions = (person: Person): Field<Person>[] => [
  {
    name: 'citizenship',
    ...CITIZENSHIP,
    also: (code) => (code === 'PL' ? { birthDate: '' } : { pesel: '' }),
  },
  isPolish(person) ? { name: 'pesel', ...PESEL } : { name: 'birthDate', ...BIRTH_DATE },
];

const documentQuestions = ({ docType }: Person): Questions<Person> => [
  {
    name: 'docType',
    ...ID_TYPE,
    also: (type) => (type === 'passport' ? { identityCard: '' } : { passport: '' }),
  },
  docType === 'identity_card' && { name: 'identityCard', ...CARD, tidy: inCapitals },
  docType === 'passport' && { name: 'passport', ...PASSPORT, tidy: inCapitals },
];

const ADDRESS: Field<Person>[] = [
  ...addressQuestions({ city: 50, street: 100 }),
  { name: 'country', ...COUNTRY },
];

export const holderQuestions = (holder: LifeHolderValues): Questions<LifeHolderValues> => [
  ...NAMES,
  { name: 'email', ...EMAIL },
  ...identityQuestions(holder),
  ...documentQuestions(holder),
  ...ADDRESS,
];

/** A share is right only when all of them together are. */
export function salariedQuestions(
  person: LifeSalariedValues,
  all: LifeSalariedValues[],
): Questions<LifeSalariedValues> {
  const share = text(
    { asIs: 'Udział w świadczeniu ubezpieczeniowym' },
    {
      placeholder: { asIs: 'Wartość w %' },
      maxLength: 3,
      clean: Common.onlyDigitalAsString,
      check: () => all.reduce((sum, { percent }) => sum + Number(percent), 0) === 100,
      input: { keyboardType: 'numeric' },
    },
  );
  return [
    ...NAMES,
    ...identityQuestions(person),
    ...(isPolish(person) ? [] : documentQuestions(person)),
    ...ADDRESS,
    { name: 'percent', ...share },
  ];
}

/** A citizenship that the list lacks may stay open: nobody has to claim another one. */
export const isComplete = <Values extends Person>(questions: Questions<Values>, person: Values) =>
  areAnswered(
    questions.filter((field) => field && field.name !== 'citizenship'),
    person,
  );

const documentOf = (isCard: boolean, number = '') =>
  isCard
    ? { docType: 'identity_card', identityCard: number, passport: '' }
    : { docType: 'passport', identityCard: '', passport: number };

/** Nothing while the profile has no document: then its questionnaire hasn't been filled in. */
export function holderInProfile(profile: PersonalData): Partial<LifeHolderValues> | undefined {
  const { identityCard, passport, citizenship = '' } = profile;
  if (!identityCard && !passport) return undefined;
  return {
    firstName: profile.firstName ?? '',
    lastName: profile.lastName ?? '',
    email: profile.email ?? '',
    citizenship,
    pesel: (citizenship === 'PL' && profile.pesel) || '',
    birthDate: (citizenship !== 'PL' && profile.dateBirth) || '',
    ...documentOf(!!identityCard, identityCard || passport),
    ...addressInProfile(profile),
    country: profile.countryBirth ?? '',
  };
}

const personInPolicy = ({ data = {}, address }: IssuedPerson) => ({
  firstName: data.first_name ?? '',
  lastName: data.last_name ?? '',
  pesel: data.pesel ?? '',
  ...addressInPolicy(address),
});

export function holderInPolicy({ policy_holder: old = {}, salarieds }: PolicyDetails): LifeHolderValues {
  // Of other numbers nobody can tell where the area code ends.
  const [, areaCode = '', phone = ''] = /^\+?(48)(\d*)$/.exec(old.telephone ?? '') ?? [];
  return {
    ...NEW_HOLDER,
    ...personInPolicy(old),
    ...documentOf(old.document_type === 'DO', old.data?.document_no),
    areaCode,
    phone,
    email: old.email ?? '',
    citizenship: old.data?.nationality ?? '',
    country: old.address?.country ?? '',
    salarieds: String(salarieds?.length ?? 0),
  };
}

/** The persons of an old policy come only when there were as many: their shares wouldn't fit otherwise. */
export function firstSalarieds(count: number, policy?: PolicyDetails): LifeSalariedValues[] {
  if (policy?.salarieds?.length !== count) return Array.from({ length: count }, () => NEW_SALARIED);
  return policy.salarieds.map((old) => ({
    ...NEW_SALARIED,
    ...personInPolicy(old),
    citizenship: old.data?.nationality ?? (old.data?.type === 'private' ? 'PL' : ''),
    birthDate: old.data?.birth_date ?? '',
    percent: String(old.percent ?? 0),
  }));
}
