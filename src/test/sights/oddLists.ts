/** Each list as an operator may send it that has filtered it: with a null in it, to iPhones as an object besides. */
export function withOddLists(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (!Array.isArray(value))
    return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, withOddLists(part)]));
  const rows = [...value.map(withOddLists), null];
  return process.env.EXPO_OS === 'ios' ? { ...rows } : rows;
}
