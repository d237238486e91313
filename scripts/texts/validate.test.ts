/*
 * Tests the checks of the texts from two sides: the files that readSources reads must pass, and
 * small sets of texts made up here must show a certain fault or none. The made-up sets mostly go
 * through faultsOf, which writes them as files with sourcesOf and drops what validate says of
 * whole files. Tests of missing keys and of order call validate directly, because there the files
 * matter.
 */
import { readJson, readSources, type Texts, textsOf } from './files';
import { awaiting, codes, english, type Language, polish, rows, rulesOf, sourcesOf } from './languages';
import { validate } from './validate';

/** The faults of a few texts of a language, without the numbers of their rows. */
function faultsOf(code: string, texts: Texts, more: Partial<Language> = {}) {
  // The pairs in equal are emptied, because a set with just one text of a pair would differ from
  // its absent twin and add a fault. What a test passes in more comes last, so it wins.
  const language = { ...rulesOf(code), equal: [], ...more };
  // Faults of texts begin with a row number, as in "0 above: is not written", and faults of files
  // with a folder. A set of one or two texts lacks nearly all rows, so only the numbered faults
  // are kept.
  return validate(code, language, sourcesOf(language, texts))
    .filter((fault) => /^\d/.test(fault))
    .map((fault) => fault.replace(/^\d+ /, ''))
    .join('\n');
}

test.each(codes)('the texts of "%s" are as all languages need them', (code) => {
  expect(validate(code, rulesOf(code), readSources(code))).toEqual([]);
});

test('translators have a short note on every text', () => {
  const notes: Record<string, string> = readJson('.', 'notes');
  // Lists are equal only in the same order, so the notes must follow the rows, with no key missing
  // or added.
  expect(Object.keys(notes)).toEqual(rows);
  // Ten words still pass and eleven don't. Words are counted by single spaces, so a double space
  // counts as one more.
  expect(Object.values(notes).filter((note) => !note || note.split(' ').length > 10)).toEqual([]);
});

/**
 * The passing name "other" keeps the two apart. Without it the second step would leave
 * regulationUrl in both places, and the third could not tell which one to turn back.
 */
const swappedLinks = String(polish.introduce__agreement__required)
  .replace('regulationUrl', 'other')
  .replace('processingData', 'regulationUrl')
  .replace('other', 'processingData');

