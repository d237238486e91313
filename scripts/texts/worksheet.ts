/*
 * Writes the sheet that a writer works from and reads filled-in rows back. Going out, escaped
 * keeps each text on one line, so that tabs and line breaks can separate cells and rows. Coming
 * in, readRows passes each line to readRow, which checks number and tag before textOf turns the
 * cell into a text. Refused rows become messages, and the rest are still taken.
 */
import rules from '../../src/i18n/rules/texts.json';
import { readJson, type Text, type Texts, visible } from './files';
import { english, englishFor, hasKey, type Language, polish, rows, table } from './languages';

const escaped = (text: Text) =>
  visible(Array.isArray(text) ? JSON.stringify(text) : text.replaceAll('\n', '\\n'));

const unescaped = (text: string) =>
  text
    .replace(/\\n/g, '\n')
    .replace(/\\u([0-9a-f]{4})/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)));

/** What a writer works from: number, key, English, Polish and note, with tabs between. */
export function worksheet(): string {
  const notes: Record<string, string> = readJson('.', 'notes');
  return rows
    .map((key, number) => [number, key, escaped(english[key]), escaped(polish[key]), notes[key]].join('\t'))
    .join('\n');
}

const bare = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '');

/** A row carries its key or the start of its English text, so that one in another's place is noticed. */
function isTagOf(key: string | undefined, tag: string): boolean {
  if (!key || !tag) return false;
  const text = english[key];
  if (Array.isArray(text)) return tag === key || bare(tag) === 'list';
  // Case, spaces and signs don't count, so " sending, " fits a text that starts with "Sending". A
  // tag of signs alone, such as "-", would be empty when bare and fit any text, so it is compared
  // as written.
  return tag === key || (bare(tag) ? bare(text).startsWith(bare(tag)) : text.startsWith(tag));
}

function listOf(written: string): string[] | undefined {
  try {
    const items: unknown = JSON.parse(written);
    return Array.isArray(items) && items.every((item) => typeof item === 'string') ? items : undefined;
  } catch {
    return undefined;
  }
}

function textOf(language: Language, key: string, written: string): Text | undefined {
  const copies = table<Text>({ '=en': englishFor(language, key), '=pl': polish[key] });
  // A cell of just "=en" or "=pl" takes over that text as it is, without trimming or new edge
  // spaces.
  if (Object.hasOwn(copies, written)) return copies[written];
  if (key in rules.lists)
    return listOf(written)?.map((item, index) =>
      Object.hasOwn(copies, item) ? (copies[item]?.[index] ?? item) : item.trim().normalize('NFC'),
    );
  // Editors lose the spaces at the edges of a line, so they are set here.
  const edge = table<string>(rules.edgeSpaces)[key];
  const text = unescaped(written).trim().normalize('NFC');
  return `${edge === 'start' ? ' ' : ''}${text}${edge === 'end' ? ' ' : ''}`;
}

type Row = { key: string; text: Text } | { key?: string; fault: string };

function readRow(language: Language, line: string): Row {
  const cells = line.trim().split('\t');
  const [number, tag, written] = cells.map((cell) => cell.trim());
  const key = /^\d+$/.test(number) ? rows[Number(number)] : undefined;
  if (!key || cells.length !== 3) return { key, fault: `is no row "number, tab, tag, tab, text": ${line}` };
  if (!isTagOf(key, tag)) {
    // The nearest rows are tried first, the one before and then the one after, since a slip by a
    // row or two is what the hint can explain. Row 0 is a valid answer, hence the comparison with
    // undefined.
    const near = [-1, 1, -2, 2].map((step) => Number(number) + step).find((each) => isTagOf(rows[each], tag));
    const hint = near === undefined ? '' : ` (it fits row ${near})`;
    return {
      key,
      fault: `the tag "${tag}" doesn't fit row ${number}, "${escaped(english[key]).slice(0, 40)}"${hint}`,
    };
  }
  if (!hasKey(language, key)) return { key, fault: `this language has no text for row ${number}, ${key}` };
  const text = textOf(language, key, written);
  return text ? { key, text } : { key, fault: `row ${number} should be a JSON list of texts` };
}

/**
 * The texts in a writer's files of rows "number, tab, tag, tab, text", and the rows that can't be taken.
 * A later file corrects an earlier one, its faults too.
 */
export function readRows(language: Language, files: { name: string; content: string }[]) {
  const texts: Texts = {};
  let faults: { key?: string; message: string }[] = [];
  for (const { name, content } of files) {
    // Starts anew for each file: a key may come again in a later file, but not twice in one.
    const seen = new Set<string | undefined>();
    for (const [index, line] of content.split(/\r?\n/).entries()) {
      if (!line.trim()) continue;
      let row = readRow(language, line);
      if ('text' in row && seen.has(row.key)) {
        // The text taken before goes too, even one from an earlier file, because it is unclear
        // which row is right.
        delete texts[row.key];
        row = { key: row.key, fault: `row ${rows.indexOf(row.key)} stands twice in the file` };
      }
      const { key } = row;
      seen.add(key);
      if ('fault' in row) faults.push({ key, message: `${name}:${index + 1}: ${row.fault}` });
      else {
        texts[row.key] = row.text;
        // A good row clears the earlier faults of its key. Faults without a key stay, as no row
        // can be matched to them.
        faults = faults.filter((fault) => fault.key !== key);
      }
    }
  }
  return { texts, faults: faults.map((fault) => fault.message) };
}
