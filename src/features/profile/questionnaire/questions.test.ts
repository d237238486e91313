/*
 * Tests the questionnaire's rules without rendering anything: which steps count as finished, what
 * else an answer changes, how a draft is laid over the saved record, what body is sent and what a
 * refusal leads to. The tables start from one filled record and state just the difference.
 * Employment's request is covered here too.
 */
import { newForm } from '#/app/services/changes';
import type { Beneficiary, PersonalData } from '#/app/services/personalData';
import { setLanguage } from '#/i18n';
import { answerAll } from '#/test/answers';
import { changeOf, type Questions } from '#/ui/forms/questions';
import { saveEmployment } from '../employment/requests';
import {
  type Asking,
  beneficiaryQuestions,
  companyQuestions,
  exposureQuestions,
  financialQuestions,
  INCOME_QUESTIONS,
  personalQuestions,
  recordToEdit,
  stepFlags,
  withDraft,
} from './questions';
import { consequenceOf } from './refusals';
import { handlePersonalData } from './requests';

/**
 * Goes through `recordToEdit`, so it also has `idType` "identity_card", `countryBirth` "PL" and an
 * unticked owner's box. The rows below rely on these derived answers.
 */
const FILLED = recordToEdit({
  firstName: 'Anna',
  lastName: 'Nowak',
  citizenship: 'PL',
  pesel: '90051412343',
  address: 'Bursztynowa',
  houseNumber: '12',
  zipCode: '80-180',
  city: 'Gdańsk',
  incomeSource: 'umowa',
  identityCard: 'ABA300000',
  monthlyTurnover: 'less_2000',
});
/**
 * Choosing this source makes step 3 ask for the company as well, so the nested answers have to be
 * complete apart from the number under test.
 */
const company = (nip: string): PersonalData => ({
  incomeSource: 'dzialalnosc',
  selfEmploymentData: {
    nip,
    companyName: 'Stolarnia',
    addressCompany: 'Portowa',
    houseNumberCompany: '3',
    zipCodeCompany: '81-350',
    cityCompany: 'Gdynia',
  },
});
/**
 * Citizenship and date of birth are left out on purpose: each row adds them, as they decide
 * between PESEL and birth date.
 */
const owner = (more: Beneficiary): PersonalData => ({
  userBeneficiary: true,
  beneficiary: {
    firstNameBeneficiary: 'Olena',
    lastNameBeneficiary: 'Bondar',
    addressBeneficiary: 'Portowa',
    houseNumberBeneficiary: '3',
    zipCodeBeneficiary: '81-350',
    cityBeneficiary: 'Gdynia',
    countryBirthBeneficiary: 'PL',
    idTypeBeneficiary: 'passport',
    passportBeneficiary: 'fa123456',
    ...more,
  },
});

// Each row gives a change to the filled record, what the screen asks for, and the numbers of the
// unfinished steps. A wrong PESEL passes in the normal form, where it is unchecked, but holds up
// step 1 of the identity check: the weighted sum of 9005141234 is 107, so the last digit has to be
// 3 and not 4.
test.each<[string, PersonalData, Asking, number[]]>([
  ['all that is needed', {}, {}, []],
  ['no mail address where one is asked for', {}, { showEmailField: true }, [1]],
  ['a citizenship that the list lacks', { citizenship: 'FR', dateBirth: '1990-05-14' }, {}, [1]],
  ['a wrong flat and a wrong PESEL', { apartmentNumber: '?', pesel: '1' }, {}, []],
  ['half a postcode', { zipCode: '80-1' }, {}, [2]],
  ['a foreigner without a date of birth', { citizenship: 'DE' }, {}, [3]],
  ['a company', company('1234563218'), {}, []],
  ['a tax number of nine digits', company('123456321'), {}, [3]],
  ['the number of the other document', { idType: 'passport' }, {}, [3]],
  ['no turnover', { monthlyTurnover: '' }, {}, [3]],
  [
    'no document in the identity check',
    { idType: '', identityCard: '', citizenship: '' },
    { isVerify: true },
    [],
  ],
  ['a wrong PESEL in the identity check', { pesel: '90051412344' }, { isVerify: true }, [1]],
  ['an exposed relative without a name', { politicalParticipationLovedOne: 'ambasador' }, {}, [4]],
  ['a foreign owner', owner({ citizenshipBeneficiary: 'UA', dateBirthBeneficiary: '1980-01-02' }), {}, []],
  [
    'a Polish owner without a PESEL',
    owner({ citizenshipBeneficiary: 'PL', dateBirthBeneficiary: '1980-01-02' }),
    {},
    [4],
  ],
])('the unfinished steps with %s', (_, change, asking, unfinished) => {
  // The merge is shallow, so `company` and `owner` replace their nested objects as a whole.
  const flags = Object.values(stepFlags({ ...FILLED, ...change }, asking));
  // Turns flags into step numbers counted from one: true, false, true, true gives [2]. This
  // depends on the order in which `stepFlags` lists its flags.
  expect(flags.flatMap((isValid, at) => (isValid ? [] : [at + 1]))).toEqual(unfinished);
});

