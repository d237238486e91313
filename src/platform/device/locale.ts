import { getLocales } from 'expo-localization';
import { I18nManager, type ViewProps } from 'react-native';

/** The language that the phone is set to, such as "pl-PL". */
export const phoneLanguage = (): string | undefined => getLocales()[0]?.languageTag;

/** A phone mirrors an app from its next start on, and by the app's language, not by its own. */
export function tellLanguage(_code: string, isRightToLeft: boolean): void {
  I18nManager.allowRTL(isRightToLeft);
  I18nManager.forceRTL(isRightToLeft);
}

/** Whether the screens run from right to left now. */
export const isLayoutMirrored = (_isRightToLeft: boolean): boolean => I18nManager.isRTL;

/** What sets the direction of a view and of all within it. */
export const directed = (direction: 'ltr' | 'rtl', style: ViewProps['style']): ViewProps => ({
  style: [style, { direction }],
});
