/** The language that the browser is set to, such as "pl-PL". */
export const phoneLanguage = (): string | undefined => globalThis.navigator?.language;
