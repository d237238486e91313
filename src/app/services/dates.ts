import { clock } from './clock';

/** Days and hours as they are in Poland, wherever the phone is. */
const ZONE = 'Europe/Warsaw';

let format: Intl.DateTimeFormat | undefined;
/** Asking is slow, and the rows of a list all ask for the present. */
let last: { second: number; parts: Record<string, string> } | undefined;

function partsOf(date: Date): Record<string, string> {
  const second = Math.floor(date.getTime() / 1_000);
  if (last?.second === second) return last.parts;
  format ??= new Intl.DateTimeFormat('en-GB', {
    timeZone: ZONE,
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
    hourCycle: 'h23',
  });
  // "09/07/2026, 14:05:00". An iPhone only guesses which part is which when it is asked for them one by one.
  const [day, month, year, hour, minute, rest] = format.format(date).match(/\d+/g)!;
  const parts = { year, month, day, hour, minute, second: rest };
  last = { second, parts };
  return parts;
}

/** Those parts in a pattern of YYYY, MM, DD, HH, mm and ss. */
function writeParts(pattern: string, parts: Record<string, string>): string {
  const { year, month, day, hour, minute, second } = parts;
  const values: Record<string, string> = { YYYY: year, MM: month, DD: day, HH: hour, mm: minute, ss: second };
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, (part) => values[part]);
}

const offsetAt = (time: number): number => {
  const { year, month, day, hour, minute, second } = partsOf(new Date(time));
  return Date.parse(`${year}-${month}-${day}T${hour}:${minute}:${second}Z`) - time;
};

/** The moment that a server means: "2026-03-09 14:05:00" is what Poland's clocks show then. */
export function readTime(text: string | null | undefined): Date | undefined {
  const [, day, hour = '00:00'] = /^(\d{4}-\d\d-\d\d)(?:[ T](\d\d:\d\d(?::\d\d)?))?$/.exec(text ?? '') ?? [];
  const time = Date.parse(day ? `${day}T${hour}Z` : (text ?? ''));
  if (Number.isNaN(time)) return undefined;
  // The second look finds the right side of a night when the clocks change.
  return new Date(day ? time - offsetAt(time - offsetAt(time)) : time);
}

/** A moment in one of the fixed patterns, such as "YYYY-MM-DD HH:mm"; empty for no date. */
export function polishTime(
  moment: Date | string | number | null | undefined,
  pattern = 'YYYY-MM-DD HH:mm',
): string {
  const date = typeof moment === 'string' ? readTime(moment) : new Date(moment ?? Number.NaN);
  if (!date || Number.isNaN(date.getTime())) return '';
  return writeParts(pattern, partsOf(date));
}

/** Minutes east of UTC of the phone, as searches send them. */
export const timeZone = (date = new Date()): number => -date.getTimezoneOffset();

const two = (value: number) => String(value).padStart(2, '0');

/** A moment that was picked, as the phone's own clock shows it. */
export const writePicked = (date: Date, pattern: string): string =>
  writeParts(pattern, {
    year: String(date.getFullYear()).padStart(4, '0'),
    month: two(date.getMonth() + 1),
    day: two(date.getDate()),
    hour: two(date.getHours()),
    minute: two(date.getMinutes()),
    second: two(date.getSeconds()),
  });

/** A day that was picked, without its time: "2026-03-01". */
export const dayText = (date: Date): string => writePicked(date, 'YYYY-MM-DD');

/** A server's time as the phone's clock shows it; empty for none. */
export function localTime(text: string | undefined, pattern: string): string {
  const time = readTime(text);
  return time ? writePicked(time, pattern) : '';
}

const writeDay = (year: number, month: number, day: number) =>
  new Date(Date.UTC(year, month - 1, day)).toISOString().slice(0, 10);

/** Days are "YYYY-MM-DD". */
export function addDays(from: string, days: number): string {
  const [year, month, day] = from.split('-').map(Number);
  return writeDay(year, month, day + days);
}

/**
 * The end to send with a search until this day, by default until today. The phone's day may be behind Poland's, by its
 * zone or its clock; nothing is later than now, so a search until today may as well end tomorrow.
 */
export function searchedUntil(day?: string): string {
  const today = dayText(new Date(clock.now()));
  return day === undefined || day === today ? addDays(today, 1) : day;
}

/** The same day of a later month, or the last one of a shorter month. */
export function addMonths(from: string, months: number): string {
  const [year, month, day] = from.split('-').map(Number);
  const [same, last] = [writeDay(year, month + months, day), writeDay(year, month + months + 1, 0)];
  return same < last ? same : last;
}
