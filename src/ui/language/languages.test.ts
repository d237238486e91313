/*
 * Checks that the tables about languages agree with each other. The list of `languages` is held
 * against the rule files, the rows on offer, the tags of calendars and the letters of Poppins. The
 * last test runs `partsInOrder` on mixed lines and makes its unseen brackets visible.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { createElement } from 'react';
import { languages } from '#/i18n';
import { resolveLanguage, tagOf } from '#/i18n/language';
import { filesOf } from '#/test/loadTexts';
import { boldFont } from '../../../operator/shared/typeface';
import { partsInOrder } from './inOrder';
import { languageRows } from './languageRows';
import { IN_SYSTEM_FACE } from './writing';

test('the app knows each language that has rules, and offers all but two', () => {
  expect(languages.map((code) => `${code}.json`)).toEqual(
    readdirSync(join(__dirname, '../../i18n/rules/languages')),
  );
  // Rows stand in the order of the offer, so they are sorted first; `languages` must itself be
  // sorted. A code with rules but no row belongs beside 'bn' and 'mr'.
  expect([...languageRows.map(({ code }) => code), 'bn', 'mr'].sort()).toEqual(languages);
});

test('calendars know each language by its tag, and a phone with that tag gets it', () => {
  const tags = languages.map(tagOf);
  expect(Intl.DateTimeFormat.supportedLocalesOf(tags)).toEqual(tags);
  expect(languages.filter((code) => resolveLanguage(tagOf(code), languages) !== code)).toEqual(['zhcn']);
});

test.each(languages.filter((code) => !IN_SYSTEM_FACE.includes(code)))(
  'Poppins has all letters of "%s"',
  (code) => {
    const texts = filesOf(code).flatMap(Object.values).join();
    // Capitals are added because a text may be shown in them: "ß" asks for "S" as well.
    const letters = new Set((texts + texts.toUpperCase()).match(/[\p{L}\p{M}]/gu));
    expect(
      [...letters].filter((letter) => !boldFont().hasGlyphForCodePoint(letter.codePointAt(0) ?? 0)),
    ).toEqual([]);
  },
);

test.each<[unknown[], string]>([
  [['نمبر +48 600 100 200 پر'], 'نمبر [+48 600 100 200] پر'],
  [['رقم: ', -12.5, ' ', 'PLN'], 'رقم: [-12.5 PLN]'],
  [['Paysafecash میں (2026-03-09 14:05) تک 20%۔'], '[Paysafecash] میں ([2026-03-09 14:05]) تک [20%]۔'],
  [['کارڈ **** 1234'], 'کارڈ [**** 1234]'],
  [['کوڈ ', createElement('b', null, '12 34')], 'کوڈ [<b>]'],
  [[createElement('b', null, 'رقم'), ' 8 000'], '[<b>] [8 000]'],
  [['-12.50 PLN'], '-12.50 PLN'],
])('among Urdu words numbers and Latin names keep their order: %#', (parts, shown) => {
  const written = [partsInOrder(parts as string[])]
    .flat()
    .map((part) => (typeof part === 'object' ? '<b>' : part))
    .join('');
  // Both opening signs become "[", so a case can't tell a run kept from the left from an element
  // laid out by itself.
  expect(written.replace(/[\u2066\u2068]/g, '[').replaceAll('\u2069', ']')).toBe(shown);
});
