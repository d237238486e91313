/*
 * Pins the shift to Polish time: 22:30 UTC is 00:30 the next day in summer, but 23:30 the same day
 * in winter.
 */
import { billsTime } from './billsTime';

test.each([
  ['in summer', '2026-07-31 22:30:00', '00:30 01.08.2026'],
  ['in winter', '2026-01-31 22:30:00', '23:30 31.01.2026'],
  ['with parts of a second', '2026-01-05T07:05:00.000000', '08:05 05.01.2026'],
  ['with a zone', '2026-07-05T07:05:00+02:00', '07:05 05.07.2026'],
  ['of a day alone', '2026-03-01', '00:00 01.03.2026'],
  ['that is missing', null, ''],
])('a time %s', (_, sent, shown) => expect(billsTime(sent, 'HH:mm DD.MM.YYYY')).toBe(shown));
