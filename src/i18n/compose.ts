import type countryNames from './dictionaries/country-names.json';
import type en from './dictionaries/en.json';
import type extraStrings from './dictionaries/extra-strings.json';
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

/** One dictionary of the layers of a language. A later layer's text replaces an earlier one's. */
export function compose(layers: Dictionary[]): Dictionary {
  const composed: Dictionary = Object.assign({}, ...layers);
  for (const key of Object.keys(composed)) {
    const text = composed[key];
    if (typeof text === 'string' && text.includes('{{')) composed[key] = withSettings(text);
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
