/*
 * Checks text lookup from the choice of a language to the finished string. Small dictionaries
 * replace the real ones for each language, while the shared texts and country names still come
 * from the app. The chosen language is state of the module, so each group sets its own before its
 * tests, and the tables at the end set one per row.
 */
import {
  capitals,
  getCurrentLanguage,
  isTranslation,
  languageTag,
  setLanguage,
  type TextKey,
  t,
  tLabel,
  tList,
  tValue,
} from '#/i18n';
import { replaceTexts } from '#/test/loadTexts';

const key = (name: string) => name as TextKey;

// Greek and Turkish can be empty, as their tests need only the language's tag. Telugu lacks
// "above" so that the Polish text shows through.
replaceTexts({
  pl: {
    above: 'powyżej',
    category__food: 'Jedzenie',
    personalized_greeting: 'Cześć, %{name}! Wpisz PIN od %{name}',
    remove_account_text: 'Napisz na adres {{accountRemovalEmail}}.',
    user_security_text__point_1__list: ['Raz', 'Dwa'],
    want_change_country: 'Chcesz zmienić kraj?',
  },
  en: { above: 'above' },
  jp: { above: '以上' },
  no: { above: 'over' },
  el: {},
  tr: {},
  te: { category__food: 'ఆహారం' },
  zhcn: { above: '以上' },
});

describe('a text of the shown language', () => {
  beforeAll(() => setLanguage('te'));

  test.each([
    ['its own text', 'category__food', 'ఆహారం'],
    ['the Polish text where it has none', 'above', 'powyżej'],
    ['the shared text before the Polish one', 'want_change_country', 'Do you want to change the country?'],
    ['a country', 'burkina_faso', 'Burkina_Faso'],
    ['the key itself where nobody has a text', 'Talvek', 'Talvek'],
    ['nothing that every object has', 'constructor', 'constructor'],
  ])('is %s', (_, name, text) => {
    expect(t(key(name))).toBe(text);
  });

  test('tells labels that are keys from those that are words', () => {
    // "poland" comes from the shared country names. "Above" fails because keys are matched by
    // case, and "constructor" because only the dictionary's own keys count.
    expect(['above', 'poland', 'constructor', 'Above'].filter(isTranslation)).toEqual(['above', 'poland']);
    expect([tLabel('above'), tLabel('Parking')]).toEqual(['powyżej', 'Parking']);
    expect([tValue('category__', 'food'), tValue('category__', 'Food')]).toEqual(['ఆహారం', 'Food']);
  });
});

describe('a filled text', () => {
  beforeAll(() => setLanguage('pl'));

  // "$&" and "$'" have a meaning in a replacement string, so they come out unchanged only because
  // fill passes a function. "%{name}" stays because filled text isn't searched again.
  test.each(['$&', "$'", '%{name}', ''])('shows the value "%s" as it is', (name) => {
    expect(t('personalized_greeting', { name })).toBe(`Cześć, ${name}! Wpisz PIN od ${name}`);
  });

  test('keeps marks that nobody fills, and carries the contact data', () => {
    expect(t('personalized_greeting', { limit: 1 })).toContain('%{name}');
    expect(t('remove_account_text')).toMatch(/^Napisz na adres [^{}\s]+@[^{}\s]+\.$/);
  });

  test('can be a list', () => {
    expect(tList('user_security_text__point_1__list')).toEqual(['Raz', 'Dwa']);
  });
});

// The columns are the phone's tag, the two letters for servers and the tag for others. "zhcn" is
// found whole, then cut to "zh", while "nb-NO" is reduced to "nb" and renamed "no".
test.each([
  ['ja-JP', 'jp', 'ja'],
  ['nb-NO', 'no', 'no'],
  ['nn', 'no', 'no'],
  ['zhcn', 'zh', 'zh-CN'],
  ['en_GB', 'en', 'en'],
  ['EN', 'en', 'en'],
  ['xx-YY', 'pl', 'pl'],
  [undefined, 'pl', 'pl'],
])('a phone in "%s" gets "%s", which others call "%s"', async (tag, language, name) => {
  await setLanguage(tag);
  expect([getCurrentLanguage(), languageTag()]).toEqual([language, name]);
});

test.each([
  ['tr', 'Giriş yap', 'GİRİŞ YAP'],
  ['el', 'Σύνδεση', 'ΣΥΝΔΕΣΗ'],
  ['jp', 'PINを', 'PINを'],
])('capitals follow the rules of the language: %s', async (language, text, written) => {
  await setLanguage(language);
  // Turkish turns "i" into a dotted capital and Greek drops the accent; without the tag neither
  // would be certain.
  expect(capitals(text)).toBe(written);
});
