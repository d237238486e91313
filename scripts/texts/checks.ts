/*
 * Judges one translated text by the shared rules, its language's rule file and the English and
 * Polish texts. Each check is a generator that yields a phrase for each fault it finds, so a good
 * text yields nothing and a bad one can show several faults at once. The checks of form are
 * exported as one function, those of wording by name, so that a key can be excused from one of
 * them. They share only remembered expressions and word sets, so their order doesn't matter.
 */
import rules from '../../src/i18n/rules/texts.json';
import { visible } from './files';
import { type Check, inOneLine, type Language, table } from './languages';

/** One text, or one item of a list, beside what it is measured by. */
interface Subject {
  code: string;
  language: Language;
  key: string;
  text: string;
  english: string;
  polish: string;
}
type Faults = (subject: Subject) => Generator<string>;

/**
 * Being global, it suits matchAll and replace, which start each text at its beginning. With test
 * or exec it would go on from where the last match ended.
 */
const PLACEHOLDER = /%\{(\w+)\}/g;
const SETTING = /\{\{(\w+)\}\}/g;
const LINK = /<a href="%\{(\w+)\}">[^<>\n]+<\/a>/g;
const MARKS: Record<string, string> = { '？': '?', '؟': '?', '（': '(', '）': ')', '：': ':', '！': '!' };
const FULL_STOP = /[.。۔।]$/;
/** Latin letters apart from all others, since some scripts join their endings to a Latin name. */
const WORD = /\p{sc=Latin}+|(?:(?!\p{sc=Latin})[\p{L}\p{M}])+/gu;

const list = (values: string[]) => [...values].sort().join(', ');
const groups = (text: string, expression: RegExp) =>
  Array.from(text.matchAll(expression), (match) => match[1]);

/** Each rule and each English text is asked for again and again. */
function remembered<Value>(make: (from: string) => Value) {
  const made = new Map<string, Value>();
  // The same object is handed out each time, so an expression made this way must not be global, or
  // its position would carry over to the next text.
  return (from: string) => made.get(from) ?? (made.set(from, make(from)).get(from) as Value);
}
const expression = remembered((source) => new RegExp(source, 'u'));
const alphabet = remembered((letters) => new RegExp(`^(?:${letters}|[ªºʼ])+$`, 'iu'));

const prose = (text: string) => text.replace(/<[^>]*>|%\{\w+\}|\{\{\w+\}\}/g, ' ');
const wordsOf = (text: string): string[] => prose(text).match(WORD) ?? [];
const smallWords = remembered((text) => new Set(wordsOf(text).map((word) => word.toLowerCase())));

/** What the screens rely on. No language is excused from it. */
export const formFaults: Faults = function* ({ language, key, text, english }) {
  // An entry in the rules replaces the English text as the measure, even an empty one. Sorting
  // frees the order but keeps the count: for "%{a} of %{b}" a text may name b first, but not a
  // twice.
  const placeholders = list(table<string[]>(rules.placeholders)[key] ?? groups(english, PLACEHOLDER));
  if (list(groups(text, PLACEHOLDER)) !== placeholders)
    yield `should have the placeholders: ${placeholders || 'none'}`;
  const settings = list(table<string[]>(rules.settings)[key] ?? []);
  if (list(groups(text, SETTING)) !== settings) yield `should have the settings: ${settings || 'none'}`;
  if (/[{}｛｝]/.test(text.replace(PLACEHOLDER, '').replace(SETTING, ''))) yield 'has a damaged placeholder';

  const links = table<string[]>(rules.links)[key] ?? [];
  // Links are compared unsorted, so unlike placeholders they must keep their order.
  if (groups(text, LINK).join() !== links.join()) yield `should link to: ${links.join(', ') || 'nothing'}`;
  if (/[<>]/.test(text.replace(LINK, ''))) yield 'has markup that is no link';

  // The text is rebuilt with the one space it may have: for "start", " zł" passes, while "zł" and
  // " zł " fail.
  const edge = table<string>(rules.edgeSpaces)[key];
  if (text !== (edge === 'start' ? ' ' : '') + text.trim() + (edge === 'end' ? ' ' : ''))
    yield edge ? `should have one space at the ${edge}` : 'has a space at the edge';
  if (/ {2}| \n|\n /.test(text)) yield 'has a needless space';
  if (text.includes('\\')) yield 'has a backslash';

  if (rules.plainEnding.includes(key) && !/(:|\.\.\.)$/.test(text))
    yield 'should end with the ASCII mark of the English text, which a screen takes off';
  if (rules.amountAsWord.includes(key) && !text.split(' ').includes('%{amount}'))
    yield 'should have %{amount} between spaces, for the screen to emphasise it';

  if (text !== text.normalize('NFC')) yield 'has letters that are put together from parts';
  for (const character of new Set(text.match(/(?![ \n])[\p{Cf}\p{Zs}\p{Cc}]/gu)))
    if (!language.invisible?.includes(character)) yield `has an invisible character: ${visible(character)}`;
};

const copy: Faults = function* ({ code, text, english, polish }) {
  // English is compared with nothing, Polish with English, other languages with both.
  const others = { en: [], pl: [english] }[code] ?? [english, polish];
  if (!others.some((other) => inOneLine(other) === inOneLine(text))) return;
  // A word or two are often the same in two languages, and so are names and abbreviations.
  const words = wordsOf(text).filter((word, index) => !index || word === word.toLowerCase());
  // "Open the Warsaw map" counts three words without the name, and is a fault. "Status" counts one
  // of six letters, and passes.
  if (words.length > 2 || words.join('').length > 20) yield 'is the text of another language';
};

