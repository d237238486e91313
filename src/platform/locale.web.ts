/** The language that the browser is set to, such as "pl-PL". */
export const phoneLanguage = (): string | undefined => globalThis.navigator?.language;

/** Screen readers take the voice of the page's language, and browsers don't offer to translate it. */
export const tellLanguage = (code: string): void => void (document.documentElement.lang = code);
