/** Days and hours as they are in Poland, wherever the phone is. */
const ZONE = 'Europe/Warsaw';

let format: Intl.DateTimeFormat | undefined;

function partsOf(date: Date): Record<string, string> {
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
  return Object.fromEntries(format.formatToParts(date).map(({ type, value }) => [type, value]));
}

/** A moment in one of the fixed patterns, such as "YYYY-MM-DD HH:mm"; empty for no date. */
export function polishTime(
  moment: Date | string | number | null | undefined,
  pattern = 'YYYY-MM-DD HH:mm',
): string {
  const date = moment instanceof Date ? moment : new Date(moment ?? Number.NaN);
  if (Number.isNaN(date.getTime())) return '';
  const { year, month, day, hour, minute, second } = partsOf(date);
  const values: Record<string, string> = { YYYY: year, MM: month, DD: day, HH: hour, mm: minute, ss: second };
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, (part) => values[part]);
}

/** Minutes east of UTC of the phone, as searches send them. */
export const timeZone = (date = new Date()): number => -date.getTimezoneOffset();

const two = (value: number) => String(value).padStart(2, '0');

/** A day that was picked, without its time: "2026-03-01". */
export const dayText = (date: Date): string =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
