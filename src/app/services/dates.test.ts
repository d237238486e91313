/*
 * Checks how server texts, moments and Polish clock times turn into one another, on winter dates
 * (UTC+1) and summer ones (UTC+2), and which end date a search sends.
 */
import { clock } from './clock';
import { polishTime, readTime, searchedUntil } from './dates';

// A bare day begins at 00:00 in Poland, which in July is 22:00 UTC of the day before.
test.each([
  ['2026-01-09 14:05:00', '2026-01-09T13:05:00.000Z'],
  ['2026-07-09', '2026-07-08T22:00:00.000Z'],
  ['2026-07-09T14:05:00+00:00', '2026-07-09T14:05:00.000Z'],
  // An hour before and after the clocks change.
  ['2026-03-29 01:30:00', '2026-03-29T00:30:00.000Z'],
  ['2026-03-29 03:30:00', '2026-03-29T01:30:00.000Z'],
  ['2026-13-01 00:00:00', undefined],
  ['soon', undefined],
  [null, undefined],
])('the operator means by %p the moment %p', (text, expected) => {
  expect(readTime(text)?.toISOString()).toBe(expected);
});

test('times are shown as in Poland', () => {
  expect(polishTime('2026-07-09 14:05:00', 'DD.MM.YYYY HH:mm')).toBe('09.07.2026 14:05');
  expect(polishTime(Date.UTC(2026, 6, 9, 22, 5))).toBe('2026-07-10 00:05');
  expect(polishTime(undefined)).toBe('');
});

test.each([
  [undefined, '2026-03-01'],
  ['2026-02-28', '2026-03-01'],
  ['2026-02-27', '2026-02-27'],
])('on 28 February, a search until %p is sent with %p', (day, expected) => {
  // Built from local parts, as the phone's day is read, so it is 28 February in whatever zone the
  // tests run.
  jest.spyOn(clock, 'now').mockReturnValue(new Date(2026, 1, 28, 12).getTime());
  expect(searchedUntil(day)).toBe(expected);
});
