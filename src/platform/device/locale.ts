import { getLocales } from 'expo-localization';

/** The language that the phone is set to, such as "pl-PL". */
export const phoneLanguage = (): string | undefined => getLocales()[0]?.languageTag;

export const tellLanguage = (_code: string): void => {};
