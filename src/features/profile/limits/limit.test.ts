/*
 * Pins down the rules for limits: which typed texts are allowed, which answers count as a saved
 * limit, and what share and level follow from the amounts. Saving runs through the real
 * `saveLimit`, with the answer laid down beforehand by `answerAll`.
 */
import { newForm } from '#/app/services/changes';
import { answerAll } from '#/test/answers';
import { editableLimit, isAllowedLimit, usageOf } from './limit';
import { saveLimit } from './requests';

test('a limit lies between 1 and 8000', () => {
  // Each bound is tried together with its nearest neighbour outside, 0.99 and 8000.01.
  const typed = ['', '.', '0', '0.99', '1', '200.', '8000', '8000.01'];
  expect(typed.filter(isAllowedLimit)).toEqual(['1', '200.', '8000']);
});

test('a limit is set only where the service says "ok"', async () => {
  // The status is 200 both times, so only the word in the body makes the difference.
  answerAll(200, '{"status":"failed"}');
  expect(await saveLimit(newForm(), 'daily', '200')).toMatchObject({ kind: 'refused' });
  answerAll(200, '{"status":"ok"}');
  expect(await saveLimit(newForm(), 'daily', '200')).toMatchObject({ kind: 'done' });
});

// In order: limit, spent, usage, text to edit. 749.99 of 1000 stays just below the step at 0.75,
// 3.30 of 4.40 meets it exactly, and 60 of 50 is held at 1.
test.each([
  ['1000.00', '', { share: 0, level: 'low' }, '1000'],
  ['1000.00', '749.99', { share: 0.74999, level: 'low' }, '1000'],
  ['4.40', '3.30', { share: 0.75, level: 'high' }, '4.4'],
  ['1000.00', '1000.00', { share: 1, level: 'usedUp' }, '1000'],
  ['50.00', '60.00', { share: 1, level: 'usedUp' }, '50'],
  ['0.00', '10.00', undefined, '0'],
  [undefined, '10.00', undefined, '0'],
])('of a limit of %s, "%s" is spent', (limit_amount, current_amount, usage, toEdit) => {
  expect(usageOf({ limit_amount, current_amount })).toEqual(usage);
  expect(editableLimit({ limit_amount })).toBe(toEdit);
});
