/*
 * Lays out a document's blocks on a sheet, one below the other. The entry point picks a helper by
 * the key that a block has, and the helpers share one cursor, `sheet.y`: they draw at it and then
 * move it past what was drawn. Blocks must therefore be written in order, each awaited before the
 * next, since embedding a picture is asynchronous. Text rows turn the page by themselves, while
 * codes, stickers and pictures first ask for their whole height, so that they aren't split between
 * pages.
 */
import { barcodeModules, qrModules } from '../codes';
import type { Cell, Look, Sheet } from './sheet';

/**
 * `satisfies` checks each look and still keeps the literal keys, so a text block can name only a
 * look that stands here.
 */
const LOOKS = {
  plain: { size: 10 },
  bold: { size: 10, weight: 'bold' },
  /** The small print. */
  soft: { size: 8, colour: 'soft' },
  /** An amount, or the code of a locker. */
  big: { size: 22, weight: 'bold' },
} satisfies Record<string, Look>;

interface Column {
  title: string;
  /** Its width against the others'; 1 unless said. */
  share?: number;
  align?: Look['align'];
}

interface Sticker {
  qr: string;
  above?: string | null;
  below?: string | null;
}

/** What a document is made of, from the top down. */
export type Block =
  | { heading: string }
  | { text: string; look?: keyof typeof LOOKS; align?: Look['align'] }
  /** Names beside their values; one without a value is left out. */
  | { facts: [name: string, value: string | number | null | undefined][] }
  /** Its head comes again on every page. */
  | { table: Column[]; rows: string[][] }
  | { qr: string; size?: number; caption?: string }
  /** CODE128, with its text under it. */
  | { barcode: string }
  /** QR codes to cut out, two in a row unless said. */
  | { stickers: Sticker[]; perRow?: number }
  /** A PNG, as wide as the page unless said. */
  | { png: Uint8Array; width?: number }
  | { newPage: true };

const GAP = 12;
const PADDING = 4;

const across = (sheet: Sheet, text: string, look: Look): Cell => ({
  ...look,
  text,
  x: 0,
  width: sheet.width,
});

/**
 * The line is placed by `sheet.y` as it is after the row: a long row may have turned the page, and
 * the line belongs under its last part.
 */
function ruledRow(sheet: Sheet, cells: Cell[]) {
  sheet.y += PADDING;
  sheet.row(cells);
  sheet.y += PADDING;
  sheet.box(0, sheet.y, sheet.width, 0.5, 'line');
}

function facts(sheet: Sheet, rows: Extract<Block, { facts: unknown }>['facts']) {
  const split = sheet.width * 0.35;
  for (const [name, value] of rows) {
    // Null, undefined and an empty text drop the row, but a 0 stays and is printed as "0".
    if ((value ?? '') === '') continue;
    ruledRow(sheet, [
      { size: 10, colour: 'soft', text: name, x: 0, width: split - GAP / 2 },
      { size: 10, text: String(value), x: split, width: sheet.width - split },
    ]);
  }
}

function table(sheet: Sheet, columns: Column[], rows: string[][]) {
  const shares = (some: Column[]) => some.reduce((sum, { share = 1 }) => sum + share, 0);
  // With shares of 2, 1 and 1 on a sheet 400 wide, a unit is 100: the second column's text begins
  // at 204 and has a width of 92.
  const unit = sheet.width / shares(columns);
  const cells = (texts: string[], look?: Partial<Look>): Cell[] =>
    columns.map(({ share = 1, align }, index) => ({
      size: 8.5,
      ...look,
      align,
      text: texts[index] ?? '',
      x: shares(columns.slice(0, index)) * unit + PADDING,
      width: share * unit - 2 * PADDING,
    }));
  const titles = cells(
    columns.map(({ title }) => title),
    { weight: 'bold' },
  );
  const height = Math.max(...titles.map((title) => sheet.heightOf(title))) + 2 * PADDING;
  // Uses `box` and `put`, which never turn the page, so it can run inside `newPage` without
  // starting another one.
  const head = () => {
    sheet.box(0, sheet.y, sheet.width, height, 'shade');
    for (const title of titles) sheet.put(title, sheet.y + PADDING);
    sheet.y += height;
  };
  // Room for the head and two more strips of its height, so that it doesn't stand alone at the
  // foot of a page. It has to come before `onNewPage` is set: a page turned here would otherwise
  // get the head twice.
  sheet.need(height * 3);
  head();
  sheet.onNewPage = () => {
    head();
    // The row that turned the page had added its upper padding to the old `y`, which the new page
    // has reset.
    sheet.y += PADDING;
  };
  for (const row of rows) ruledRow(sheet, cells(row));
  // Without this, pages begun by later blocks would open with this table's head.
  sheet.onNewPage = undefined;
}

