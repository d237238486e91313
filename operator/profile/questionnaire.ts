/*
 * Takes in users' answers about themselves and their work. An update passes the schema, then
 * `refuseWrongNumbers`, which throws before the account is touched, and then `merged`, which turns
 * the sent snake_case names into the camelCase ones of `personalData`. The handler compares the
 * old record with the new one to decide whether a verified account keeps its status. Tries with
 * somebody else's PESEL and the employment records lie in parts of the state of their own, keyed
 * by the account's uuid.
 */
import { isDeepStrictEqual } from 'node:util';
import { z } from 'zod';
import type { Demo } from '../shared/area';
import { anything, money, type Operator, Refusal } from '../shared/http';
import { toText } from '../shared/ledger';
import { type Account, part, type State } from '../shared/state';
import { isAdult, isCardNumber, isPesel, peselBirthDay } from './documentNumbers';

const WRONG_NUMBER = 1008;
const PESEL_TAKEN = 1034;
const CARD_TAKEN = 1035;
const NO_MORE_TRIES = 1036;
const TOO_YOUNG = 1038;
const PASSPORT_TAKEN = 1054;

/** So often a user may give a PESEL that is somebody else's. */
const MOST_TRIES = 3;

/** Null erases an answer; one that is left out stays. */
const text = (most: number) => z.string().max(most).nullish();
const flag = z.boolean().nullish();
const country = z.enum(['PL', 'DE', 'UA', 'ES']).nullish();
const idType = z.enum(['identity_card', 'passport']).nullish();
const day = z.iso.date().nullish();
const zipCode = z
  .string()
  .regex(/^\d{2}-\d{3}$/)
  .nullish();

/**
 * Strict, so an unknown field fails the whole body instead of landing in the record. The two names
 * may be left out but not erased, as they take no null.
 */
const answers = z.strictObject({
  first_name: z.string().min(1).max(30).optional(),
  last_name: z.string().min(1).max(30).optional(),
  email: text(255),
  citizenship: country,
  pesel: text(11),
  date_birth: day,
  country_birth: country,
  address: text(100),
  house_number: text(6),
  apartment_number: text(100),
  zip_code: zipCode,
  city: text(50),
  income_source: text(30),
  self_employment_data: z
    .strictObject({
      nip: text(10),
      company_name: text(100),
      address_company: text(100),
      house_number_company: text(6),
      apartment_number_company: text(100),
      zip_code_company: zipCode,
      city_company: text(50),
    })
    .optional(),
  id_type: idType,
  identity_card: text(20),
  passport: text(20),
  monthly_turnover: text(30),
  user_politics: flag,
  political_participation: text(30),
  user_politics_relatives: flag,
  political_participation_loved_one: text(30),
  political_participation_loved_one_first_name: text(30),
  political_participation_loved_one_last_name: text(30),
  user_beneficiary: flag,
  beneficiary: z
    .strictObject({
      first_name_beneficiary: text(30),
      last_name_beneficiary: text(30),
      citizenship_beneficiary: country,
      address_beneficiary: text(100),
      house_number_beneficiary: text(6),
      apartment_number_beneficiary: text(100),
      zip_code_beneficiary: zipCode,
      city_beneficiary: text(50),
      country_birth_beneficiary: country,
      id_type_beneficiary: idType,
      identity_card_beneficiary: text(20),
      passport_beneficiary: text(20),
      pesel_beneficiary: text(11),
      date_birth_beneficiary: day,
      user_politics_beneficiary: flag,
      political_participation_beneficiary: text(30),
    })
    .optional(),
});

/**
 * `zip_code` becomes `zipCode`. `isTaken` is called with names of this form, such as
 * `identityCard`.
 */
const camelCase = (name: string) => name.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase());

/** The kept record with these answers in it. A record within it is replaced as a whole. */
function merged(kept: Record<string, unknown>, sent: object): Record<string, unknown> {
  // A copy, because the handler still needs the kept record for its comparison.
  const record = { ...kept };
  for (const [sentName, value] of Object.entries(sent)) {
    const name = camelCase(sentName);
    const isRecord = typeof value === 'object' && value !== null;
    // A record within starts from nothing, so its null fields just vanish. If none is left, as
    // with `{ beneficiary: { pesel_beneficiary: null } }`, the whole `beneficiary` goes.
    const answer = isRecord ? merged({}, value) : value;
    if (answer === null || (isRecord && !Object.keys(answer).length)) delete record[name];
    else record[name] = answer;
  }
  return record;
}

/**
 * An empty number is nobody's, or accounts without a passport would clash. The account itself is
 * passed over, so users may send their own number again.
 */
export const isTaken = (state: State, by: Account, field: string, number: unknown) =>
  !!number && state.accounts.some((other) => other !== by && other.personalData[field] === number);

