/*
 * Tests the way from the worksheet to a writer's rows and back. The helper row builds a line with
 * the right number for a key, and read passes lines to readRows as files named 1.tsv, 2.tsv and so
 * on. Each expectation covers both texts and faults, so a row can't be lost silently.
 */
import { english, polish, rows, rulesOf } from './languages';
import { readRows, worksheet } from './worksheet';

const row = (key: string, text: string, tag = key) => `${rows.indexOf(key)}\t${tag}\t${text}`;
/**
 * Lines are joined with "\r\n", so the line ends of Windows are tried as well.
 */
const read = (code: string, ...files: string[][]) =>
  readRows(
    rulesOf(code),
    files.map((lines, index) => ({ name: `${index + 1}.tsv`, content: lines.join('\r\n') })),
  );
const LIST = 'user_security_text__point_2__list';

test('a column of the worksheet gives its language back, line breaks, lists and edge spaces too', () => {
  const cells = worksheet()
    .split('\n')
    .map((line) => line.split('\t'));
  // The spaces at the edges are cut off on purpose: readRows has to restore them from the rules.
  const lines = cells.map(([number, key, , text]) => `${number}\t${key}\t${text.trim()}`);
  expect(read('pl', lines)).toEqual({ texts: polish, faults: [] });
});

test.each<[string, string, string, unknown]>([
  ['more__sending', ' sending, ', 'Wird gesendet...', 'Wird gesendet...'],
  ['how_to_use_voucher_step_one', '-', '- Eins', '- Eins'],
  ['more__carrier_locked', '%{name}:', 'u\u0308', 'ü'],
  ['error__limits', 'error__limits', '=pl', polish.error__limits],
  ['remove_account_text', 'remove_account_text', '=en', english.remove_account_text],
  ['account_verify__info__use_2', 'account_verify__info__use_2', '=en', expect.not.stringContaining('\n')],
  [LIST, 'list', '["Eins", "=en"]', ['Eins', english[LIST][1]]],
])('takes %s by the tag "%s"', (key, tag, written, text) => {
  expect(read('de', [row(key, written, tag)])).toEqual({ texts: { [key]: text }, faults: [] });
});

test('names every row that it refuses, and takes the others', () => {
  const { texts, faults } = read('bn', [
    row('above', 'উপরে'),
    row('accept', 'এক', 'Above'),
    row('back', 'এক'),
    row('back', 'দুই'),
    '9999\tword\tএক',
    '7\tএক',
    row(LIST, '["এক",', 'list'),
    row('want_change_country', 'এক'),
  ]);
  // Both rows for "back" are gone, the first too, since nothing tells which one was meant.
  expect(texts).toEqual({ above: 'উপরে' });
  expect(faults).toEqual(
    [
      /^1.tsv:2: the tag "Above" .*it fits row 0/,
      /^1.tsv:4: .* stands twice/,
      /^1.tsv:5: is no row/,
      /^1.tsv:6: is no row/,
      /^1.tsv:7: .* JSON list/,
      /^1.tsv:8: this language has no text/,
    ].map((fault) => expect.stringMatching(fault)),
  );
});

test('a later file corrects the texts and the refused rows of an earlier one', () => {
  // The second file clears the fault of "accept" as well as replacing the text of "above".
  const first = [row('above', 'oben'), row('accept', 'Annehmen', 'Above')];
  expect(read('de', first, [row('above', 'über'), row('accept', 'Annehmen')])).toEqual({
    texts: { above: 'über', accept: 'Annehmen' },
    faults: [],
  });
});