/** In the middle of the page, with room around it for a reader to find it. */
function code(sheet: Sheet, rows: string[], width: number, height: number, caption?: string) {
  const words = caption ? across(sheet, caption, { ...LOOKS.bold, align: 'center' }) : undefined;
  // Counts the caption too, so that it stays on the page of its code.
  sheet.need(height + GAP + (words ? sheet.heightOf(words) : 0));
  sheet.modules(rows, (sheet.width - width) / 2, sheet.y + PADDING, width, height);
  sheet.y += height + GAP;
  if (words) sheet.row([words]);
}

function stickers(sheet: Sheet, all: Sticker[], perRow: number) {
  const width = sheet.width / perRow;
  // On A4 with two in a row, a sticker is 249.5 wide and the code gets the upper bound of 130; on
  // A6 it is 129 wide and the code 77.4.
  const size = Math.min(width * 0.6, 130);
  const words = (text: string | null | undefined, look: Look, place = 0): Cell => ({
    ...look,
    align: 'center',
    text: text ?? '',
    x: place * width + GAP,
    width: width - 2 * GAP,
  });
  for (let first = 0; first < all.length; first += perRow) {
    const row = all.slice(first, first + perRow);
    const above = row.map((sticker, place) => words(sticker.above, { size: 12, weight: 'bold' }, place));
    const below = row.map((sticker, place) => words(sticker.below, LOOKS.plain, place));
    // The tallest text in the row sets the height for all its stickers, so that frames and codes
    // line up.
    const [top, bottom] = [above, below].map(
      (cells) => 2 * GAP + Math.max(...cells.map((cell) => sheet.heightOf(cell))),
    );
    sheet.need(top + size + bottom);
    for (const [place, { qr }] of row.entries()) {
      sheet.frame(place * width, sheet.y, width, top + size + bottom);
      sheet.put(above[place], sheet.y + GAP);
      sheet.modules(qrModules(qr), place * width + (width - size) / 2, sheet.y + top, size, size);
      sheet.put(below[place], sheet.y + top + size + GAP);
    }
    sheet.y += top + size + bottom;
  }
}

async function picture(sheet: Sheet, bytes: Uint8Array, widest = sheet.width) {
  const image = await sheet.document.embedPng(new Uint8Array(bytes));
  // The height is capped at the writable height of one page, so a picture fits at the latest after
  // `need` has turned to a new one.
  const { width, height } = image.scaleToFit(
    Math.min(widest, sheet.width),
    sheet.bottom - sheet.paper.margin,
  );
  sheet.need(height);
  // Moved before drawing, because a PDF image is placed by its lower left corner.
  sheet.y += height;
  sheet.page.drawImage(image, { ...sheet.place((sheet.width - width) / 2, sheet.y), width, height });
}

export async function write(sheet: Sheet, block: Block): Promise<void> {
  if ('newPage' in block) return sheet.newPage();
  if ('heading' in block) {
    sheet.y += PADDING;
    // Never the last thing on a page.
    sheet.need(90);
    // Returns before the closing gap, which keeps the heading close to what it introduces.
    return sheet.row([across(sheet, block.heading, { size: 13, weight: 'bold' })]);
  }
  if ('text' in block)
    sheet.row([across(sheet, block.text, { ...LOOKS[block.look ?? 'plain'], align: block.align })]);
  else if ('facts' in block) facts(sheet, block.facts);
  else if ('table' in block) table(sheet, block.table, block.rows);
  else if ('stickers' in block) stickers(sheet, block.stickers, block.perRow ?? 2);
  else if ('png' in block) await picture(sheet, block.png, block.width);
  else if ('qr' in block) {
    const size = Math.min(block.size ?? 120, sheet.width);
    code(sheet, qrModules(block.qr), size, size, block.caption);
  } else {
    const bars = barcodeModules(block.barcode);
    // Each module is 1.5 points wide until the sheet is full: 100 modules take 150 points, while
    // 200 on A6 are squeezed into 258.
    code(sheet, [bars], Math.min(bars.length * 1.5, sheet.width), 50, block.barcode);
  }
  sheet.y += GAP;
}
