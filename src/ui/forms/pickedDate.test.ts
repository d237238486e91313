/*
 * Holds the reading, the month grid and the limits of picked dates to fixed examples. Dates are
 * built from local parts rather than from UTC strings, so the cases don't lean on one time zone.
 */
import { writePicked } from '#/app/services/dates';
import { isDayAllowed, readPicked, weeksOf, withinLimits } from './pickedDate';

/**
 * The 31st is chosen on purpose: setting only the month to February would give 3 March, and the
 * 28th after that 28 March. "09:05" alone takes its day from here.
 */
const now = new Date(2026, 4, 31, 14, 30, 12);
const ALL = 'YYYY-MM-DD HH:mm';

test.each([
  ['2026-03-01', '2026-03-01 00:00'],
  // Read in two steps, a short month would push this day into the next one.
  ['2026-02-28', '2026-02-28 00:00'],
  ['2026-03-01T09:05', '2026-03-01 09:05'],
  ['2026-03-01 09:05:59', '2026-03-01 09:05'],
  ['09:05', '2026-05-31 09:05'],
])('%s is that day and time on this phone', (text, shown) => {
  expect(writePicked(readPicked(text, now)!, ALL)).toBe(shown);
});

test.each(['', 'soon', '01.03.2026'])('"%s" is no date', (text) => {
  expect(readPicked(text, now)).toBeUndefined();
});

test('a month begins under its weekday, weeks on Monday', () => {
  const march = weeksOf(2026, 2);
  // 1 March 2026 is a Sunday, so six places stay absent before it. 6 + 31 = 37 places need six
  // weeks, the last of which holds the 30th and 31st.
  expect(march[0]).toEqual([undefined, undefined, undefined, undefined, undefined, undefined, 1]);
  expect(march.at(-1)).toEqual([30, 31, undefined, undefined, undefined, undefined, undefined]);
  // Months count from 0: this is February of a leap year.
  expect(weeksOf(2024, 1).flat()).toContain(29);
});

test('limits hold for whole days, and a moment outside of them moves to the nearest one', () => {
  const from = new Date(2026, 4, 10, 12);
  const to = new Date(2026, 4, 20, 12);
  // The days are tested at midnight and the limits stand at noon, yet the 10th passes: only the
  // day counts.
  expect([9, 10, 20, 21].map((day) => isDayAllowed(new Date(2026, 4, day), from, to))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect(withinLimits(now, from, to)).toEqual(to);
  // Midnight of the 10th is an allowed day, but as a moment it lies twelve hours before `from`, so
  // it is moved.
  expect(withinLimits(new Date(2026, 4, 10), from, to)).toEqual(from);
});
