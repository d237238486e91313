import type { Dictionary } from './compose';

// Nothing is read before it is asked for.
const folders = [
  require.context('./more', false, /\.json$/),
  require.context('./dictionaries', false, /\.json$/),
];

/** The files of a language; what stands in a later one holds. */
export function load(code: string): Dictionary[] | Promise<Dictionary[]> {
  const name = `./${code}.json`;
  return folders.filter((files) => files.keys().includes(name)).map((files) => files(name));
}
