import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Dictionary } from '#/i18n/compose';

let made: Record<string, Dictionary> | undefined;

/** Lets a test stand on texts of its own. To be called before the first text is looked up. */
export function replaceTexts(dictionaries: Record<string, Dictionary>) {
  made = dictionaries;
}

export const filesOf = (code: string): Dictionary[] =>
  ['more', 'dictionaries']
    .map((folder) => join(__dirname, '../i18n', folder, `${code}.json`))
    .filter((path) => existsSync(path))
    .map((path) => JSON.parse(readFileSync(path, 'utf8')));

export const load = (code: string): Dictionary[] => (made ? [made[code]] : filesOf(code));
