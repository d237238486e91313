import { create } from 'zustand';
import { tellLanguage } from '#/platform/device/locale';
import { compose, type Dictionary, fill, type TextKey, type Values } from './compose';
import { DEFAULT_LANGUAGE, isRightToLeft, languages, resolveLanguage, tagOf } from './language';
import { load } from './load';

export type { TextKey } from './compose';
export { isRightToLeft, languages };

interface State {
  /** The code of the dictionary that is shown. */
  language: string;
  dictionary: Dictionary;
  polish: Dictionary;
}

const useState = create<State>(() => ({ language: DEFAULT_LANGUAGE, dictionary: {}, polish: {} }));

const read = async (code: string): Promise<Dictionary> => compose(await load(code));

let latest = 0;

/**
 * Shows the app in a language: a code of ours or a tag of the phone. Polish is loaded along, for the gaps.
 * A language that can't be loaded changes nothing.
 */
export async function setLanguage(tag: string | null | undefined): Promise<void> {
  const language = resolveLanguage(tag, languages);
  const order = ++latest;
  const before = useState.getState();
  // Both are fetched at once. A language that fails meanwhile is heard of below.
  const own = language === DEFAULT_LANGUAGE ? undefined : read(language);
  own?.catch(() => {});
  const polish = Object.keys(before.polish).length ? before.polish : await read(DEFAULT_LANGUAGE);
  if (polish !== before.polish) useState.setState({ polish, dictionary: polish });
  const dictionary = (await own) ?? polish;
  if (order !== latest) return;
  useState.setState({ language, dictionary });
  tellLanguage(tagOf(language), isRightToLeft(language));
}

function look(state: State, key: string): string | string[] {
  if (Object.hasOwn(state.dictionary, key)) return state.dictionary[key];
  if (Object.hasOwn(state.polish, key)) return state.polish[key];
  return key;
}

/** The text of a key now. In components use `useText`, which follows a change of language. */
export function t(key: TextKey, values?: Values): string {
  const text = look(useState.getState(), key);
  return typeof text === 'string' ? fill(text, values) : text.join('\n');
}

/** The two texts that are lists (advice on security). */
export function tList(key: TextKey): string[] {
  const texts = look(useState.getState(), key);
  return typeof texts === 'string' ? [texts] : texts;
}

/** Text lookup for components: they draw again when the language changes. */
export function useText(): typeof t {
  useState((state) => state.dictionary);
  return t;
}

/** Whether a label from elsewhere is a key of ours. All languages share the keys of the Polish texts. */
export const isTranslation = (key: string): key is TextKey => Object.hasOwn(useState.getState().polish, key);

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

/** Keys that the shown language has and Polish lacks. */
export function returnDifference(): string[] {
  const { dictionary, polish } = useState.getState();
  return Object.keys(dictionary).filter((key) => !Object.hasOwn(polish, key));
}
