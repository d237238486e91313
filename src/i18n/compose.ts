import countryNames from './dictionaries/country-names.json';
import type en from './dictionaries/en.json';
import extraStrings from './dictionaries/extra-strings.json';
import type more from './more/en.json';

export type TextKey =
  keyof typeof en | keyof typeof extraStrings | keyof typeof countryNames | keyof typeof more;
export type Values = Record<string, string | number>;
export type Dictionary = Record<string, string | string[]>;

/** Contact data are build settings. Dictionaries name them in double braces, so that they stand in one place. */
const settings: Record<string, string> = {
  promotionsEmail: process.env.EXPO_PUBLIC_PROMOTIONS_EMAIL ?? 'promocje@zelvora.example',
  accountRemovalEmail: process.env.EXPO_PUBLIC_ACCOUNT_REMOVAL_EMAIL ?? 'usuwanie@zelvora.example',
  companyAddress: process.env.EXPO_PUBLIC_COMPANY_ADDRESS ?? 'ul. Portowa 12, 80-001 Gdańsk',
};

const withSettings = (text: string) =>
  text.replace(/\{\{(\w+)\}\}/g, (token, name) => settings[name] ?? token);

/**
 * A language's own texts over the two tables that all languages share. A text that begins with "?" isn't
 * written yet and leaves a gap.
 */
export function compose(own: Dictionary, more: Dictionary = {}): Dictionary {
  const composed: Dictionary = { ...extraStrings, ...countryNames };
  for (const texts of [more, own]) {
    for (const key of Object.keys(texts)) {
      const text = texts[key];
      if (typeof text !== 'string') composed[key] = text;
      else if (text[0] !== '?') composed[key] = text.includes('{{') ? withSettings(text) : text;
    }
  }
  return composed;
}

/** Fills each "%{name}" once; a value that holds such a mark itself is left as it is. */
export function fill(text: string, values?: Values): string {
  if (!values) return text;
  return text.replace(/%\{(\w+)\}/g, (mark, name) =>
    Object.hasOwn(values, name) ? String(values[name]) : mark,
  );
}