function refuseWrongNumbers(
  { state, clock }: Operator,
  account: Account,
  sent: z.output<typeof answers>,
): void {
  const tries = part<Record<string, number>>(state, 'peselTries', () => ({}));
  // A function, so that the count is read after the step that raises it.
  const counted = () => ({
    count_enter_incorrect_pesel: tries[account.uuid],
    max_count_enter_incorrect_pesel: MOST_TRIES,
  });
  // For an account without a count, undefined >= 3 is false and the update goes on. Once the count
  // is 3, updates stop here, even those that bring no PESEL.
  if (tries[account.uuid] >= MOST_TRIES) throw new Refusal(NO_MORE_TRIES, counted());

  const { pesel, identity_card: card, passport } = sent;
  // Citizenship sent along outranks the kept one: a card sent with `DE` skips the check for Polish
  // cards.
  const isPolish = (sent.citizenship ?? account.personalData.citizenship) === 'PL';
  // Spreading false, null, undefined or an empty string adds no key, so the object holds just the
  // fields that failed, and they are all told at once.
  const wrong = {
    ...(card && isPolish && !isCardNumber(card) && { identity_card: ['invalid'] }),
    ...(passport && !/^[A-Z\d]{6,12}$/.test(passport) && { passport: ['invalid'] }),
    ...(pesel && !isPesel(pesel) && { pesel: ['invalid'] }),
  };
  if (Object.keys(wrong).length) throw new Refusal(WRONG_NUMBER, wrong);

  // A PESEL that fails `isPesel` doesn't get here and costs no try. The first and second taken one
  // end as PESEL_TAKEN with counts 1 and 2, the third as NO_MORE_TRIES.
  if (isTaken(state, account, 'pesel', pesel)) {
    tries[account.uuid] = (tries[account.uuid] ?? 0) + 1;
    throw new Refusal(tries[account.uuid] < MOST_TRIES ? PESEL_TAKEN : NO_MORE_TRIES, counted());
  }
  if (isTaken(state, account, 'identityCard', card)) throw new Refusal(CARD_TAKEN);
  if (isTaken(state, account, 'passport', passport)) throw new Refusal(PASSPORT_TAKEN);
  // The PESEL outweighs the date that was sent. With neither, age isn't checked.
  const birthDay = pesel ? peselBirthDay(pesel) : sent.date_birth;
  if (birthDay && !isAdult(birthDay, clock.now())) throw new Refusal(TOO_YOUNG);
}

const employment = z.object({
  company: z.string().min(1).max(250),
  companyAddress: z.string().min(1).max(100),
  maritalStatus: z.enum(['zonaty', 'rozwiedziony', 'wdowiec', 'partnerski', 'wolny']),
  income: money.transform(toText),
  expenses: money.transform(toText),
});

const employments = (state: State) =>
  part<Record<string, z.output<typeof employment>>>(state, 'employments', () => ({}));

/** What users tell of themselves. */
export function questionnaire(operator: Operator) {
  const { state, service } = operator;
  const main = service('laravel-wallet');

  main.user('/wallet/users/update', answers, ({ account, body }) => {
    refuseWrongNumbers(operator, account, body);
    // Names left out keep their old value. The three fields are taken out of `rest`, so they don't
    // end up in `personalData`.
    const {
      first_name: firstName = account.firstName,
      last_name: lastName = account.lastName,
      email,
      ...rest
    } = body;
    const personalData = merged(account.personalData, rest);
    // Only fields that were there before are compared: another `city` or an erased one counts, a
    // first `apartmentNumber` doesn't. Nested records are built anew by `merged`, hence the deep
    // comparison.
    const isChanged =
      firstName !== account.firstName ||
      lastName !== account.lastName ||
      Object.entries(account.personalData).some(
        ([name, kept]) => !isDeepStrictEqual(kept, personalData[name]),
      );
    // What was checked no longer holds. Filling a gap changes nothing that was checked.
    if (isChanged && account.status === 'verified') account.status = 'active';
    // An address that is there changes only with its code.
    Object.assign(account, { firstName, lastName, personalData, email: account.email || (email ?? '') });
    return { status: 'ok' };
  });

  main.user('/wallet/users/employment/show', anything, ({ account }) => ({
    data: employments(state)[account.uuid] ?? {},
  }));
  main.user('/wallet/users/employment/update', employment, ({ account, body }) => {
    employments(state)[account.uuid] = body;
    return { status: 'ok' };
  });
}

/**
 * Written straight into the state, past the schemas and `merged`, so the names must already be
 * camelCase and the amounts already text.
 */
export const filledQuestionnaires: Demo = ({ state }, { anna, piotr }) => {
  const common = {
    citizenship: 'PL',
    countryBirth: 'PL',
    idType: 'identity_card',
    userPolitics: false,
    userPoliticsRelatives: false,
    userBeneficiary: false,
  };
  anna.personalData = {
    ...common,
    pesel: '90051412343',
    identityCard: 'ABA300000',
    address: 'Bursztynowa',
    houseNumber: '12',
    apartmentNumber: '4',
    zipCode: '80-180',
    city: 'Gdańsk',
    incomeSource: 'umowa',
    monthlyTurnover: 'less_6000',
  };
  employments(state)[anna.uuid] = {
    company: 'Biuro Projektów Latarnia',
    companyAddress: 'Żeglarska 5, 80-180 Gdańsk',
    maritalStatus: 'wolny',
    income: '7400.00',
    expenses: '3100.00',
  };
  piotr.personalData = {
    ...common,
    pesel: '85110256716',
    identityCard: 'ABS123456',
    address: 'Portowa',
    houseNumber: '7a',
    zipCode: '81-350',
    city: 'Gdynia',
    incomeSource: 'dzialalnosc',
    selfEmploymentData: {
      nip: '1234563218',
      companyName: 'Stolarnia Pod Żaglem',
      addressCompany: 'Szkutnicza',
      houseNumberCompany: '3',
      zipCodeCompany: '81-350',
      cityCompany: 'Gdynia',
    },
    monthlyTurnover: 'less_20000',
  };
};
