/*
 * Keeps the answers to loan applications in named containers, with a typed getter and setter for
 * each step's form. The two lenders' forms lie side by side under separate keys, so one doesn't
 * overwrite the other. The offer and the limit of the maker's own loan are kept there too, and are
 * set together from one list of variants. A few form checks are handed out along with the storage.
 */
import { ObjectStorage, registry } from '#/app/services/storage';
import { validators } from '#/app/services/validators';

/** What is asked for: PLN with two decimals, and months. */
export interface Wish {
  amount: string;
  period: string;
}

type Texts<Name extends string> = Record<Name, string>;
/**
 * The key has to be there even without an answer: it then holds null and isn't left out.
 */
type TextsOrNone<Name extends string> = Record<Name, string | null>;
type Person = Texts<'first_name' | 'last_name' | 'identity_card'>;
type Address = Texts<'zip_code' | 'city' | 'street' | 'house_number'>;

/** The answers of each step, under the lenders' own names. */
export interface Forms {
  formStep1: Wish;
  formStep2: Person & Texts<'pesel' | 'email'>;
  formStep3: Address &
    Texts<'education' | 'marital_status' | 'property_type' | 'housing_status'> &
    TextsOrNone<'apartment_number' | 'education_other' | 'housing_status_other'>;
  formStep4: Texts<'monthly_income' | 'monthly_expenses' | 'income_source' | 'bank_account_number'> &
    TextsOrNone<'employer_name' | 'employer_NIP' | 'employer_position' | 'employed_since'>;
  netCreditFormStep1: Wish;
  netCreditFormStep2: Texts<'pesel' | 'email' | 'force_phone'>;
  /**
   * Here apartment_number has to be a text, while formStep3 also takes null.
   */
  netCreditFormStep3: Person &
    Address &
    Texts<'country_of_birth' | 'citizenship' | 'apartment_number' | 'province' | 'document_expiry_date'>;
  netCreditFormStep4: Texts<
    'employment_status' | 'education_type' | 'monthly_income' | 'monthly_liabilities'
  > &
    TextsOrNone<'employer_NIP'>;
}

/** Of the maker's own loan. */
interface Variant {
  value: string | number;
}

/**
 * Ties each key to the type of its value. A getter or setter for one form can't be used with the
 * shape of another.
 */
interface Entries extends Forms {
  offer: { variants: Record<string, Variant> };
  limit: Variant['value'];
}

function createStore(name: string) {
  // Takes the key now and looks the container up at each call, by the name that the store was made
  // with.
  const getter =
    <Key extends keyof Entries>(key: Key) =>
    (): Entries[Key] | null | undefined =>
      ObjectStorage.use(name).getItem(key);
  const setter =
    <Key extends keyof Entries>(key: Key) =>
    (value: Entries[Key] | null | undefined) =>
      ObjectStorage.use(name).setItem(key, value);
  const setLimit = setter('limit');

  return {
    getFormStep1: getter('formStep1'),
    setFormStep1: setter('formStep1'),
    getFormStep2: getter('formStep2'),
    setFormStep2: setter('formStep2'),
    getFormStep3: getter('formStep3'),
    setFormStep3: setter('formStep3'),
    getFormStep4: getter('formStep4'),
    setFormStep4: setter('formStep4'),
    getNetCreditFormStep1: getter('netCreditFormStep1'),
    setNetCreditFormStep1: setter('netCreditFormStep1'),
    getNetCreditFormStep2: getter('netCreditFormStep2'),
    setNetCreditFormStep2: setter('netCreditFormStep2'),
    getNetCreditFormStep3: getter('netCreditFormStep3'),
    setNetCreditFormStep3: setter('netCreditFormStep3'),
    getNetCreditFormStep4: getter('netCreditFormStep4'),
    setNetCreditFormStep4: setter('netCreditFormStep4'),

    getOffer: getter('offer'),
    getLimit: getter('limit'),
    setLimit,
    // The limit is the value of the last variant, so the order of the list matters. The offer is
    // keyed by value: 500, 1000 and 1000 give a limit of 1000 and two entries, the later 1000
    // replacing the earlier. Null or an empty list gives an undefined limit and no variants.
    setOffer(variants?: Variant[] | null) {
      setLimit(variants?.at(-1)?.value);
      setter('offer')({ variants: Object.fromEntries((variants ?? []).map((one) => [one.value, one])) });
    },

    isValidFormStep1: validators.isValidPersonalData,
    isValidFormStep2: validators.isValidEmploymentInformation,
    // Looks at the first four fields by their place in the list, so their order and number matter.
    // A missing one is checked as undefined, and later ones aren't looked at.
    isValidFormStep3: (fields: { value: unknown }[]) =>
      [0, 1, 2, 3].every((at) => validators.isValidNotEmpty(fields[at]?.value)),
  };
}

/** What was typed into applications. It stays in memory, and goes when the session ends. */
export const Loan = registry(createStore, 'The Container name is required!');
