import keys from '../../src/i18n/rules/keys.json';
import rules from '../../src/i18n/rules/texts.json';
import { format, type Text, type Texts } from './files';
import { keysOf, rulesOf, table } from './languages';

const plain = (text: Text | undefined) => (Array.isArray(text) ? text.join('\n') : (text ?? ''));
const list = (values: string[]) => [...values].sort().join(', ');
const groups = (text: string, expression: RegExp) =>
  Array.from(text.matchAll(expression), (match) => match[1]);

const PLACEHOLDER = /%\{(\w+)\}/g;
const SETTING = /\{\{(\w+)\}\}/g;
const LINK = /<a href="%\{(\w+)\}">[^<>\n]+<\/a>/g;
const MARKS: Record<string, string> = { '？': '?', '؟': '?', '（': '(', '）': ')', '：': ':', '！': '!' };

export const isWritten = (text: Text) => !String(plain(text)).startsWith('?');

/** The numbers of a text, whichever way the language writes thousands, decimals and hours. */
const figures = (text: string) =>
  list(
    Array.from(
      text.replace(/(\d)[ \u00a0\u202f.,](?=\d{3}(?!\d))/g, '$1').matchAll(/\d+(?:[.,:]\d+)*/g),
      ([number]) => number.replace(/[,:]/g, '.'),
    ),
  );

/** Question marks, brackets and line breaks: they tell a row that slipped into the place of another. */
const shape = (text: string) => text.replace(/[^?()\n]/g, '').replaceAll('\n', '¶');

/** Where the English text breaks a line, others may go on. */
const inOneLine = (text: string) => text.replaceAll('\n', ' ');

const isLong = (text: string) => text.length > 15 || text.split(' ').length > 2;

/** What is wrong with one text, told by the rules of its key and language and by the English and Polish texts. */
function* textFaults(
  code: string,
  key: string,
  value: Text,
  english: Text | undefined,
  polish: Text | undefined,
): Generator<string> {
  const language = rulesOf(code);
  const length = table<number>(rules.lists)[key];
  const items = Array.isArray(value) ? value : [value];
  if (Array.isArray(value) !== Boolean(length) || (length && items.length !== length)) {
    yield length ? `should be a list of ${length} texts` : 'should be one text';
    return;
  }
  if (items.some((item) => typeof item !== 'string' || !item.trim())) {
    yield 'is empty';
    return;
  }

  const marks = { ...MARKS, ...language.marks };
  const text = Array.from(plain(value), (character) => marks[character] ?? character).join('');
  const model = plain(english);
  const isOwn = keys.includes(key);
  const isListedCopy = Boolean(language.copies?.includes(key));

  const placeholders = isOwn ? table<string[]>(rules.placeholders)[key] : groups(model, PLACEHOLDER);
  if (list(groups(text, PLACEHOLDER)) !== list(placeholders ?? []))
    yield `should have the placeholders: ${list(placeholders ?? []) || 'none'}`;
  const settings = table<string[]>(rules.settings)[key] ?? [];
  if (list(groups(text, SETTING)) !== list(settings))
    yield `should have the settings: ${list(settings) || 'none'}`;
  if (/[{}｛｝％]/.test(text.replace(PLACEHOLDER, '').replace(SETTING, '')))
    yield 'has a damaged placeholder';

  const links = table<string[]>(rules.links)[key] ?? [];
  if (groups(text, LINK).join() !== links.join()) yield `should link to: ${links.join(', ') || 'nothing'}`;
  if (/[<>]/.test(text.replace(LINK, ''))) yield 'has markup that is no link';

  const edge = table<string>({ ...rules.edgeSpaces, ...language.edgeSpaces })[key];
  if (text !== (edge === 'start' ? ' ' : '') + text.trim() + (edge === 'end' ? ' ' : ''))
    yield edge ? `should have one space at the ${edge}` : 'has a space at the edge';
  if (/ {2}| \n|\n /.test(text)) yield 'has a needless space';

  if (rules.screenAddsEnding.includes(key) && /[:.!…。۔।]$/.test(text))
    yield 'ends with a mark that the screen adds';
  for (const [ending, endingKeys] of Object.entries(rules.endings))
    if (endingKeys.includes(key) && !text.trimEnd().endsWith(ending)) yield `should end with ${ending}`;
  for (const [beginning, beginningKeys] of Object.entries(rules.beginnings))
    if (beginningKeys.includes(key) && !text.startsWith(beginning)) yield `should begin with "${beginning}"`;
  if (rules.capitals.includes(key) && text !== text.toUpperCase()) yield 'should be in capitals';

  if (!language.figures?.includes(key) && figures(text) !== figures(model))
    yield `has other numbers than the English text: ${figures(text) || 'none'} for ${figures(model) || 'none'}`;
  if (!language.shape?.includes(key) && ![shape(model), shape(inOneLine(model))].includes(shape(text)))
    yield 'has other question marks, brackets or lines than the English text';
  for (const name of rules.names)
    if (model.includes(name) && !text.includes((!isListedCopy && language.names?.[name]) || name))
      yield `should name ${name}`;

  const isTextOf = (other: string) => inOneLine(text) === inOneLine(other);
  const copied =
    (code !== 'en' && isTextOf(model)) || (!['en', 'pl'].includes(code) && isTextOf(plain(polish)));
  if (copied && isLong(text) && !isListedCopy) yield 'is the text of another language';
  if (!copied && isListedCopy) yield 'should be the English or Polish text';
  if (language.letters && !isListedCopy) {
    const alphabet = new RegExp(`^(?:${language.letters})*$`, 'iu');
    const known = [...rules.names, ...rules.foreignWords, ...(language.foreignWords ?? [])];
    const words = text
      .replace(PLACEHOLDER, '')
      .replace(SETTING, '')
      .replace(/<[^>]*>/g, '')
      .match(/\p{L}+/gu);
    for (const word of words ?? [])
      if (!alphabet.test(word) && !known.includes(word)) yield `has a word of another language: ${word}`;
  }
  const never = language.never && new RegExp(language.never, 'u').exec(text);
  if (never) yield `should not have: ${never[0]}`;

  if (text !== text.normalize('NFC')) yield 'has letters that are put together from parts';
  const invisible =
    text.match(/(?! )[\p{Cf}\p{Zs}\p{Cc}]/gu)?.filter((character) => character !== '\n') ?? [];
  const isNoBreakRight = language.noBreakSpaces?.includes(key)
    ? invisible.join('') === '\u00a0'
    : !invisible.length;
  if (!isNoBreakRight) yield 'has other invisible characters than listed';

  const quoted = language.texts?.[key];
  if (quoted !== undefined && text !== quoted) yield `should be: ${quoted}`;
}

