import type { Params } from './tables';

/** Tells whether a campaign exists; says nothing about the record that is shown. */
const FLAG = 'isPresent';

const isPlain = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null || '$$typeof' in value) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null || Array.isArray(value);
};

/** Whether the content is the same. Functions, elements and class instances have to be the same object. */
function isEqual(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (!isPlain(one) || !isPlain(other)) return false;
  const keys = Object.keys(one);
  return keys.length === Object.keys(other).length && keys.every((key) => isEqual(one[key], other[key]));
}

/** Records from the server carry an id, whatever else has changed in them since. */
const idOf = (value: unknown) => (isPlain(value) ? (value.uuid ?? value.id ?? value) : value);

/** Whether a screen that shows `present` still shows the right thing when it is asked for with `given`. */
export function isSameRecord(
  identity: 'all' | readonly string[] | undefined,
  present: Params = {},
  given: Params,
): boolean {
  if (identity === 'all') {
    return Object.keys(given).every((name) => name === FLAG || isEqual(present[name], given[name]));
  }
  return (identity ?? []).every(
    (name) => given[name] === undefined || isEqual(idOf(present[name]), idOf(given[name])),
  );
}
