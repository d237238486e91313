import type { Dictionary } from './compose';

// In the browser each language is a file of its own, fetched when it is first asked for.
const files = require.context('./dictionaries', false, /\.json$/, 'lazy');
const more = require.context('./more', false, /\.json$/, 'lazy');

const isLanguage = (code: string) => /^[a-z]{2,4}$/.test(code);
const whole = (file: { default?: Dictionary } & Dictionary): Dictionary => file.default ?? file;

export const languages = files
  .keys()
  .map((file: string) => file.slice(2, -'.json'.length))
  .filter(isLanguage) as string[];

export async function load(code: string): Promise<Dictionary> {
  return whole(await files(`./${code}.json`));
}

export async function loadMore(code: string): Promise<Dictionary> {
  return more.keys().includes(`./${code}.json`) ? whole(await more(`./${code}.json`)) : {};
}
