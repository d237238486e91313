import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Context } from 'hono';
import { resolveLanguage, tagOf } from '../../src/i18n/language';
import { language } from '../shared/http';
import { OPERATION_TYPES } from '../shared/operationTypes';

const FOLDER = join(__dirname, '../../src/i18n/dictionaries');

/** The app's own words for the families of types. All other types are just an "operation". */
const FAMILIES: [types: RegExp, key: string][] = [
  [/TransferRequest/, 'transfer_request'],
  [/Transfer(With(Out)?App|Any)$/, 'transfer'],
  [/oadUp$/, 'account_top_up'],
  [/Loan$/, 'loan'],
  [/Insurance$/, 'insurance'],
  [/FromAvailableDiscount$/, 'cashback'],
];

const dictionaries = new Map<string, Record<string, string>>();

/** Empty for Polish, English and what the app doesn't speak. */
function dictionaryOf(tag: string): Record<string, string> {
  if (!dictionaries.has(tag)) {
    const codes = readdirSync(FOLDER).map((file) => file.replace('.json', ''));
    const code = codes.find((one) => tagOf(one) === tag) ?? resolveLanguage(tag, codes);
    const isOwn = code === 'pl' || code === 'en';
    dictionaries.set(tag, isOwn ? {} : JSON.parse(readFileSync(join(FOLDER, `${code}.json`), 'utf8')));
  }
  return dictionaries.get(tag)!;
}

/** It is the title of a screen, so it follows the reader's language, also beyond the two that are spoken here. */
export function typeName(type: string, context: Context): string {
  const [tag] = (context.req.header('Accept-Language') ?? '').split(/[,;]/);
  const key = FAMILIES.find(([types]) => types.test(type))?.[1] ?? 'operation';
  return dictionaryOf(tag)[key] ?? OPERATION_TYPES[type]?.[language(context)] ?? type;
}
