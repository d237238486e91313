/*
 * Checks the date arithmetic of the history's period on the days where it is hardest: ends of
 * months, a leap year, the turn of a year, and a picked day that crosses the other end.
 */
import { firstPeriod, movedPeriod, withPickedDay } from './search';

const period = (dateFrom: string, dateTo: string) => ({ dateFrom, dateTo });

// Three months before 31 May would be 31 February, so the last day of that month is taken: the
// 28th, or the 29th in 2028.
test.each([
  ['2026-05-31', '2026-02-28'],
  ['2028-05-31', '2028-02-29'],
  ['2026-01-15', '2025-10-15'],
])('on %s the history begins with %s', (today, first) => {
  expect(firstPeriod(today)).toEqual(period(first, today));
});

test.each([
  [period('2025-12-31', '2026-03-31'), -1, period('2025-11-30', '2026-02-28')],
  [period('2025-10-31', '2025-12-31'), 1, period('2025-11-30', '2026-01-31')],
])('%j moved by %i months keeps its days where the months have them', (before, months, after) => {
  expect(movedPeriod(before, months)).toEqual(after);
});

// A period of a single day is allowed, as the first case shows.
test.each([
  ['dateFrom', '2026-03-20', period('2026-03-20', '2026-03-20')],
  ['dateFrom', '2026-03-21', period('2026-03-10', '2026-03-20')],
  ['dateTo', '2026-03-09', period('2026-03-10', '2026-03-20')],
  ['dateTo', '2027-01-01', period('2026-03-10', '2027-01-01')],
] as const)('a period never ends before it begins: %s %s', (end, day, after) => {
  expect(withPickedDay(period('2026-03-10', '2026-03-20'), end, day)).toEqual(after);
});
