/*
 * Holds a table of countries and serves it in two forms: a list that an app can offer for choosing
 * an area code, and a small flag picture for each entry. Each listed entry carries the address of
 * its flag, which the flag route turns back into a table entry by its country code, so both sides
 * depend on the same `code`. The same area codes let `fullPhone` complete a number that was typed
 * without one. The table isn't changed by this code, and lists and pictures are worked out anew
 * for each request.
 */
import { anything, type Operator, origin } from '../shared/http';
import { pngResponse } from '../shared/pictures/png';
import { drawFlag, type Flag } from './flags';

interface Country {
  /**
   * Two capital letters. `Intl.DisplayNames` needs this form, and the flag route compares with it
   * after turning the file name into capitals.
   */
  code: string;
  /**
   * Without "+" or leading zeros, because `fullPhone` compares it with the first digits of a
   * stored number.
   */
  areaCode: number;
  currency: string;
  /**
   * Goes out as `lang_code`. It has no influence on the language of the list, which follows the
   * request.
   */
  language: string;
  /**
   * The country's name in its own language, sent as `origin_name`. The name in the reader's
   * language comes from `Intl`.
   */
  name: string;
  flag: Flag;
  /** Digits of a mobile number without its area code, in groups. */
  phone?: string;
  /** Length of a bank account number without its country code. */
  account?: number;
  /**
   * Left out, the list says "sms".
   */
  loginMode?: 'social';
}

/**
 * The position gives each country its `id` in the list, starting at 1 for Poland, so a new country
 * in the middle would shift the ids of those after it. No area code here begins with another one;
 * `fullPhone` relies on that when it takes the first match.
 */
const COUNTRIES: Country[] = [
  {
    code: 'PL',
    areaCode: 48,
    currency: 'PLN',
    language: 'pl',
    name: 'Polska',
    phone: 'XXX-XXX-XXX',
    account: 26,
    flag: { rows: ['fff', 'dc143c'] },
  },
  {
    code: 'AT',
    areaCode: 43,
    currency: 'EUR',
    language: 'de',
    name: 'Österreich',
    phone: 'XXX XXXXXXX',
    account: 18,
    flag: { rows: ['ed2939', 'fff', 'ed2939'] },
  },
  {
    code: 'BE',
    areaCode: 32,
    currency: 'EUR',
    language: 'nl',
    name: 'België',
    phone: 'XXX XX XX XX',
    account: 14,
    flag: { columns: ['000', 'fae042', 'ed2939'] },
  },
  {
    code: 'BG',
    areaCode: 359,
    currency: 'EUR',
    language: 'bg',
    name: 'България',
    phone: 'XXX XXX XXX',
    account: 20,
    flag: { rows: ['fff', '00966e', 'd62612'] },
  },
  {
    code: 'CZ',
    areaCode: 420,
    currency: 'CZK',
    language: 'cs',
    name: 'Česko',
    phone: 'XXX XXX XXX',
    account: 22,
    flag: { rows: ['fff', 'd7141a'], triangle: '11457e' },
  },
  {
    code: 'DE',
    areaCode: 49,
    currency: 'EUR',
    language: 'de',
    name: 'Deutschland',
    phone: 'XXX XXXXXXXX',
    account: 20,
    loginMode: 'social',
    flag: { rows: ['000', 'd00', 'ffce00'] },
  },
  {
    code: 'DK',
    areaCode: 45,
    currency: 'DKK',
    language: 'da',
    name: 'Danmark',
    phone: 'XX XX XX XX',
    account: 16,
    flag: { rows: ['c60c30'], cross: 'fff' },
  },
  {
    code: 'EE',
    areaCode: 372,
    currency: 'EUR',
    language: 'et',
    name: 'Eesti',
    flag: { rows: ['0072ce', '000', 'fff'] },
  },
  {
    code: 'ES',
    areaCode: 34,
    currency: 'EUR',
    language: 'es',
    name: 'España',
    phone: 'XXX XXX XXX',
    account: 22,
    flag: { rows: ['aa151b', 'f1bf00', 'f1bf00', 'aa151b'] },
  },
  {
    code: 'FI',
    areaCode: 358,
    currency: 'EUR',
    language: 'fi',
    name: 'Suomi',
    phone: 'XX XXX XXXX',
    account: 16,
    flag: { rows: ['fff'], cross: '003580' },
  },
  {
    code: 'FR',
    areaCode: 33,
    currency: 'EUR',
    language: 'fr',
    name: 'France',
    phone: 'X XX XX XX XX',
    account: 25,
    flag: { columns: ['0055a4', 'fff', 'ef4135'] },
  },
  {
    code: 'HU',
    areaCode: 36,
    currency: 'HUF',
    language: 'hu',
    name: 'Magyarország',
    phone: 'XX XXX XXXX',
    account: 26,
    flag: { rows: ['cd2a3e', 'fff', '436f4d'] },
  },
  {
    code: 'IE',
    areaCode: 353,
    currency: 'EUR',
    language: 'en',
    name: 'Ireland',
    phone: 'XX XXX XXXX',
    account: 20,
    flag: { columns: ['169b62', 'fff', 'ff883e'] },
  },
  {
    code: 'IT',
    areaCode: 39,
    currency: 'EUR',
    language: 'it',
    name: 'Italia',
    phone: 'XXX XXX XXXX',
    account: 25,
    flag: { columns: ['009246', 'fff', 'ce2b37'] },
  },
  {
    code: 'LT',
    areaCode: 370,
    currency: 'EUR',
    language: 'lt',
    name: 'Lietuva',
    phone: 'XXX XXXXX',
    account: 18,
    flag: { rows: ['fdb913', '006a44', 'c1272d'] },
  },
  {
    code: 'LV',
    areaCode: 371,
    currency: 'EUR',
    language: 'lv',
    name: 'Latvija',
    phone: 'XX XXX XXX',
    account: 19,
    flag: { rows: ['9e3039', '9e3039', 'fff', '9e3039', '9e3039'] },
  },
  {
    code: 'NL',
    areaCode: 31,
    currency: 'EUR',
    language: 'nl',
    name: 'Nederland',
    phone: 'X XXXXXXXX',
    account: 16,
    flag: { rows: ['ae1c28', 'fff', '21468b'] },
  },
  {
    code: 'NO',
    areaCode: 47,
    currency: 'NOK',
    language: 'no',
    name: 'Norge',
    phone: 'XXX XX XXX',
    account: 13,
    flag: { rows: ['ba0c2f'], cross: 'fff', innerCross: '00205b' },
  },
  {
    code: 'RO',
    areaCode: 40,
    currency: 'RON',
    language: 'ro',
    name: 'România',
    phone: 'XXX XXX XXX',
    account: 22,
    flag: { columns: ['002b7f', 'fcd116', 'ce1126'] },
  },
  {
    code: 'SE',
    areaCode: 46,
    currency: 'SEK',
    language: 'sv',
    name: 'Sverige',
    phone: 'XX XXX XX XX',
    account: 22,
    flag: { rows: ['006aa7'], cross: 'fecc02' },
  },
  {
    code: 'UA',
    areaCode: 380,
    currency: 'UAH',
    language: 'uk',
    name: 'Україна',
    phone: 'XX XXX XX XX',
    account: 27,
    flag: { rows: ['0057b7', 'ffd700'] },
  },
];

