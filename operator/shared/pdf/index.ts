import { fontFile, fontkit, type Weight } from '../typeface';
import { type Block, write } from './blocks';
import { pdfLib, Sheet } from './sheet';

export type { Block };

/** In points. */
const PAPERS = {
  A4: { width: 595, height: 842, margin: 48 },
  /** Labels of parcels. */
  A6: { width: 298, height: 420, margin: 20 },
};

export interface Pdf {
  title: string;
  /** Who it comes from, above the title. */
  issuer?: string;
  paper?: keyof typeof PAPERS;
  /** What is false or missing is passed over: `note && { text: note }`. */
  blocks: (Block | false | '' | null | undefined)[];
}

/** A document's bytes, on as many pages as it takes. `.toString('base64')` for services that answer with text. */
export async function makePdf({ title, issuer = 'Zelvora', paper = 'A4', blocks }: Pdf): Promise<Buffer> {
  const document = await pdfLib().PDFDocument.create({ updateMetadata: false });
  document.registerFontkit(fontkit());
  document.setTitle(title);
  document.setAuthor(issuer);
  // Without joined letters, a text is as wide as its letters and can be searched for.
  const embed = (weight: Weight) =>
    document.embedFont(fontFile(weight), { subset: true, features: { liga: false } });
  const sheet = new Sheet(
    document,
    { regular: await embed('regular'), bold: await embed('bold') },
    PAPERS[paper],
  );

  const whole = { x: 0, width: sheet.width };
  sheet.row([{ ...whole, text: issuer, size: 10, weight: 'bold', colour: 'soft' }]);
  sheet.row([{ ...whole, text: title, size: paper === 'A4' ? 20 : 13, weight: 'bold' }]);
  sheet.box(0, sheet.y + 4, sheet.width, 2, 'brand');
  sheet.y += sheet.paper.margin / 2 + 2;

  for (const block of blocks) if (block) await write(sheet, block);

  const pages = document.getPages();
  if (pages.length > 1)
    for (const [index, page] of pages.entries()) {
      sheet.page = page;
      const text = `${index + 1} / ${pages.length}`;
      sheet.put(
        { ...whole, text, size: 8, colour: 'soft', align: 'end' },
        sheet.bottom + sheet.paper.margin / 4,
      );
    }
  return Buffer.from(await document.save());
}

/** The answer of a route that gives a document as a file. */
export const pdfResponse = (bytes: Uint8Array, name: string): Response =>
  new Response(new Uint8Array(bytes), {
    headers: {
      'Content-Type': 'application/pdf',
      'Content-Disposition': `inline; filename*=UTF-8''${encodeURIComponent(name)}`,
      // It names people, and what they have bought or owe.
      'Cache-Control': 'no-store',
    },
  });
