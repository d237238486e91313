import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

export type Text = string | string[];
export type Texts = Record<string, Text>;

/** A language has two files: the shared list of texts, and the texts that came later. */
export const FOLDERS = ['dictionaries', 'more'] as const;
export type Folder = (typeof FOLDERS)[number];
/** The files of a language as they are written; nothing for one that isn't there. */
export type Sources = Partial<Record<Folder, string>>;

const root = join(__dirname, '../../src/i18n');
const path = (folder: string, name: string) => join(root, folder, `${name}.json`);

export const readJson = (folder: string, name: string) =>
  JSON.parse(readFileSync(path(folder, name), 'utf8'));

export const codesIn = (folder: string) =>
  readdirSync(join(root, folder))
    .map((file) => file.slice(0, -'.json'.length))
    .filter((code) => /^[a-z]{2,4}$/.test(code));

export const readSources = (code: string): Sources =>
  Object.fromEntries(
    FOLDERS.filter((folder) => existsSync(path(folder, code))).map((folder) => [
      folder,
      readFileSync(path(folder, code), 'utf8'),
    ]),
  );

export function writeSources(code: string, sources: Sources) {
  for (const [folder, source] of Object.entries(sources)) writeFileSync(path(folder, code), source);
}

export const textsOf = (sources: Sources): Texts =>
  Object.assign({}, ...Object.values(sources).map((source) => JSON.parse(source)));

/** Characters that nobody sees, written as escapes. */
export const visible = (text: string) =>
  text.replace(
    /(?! )[\p{Cf}\p{Zs}]/gu,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/** A dictionary as its file holds it. */
export const format = (texts: Texts) => `${visible(JSON.stringify(texts, null, 2))}\n`;
