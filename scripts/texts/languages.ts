import keys from '../../src/i18n/rules/keys.json';
import languages from '../../src/i18n/rules/languages.json';

/** Rules of one language. What is left out is as in most languages. */
interface Language {
  /** Keys that the language leaves to the shared tables or to Polish. */
  missing?: string[];
  /** A letter of the alphabet, as an expression. */
  letters?: string;
  /** Names and abbreviations with other letters. */
  foreignWords?: string[];
  /** What no text of the language holds, as an expression. */
  never?: string;
  /** How a name begins where the language bends or transliterates it. */
  names?: Record<string, string>;
  /** The language's own forms of question marks, brackets and colons. */
  marks?: Record<string, string>;
  edgeSpaces?: Record<string, string>;
  noBreakSpaces?: string[];
  /** Long texts that are the English or Polish ones on purpose. */
  copies?: string[];
  /** Texts whose question marks, brackets and lines are not those of the English text. */
  shape?: string[];
  /** Texts whose numbers are not those of the English text. */
  figures?: string[];
  texts?: Record<string, string>;
  equal?: string[][];
}

export const table = <Value>(values: object) => values as Record<string, Value | undefined>;

export const rulesOf = (code: string): Language => table<Language>(languages)[code] ?? {};

/** The keys that a language has texts for, in the shared order. */
export const keysOf = (code: string) => keys.filter((key) => !rulesOf(code).missing?.includes(key));
