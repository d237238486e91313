import keys from '../../src/i18n/rules/keys.json';
import rules from '../../src/i18n/rules/languages.json';
import { format, languages, moreLanguages, readMore, readNotes, readSource, type Texts } from './files';
import { type References, validate, validateMore } from './validate';

const references: References = { en: JSON.parse(readSource('en')), pl: JSON.parse(readSource('pl')) };
const { en, pl } = references;

test.each(languages)('the texts of "%s" are as all languages need them', (code) => {
  expect(validate(code, readSource(code), references)).toEqual([]);
});

test.each(moreLanguages)('the later texts of "%s" are as all languages need them', (code) => {
  expect(validateMore(code, readMore(code), JSON.parse(readMore('en')))).toEqual([]);
});

test('translators have a short note on every text', () => {
  const notes: Record<string, string> = JSON.parse(readNotes());
  expect(Object.keys(notes)).toEqual([...keys, ...Object.keys(JSON.parse(readMore('en')))]);
  expect(Object.values(notes).filter((note) => !note || note.split(' ').length > 10)).toEqual([]);
});

test.each<[string, Texts, string]>([
  ['a text that is a list', { above: ['powyżej'] }, 'above: should be one text'],
  [
    'a list that lost an item',
    { user_security_text__point_1__list: pl.user_security_text__point_1__list.slice(1) as string[] },
    'user_security_text__point_1__list: should be a list of 7 texts',
  ],
  ['an empty text', { above: ' ' }, 'above: is empty'],
  ['a number in place of a text', { above: 5 as never }, 'above: is empty'],
  [
    'a translated placeholder',
    { personalized_greeting: 'Cześć, %{imię}! Wpisz PIN' },
    'personalized_greeting: should have the placeholders: name',
  ],
  [
    'a damaged placeholder',
    { personalized_greeting: 'Cześć, %{name}! Wpisz PIN od % {name}' },
    'personalized_greeting: has a damaged placeholder',
  ],
  [
    'an address written out',
    { dovrin_permission: 'Administratorem danych jest Brellum, ul. Twirlo 1' },
    'dovrin_permission: should have the settings: companyAddress',
  ],
  [
    'swapped links',
    {
      introduce__agreement__required: String(pl.introduce__agreement__required)
        .replace('regulationUrl', 'other')
        .replace('processingData', 'regulationUrl')
        .replace('other', 'processingData'),
    },
    'introduce__agreement__required: should link to: regulationUrl, processingData',
  ],
  ['markup', { above: '<b>powyżej</b>' }, 'above: has markup that is no link'],
  [
    'a lost space',
    { account_verify__tries_01: String(pl.account_verify__tries_01).trim() },
    'account_verify__tries_01: should have one space at the end',
  ],
  ['a space too many', { above: 'powyżej ' }, 'above: has a space at the edge'],
  ['a colon that the screen adds', { title: 'Tytuł:' }, 'title: ends with a mark that the screen adds'],
  [
    'the same in another script',
    { wrong_pin: 'Zły PIN。' },
    'wrong_pin: ends with a mark that the screen adds',
  ],
  ['an ellipsis for full stops', { select: 'Wybierz…' }, 'select: should end with ...'],
  [
    'a wrong amount',
    { account_verify__info__verify02: 'i otrzymaj 100 zł!' },
    'account_verify__info__verify02: has other numbers than the English text: 100 for 10',
  ],
  [
    'a row that slipped',
    { account_recovery__blocked: 'Zmieniłeś\u00a0numer?' },
    'account_recovery__blocked: has other question marks, brackets or lines than the English text',
  ],
  ['opposite actions with one name', { reject: pl.accept }, 'reject: says the same as accept'],
  [
    'one thing with two names',
    { category__pets: 'Pupile' },
    'category__pets: should say the same as category__animals',
  ],
  ['a translated company name', { tariff__plans: 'Plany Zelwora' }, 'tariff__plans: should name Zelvora'],
  [
    'an English text',
    { error__general: en.error__general },
    'error__general: is the text of another language',
  ],
  ['a foreign letter', { above: 'vyše' }, 'above: has a word of another language: vyše'],
  ['curly quotation marks', { above: '„powyżej”' }, 'above: should not have: „'],
  [
    'letters put together from parts',
    { above: 'powyz\u0307ej' },
    'above: has letters that are put together from parts',
  ],
  ['an invisible character', { above: 'po\u00adwyżej' }, 'above: has other invisible characters than listed'],
  ['a stated text that drifted', { balance: 'Stan konta' }, 'balance: should be: Saldo'],
])('finds %s', (_, change, fault) => {
  expect(validate('pl', format({ ...pl, ...change }), references)).toContain(fault);
});

test.each<[string, (source: string) => string, string]>([
  ['a missing key', (source) => source.replace(/ {2}"back": .*\n/, ''), 'back: is missing'],
  ['a misspelt key', (source) => source.replace('"back":', '"bakc":'), 'bakc: is no key'],
  ['a doubled key', (source) => source.replace(/( {2}"back": .*\n)/, '$1$1'), 'back: stands there twice'],
  [
    'a changed order',
    (source) => source.replace(/( {2}"back": .*\n)(.*\n)/, '$2$1'),
    'balance: is out of the shared order',
  ],
])('finds %s', (_, damage, fault) => {
  expect(validate('pl', damage(readSource('pl')), references)).toContain(fault);
});

test('counts a text that is not written yet as no fault', () => {
  expect(validate('pl', format({ ...pl, above: '?above' }), references)).toEqual([]);
});

test('lets a language hold the English texts that are listed for it, in one line too', () => {
  const copies = ['account_verify__info__use_2', 'agreement__general__04'];
  const russian = { letters: '[а-яё]', names: { Brellum: 'Бреллум' }, copies };
  Object.assign(rules, { xx: russian });
  const held = Object.fromEntries(copies.map((key) => [key, String(en[key]).replaceAll('\n', ' ')]));
  const faults = validate('xx', format(held), references);
  expect(faults.filter((fault) => !fault.endsWith('is missing'))).toEqual([]);
});

test('finds Polish texts in a third language', () => {
  const fault = 'error__general: is the text of another language';
  expect(validate('de', readSource('pl'), references)).toContain(fault);
});
