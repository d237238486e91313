/** The time, which tests set themselves. */
export interface Clock {
  now(): number;
}

export const systemClock: Clock = { now: () => Date.now() };

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

const polishTime = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'Europe/Warsaw',
  dateStyle: 'short',
  timeStyle: 'medium',
});

/** "2026-03-09 14:05:00", as Poland's clocks show it. */
export const timeText = (time: number): string => polishTime.format(time);
export const dayText = (time: number): string => timeText(time).slice(0, 10);

/** The moment at which Poland's clocks show "2026-03-09 14:05". */
export function readTimeText(text: string): number | undefined {
  const asUtc = (shown: string) => Date.parse(`${shown.replace(' ', 'T')}Z`);
  const time = /^\d{4}-\d\d-\d\d \d\d:\d\d$/.test(text) ? asUtc(text) : Number.NaN;
  if (Number.isNaN(time)) return undefined;
  const offsetAt = (moment: number) => asUtc(timeText(moment)) - moment;
  // The second look finds the right side of a night when the clocks change.
  return time - offsetAt(time - offsetAt(time));
}
