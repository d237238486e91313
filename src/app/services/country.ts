/*
 * Fetches two lists of countries, stores them as JSON and answers lookups from that store. Until a
 * list has been loaded it reads as empty, so lookups find nothing or fall back to a default.
 * Loading can overlap, and the numbers in `asked` and `held` keep an older answer from replacing a
 * newer one. The check of account numbers stands apart and needs only its own table of lengths.
 */
import { APINames, DataSource, serviceHeaders } from './dataSource';
import { ObjectStorage, storageTypes } from './storage';

export interface CountryRecord {
  areaCode: number;
  disabledArea: boolean;
  disabledMonetary: boolean;
  id: number;
  flag: { uri: string };
  iso3166Code: string;
  region: string;
  monetaryUnit: string;
  nameI18n: string;
  nameOrigin: string;
  validators?: {
    mobilePhoneLength?: number | string;
    mobilePhoneMask?: string;
    accountNumberLength?: number | string;
    accountNumberMask?: string;
  };
  loginMode: 'sms' | 'social';
  langCode: string;
  defaultMobile: number;
}

type Kind = 'countries' | 'prefixes';

const PATHS: Record<Kind, string> = {
  countries: '/service/countries/index',
  prefixes: '/service/countries/areacodes',
};

/** Area code and id for a country that the tables lack. */
const UNKNOWN = 20;

/**
 * Each entry is a country code and the full length of its account numbers: "PL28" becomes PL: 28.
 */
const IBAN_LENGTHS: Record<string, number> = Object.fromEntries(
  `AD24 AE23 AT20 AZ28 BA20 BE16 BG22 BH22 BR29 CH21 CR21 CY28 CZ24 DE22 DK18 DO28 EE20 ES24 FI18 FO18 FR27 GB22
   GI23 GL18 GR27 GT28 HR21 HU28 IE22 IL23 IS26 IT27 JO30 KW30 KZ20 LB28 LI21 LT20 LU20 LV21 MC27 MD24 ME22 MK19
   MR27 MT31 MU30 NL18 NO15 PK24 PL28 PS29 PT25 QA29 RO24 RS22 SA24 SE24 SI19 SK24 SM27 TN24 TR26 UA29`
    .split(/\s+/)
    .map((entry) => [entry.slice(0, 2), Number(entry.slice(2))]),
);

/**
 * The area code is made a number here because the lookup compares it strictly with a parsed
 * number.
 */
const toRecord = (row: any): CountryRecord => ({
  areaCode: Number(row.areacode),
  disabledArea: false,
  disabledMonetary: false,
  id: row.id,
  flag: { uri: row.flag_url },
  iso3166Code: row.country_code,
  region: row.country_code,
  monetaryUnit: row.monetary_unit,
  nameI18n: row.name,
  nameOrigin: row.origin_name,
  validators: row.validators,
  loginMode: row.login_mode,
  langCode: row.lang_code,
  defaultMobile: row.default_mobile,
});

const memory = ObjectStorage.use(storageTypes.QUINTARO);

/**
 * Parses anew at each call, so a caller may change the records it gets without touching the store.
 */
function list(kind: Kind): CountryRecord[] {
  return JSON.parse(memory.getItem(kind) ?? '[]');
}

let asked = 0;
/** The request whose answer each list holds: one that was overtaken may be in an earlier language. */
const held = { countries: 0, prefixes: 0 };

/** Settles with the answer; when there was none, the list stays as it was. */
const setDataFromApi = (kind: Kind) => {
  // Both kinds share the counter, as only the order within a kind matters.
  const own = ++asked;
  return DataSource.use(APINames.SERVICE).read<{ data: unknown[] }>(
    PATHS[kind],
    { headers: serviceHeaders() },
    {
      onStatus200: ({ data }) => {
        // If requests 1 and 3 ask for the same list and 3 answers first, `held` is 3 and the late
        // answer to 1 is dropped. A failed request doesn't touch `held`, so an older answer can
        // still fill the list.
        if (own < held[kind]) return;
        // Should the rows be no list, `map` throws before anything is stored, and the client
        // treats the answer as none.
        memory.setItem(kind, JSON.stringify(data.data.map(toRecord)));
        held[kind] = own;
      },
    },
  );
};

const getDefaultCountry = () => list('countries').find((country) => country.defaultMobile === 1);

const getCountryByAreaCode = (areaCode: string | number | null | undefined) => {
  // "48" and 48 find the same country; null or undefined gives NaN, which equals no area code.
  const code = Number.parseInt(String(areaCode), 10);
  return list('countries').find((country) => country.areaCode === code);
};

const getCountryByIso3166Code = (code: string) =>
  list('countries').find((country) => country.iso3166Code === code);

/** The operator's directory of countries and area codes, with their masks and rules. */
export const Country = {
  setDataFromApi,
  loadAll: () => Promise.all([setDataFromApi('countries'), setDataFromApi('prefixes')]),

  getCountries: () => list('countries').filter((country) => !country.disabledArea),
  getPrefixes: () => list('prefixes').filter((country) => !country.disabledArea),
  getMonetaryUnites: () => list('countries').filter((country) => !country.disabledMonetary),
  getCountryByAreaCode,
  getCountryByIso3166Code,
  getDefaultCountry,
  getIso3166CodeByAreaCode: (areaCode: string | number) => getCountryByAreaCode(areaCode)?.iso3166Code,
  getMonetaryUnitByAreaCode: (areaCode: string | number | undefined) =>
    getCountryByAreaCode(areaCode)?.monetaryUnit,
  getValidatorsByAreaCode: (areaCode: string | number) => getCountryByAreaCode(areaCode)?.validators,
  // With `||` a country whose area code is 0 or unreadable also falls through to the default
  // country, then to the constant.
  getAreaCodeByIso3166Code: (code: string) =>
    getCountryByIso3166Code(code)?.areaCode || getDefaultCountry()?.areaCode || UNKNOWN,
  getAreaCodeIDByIso3166Code: (code: string) =>
    getCountryByIso3166Code(code)?.id || getDefaultCountry()?.id || UNKNOWN,

  /** The remainder by 97 of an account number with its country code; only 1 means valid, false is no such form. */
  getValidationByIban(value: string): number | false {
    // Spaces and small letters are allowed: "pl61 1090" is read as "PL611090".
    const iban = String(value)
      .toUpperCase()
      .replace(/[^A-Z0-9]/g, '');
    // A country that isn't in the table has the length undefined, which no text equals, so it is
    // refused as well.
    if (!/^[A-Z]{2}\d{2}[A-Z0-9]+$/.test(iban) || iban.length !== IBAN_LENGTHS[iban.slice(0, 2)])
      return false;
    // The first four characters go to the end and letters become numbers from A = 10 to Z = 35, so
    // "PL61" ends the row as "252161".
    const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letter) =>
      String(letter.charCodeAt(0) - 'A'.charCodeAt(0) + 10),
    );
    let rest = 0;
    // The whole number has too many digits to be exact in a JavaScript number. Taking the
    // remainder at each digit gives the same result and never goes above 96 * 10 + 9.
    for (const digit of digits) rest = (rest * 10 + Number(digit)) % 97;
    return rest;
  },
};
