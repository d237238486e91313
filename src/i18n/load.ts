import type { Dictionary } from './compose';

// Each file in the folder is a language; a new one needs no code. Nothing is read before it is asked for.
const files = require.context('./dictionaries', false, /\.json$/);
const more = require.context('./more', false, /\.json$/);

const isLanguage = (code: string) => /^[a-z]{2,4}$/.test(code);

export const languages = files
  .keys()
  .map((file: string) => file.slice(2, -'.json'.length))
  .filter(isLanguage) as string[];

export function load(code: string): Dictionary | Promise<Dictionary> {
  return files(`./${code}.json`);
}

export function loadMore(code: string): Dictionary | Promise<Dictionary> {
  return more.keys().includes(`./${code}.json`) ? more(`./${code}.json`) : {};
}
