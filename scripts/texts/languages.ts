import keys from '../../src/i18n/rules/keys.json';
import {
  codesIn,
  FOLDERS,
  type Folder,
  format,
  readJson,
  readSources,
  type Sources,
  type Text,
  type Texts,
  textsOf,
} from './files';

/** The checks that judge wording, and so can be wrong about a good text. */
export type Check = 'copy' | 'letters' | 'marks' | 'numbers' | 'names' | 'currency' | 'different';

/** A file of `src/i18n/rules/languages`. What is left out is as in most languages. */
export interface Language {
  /** A letter of the alphabet, as an expression. */
  letters: string;
  /** Words with other letters, beyond abbreviations and what the English and Polish texts share. */
  foreignWords?: string[];
  /** Its quotation marks beside the straight ones. Any, if left out. */
  quotes?: string;
  /** Its own forms of question marks, brackets and colons. */
  marks?: Record<string, string>;
  /** The invisible characters that it uses. */
  invisible?: string;
  /** What no text holds, as an expression. */
  never?: string;
  /** The only keys that it has texts for. */
  only?: string[];
  /** Keys that it leaves to the shared tables or to Polish. */
  missing?: string[];
  /** Keys that stand at the end, out of the shared order. */
  last?: string[];
  /** Keys that hold the English text. */
  english?: string[];
  /** Items of lists that hold the English text, counted from 1. */
  englishItems?: Record<string, number[]>;
  /** Keys whose English text has spaces for its line breaks. */
  oneParagraph?: string[];
  /** Keys that hold the Polish text. */
  polish?: string[];
  /** How a name, or "PLN", begins where the language bends or transliterates it. */
  names?: Record<string, string[]>;
  capitals?: string[];
  /** Pairs of keys that say the same. */
  equal?: string[][];
  /** What a text must hold somewhere. */
  holds?: Record<string, string>;
  /** Texts that are settled word for word. */
  texts?: Record<string, string>;
  /** The keys that a check is wrong about. */
  except?: Partial<Record<Check, string[]>>;
}

export const table = <Value>(values: object) => values as Record<string, Value | undefined>;

/** A language is one that has a rule file. */
export const codes = codesIn('rules/languages');
export const rulesOf = (code: string): Language => readJson('rules/languages', code);

export const english = textsOf(readSources('en'));
export const polish = textsOf(readSources('pl'));

const keysIn: Record<Folder, string[]> = { dictionaries: keys, more: Object.keys(readJson('more', 'en')) };

const shared: Texts = readJson('dictionaries', 'extra-strings');

/** Later texts that may wait for their translation: who has none shows the English one, which all share. */
export const awaiting = keysIn.more.filter((key) => shared[key] === english[key]);

/** The keys by their numbers in the worksheet. */
export const rows = FOLDERS.flatMap((folder) => keysIn[folder]);

export const hasKey = ({ only, missing }: Language, key: string) =>
  (only?.includes(key) ?? true) && !missing?.includes(key);

/** The keys of one of a language's files, in their order. */
export function keysOf(language: Language, folder: Folder): string[] {
  const isLast = (key: string) => Number(Boolean(language.last?.includes(key)));
  return keysIn[folder].filter((key) => hasKey(language, key)).sort((a, b) => isLast(a) - isLast(b));
}

/** The files that hold these texts. A file without texts isn't written. */
export const sourcesOf = (language: Language, texts: Texts): Sources =>
  Object.fromEntries(
    FOLDERS.flatMap((folder) => {
      const written = keysOf(language, folder).filter((key) => Object.hasOwn(texts, key));
      return written.length
        ? [[folder, format(Object.fromEntries(written.map((key) => [key, texts[key]])))]]
        : [];
    }),
  );

export const inOneLine = (text: string) => text.replace(/\n+/g, ' ');

/** The English text as this language would hold it. */
export const englishFor = (language: Language, key: string): Text =>
  language.oneParagraph?.includes(key) ? inOneLine(String(english[key])) : english[key];
