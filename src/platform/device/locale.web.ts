/** The language that the browser is set to, such as "pl-PL". */
export const phoneLanguage = (): string | undefined => globalThis.navigator?.language;

/** Screen readers take the voice of the page's language, and browsers don't offer to translate it. */
export function tellLanguage(code: string): void {
  if (globalThis.document) document.documentElement.lang = code;
}
