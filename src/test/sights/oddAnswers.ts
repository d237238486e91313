/**
 * An answer as operators may send it: flags as 0 and 1, null for no `data`, and lists as they are once filtered, with
 * a null in them, to iPhones as an object besides.
 */
export function sentOddly(value: unknown, name?: string): unknown {
  if (typeof value === 'boolean') return Number(value);
  if (typeof value !== 'object' || value === null) return value;
  if (!Array.isArray(value))
    return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, sentOddly(part, key)]));
  if (name === 'data' && !value.length) return null;
  const rows = [...value.map((row) => sentOddly(row)), null];
  return process.env.EXPO_OS === 'ios' ? { ...rows } : rows;
}
