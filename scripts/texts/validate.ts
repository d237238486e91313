/*
 * Collects the faults of one language as lines of text, and an empty list means that there are
 * none. It works on three levels: whole files (their keys and exact writing), single texts, and
 * pairs of texts that must differ or agree. The levels are generators, so a check can report
 * several faults or stop early. Faults of files come first and start with a folder; the others
 * start with a row number.
 */
import rules from '../../src/i18n/rules/texts.json';
import { formFaults, wordingChecks } from './checks';
import { FOLDERS, type Sources, type Text, type Texts, textsOf, visible } from './files';
import {
  awaiting,
  type Check,
  english,
  englishFor,
  keysOf,
  type Language,
  polish,
  rows,
  sourcesOf,
  table,
} from './languages';

type Fault = [key: string, message: string];

const quoted = (text: Text) => visible(JSON.stringify(text));
const isExcused = (language: Language, check: Check, key: string) => language.except?.[check]?.includes(key);

/** The text that the rules leave no choice about, if any. */
function settledText(language: Language, key: string, item: number): Text | undefined {
  // The rules count items from 1 and the code from 0, so the first item, 0, is looked up as 1. The
  // cases go from narrow to wide, and the first that applies wins.
  if (language.englishItems?.[key]?.includes(item + 1)) return english[key][item];
  if (language.english?.includes(key)) return [englishFor(language, key)].flat()[item];
  if (language.polish?.includes(key)) return [polish[key]].flat()[item];
  return language.texts?.[key];
}

function* textFaults(code: string, language: Language, key: string, value: Text): Generator<string> {
  const length = table<number>(rules.lists)[key];
  const items = [value].flat();
  // A key without a length in the rules must be a lone text. A wrong shape ends the checks, since
  // the items could no longer be matched with their English and Polish ones.
  if (Array.isArray(value) !== Boolean(length) || (length && items.length !== length))
    return yield length ? `should be a list of ${length} texts` : 'should be one text';

  for (const [index, text] of items.entries()) {
    // One unwritten item ends the checks of the whole key, its later items too.
    if (typeof text !== 'string' || !text.trim() || text.startsWith('?')) return yield 'is not written';
    const [model, original] = [english, polish].map((texts) => [texts[key]].flat()[index] ?? '');
    const subject = { code, language, key, text, english: model, polish: original };
    yield* formFaults(subject);

    const settled = settledText(language, key, index);
    // A settled text skips the checks of wording, as it has to match exactly anyway. The checks of
    // form have already run for both kinds.
    if (settled === undefined) {
      for (const [check, faults] of Object.entries(wordingChecks))
        if (!isExcused(language, check as Check, key))
          for (const fault of faults(subject)) yield `${fault} [${check}]`;
    } else if (text !== settled) yield `should be: ${quoted(settled)}`;
  }
  const part = language.holds?.[key];
  if (part && !String(value).includes(part)) yield `should hold ${quoted(part)}`;
}

/** Opposite actions have different names, and one thing has one. */
function* pairFaults(language: Language, texts: Texts): Generator<Fault> {
  for (const group of rules.different) {
    const seen = new Map<string, string>();
    for (const key of group.filter((each) => texts[each] && !isExcused(language, 'different', each))) {
      const text = String(texts[key]).toLowerCase();
      const twin = seen.get(text);
      if (twin) yield [key, `says the same as ${twin} [different]`];
      // The latest key replaces the earlier one, so of three equal texts the second names the
      // first and the third names the second.
      seen.set(text, key);
    }
  }
  // Two absent texts count as equal, but one without the other is a fault.
  for (const [first, second] of language.equal ?? [])
    if (texts[first] !== texts[second]) yield [second, `should say the same as ${first}`];
}

/** "3, 7-9" for the rows 3, 7, 8 and 9. */
const ranges = (numbers: number[]) =>
  numbers
    .map((number, index) => {
      // For 3, 7, 8, 9 the parts are ", 3", ", 7", nothing and "-9". Joined they start with a
      // comma and a space, which slice(2) removes.
      const [follows, goesOn] = [numbers[index - 1] === number - 1, numbers[index + 1] === number + 1];
      return follows ? (goesOn ? '' : `-${number}`) : `, ${number}`;
    })
    .join('')
    .slice(2);

/** All languages share their keys, one order and one way of writing a file, so that changes are easy to compare. */
function* fileFaults(code: string, language: Language, sources: Sources): Generator<string> {
  const excused = ['en', 'pl'].includes(code) ? [] : awaiting;
  for (const folder of FOLDERS) {
    const source = sources[folder];
    const texts: Texts = JSON.parse(source ?? '{}');
    const expected = new Set(keysOf(language, folder));
    const missing = [...expected]
      .filter((key) => !Object.hasOwn(texts, key) && !excused.includes(key))
      .map((key) => rows.indexOf(key));
    const unknown = Object.keys(texts).filter((key) => !expected.has(key));
    if (missing.length) yield `${folder}: rows are missing: ${ranges(missing)}`;
    // Unknown keys would make the writing differ too, so they are reported in place of that fault.
    // Comparing the source itself also finds a doubled key, which JSON.parse hides by keeping the
    // last.
    if (unknown.length) yield `${folder}: should not have the keys: ${unknown.join(', ')}`;
    else if (source !== sourcesOf(language, texts)[folder])
      yield `${folder}: is not as "put" writes it (each key once, in the shared order)`;
  }
}

/** Everything that is wrong in a language's files, one line each. */
export function validate(code: string, language: Language, sources: Sources): string[] {
  const texts = textsOf(sources);
  const faults = rows
    .filter((key) => Object.hasOwn(texts, key))
    .flatMap((key) =>
      Array.from(textFaults(code, language, key, texts[key]), (fault): Fault => [key, fault]),
    );
  return [
    ...fileFaults(code, language, sources),
    ...[...faults, ...pairFaults(language, texts)].map(
      ([key, fault]) => `${rows.indexOf(key)} ${key}: ${fault}`,
    ),
  ];
}
