/*
 * Checks the mask functions as plain text in, plain text out, without rendering a field. The first
 * table covers the layout alone, the later ones single edits with their caret, and the last one a
 * number typed key by key, where each edit builds on the result of the one before.
 */
import { editMasked, layOut } from './mask';

const PHONE = 'XXX-XXX-XXX';

// Signs wait for a following digit: "(XX) XXX" gives "(1" for "1", and ") " comes only with the
// third digit. In "+48 XXX XXX" the 4 and 8 appear only when typed, so "5" gives "+ 5".
test.each([
  [PHONE, '1234', '123-4'],
  [PHONE, '123456', '123-456'],
  [PHONE, '12a3', '123'],
  [PHONE, '1234567890', '123-456-789'],
  ['XX-XX', '12345', '12-34'],
  ['(XX) XXX', '1', '(1'],
  ['(XX) XXX', '123', '(12) 3'],
  ['XX-', '123', '12-'],
  ['+48 XXX XXX', '485', '+48 5'],
  ['+48 XXX XXX', '5', '+ 5'],
  ['XX XXXX XXXX XXXX XXXX XXXX XXXX', '61109010140000071219812874', '61 1090 1014 0000 0712 1981 2874'],
  ['', '123', ''],
])('%s lays out "%s" as "%s"', (mask, text, shown) => {
  expect(layOut(text, mask)).toBe(shown);
});

/** The caret is written as "|". */
const edit = (before: string, typed: string, more: { areaCode?: string; forward?: boolean } = {}) => {
  const caret = typed.indexOf('|');
  const { forward, areaCode } = more;
  const after = editMasked(
    { before, typed: typed.replace('|', ''), caret, forward },
    { mask: PHONE, areaCode },
  );
  return `${after.text.slice(0, after.caret)}|${after.text.slice(after.caret)}`;
};

// Backspace behind the sign of "123-456" leaves the digits unchanged, so the 3 before it goes
// instead: "12456" is laid out as "124-56", with the caret after two digits.
test.each([
  ['typing at the end', '123', '1234|', '123-4|'],
  ['typing in the middle', '123-456', '129|3-456', '129|-345-6'],
  ['typing before a sign', '123-456', '1239|-456', '123-9|45-6'],
  ['typing in a full field', '123-456-789', '19|23-456-789', '19|2-345-678'],
  ['typing a letter', '123-456', '12a|3-456', '12|3-456'],
  ['pasting into the middle', '123-456', '1777|23-456', '177-7|23-456'],
  ['deleting a digit', '123-456', '12|-456', '12|4-56'],
  ['Backspace behind a sign', '123-456', '123|456', '12|4-56'],
  ['pasting the same number', '123-456', '123456|', '123-456|'],
  ['deleting everything', '123-456', '|', '|'],
])('%s keeps the caret at its digit', (_name, before, typed, after) => {
  expect(edit(before, typed)).toBe(after);
});

test('Delete before a sign takes the digit behind it', () => {
  expect(edit('123-456', '123|456', { forward: true })).toBe('123|-56');
});

// "+48 600 100 200" has 11 digits for 9 places, so 48 is dropped. "486 001 002" fits as it is and
// keeps its first digits.
test.each([
  ['a pasted number loses its area code', '', '+48 600 100 200|', '600-100-200|'],
  ['so does one with two zeros', '', '0048600100200|', '600-100-200|'],
  ['also when it replaces another number', '486-001-002', '+48 600 100 200|', '600-100-200|'],
  ['a number that begins with the same digits stays', '', '486 001 002|', '486-001-002|'],
  ['one more digit typed in a full field is cut', '600-100-200', '600-100-2003|', '600-100-200|'],
  ['as are several', '600-100-200', '600-100-20033|', '600-100-200|'],
])('in a phone field %s', (_name, before, typed, after) => {
  expect(edit(before, typed, { areaCode: '48' })).toBe(after);
});

test.each([
  ['an area code goes once the whole number is there', '48600100200', '600-100-200'],
  ['so do its two zeros', '0048600100200', '600-100-200'],
  ['a number that begins like its area code outlives a digit too many', '4860010021', '486-001-002'],
])('typed one by one %s', (_name, keys, shown) => {
  const rules = { mask: PHONE, areaCode: '48' };
  // `whole` is carried along because the field shows just nine digits. After 11 keys it holds
  // "48600100200", and without 48 exactly nine remain. After the 10 keys of "4860010021" only
  // eight would remain, so nothing is dropped.
  const { text } = [...keys].reduce(
    ({ text: before, whole }, key) =>
      editMasked({ before, typed: before + key, caret: before.length + 1, whole }, rules),
    { text: '', whole: '' } as { text: string; whole: string },
  );
  expect(text).toBe(shown);
});