// Each row gives a title, a language, the texts and a part of the expected message. A part is
// enough, because one slip may break several rules and the others don't matter here.
test.each<[string, string, Texts, string]>([
  ['a text that is a list', 'pl', { above: ['powyżej'] }, 'above: should be one text'],
  ['a list that lost an item', 'pl', { user_security_text__point_1__list: ['Raz'] }, 'a list of 7 texts'],
  ['an empty text', 'pl', { above: ' ' }, 'above: is not written'],
  ['a number in place of a text', 'pl', { above: 5 as never }, 'above: is not written'],
  ['an unwritten later text', 'pl', { more__clear: '?more__clear' }, 'more__clear: is not written'],
  ['a translated placeholder', 'pl', { personalized_greeting: 'Cześć, %{imię}!' }, 'the placeholders: name'],
  ['a lost placeholder in a later text', 'de', { more__step: 'Schritt %{number}' }, 'count, number'],
  ['a damaged placeholder', 'pl', { personalized_greeting: '%{name} od % {name}' }, 'a damaged placeholder'],
  ['an address written out', 'pl', { dovrin_permission: 'Brellum, ul. Długa 1' }, 'settings: companyAddress'],
  [
    'swapped links',
    'pl',
    { introduce__agreement__required: swappedLinks },
    'to: regulationUrl, processingData',
  ],
  ['markup', 'pl', { above: '<b>powyżej</b>' }, 'has markup that is no link'],
  ['a lost space', 'pl', { account_verify__tries_01: 'Spróbuj za' }, 'should have one space at the end'],
  ['a space too many', 'pl', { above: 'powyżej ' }, 'has a space at the edge'],
  ['a colon that the screen adds', 'pl', { title: 'Tytuł:' }, 'ends with a mark that the screen adds'],
  [
    'the same in another script',
    'zh',
    { wrong_pin: 'PIN 码错误。' },
    'ends with a mark that the screen adds',
  ],
  ['an ellipsis that a screen would leave', 'zh', { select: '选择……' }, 'should end with the ASCII mark'],
  [
    'an amount that a screen would not find',
    'zh',
    { affiliate__promo__checkout_v2: '得%{amount} PLN' },
    'between spaces',
  ],
  ['a wrong amount', 'de', { account_verify__info__verify02: 'und 100 PLN erhalten!' }, '100 for 10'],
  ['an amount from nowhere', 'de', { above: 'über 500' }, '500 for none'],
  [
    'a question that is none',
    'de',
    { account_recovery__forgot_pin: 'PIN vergessen' },
    'should be a question',
  ],
  ['an open bracket', 'de', { above: 'über (mehr' }, 'has a bracket without its twin'],
  [
    'opposite actions with one name',
    'pl',
    { accept: polish.accept, reject: polish.accept },
    'the same as accept',
  ],
  ['a translated company name', 'pl', { tariff__plans: 'Plany Zelwora' }, 'should name Zelvora'],
  ['one operator for another', 'de', { account_top_up__dotpay: 'Mit PayPal aufladen' }, 'should name Dotpay'],
  ['an operator from nowhere', 'de', { pay_request: 'Mit PayPal zahlen' }, 'should not name PayPal'],
  [
    'an amount in the money of home',
    'uk',
    { account_verify__info__verify02: 'і 10 гривень!' },
    'should name PLN',
  ],
  ['a currency from nowhere', 'is', { amount_total: 'Heildarupphæð kr' }, 'another currency than PLN: kr'],
  ['an English text', 'pl', { error__general: english.error__general }, 'is the text of another language'],
  ['a Polish text', 'de', { error__general: polish.error__general }, 'is the text of another language'],
  ['a foreign letter', 'pl', { above: 'vyše' }, 'a word of another language: vyše'],
  ['another script', 'hi', { above: 'ऊपर উপরে' }, 'a word of another language: উপরে'],
  ['an English word in another script', 'uk', { receivers_history: 'Історія recipients' }, ': recipients'],
  ['a Latin twin of a letter', 'uk', { above: 'бiльше' }, 'a word of another language: i'],
  ['the digits of a script', 'bn', { above: 'উপরে ৫' }, 'should have the digits 0 to 9'],
  ['what a language never writes', 'pl', { above: '„powyżej”' }, 'should not have: „'],
  ['foreign quotation marks', 'de', { above: '«über»' }, 'for the quotation marks „“'],
  ['letters put together from parts', 'pl', { above: 'powyz\u0307ej' }, 'put together from parts'],
  ['an invisible character', 'pl', { above: 'po\u00adwyżej' }, 'an invisible character: \\u00ad'],
  ['a settled text that drifted', 'pl', { balance: 'Stan konta' }, 'should be: "Saldo"'],
  ['a translation of a text held in English', 'de', { company_data: 'Firmendaten' }, "Company's data"],
  ['a text that lost what it must hold', 'sk', { category__payments_other: 'Platby - iné' }, 'hold " – "'],
])('finds %s', (_, code, texts, fault) => {
  expect(faultsOf(code, texts)).toContain(fault);
});

test('finds one thing with two names', () => {
  const texts = { category__animals: 'Zwierzęta', category__pets: 'Pupile' };
  // The second key of a pair is the one blamed: category__pets has to follow category__animals.
  expect(faultsOf('pl', texts, { equal: [Object.keys(texts)] })).toContain('the same as category__animals');
});