/** A number as a contact list holds it, with the area code: without one it is a number of the reader's country. */
export function fullPhone(typed: string | null | undefined, reader: { mobilePhone: string }): string {
  // A leading "00" goes once the other characters are gone, so "+48 700 800 900" and "0048 700 800
  // 900" both become 48700800900. Null and undefined count as empty text.
  const digits = (typed ?? '').replace(/\D/g, '').replace(/^00/, '');
  // The reader's own number tells their country. If it starts with no area code of the table,
  // `area` is empty and the digits come back as they are.
  const area = String(
    COUNTRIES.find(({ areaCode }) => reader.mobilePhone.startsWith(`${areaCode}`))?.areaCode ?? '',
  );
  // Length alone decides. For the reader 48700800900 a number without area code has 11 - 2 = 9
  // digits, so "700 800 900" becomes 48700800900, while 11 digits stay as typed. A number of
  // another length is taken to have its area code already.
  return digits.length === reader.mobilePhone.length - area.length ? area + digits : digits;
}

/** "XX XXXX XXXX ...": check digits, then groups of four. */
const accountMask = (length: number) => `XX ${'X'.repeat(length - 2).replace(/X{4}(?=X)/g, '$& ')}`;

/**
 * Both the phone mask and the account length are needed; a country that lacks one, like Estonia,
 * gets no validators at all. Poland's "XXX-XXX-XXX" gives a length of 9, since only the X count,
 * and its 26 account digits become "XX" and six groups of four.
 */
const validators = ({ phone, account }: Country) =>
  phone && account
    ? {
        mobilePhoneLength: phone.replace(/[^X]/g, '').length,
        mobilePhoneMask: phone,
        accountNumberLength: account,
        accountNumberMask: accountMask(account),
      }
    : undefined;

/** The directory of countries and area codes, which the app asks for before anybody logs in. */
export function countries({ service, app }: Operator) {
  const { key } = service('service');

  // `address` goes in front of the flag paths, so the links are complete for whoever reads the
  // list.
  const list = (address: string, language: string | undefined) => {
    // Takes the first two letters of the Accept-Language header: "en-GB,en;q=0.9" gives "en". A
    // missing header, or one that doesn't start with two small letters, such as "*", falls back to
    // Polish.
    const names = new Intl.DisplayNames([/^[a-z]{2}/.exec(language ?? '')?.[0] ?? 'pl'], { type: 'region' });
    // `map` keeps the order of the table, which makes the ids the same in every language.
    return COUNTRIES.map((country, index) => ({
      id: index + 1,
      areacode: String(country.areaCode),
      country_code: country.code,
      monetary_unit: country.currency,
      flag_url: `${address}/operator/flags/${country.code.toLowerCase()}.png`,
      name: names.of(country.code),
      origin_name: country.name,
      validators: validators(country),
      login_mode: country.loginMode ?? 'sms',
      lang_code: country.language,
      default_mobile: country.code === 'PL' ? 1 : 0,
    }));
  };

  // Both paths give the same answer, so a change to the list reaches both.
  for (const path of ['/service/countries/index', '/service/countries/areacodes'])
    key(path, anything, ({ context }) => ({
      data: list(origin(context), context.req.header('Accept-Language')),
    }));

  // The pattern lets through just two small letters and ".png", which is how the list writes
  // `flag_url`.
  app.get('/operator/flags/:file{[a-z]{2}\\.png}', (context) => {
    const code = context.req.param('file').slice(0, 2).toUpperCase();
    // Two letters that fit the pattern but aren't in the table, as in "xx.png", end as not found.
    const country = COUNTRIES.find((one) => one.code === code);
    if (!country) return context.notFound();
    return pngResponse(drawFlag(country.flag));
  });
}
