/*
 * Checks by tables Poland's offset at a moment and the birthday read out of a PESEL.
 */
import { calculateTimezone, peselToBirthDate } from './dates';

// The two `Date` rows stand 100 ms before the autumn change, which comes at 01:00 UTC, and exactly
// at it.
test.each([
  ['2026-01-15T12:00:00', '+01:00'],
  ['2026-07-15T12:00:00', '+02:00'],
  // The days on which the clocks change begin and end with different offsets.
  ['2026-03-29T00:00:00', '+01:00'],
  ['2026-03-29T23:59:00', '+02:00'],
  ['2026-10-25T00:00:00', '+02:00'],
  ['2026-10-25T23:59:59', '+01:00'],
  [new Date('2026-10-25T00:59:59.900Z'), '+02:00'],
  [new Date('2026-10-25T01:00:00Z'), '+01:00'],
])("Poland's offset at %s is %s", (moment, offset) => expect(calculateTimezone(moment)).toBe(offset));

// The month also tells the century: 32 is one twenty and 12, so December of 20xx.
test.each([
  ['', ''],
  [undefined, ''],
  [85031712345, '1985-03-17'],
  ['03250912345', '2003-05-09'],
  ['10320112345', '2010-12-01'],
  ['05413012345', '2105-01-30'],
  ['07620212345', '2207-02-02'],
  ['99923112345', '1899-12-31'],
])('the PESEL %s tells the birthday "%s"', (pesel, day) => expect(peselToBirthDate(pesel)).toBe(day));
