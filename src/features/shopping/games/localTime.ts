import { writePicked } from '#/app/services/dates';

/** The shop's times are the phone's own, unless they name a zone. */
export const readLocal = (text: string): Date =>
  new Date(/^\d{4}-\d\d-\d\d$/.test(text) ? `${text}T00:00` : String(text).replace(' ', 'T'));

export function localTime(text: string, pattern: string): string {
  const date = readLocal(text);
  return Number.isNaN(date.getTime()) ? '' : writePicked(date, pattern);
}
