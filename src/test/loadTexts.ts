import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Dictionary } from '#/i18n/compose';

const folder = join(__dirname, '../i18n');
const read = (path: string): Dictionary => JSON.parse(readFileSync(join(folder, path), 'utf8'));

let made: Record<string, Dictionary> | undefined;

export const languages = readdirSync(join(folder, 'dictionaries'))
  .map((file) => file.slice(0, -'.json'.length))
  .filter((code) => /^[a-z]{2,4}$/.test(code));

/** Lets a test stand on languages of its own. To be called before the first text is looked up. */
export function replaceTexts(dictionaries: Record<string, Dictionary>) {
  made = dictionaries;
  languages.splice(0, languages.length, ...Object.keys(dictionaries));
}

export const load = (code: string): Dictionary => (made ? made[code] : read(`dictionaries/${code}.json`));

export const loadMore = (code: string): Dictionary =>
  !made && readdirSync(join(folder, 'more')).includes(`${code}.json`) ? read(`more/${code}.json`) : {};
