import type { Dictionary } from './compose';
import { shared } from './pl';

// Nothing is read before it is asked for.
const folders = [
  require.context('./more', false, /\.json$/),
  require.context('./dictionaries', false, /\.json$/),
];

/** The layers of a language, from the lowest. */
export function load(code: string): Dictionary[] | Promise<Dictionary[]> {
  const name = `./${code}.json`;
  return [...shared, ...folders.filter((files) => files.keys().includes(name)).map((files) => files(name))];
}
