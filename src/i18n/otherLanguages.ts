import type { Dictionary } from './compose';

// For browsers: the addresses of a hundred files, which only those fetch who read neither Polish nor English.
const folders = [
  require.context('./more', false, /\/(?!pl|en)[a-z]{2,4}\.json$/, 'lazy'),
  require.context('./dictionaries', false, /\/(?!pl|en)[a-z]{2,4}\.json$/, 'lazy'),
];

export function fetchFiles(code: string): Promise<{ default: Dictionary }>[] {
  const name = `./${code}.json`;
  return folders.filter((files) => files.keys().includes(name)).map((files) => files(name));
}
