import type { PDFDocument, PDFFont, PDFPage } from 'pdf-lib';
import { rgb } from '../pictures/png';
import { printable, type Weight, wrap } from '../typeface';

/** Large, so not before the first document. */
export const pdfLib = (): typeof import('pdf-lib') => require('pdf-lib');

const COLOURS = {
  ink: '1a1a1a',
  soft: '666666',
  line: 'dddddd',
  shade: 'f4f4f4',
  brand: 'ffbe04',
  code: '000',
};
type Colour = keyof typeof COLOURS;

function colour(name: Colour) {
  const [red, green, blue] = rgb(COLOURS[name]);
  return pdfLib().rgb(red / 255, green / 255, blue / 255);
}

export interface Look {
  size: number;
  weight?: Weight;
  colour?: Colour;
  align?: 'start' | 'center' | 'end';
}

/** A text in its column. */
export interface Cell extends Look {
  text: string;
  x: number;
  width: number;
}

const LEADING = 1.45;
const SHARE_BEFORE = { start: 0, center: 0.5, end: 1 };

/** Pages that are written from the top down, in points. A new one begins where the last is full. */
export class Sheet {
  page!: PDFPage;
  /** How far down the page is written. */
  y = 0;
  /** What every new page begins with, such as the head of a table. */
  onNewPage?: () => void;
  readonly width: number;
  private readonly letterWidths = { regular: new Map<string, number>(), bold: new Map<string, number>() };

  constructor(
    readonly document: PDFDocument,
    private readonly fonts: Record<Weight, PDFFont>,
    readonly paper: { width: number; height: number; margin: number },
  ) {
    this.width = paper.width - 2 * paper.margin;
    this.newPage();
  }

  get bottom(): number {
    return this.paper.height - this.paper.margin;
  }

  newPage(): void {
    this.page = this.document.addPage([this.paper.width, this.paper.height]);
    this.y = this.paper.margin;
    this.onNewPage?.();
  }

  /** Turns the page unless so much is left of it. */
  need(height: number): void {
    if (this.y + height > this.bottom && this.y > this.paper.margin) this.newPage();
  }

  heightOf(cell: Cell): number {
    return this.linesOf(cell).length * cell.size * LEADING;
  }

  /** Writes a text at a height, wherever the page is written to. */
  put(cell: Cell, y: number): void {
    for (const [index, line] of this.linesOf(cell).entries())
      this.putLine(line, cell, y + index * cell.size * LEADING);
  }

  /** Writes texts side by side: on one page, unless they are so long that they would leave much of it empty. */
  row(cells: Cell[]): void {
    const columns = cells.map((cell) => this.linesOf(cell));
    const count = Math.max(...columns.map((lines) => lines.length));
    const step = Math.max(...cells.map((cell) => cell.size)) * LEADING;
    this.need(Math.min(count, 6) * step);
    for (let line = 0; line < count; line++) {
      this.need(step);
      for (const [index, cell] of cells.entries()) this.putLine(columns[index][line], cell, this.y);
      this.y += step;
    }
  }

  box(x: number, y: number, width: number, height: number, name: Colour): void {
    this.page.drawRectangle({ ...this.place(x, y + height), width, height, color: colour(name) });
  }

  /** A line to cut along. */
  frame(x: number, y: number, width: number, height: number): void {
    const border = { borderColor: colour('soft'), borderWidth: 0.5, borderDashArray: [3, 3] };
    this.page.drawRectangle({ ...this.place(x, y + height), width, height, ...border });
  }

  /** A code's rows of "1" and "0", as one shape so that no seams show. */
  modules(rows: string[], x: number, y: number, width: number, height: number): void {
    const { rectangle, fill, setFillingColor } = pdfLib();
    const [across, down] = [width / rows[0].length, height / rows.length];
    this.page.pushOperators(setFillingColor(colour('code')));
    for (const [line, row] of rows.entries())
      for (const dark of row.matchAll(/1+/g)) {
        const corner = this.place(x + dark.index * across, y + (line + 1) * down);
        this.page.pushOperators(rectangle(corner.x, corner.y, dark[0].length * across, down));
      }
    this.page.pushOperators(fill());
  }

  /** A PDF counts from the lower corner of the paper; we count down, and from the margin. */
  place(x: number, y: number) {
    return { x: this.paper.margin + x, y: this.paper.height - y };
  }

  private linesOf(cell: Cell): string[] {
    return wrap(printable(cell.text), (line) => this.widthOf(line, cell) <= cell.width);
  }

  /** Letter by letter and remembered: asking the font for every line makes a long history slow. */
  private widthOf(line: string, { size, weight = 'regular' }: Look): number {
    const known = this.letterWidths[weight];
    let width = 0;
    for (const letter of line) {
      if (!known.has(letter)) known.set(letter, this.fonts[weight].widthOfTextAtSize(letter, 1));
      width += known.get(letter)! * size;
    }
    return width;
  }

  private putLine(line: string | undefined, cell: Cell, y: number): void {
    if (!line) return;
    const { size, weight = 'regular', align = 'start' } = cell;
    const x = cell.x + (cell.width - this.widthOf(line, cell)) * SHARE_BEFORE[align];
    this.page.drawText(line, {
      ...this.place(x, y + size * 1.08),
      size,
      font: this.fonts[weight],
      color: colour(cell.colour ?? 'ink'),
    });
  }
}
