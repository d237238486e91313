import type { ViewProps } from 'react-native';

/** The language that the browser is set to, such as "pl-PL". */
export const phoneLanguage = (): string | undefined => globalThis.navigator?.language;

/** Screen readers take the voice of the page's language, and browsers don't offer to translate it. */
export function tellLanguage(code: string, _isRightToLeft: boolean): void {
  if (globalThis.document) document.documentElement.lang = code;
}

/** Whether the screens run from right to left now: in browsers as soon as the language does. */
export const isLayoutMirrored = (isRightToLeft: boolean): boolean => isRightToLeft;

/** What sets the direction of a view and of all within it. */
export const directed = (dir: 'ltr' | 'rtl', style: ViewProps['style']) => ({ dir, style }) as ViewProps;
