/*
 * Turns profile data, an earlier policy and typed answers into the persons of the binding
 * calculation. The question lists define what the form asks and how it checks; `alsoAccepting`
 * loosens those checks for answers already known. `missingContact` covers the e-mail and phone
 * that the form doesn't ask for, and must return undefined before `withPersons` is called, as that
 * writes the phone in unchecked. `withPersons` returns a new calculation and leaves the one passed
 * in untouched.
 */
import type { PersonalData } from '#/app/services/personalData';
import { validators } from '#/app/services/validators';
import { FIRST_NAME, LAST_NAME, PESEL, text } from '#/ui/forms/personQuestions';
import { answerOf, type Field } from '#/ui/forms/questions';
import { type AddressValues, addressInProfile, addressOf, addressQuestions } from '../purchase/address';
import { peselToBirthDate } from '../purchase/dates';
import type { PersonData } from '../requests';
import { type CalculationData, type Car, withCar } from './offers';
import type { InsuredData } from './trip';

interface Names {
  firstName: string;
  lastName: string;
}

interface Holder extends Names, AddressValues {
  pesel: string;
}

export interface Insured extends Names {
  birthDate: string;
}

/** Who is insured again. Whose birth date was changed is somebody else, and has to be named. */
export function renewedPerson(birthDate: string, known: InsuredData[number] = {}): Insured {
  // Without a known person `known.birthDate` is undefined, so the names come out empty, as they do
  // when the date differs.
  const { firstName = '', lastName = '' } = known.birthDate === birthDate ? known : {};
  return { firstName, lastName, birthDate };
}

export const NAME_QUESTIONS: Field<Names>[] = [
  { name: 'firstName', ...FIRST_NAME },
  { name: 'lastName', ...LAST_NAME },
];

export const HOLDER_QUESTIONS: Field<Holder>[] = [
  ...NAME_QUESTIONS,
  { name: 'pesel', ...PESEL },
  ...addressQuestions({ city: 30, street: 30 }),
];

const CAR_NAME = { maxLength: 30, check: validators.isValidAddress };

export const CAR_QUESTIONS: Field<Car>[] = [
  { name: 'brand', ...text({ asIs: 'Marka' }, { ...CAR_NAME, placeholder: { asIs: 'Marka, np. Renault' } }) },
  {
    name: 'model',
    ...text({ asIs: 'Model' }, { ...CAR_NAME, placeholder: { asIs: 'Model, np. Megane II' } }),
  },
  {
    name: 'reg_no',
    ...text(
      { asIs: 'Numer rejestracyjny' },
      {
        maxLength: 10,
        // Rejects "WA1" as too short and "WA 1234" for its space, and takes "WA12345" in upper or
        // lower case. The upper limit is `maxLength`, not this pattern.
        check: (plate) => /^[a-z\d]{4,}$/i.test(plate),
        error: { asIs: 'Co najmniej 4 litery lub cyfry, bez spacji' },
        input: { autoCapitalize: 'characters' },
      },
    ),
  },
];

/** Questions for which the `known` answers will do too: a profile or an old policy was accepted before. */
export const alsoAccepting = <Values>(questions: Field<Values>[], known: Values): Field<Values>[] =>
  questions.map((field) => {
    // A blank known answer must not count as accepted, or an empty field would pass. With "bez nr"
    // known, "bez nr " passes and "bez" goes to the field's own check.
    const accepted = answerOf(field, known).trim();
    return field.kind === 'text' && accepted
      ? { ...field, check: (answer: string) => answer.trim() === accepted || field.check(answer) }
      : field;
  });

export const holderInProfile = (profile: PersonalData): Holder => ({
  firstName: profile.firstName ?? '',
  lastName: profile.lastName ?? '',
  pesel: profile.pesel ?? '',
  ...addressInProfile(profile),
});

/** The form has no fields for these two, and the insurer needs both. */
export function missingContact({ email, mobilePhone }: PersonalData): string | undefined {
  // With both missing the sentence ends in "adres e-mail i numer telefonu."; an empty string
  // counts as missing too.
  const missing = [!email && 'adres e-mail', !mobilePhone && 'numer telefonu'].filter(Boolean);
  return missing.length ? `Aby kupić polisę, uzupełnij w profilu ${missing.join(' i ')}.` : undefined;
}

const dataOf = ({ firstName, lastName, birthDate }: Insured): PersonData => ({
  birth_date: birthDate,
  first_name: firstName,
  last_name: lastName,
  type: 'private',
});

/** The birthday alone doesn't tell: twins and spouses may share it. */
const identityOf = ({ firstName, lastName, birthDate }: Insured) =>
  [firstName, lastName, birthDate].join('|').toLowerCase();

export function withPersons(
  calculation: CalculationData,
  { holder, car, insureds }: { holder: Holder; car: Car; insureds: Insured[] },
  { email = '', mobilePhone }: PersonalData,
): CalculationData {
  const { pesel } = holder;
  // The form doesn't ask for the holder's birth date, so it is read from the PESEL: 90051412343
  // gives 1990-05-14.
  const self = { ...holder, birthDate: peselToBirthDate(pesel) };
  // The first match, or -1 when the holder isn't among the insured; then no index equals it and
  // nobody insured gets the PESEL. Even if two entries are identical, one person at most receives
  // it.
  const ownPlace = insureds.map(identityOf).indexOf(identityOf(self));
  return {
    ...calculation,
    insuranceConfiguredRisks: withCar(calculation.insuranceConfiguredRisks, car),
    insurancePolicyHolder: {
      data: { ...dataOf(self), pesel },
      address: addressOf(holder, 'PL'),
      email,
      telephone: `+${mobilePhone}`,
    },
    insuranceInsureds: insureds.map((person, index) => ({
      data: { ...dataOf(person), ...(index === ownPlace && { pesel }) },
    })),
  };
}
