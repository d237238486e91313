/*
 * Checks documents and pictures by what is drawn, with no stored images to compare. For documents,
 * `written` makes a PDF while a spy on pdf-lib notes each text with its place. For pictures, one
 * operator serves PNGs whose bytes are read directly, and paths are filled on a small bitmap whose
 * covered area is counted.
 */
import { inflateSync } from 'node:zlib';
import type { Context } from 'hono';
import { PDFDocument, PDFPage } from 'pdf-lib';
import { createOperator } from '../createOperator';
import { type Block, makePdf } from './pdf';
import { type Picture, pictureUrl } from './pictures';
import { fill } from './pictures/fill';
import { outlineOf } from './pictures/outline';
import { bitmap } from './pictures/png';

describe('documents', () => {
  // `written` spies on a prototype that all tests here share. Unless it is restored, the next test
  // would also count the lines of the one before.
  afterEach(() => jest.restoreAllMocks());

  /** Every line that is written, with its place. */
  async function written(...blocks: Block[]) {
    const drawText = jest.spyOn(PDFPage.prototype, 'drawText');
    // The finished file is loaded again for its page count; its texts come from the spy, as
    // pdf-lib doesn't read text back.
    const pages = (
      await PDFDocument.load(new Uint8Array(await makePdf({ title: 'T', blocks })))
    ).getPageCount();
    const lines = drawText.mock.calls.map(([text, { x, y, font, size } = {}]) => ({
      text,
      end: x! + font!.widthOfTextAtSize(text, size!),
      y: y!,
    }));
    return { pages, lines, texts: lines.map((line) => line.text) };
  }

  test('a long table has each row once and its head on every page', async () => {
    // The second cell has 0 to 29 words, starting again at row 30, so that page breaks meet rows
    // of different heights.
    const rows = Array.from({ length: 200 }, (_, index) => [`row ${index}`, 'żółć '.repeat(index % 30)]);
    const { pages, texts } = await written({ table: [{ title: 'Date' }, { title: 'Title' }], rows });
    expect(pages).toBeGreaterThan(4);
    expect(texts.filter((text) => text === 'Date')).toHaveLength(pages);
    expect(texts.filter((text) => text.startsWith('row'))).toEqual(rows.map(([name]) => name));
  });

  test('nothing runs off the paper, be it one word or longer than a page', async () => {
    const { lines, texts } = await written({ facts: [['Title', 'W'.repeat(5000)]] });
    // One word of 5000 letters has to be broken, and the joined pieces show that no letter was
    // lost or written twice.
    expect(texts.join('').match(/W/g)).toHaveLength(5000);
    expect(lines.filter(({ end, y }) => end > 560 || y < 20)).toEqual([]);
  });

  test('Polish letters stay, and what the typeface lacks spoils no document', async () => {
    const { texts } = await written({ text: 'Zażółć gęślą jaźń\t😀 कि Việt' });
    // The tab becomes a space, the emoji one "?" although it takes two UTF-16 units, the Hindi
    // syllable two for its two code points, and "ệ" keeps its bare letter.
    expect(texts).toContain('Zażółć gęślą jaźń ? ?? Viet');
  });
});

describe('pictures', () => {
  const operator = createOperator();
  const context = { req: { url: 'http://localhost/any/api/list' } } as Context;
  const fetched = async (picture: Picture) =>
    Buffer.from(await (await operator.request(pictureUrl(context, picture))).arrayBuffer());

  test('an address gives a whole PNG, which its seed and its title change', async () => {
    const cover: Picture = { motif: 'mdiGhost', seed: 1, shape: 'cover', title: 'Duch & Żaba' };
    const bytes = await fetched(cover);
    expect([bytes.readUInt32BE(16), bytes.readUInt32BE(20)]).toEqual([450, 600]);
    // Skips 8 bytes of signature, 25 of the header chunk and 8 that open the data chunk, so image
    // data must follow the header directly. Each of 600 rows has a filter byte and 450 pixels of
    // three bytes: 810600 in all.
    expect(inflateSync(bytes.subarray(41))).toHaveLength(600 * (1 + 450 * 3));
    for (const change of [{ seed: 2 }, { title: 'Duch & Żuk' }])
      expect(bytes.equals(await fetched({ ...cover, ...change }))).toBe(false);
  });

  // Plain objects inherit `constructor`, so a shape looked up by name alone would seem to exist.
  test.each(['mdiNoSuch.png', 'mdiGhost.png?shape=constructor', 'mdiGhost.png?palette=x'])(
    '%s is not found',
    async (name) => {
      expect((await operator.request(`/operator/pictures/${name}`)).status).toBe(404);
    },
  );

  // The hole runs against its outer square, while the overlapping shapes run the same way and
  // count their common part once: 15 × 10 = 150, where an even-odd rule would give 100.
  test.each([
    ['a square with a hole', 'M2 2h16v16H2zM6 6v8h8V6z', 256 - 64],
    ['shapes that overlap', 'M0 0H10V10H0ZM5 0H15V10H5Z', 150],
    ['what lies partly outside', 'M-5-5 25-5 25 2.5-5 2.5z', 50],
    ['three quarters of a disc', 'M10 10V2a8 8 0 1 1-8 8z', 0.75 * Math.PI * 64],
    ['a curve and its mirror', 'M0 10Q5 4 10 10T20 10V20H0Z', 200],
  ])('%s covers its area', (_what, path, area) => {
    const canvas = bitmap(20, 20, () => [0, 0, 0]);
    fill(canvas, outlineOf(path), [255, 0, 0]);
    // The canvas starts black and only red is added, so the sum divided by 255 is the area in
    // pixels, with partly covered ones as fractions.
    expect(Math.abs(canvas.pixels.reduce((sum, part) => sum + part) / 255 - area)).toBeLessThan(1);
  });
});
