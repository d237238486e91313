/*
 * Checks the two rules that depend on time: when a trip may start and until when a ticket can be
 * refunded. Both functions are handed the present moment, so the results don't depend on the day
 * of the run.
 */
import { isStartValid } from './purchase/trip';
import type { EtollTicket } from './requests';
import { isRefundable } from './tickets';

// Five days back from 20 March is the 15th, and sixty days ahead is 19 May. Both days count in
// full, whatever the present hour, and a missing day or hour is invalid.
test.each([
  ['2026-03-14', '23:59', false],
  ['2026-03-15', '00:00', true],
  // The clocks have changed in between.
  ['2026-05-19', '23:59', true],
  ['2026-05-20', '00:00', false],
  ['2026-03-20', '', false],
  ['', '12:00', false],
])('on the 20th of March a start on "%s" at "%s" is valid: %s', (day, hour, isValid) => {
  expect(isStartValid({ day, hour }, new Date(2026, 2, 20, 15, 30))).toBe(isValid);
});

// In March, before the clocks change, 13:00Z is 14:00 in Poland. The start must lie later than
// now: the same minute is too late.
test.each([
  ['2026-03-09 14:01:00', 'paid', true],
  ['2026-03-09 14:00:00', 'paid', false],
  ['2026-03-09 14:01:00', 'refunded', false],
])('at 14:00 a ticket from %s that is %s can be refunded: %s', (ticket_start_at, status, can) => {
  expect(isRefundable({ ticket_start_at, status } as EtollTicket, Date.parse('2026-03-09T13:00Z'))).toBe(can);
});
