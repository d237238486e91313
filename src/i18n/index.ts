import { create } from 'zustand';
import { tellLanguage } from '#/platform/device/locale';
import { compose, type Dictionary, fill, type TextKey, type Values } from './compose';
import countryNames from './dictionaries/country-names.json';
import extraStrings from './dictionaries/extra-strings.json';
import { DEFAULT_LANGUAGE, isRightToLeft, languages, resolveLanguage, tagOf, WITH_GAPS } from './language';
import { load } from './load';

export type { TextKey } from './compose';
export { isRightToLeft, languages };

interface State {
  /** The code of the dictionary that is shown. */
  language: string;
  dictionary: Dictionary;
}

const useState = create<State>(() => ({ language: DEFAULT_LANGUAGE, dictionary: {} }));

/** A language's own texts lie over those that all share, and these over the Polish ones where it needs them. */
async function read(language: string): Promise<Dictionary> {
  const [own, polish] = await Promise.all([
    load(language),
    WITH_GAPS.includes(language) ? load(DEFAULT_LANGUAGE) : [],
  ]);
  return compose([...polish, extraStrings, countryNames, ...own]);
}

let latest = 0;

/** Shows the app in a language: a code of ours or a tag of the phone. One that can't be loaded changes nothing. */
export async function setLanguage(tag: string | null | undefined): Promise<void> {
  const language = resolveLanguage(tag, languages);
  const order = ++latest;
  const dictionary = await read(language);
  if (order !== latest) return;
  useState.setState({ language, dictionary });
  tellLanguage(tagOf(language), isRightToLeft(language));
}

function look(key: string): string | string[] {
  const { dictionary } = useState.getState();
  return Object.hasOwn(dictionary, key) ? dictionary[key] : key;
}

/** The text of a key now. In components use `useText`, which follows a change of language. */
export function t(key: TextKey, values?: Values): string {
  const text = look(key);
  return typeof text === 'string' ? fill(text, values) : text.join('\n');
}

/** The two texts that are lists (advice on security). */
export function tList(key: TextKey): string[] {
  const texts = look(key);
  return typeof texts === 'string' ? [texts] : texts;
}

/** Text lookup for components: they draw again when the language changes. */
export function useText(): typeof t {
  useState((state) => state.dictionary);
  return t;
}

/** Whether a label from elsewhere is a key of ours. */
export const isTranslation = (key: string): key is TextKey =>
  Object.hasOwn(useState.getState().dictionary, key);

/** A label that may be a key: its text, else the label itself. */
export const tLabel = (label: string): string => (isTranslation(label) ? t(label) : label);

/** A server's value that has a text under "prefix + value": that text, else the bare value. */
export const tValue = (prefix: string, value: string): string => {
  const key = prefix + value;
  return isTranslation(key) ? t(key) : value;
};

export const currentLocale = () => useState.getState().language;

export const useLocale = () => useState((state) => state.language);

/** Two letters, as servers want them: "zhcn" is "zh". */
export const getCurrentLanguage = () => currentLocale().slice(0, 2);

/** The shown language as everybody else calls it: "jp" is "ja". */
export const languageTag = () => tagOf(currentLocale());

/** A text of ours in capitals, by the rules of its language: "GİRİŞ YAP", "ΣΥΝΔΕΣΗ". */
export const capitals = (text: string): string => text.toLocaleUpperCase(languageTag());