const letters: Faults = function* ({ language, key, text, english, polish }) {
  const known = smallWords([...rules.foreignWords, ...(language.foreignWords ?? [])].join(' '));
  const isName = (word: string) => {
    const small = word.toLowerCase();
    // What English and Polish write alike is a name or a loanword. Polish may have bent it.
    const stem = small.slice(0, Math.max(4, small.length - 1));
    // The English text must have the whole word, the Polish one just its stem if the word is
    // longer than three letters: "terminal" is cut to "termina", which "terminalu" contains.
    const isShared =
      smallWords(english).has(small) &&
      (small.length > 3 ? polish.toLowerCase().includes(stem) : smallWords(polish).has(small));
    return isShared || /^[A-Z]{2,6}$|^z[łl]ot/.test(word) || known.has(small);
  };
  const strangers = wordsOf(text).filter((word) => !alphabet(language.letters).test(word) && !isName(word));
  if (strangers.length) yield `has a word of another language: ${[...new Set(strangers)].join(', ')}`;
  if (/(?![0-9])\p{Nd}/u.test(text)) yield 'should have the digits 0 to 9';
  const never = language.never && expression(language.never).exec(text);
  if (never) yield `should not have: ${never[0]}`;
  if ([...rules.capitals, ...(language.capitals ?? [])].includes(key) && text !== text.toUpperCase())
    yield 'should be in capitals';
};

const marks: Faults = function* ({ language, key, text: written, english, polish }) {
  // The language's own table goes before the shared one. The tests below then need one form of
  // each mark: "？" is read as "?" and "…" as three dots.
  const text = written
    .replace(/[^\p{L}\p{M} ]/gu, (mark) => language.marks?.[mark] ?? MARKS[mark] ?? mark)
    .replace(/…+/g, '...')
    .trimEnd();
  // A label may be an abbreviation with its full stop.
  const isLabel = rules.screenAddsColon.includes(key);
  // A label may end with one full stop, as "Tel." does, but not with two. Where the screen adds
  // the ending, one is already too many.
  if (
    (isLabel && /([:!。۔।]|\.\.)$/.test(text)) ||
    (rules.screenAddsEnding.includes(key) && /[:!.。۔।]$/.test(text))
  )
    yield 'ends with a mark that the screen adds';
  for (const [ending, keys] of Object.entries(rules.endings))
    if (keys.includes(key) && !(ending.endsWith(')') ? text.replace(FULL_STOP, '') : text).endsWith(ending))
      yield `should end with ${ending}`;
  for (const [beginning, keys] of Object.entries(rules.beginnings))
    if (keys.includes(key) && !text.startsWith(beginning)) yield `should begin with "${beginning}"`;

  if (english.includes('?') && polish.includes('?') && !text.includes('?')) yield 'should be a question';
  const count = (within: string, mark: string) => within.split(mark).length - 1;
  if (count(text, '(') !== count(text.replace(':)', ''), ')')) yield 'has a bracket without its twin';
  if (![0, count(english, '\n')].includes(count(text, '\n'))) yield 'has other lines than the English text';
  // Without `quotes` the comparison is with undefined, not false, so any quotation marks pass.
  const quote = text.match(/[„“”«»「」]/g)?.find((each) => language.quotes?.includes(each) === false);
  if (quote) yield `has ${quote} for the quotation marks ${language.quotes}`;
};

/** The runs of digits, whichever way the language writes thousands, decimals and hours. */
const figures = (text: string): string[] =>
  text
    .replace(/(\d)[ \u00a0\u202f.,](?=\d{3}(?!\d))/g, '$1')
    .replace(/(\d) ?[万만]/g, (_, digit) => `${digit}0000`)
    .match(/\d+/g) ?? [];

const numbers: Faults = function* ({ text, english }) {
  const [own, model] = [figures(text), figures(english)];
  // Some languages write "daily", "April" and "once" with a number.
  const isAdded = (number: string) => !model.includes(number) && Number(number) > 12;
  // "1 000,50" and "1,000.50" both give 1000 and 50, so they agree. A figure that English lacks is
  // accepted up to 12: "daily" may bring a 1, but not a 24.
  if (model.some((number) => !own.includes(number)) || own.some(isAdded))
    yield `has other numbers than the English text: ${own.join(', ') || 'none'} for ${model.join(', ') || 'none'}`;
};

const isNamed = (name: string, text: string, language?: Language) =>
  [...(table<string[]>(rules.names)[name] ?? [name]), ...(language?.names?.[name] ?? [])].some((form) =>
    text.toLowerCase().includes(form.toLowerCase()),
  );

/**
 * A name that is due counts in any listed form, whatever its case or ending. A company too many is
 * a fault only in its exact spelling.
 */
const names: Faults = function* ({ language, text, english }) {
  for (const name of [...Object.keys(rules.names), ...rules.companies])
    if (english.includes(name) && !isNamed(name, text, language)) yield `should name ${name}`;
  // Only as the company spells itself: "Blik" and "revolutie" are words.
  for (const company of rules.companies)
    if (text.includes(company) && !english.includes(company) && expression(`${company}\\b`).test(text))
      yield `should not name ${company}`;
};

const currency: Faults = function* ({ text }) {
  // The lookarounds make a listed word stand alone by Unicode letters, since \b knows only ASCII
  // ones.
  const other = expression(
    `\\p{Sc}|(?<![\\p{L}\\p{M}])(?:${rules.otherCurrencies.join('|')})(?![\\p{L}\\p{M}-])`,
  ).exec(text);
  if (other) yield `names another currency than PLN: ${other[0]}`;
};

/** What good wording keeps to. A language's rule file names the keys that one of them is wrong about. */
export const wordingChecks: Partial<Record<Check, Faults>> = {
  copy,
  letters,
  marks,
  numbers,
  names,
  currency,
};
