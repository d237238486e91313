/*
 * Cleans typed text, compares app versions, sorts, and counts down. One sorter reorders the list
 * it is given, while the other builds a new record. Only the countdowns keep state: a start files
 * its timer's cancel under a new id, and a stop with that id ends the timer and drops the entry.
 */
import { Platform } from 'react-native';
import { languageTag } from '#/i18n';
import { AppVersion } from './appConfig';
import { type Cancel, clock } from './clock';

const onlyDigitalAsString = (text: string) => String(text).replace(/\D/g, '');

/**
 * What a user types or pastes into an amount field: digits and one point, at most two decimals (cut, not
 * rounded). "1.234,56" and "1,234.56" are one thousand and more: with both signs the last is the point.
 */
function onlyMonetaryAsString(value: string): string {
  let text = String(value)
    .replace(/[^\d.,]/g, '')
    .replace(/[.,]{2,}/g, '.')
    // A second sign at the end was just typed and means nothing.
    .replace(/([.,].*)[.,]$/, '$1');
  const point = Math.max(text.lastIndexOf('.'), text.lastIndexOf(','));
  if (text.includes('.') && text.includes(',')) {
    // In "1.234,56" the last sign is at 5, so "1234" and "56" are joined to "1234.56".
    text = `${text.slice(0, point).replace(/[.,]/g, '')}.${text.slice(point + 1)}`;
  } else if (/^\d{1,3}([.,]\d{3}){2,}$/.test(text)) {
    // It takes two groups of three to count as thousands: "1.234.567" is 1234567, but "1.234"
    // stays a decimal and ends as "1.23".
    text = text.replace(/[.,]/g, '');
  }
  const [whole, decimals] = text.split(/[.,]/);
  // A zero goes only if a digit follows, so "007" is "7" and "0" stays.
  const start = whole.replace(/^0+(?=\d)/, '');
  // "5." keeps its point so that typing can go on, and ",5" becomes "0.5".
  return decimals === undefined ? start : `${start || '0'}.${decimals.slice(0, 2)}`;
}

/** "3.12.1" counts as 3.12, so 3.9 ranks above it. */
const leadingNumber = (version: string) => Number.parseFloat(version);

const getAppVersion = () => (Platform.OS === 'ios' ? AppVersion.iOS : AppVersion.Android);

const countDowns = new Map<number, Cancel>();
let lastCountDown = 0;

export const Common = {
  getAppVersion,
  checkAppVersion(required?: { ios?: string; android?: string } | ''): boolean {
    const least = required && required[Platform.OS === 'ios' ? 'ios' : 'android'];
    // Without a required version for this platform every app version passes.
    return !least || leadingNumber(getAppVersion()) >= leadingNumber(least);
  },
  length: (value: unknown) => String(value).length,
  onlyDigitalAsString,
  onlyMonetaryAsString,
  handleCategoryName: (name: string | null) =>
    (name ?? '').replace(/[,/&]/g, '').replace(/ /g, '_').toLowerCase(),
  sortAscArrayOfObjects<Item extends object>(list: Item[], field: keyof Item): void {
    const { compare } = new Intl.Collator(languageTag());
    list.sort((one, other) => compare(String(one[field]), String(other[field])));
  },
  sortObjectByProperty: <Value>(record: Record<string, Value>): Record<string, Value> =>
    Object.fromEntries(Object.entries(record).sort(([one], [other]) => (one < other ? -1 : 1))),

  startCountDown(
    handlers: {
      countingDown?: (counter: number, start: number, end: number) => void;
      completed?: (counter: number, start: number, end: number) => void;
    },
    start: number,
    end = 0,
    step = 1000,
  ): number {
    const id = ++lastCountDown;
    let counter = start;
    countDowns.set(
      id,
      clock.every(step, () => {
        // Counts down by one a tick, whatever `step` is in milliseconds. From 3 to 0 the handler
        // hears 2, 1, 0. As the end is tested by equality, `start` must be a whole number above
        // `end`.
        counter--;
        handlers.countingDown?.(counter, start, end);
        if (counter !== end) return;
        // Stopped before `completed` runs, so no timer is left even if that handler throws.
        Common.stopCountDown(id);
        handlers.completed?.(counter, start, end);
      }),
    );
    return id;
  },
  stopCountDown(id: number, callback?: () => void): void {
    // An id that has already ended is harmless here, and the callback still runs.
    countDowns.get(id)?.();
    countDowns.delete(id);
    callback?.();
  },
};
