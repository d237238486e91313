const isPlace = (key: string) => /^\d+$/.test(key);

/**
 * For `JSON.parse`: makes plain lists of those that operators have filtered, which come as an object,
 * `{"1": …, "3": …}`, or with a null in them.
 */
export function intoRows(_name: string, value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  const names = Array.isArray(value) ? undefined : Object.keys(value);
  if (names && !(names.length && names.every(isPlace))) return value;
  return Object.values(value).filter((row) => row !== null);
}

/** What should be a list, if it is one. */
export const listIn = <Row>(value: Row[] | null | undefined): Row[] | undefined =>
  Array.isArray(value) ? value : undefined;

/** A flag comes as true, 1 or "1"; one that is left out is neither yes nor no. */
export const isYes = (flag: unknown): boolean => [true, 1, '1'].includes(flag as number);
export const isNo = (flag: unknown): boolean => [false, 0, '0'].includes(flag as number);
