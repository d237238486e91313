import { clock } from '#/app/services/clock';
import { polishTime, readTime } from '#/app/services/dates';

export { addDays, addMonths } from '#/app/services/dates';

const two = (value: number) => String(value).padStart(2, '0');

/** Poland's offset at a moment, such as "+01:00". A text without a zone is what Poland's clocks show. */
export function calculateTimezone(date: Date | string | number = clock.now()): string {
  const time = Number(typeof date === 'string' ? readTime(date) : date);
  const minutes = Math.round((Date.parse(polishTime(time, 'YYYY-MM-DDTHH:mm:ssZ')) - time) / 60_000);
  return `+${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`;
}

/** "2026-03-29T00:00:00" as the insurer wants it: with the offset of that very moment. */
export const withTimezone = (dateTime: string) => dateTime + calculateTimezone(dateTime);

/** The day that was picked, out of such a text. No zone has a say in it. */
export const dayOf = (dateTime: string) => dateTime.slice(0, 10);

/** By twenties in a PESEL's month. */
const CENTURIES = ['19', '20', '21', '22', '18'];

/** It checks nothing: the forms have done that. */
export function peselToBirthDate(pesel?: string | number | null): string {
  if (!pesel) return '';
  const digits = String(pesel);
  const month = Number(digits.slice(2, 4));
  return `${CENTURIES[Math.floor(month / 20)]}${digits.slice(0, 2)}-${two(month % 20)}-${digits.slice(4, 6)}`;
}