// Each row is a question, the text given and the exact change expected. "Anna " keeps its space,
// because a name is not trimmed while it is being typed. An empty choice for the relative also
// takes back the flag and both names.
test.each<[string, string, object]>([
  ['firstName', 'Anna ', { firstName: 'Anna ' }],
  ['citizenship', 'DE', { citizenship: 'DE', pesel: '' }],
  ['citizenship', 'PL', { citizenship: 'PL', dateBirth: '' }],
  ['incomeSource', 'umowa', { incomeSource: 'umowa', selfEmploymentData: {} }],
  ['incomeSource', 'dzialalnosc', { incomeSource: 'dzialalnosc' }],
  ['nip', '123-456-32-18', { nip: '1234563218' }],
  ['idType', 'passport', { idType: 'passport', identityCard: '' }],
  ['identityCard', ' abc123456 ', { identityCard: 'ABC123456' }],
  ['passportBeneficiary', ' fa123456 ', { passportBeneficiary: 'fa123456' }],
  [
    'politicalParticipationLovedOne',
    '',
    {
      politicalParticipationLovedOne: '',
      userPoliticsRelatives: false,
      politicalParticipationLovedOneFirstName: '',
      politicalParticipationLovedOneLastName: '',
    },
  ],
])('answering %s with "%s"', (name, answer, change) => {
  // Has a company and an owner so that the conditional questions are in the lists; without them
  // `nip` or `passportBeneficiary` would not be found.
  const record = { ...FILLED, ...company(''), ...owner({}) };
  // The lists describe three different shapes of values, hence `any`.
  const all: Questions<any> = [
    ...personalQuestions(record, {}),
    ...INCOME_QUESTIONS,
    ...companyQuestions(record),
    ...financialQuestions(record, {}),
    ...exposureQuestions(record),
    ...beneficiaryQuestions(record),
  ];
  // Questions that don't apply are `false` and have to go before names are compared. Names are
  // unique across the lists, so the first match is the one meant.
  const [field] = all.filter((one) => one !== false).filter((one) => one.name === name);
  expect(changeOf(field, answer)).toEqual(change);
});

test('resumed answers bring back no old mail address or lock, and keep the box of an owner ticked', () => {
  // The address and the lock differ from the saved ones and must lose. The owner's only answer is
  // blank, yet its key is there, and that is what keeps the box ticked.
  const draft = {
    city: 'Sopot',
    email: 'old@example.com',
    editable: false,
    beneficiary: { firstNameBeneficiary: '' },
  };
  expect(withDraft({ ...FILLED, email: 'new@example.com', editable: true }, draft)).toMatchObject({
    city: 'Sopot',
    email: 'new@example.com',
    editable: true,
    userBeneficiary: true,
  });
});

test("the body has the operator's names, trims, and tells an emptied field from one that is left out", () => {
  const record = {
    firstName: ' Anna Maria ',
    identityCard: '',
    pesel: undefined,
    userPolitics: false,
    beneficiary: { firstNameBeneficiary: 'Olena ' },
    editable: true,
  };
  // Strict equality matters here: `toEqual` would also accept a `pesel` key holding undefined,
  // while the body must not have that key. The empty card number becomes null, and `false` is sent
  // as it is.
  expect(handlePersonalData(record)).toStrictEqual({
    first_name: 'Anna Maria',
    identity_card: null,
    user_politics: false,
    beneficiary: { first_name_beneficiary: 'Olena' },
  });
});

test('employment goes with all that its form holds, but for the lock', async () => {
  answerAll(200, '{}');
  // "5200," is an amount left half typed and goes out as "5200.00". Unlike the questionnaire's
  // fields, these keep their names, and even an unknown one such as `addedLater` is passed on.
  const filled = {
    company: ' Latarnia ',
    companyAddress: 'Morska 4 ',
    maritalStatus: 'wolny',
    income: '5200,',
    expenses: '1800',
    addedLater: 'kept',
    editable: true,
  };
  await saveEmployment(newForm(), filled);
  expect(JSON.parse(jest.mocked(fetch).mock.calls[0][1]!.body as string)).toEqual({
    company: 'Latarnia',
    companyAddress: 'Morska 4',
    maritalStatus: 'wolny',
    income: '5200.00',
    expenses: '1800.00',
    addedLater: 'kept',
  });
});

/**
 * The operator counts the tries already used, not those left: one used out of three is told as two
 * left.
 */
const tries = (count: number) => ({ count_enter_incorrect_pesel: count, max_count_enter_incorrect_pesel: 3 });

// Each row is a code, its data and what should follow besides the message. For 1008 the data names
// the fields to empty, in the operator's spelling, and without data nothing is emptied. Code 1036
// becomes final when the count reaches the maximum of three.
test.each([
  [
    1008,
    { identity_card: ['x'], pesel: ['x'] },
    /PESEL number is incorrect/,
    { cleared: { identityCard: '', pesel: '' } },
  ],
  [1008, null, /Check your details/, { cleared: {} }],
  [1034, tries(1), /another account\. Attempts left: 2\.$/, { cleared: { pesel: '' } }],
  [1036, tries(2), /Check your details/, {}],
  [1036, tries(3), /used all your attempts/, { isFinal: true }],
  [1054, null, /passport number is already/, { cleared: { passport: '' } }],
  [900, null, /Check your details/, {}],
])('refusal %i with %j', async (code, data, message, rest) => {
  // The patterns are English, so the language has to be set before the message is made.
  await setLanguage('en');
  // `toEqual` ignores keys that are undefined, so an empty `rest` still demands that nothing is
  // cleared and the refusal isn't final.
  expect(consequenceOf({ code, data })).toEqual({ message: expect.stringMatching(message), ...rest });
});
