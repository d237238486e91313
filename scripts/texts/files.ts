import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import keys from '../../src/i18n/rules/keys.json';
import rules from '../../src/i18n/rules/texts.json';
import { keysOf } from './languages';

export type Text = string | string[];
export type Texts = Record<string, Text>;

const folder = join(__dirname, '../../src/i18n');
const path = (code: string) => join(folder, 'dictionaries', `${code}.json`);

const languagesIn = (name: string) =>
  readdirSync(join(folder, name))
    .map((file) => file.slice(0, -'.json'.length))
    .filter((code) => /^[a-z]{2,4}$/.test(code));
export const languages = languagesIn('dictionaries');
export const moreLanguages = languagesIn('more');

export const readSource = (code: string) => readFileSync(path(code), 'utf8');
export const readMore = (code: string) => readFileSync(join(folder, 'more', `${code}.json`), 'utf8');
export const readNotes = () => readFileSync(join(folder, 'notes.json'), 'utf8');

/** A dictionary as its file holds it: characters that nobody sees are written as escapes. */
export const format = (texts: Texts) =>
  `${JSON.stringify(texts, null, 2).replace(/[\p{Cf}\p{Zs}]/gu, (character) =>
    character === ' ' ? character : `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  )}\n`;

const unescape = (text: string) =>
  text
    .replace(/\\n/g, '\n')
    .replace(/\\u([0-9a-f]{4})/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)));

/** Puts a writer's rows "number, tab, text" into a language's file; a text that isn't there yet reads "?key". */
export function put(code: string, rows: string): number {
  const texts: Texts = existsSync(path(code)) ? JSON.parse(readSource(code)) : {};
  const lines = rows.split(/\r?\n/).filter((line) => line.trim());
  for (const line of lines) {
    const [, number, text] = /^(\d+)\t([^\t]+)$/.exec(line) ?? [];
    const key = keys[Number(number)];
    if (!key) throw new Error(`Not a row "number, tab, text": ${line}`);
    texts[key] = key in rules.lists ? JSON.parse(text) : unescape(text).normalize('NFC');
  }
  writeFileSync(
    path(code),
    format(Object.fromEntries(keysOf(code).map((key) => [key, texts[key] ?? `?${key}`]))),
  );
  return lines.length;
}