/** Which keys a file holds. The source shows doubled keys, which parsing hides. */
function* keyFaults(source: string, texts: Texts, expected: string[]): Generator<[string, string]> {
  const held = groups(source, /^ {2}"((?:[^"\\]|\\.)*)":/gm);
  for (const key of new Set(held.filter((each, index) => held.indexOf(each) !== index)))
    yield [key, 'stands there twice'];
  for (const key of expected) if (!Object.hasOwn(texts, key)) yield [key, 'is missing'];
  for (const key of Object.keys(texts)) if (!expected.includes(key)) yield [key, 'is no key'];
}

/** All languages share one order, and one way of writing the file, so that changes are easy to compare. */
function* orderFaults(source: string, texts: Texts): Generator<[string, string]> {
  const inOrder = keys.filter((key) => Object.hasOwn(texts, key));
  const misplaced = Object.keys(texts).find((key, index) => key !== inOrder[index]);
  if (misplaced) yield [misplaced, 'is out of the shared order'];
  else if (source !== format(texts)) yield ['', 'the file is not written as "put" writes it'];
}

export interface References {
  en: Texts;
  pl: Texts;
}

/** Everything that is wrong in a language's file, one line each. Texts that aren't written yet are left out. */
export function validate(code: string, source: string, { en, pl }: References): string[] {
  const language = rulesOf(code);
  const texts: Texts = JSON.parse(source);
  const faults = [...keyFaults(source, texts, keysOf(code)), ...orderFaults(source, texts)];
  const written = Object.keys(texts).filter((key) => isWritten(texts[key]));
  for (const key of written)
    for (const fault of textFaults(code, key, texts[key], en[key], pl[key])) faults.push([key, fault]);

  for (const group of rules.different) {
    const seen = new Map<string, string>();
    for (const key of group.filter((each) => written.includes(each))) {
      const text = plain(texts[key]).toLowerCase();
      const twin = seen.get(text);
      if (twin) faults.push([key, `says the same as ${twin}`]);
      seen.set(text, key);
    }
  }
  for (const [first, second] of language.equal ?? [])
    if (texts[first] !== texts[second]) faults.push([second, `should say the same as ${first}`]);
  return faults.map(([key, fault]) => `${key || code}: ${fault}`);
}

/** The same for the texts that stand beside the shared list. */
export function validateMore(code: string, source: string, english: Texts): string[] {
  const texts: Texts = JSON.parse(source);
  const faults = [...keyFaults(source, texts, Object.keys(english))];
  for (const key of Object.keys(texts))
    for (const fault of textFaults(code, key, texts[key], english[key], undefined)) faults.push([key, fault]);
  return faults.map(([key, fault]) => `${key || code}: ${fault}`);
}
