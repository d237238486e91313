/** Days and times that the user picks: always those of the phone's own clock. */

/** "2026-03-01", "2026-03-01T09:05" or, of today, "09:05". A day without a time is that day here, not in UTC. */
export function readPicked(text: string, now: Date): Date | undefined {
  const [, year, month, day, hour = 0, minute = 0, second = 0] =
    /^(?:(\d{4})-(\d\d)-(\d\d))?[T ]?(?:(\d\d):(\d\d)(?::(\d\d))?)?/.exec(text) ?? [];
  if (!year && !/^\d\d:\d\d/.test(text)) return undefined;
  const date = new Date(now);
  if (year) date.setFullYear(Number(year), Number(month) - 1, Number(day));
  date.setHours(Number(hour), Number(minute), Number(second), 0);
  return date;
}

/** The weeks of a month, Monday first; days of other months are absent. */
export function weeksOf(year: number, month: number): (number | undefined)[][] {
  const before = (new Date(year, month, 1).getDay() + 6) % 7;
  const days = new Date(year, month + 1, 0).getDate();
  const weeks = Math.ceil((before + days) / 7);
  return Array.from({ length: weeks }, (_, week) =>
    Array.from({ length: 7 }, (_, at) => {
      const day = week * 7 + at - before + 1;
      return day >= 1 && day <= days ? day : undefined;
    }),
  );
}

/** Whether a span of time has a moment within the limits. */
export const isSpanAllowed = (from: Date, to: Date, minimum?: Date, maximum?: Date): boolean =>
  !(minimum && to < minimum) && !(maximum && from > maximum);

const dayStart = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate()).getTime();

/** Whether a day lies within the limits; their times count only where a time is picked. */
export const isDayAllowed = (day: Date, minimum?: Date, maximum?: Date): boolean =>
  !(minimum && dayStart(day) < dayStart(minimum)) && !(maximum && dayStart(day) > dayStart(maximum));

/** The nearest moment within the limits. */
export function withinLimits(date: Date, minimum?: Date, maximum?: Date): Date {
  if (minimum && date < minimum) return new Date(minimum);
  return maximum && date > maximum ? new Date(maximum) : date;
}
