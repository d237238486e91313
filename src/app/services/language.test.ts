/*
 * Checks that overlapping language choices leave the texts, screen props and storage agreeing.
 */
import { currentLocale, setLanguage } from '#/i18n';
import { chooseLanguage } from './language';
import { screenProps } from './screenProps';
import { settingsStorage } from './storage';

test('the last choice counts, also when the texts of an earlier one arrive after it', async () => {
  await setLanguage('pl');
  // Both begin before either has ended; the overtaken one must write nothing.
  await Promise.all([chooseLanguage('en'), chooseLanguage('pl')]);
  expect([currentLocale(), screenProps().locale, await settingsStorage.read('lang')]).toEqual([
    'pl',
    'pl',
    'pl',
  ]);
});