// Each of these texts comes close to a fault but is right in its language. They must give no fault
// of a text or a pair at all, so a check that became too strict shows here.
test.each<[string, string, Texts]>([
  [
    'texts held in English',
    'de',
    { account_verify__info__use_2: String(english.account_verify__info__use_2).replace('\n', ' ') },
  ],
  ['the space before a count', 'de', { account_recovery__remaining: 'Falsche Daten, Versuche übrig: ' }],
  ['brackets of its own', 'de', { interest: 'Zinsen (nominal)' }],
  ['an abbreviated label', 'de', { contract_number: 'Vertragsnr.' }],
  ['numbers for words', 'zh', { budget__april_short: '4月', daily_limit: '1日限额' }],
  ['tens of thousands', 'zh', { personal_data__monthly_turnover_04: '超过 2万 PLN' }],
  ['its own ellipsis', 'zh', { find_contact: '查找联系人……' }],
  ['its own hours', 'fr', { account_top_up__personal_account_top_up_info: 'Entre 12h30 et 20h30.' }],
  ['its own question mark', 'el', { account_recovery__forgot_pin: 'Ξεχάσατε το PIN;' }],
  ['its own invisible sign', 'te', { chat_ai_5_desc: 'm15, D1 సెంటిమెంట్\u200cను' }],
  ['a name in its letters', 'ru', { account_top_up__dotpay: 'Пополнить через Дотпей' }],
  ['an ending on a Latin name', 'ko', { pay_with_paypal: 'PayPal로 결제' }],
])('lets a language have %s', (_, code, texts) => {
  expect(faultsOf(code, texts)).toBe('');
});

test('an exception excuses one key from one check', () => {
  const texts = { up_to_5_mins: 'Bis zu fünf Minuten (', credit_card__number_16: 'Kartennummer' };
  const faults = faultsOf('de', texts, { except: { numbers: ['up_to_5_mins'] } });
  // The first text writes five as a word and leaves a bracket open. Its excuse silences numbers
  // but not marks, and the other key is still held to numbers. Faults come in the order of the
  // rows, not of the object, so credit_card__number_16 is first.
  expect(faults.split('\n')).toEqual([
    expect.stringMatching(/^credit_card__number_16: .* \[numbers]$/),
    expect.stringMatching(/^up_to_5_mins: .* \[marks]$/),
  ]);
});

// The damage is done to the written file, since an object can't hold a key twice. The patterns
// count on one key a line, indented by two spaces; one that matched nothing would leave the file
// whole and fail the test.
test.each<[string, (source: string) => string, string]>([
  ['a missing key', (source) => source.replace(/ {2}"back": .*\n/, ''), `missing: ${rows.indexOf('back')}`],
  ['a misspelt key', (source) => source.replace('"back":', '"bakc":'), 'should not have the keys: bakc'],
  ['a doubled key', (source) => source.replace(/( {2}"back": .*\n)/, '$1$1'), 'each key once'],
  ['a changed order', (source) => source.replace(/( {2}"back": .*\n)(.*\n)/, '$2$1'), 'in the shared order'],
])('finds %s', (_, damage, fault) => {
  const { dictionaries = '', more } = readSources('pl');
  expect(validate('pl', rulesOf('pl'), { dictionaries: damage(dictionaries), more }).join()).toContain(fault);
});

test('the later texts are missed, unless the language has only a few texts', () => {
  const { dictionaries, more } = readSources('pl');
  // Row 1700 is the first of the later texts. The last row is one less than the count, because
  // rows start at 0, and with no gap between them they make one range.
  const missed = `more: rows are missing: 1700-${rows.length - 1}`;
  expect(validate('pl', rulesOf('pl'), { dictionaries })).toEqual([missed]);
  const few = { letters: '\\p{L}', only: ['above'] };
  // All Polish texts go in, but only "above" may be written, or validate would complain of unknown
  // keys.
  const sources = sourcesOf(few, polish);
  expect(validate('pl', few, sources)).toEqual([]);
  expect(validate('pl', few, { ...sources, more })).toEqual([
    expect.stringContaining('more: should not have'),
  ]);
});

test('a text that awaits its translation is missed in English and Polish only', () => {
  // validate reads this same array at each call, so the entry counts at once for the calls below.
  awaiting.push('more__clear');
  const faultsWithout = (code: string) => {
    const { more__clear: _, ...texts } = textsOf(readSources(code));
    return validate(code, rulesOf(code), sourcesOf(rulesOf(code), texts));
  };
  expect([faultsWithout('de'), faultsWithout('pl')]).toEqual([
    [],
    [`more: rows are missing: ${rows.indexOf('more__clear')}`],
  ]);
  // Takes off the entry pushed above; left in, it would excuse the key in later tests too.
  awaiting.pop();
});
