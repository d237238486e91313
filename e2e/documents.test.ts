/*
 * Opens vouchers whose PDF bytes the test supplies itself, and checks what the viewer draws or
 * says. `showVoucher` puts a body in place of the operator's answer and then opens the screen that
 * asks for it. One test feeds it a long, well-formed brochure and measures the canvases; the other
 * feeds it files that can't be shown and expects a reason and a working download for each.
 */
import { expect, type Page, test } from '@playwright/test';
import { PDFDocument, PDFString, StandardFonts } from 'pdf-lib';
import { open } from './app';
import { newAccount, openWallet } from './login';

// Three device pixels to each CSS pixel, which is where the 3 in the expected sharpness comes
// from.
test.use({ deviceScaleFactor: 3 });

/** Its first page leads to a shop. */
async function brochure(pages: number): Promise<Buffer> {
  const pdf = await PDFDocument.create();
  const font = await pdf.embedFont(StandardFonts.Helvetica);
  for (let number = 1; number <= pages; number++)
    pdf.addPage([300, 400]).drawText(`Page ${number}`, { x: 40, y: 300, size: 40, font });
  // PDF coordinates start at the bottom left. The text begins at x 40 with its baseline at y 300,
  // so a box from 40 to 180 and from 290 to 340 lies around it.
  const link = { Type: 'Annot', Subtype: 'Link', Rect: [40, 290, 180, 340] };
  const action = { S: 'URI', URI: PDFString.of('https://shop.example/offer') };
  pdf.getPage(0).node.addAnnot(pdf.context.register(pdf.context.obj({ ...link, A: action })));
  return Buffer.from(await pdf.save());
}

/** Nobody has its password. */
const LOCKED = Buffer.from(`%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[]/Count 0>>endobj
trailer<</Root 1 0 R/ID[<00><00>]/Encrypt<</Filter/Standard/V 1/R 2/P -4/O<${'11'.repeat(32)}>/U<${'22'.repeat(32)}>>>>>`);

async function showVoucher(page: Page, body: Buffer) {
  // Answers a single request, so each call serves its own body and leaves nothing behind for the
  // next.
  await page.route('**/talvek-services-stocks/pdf/*', (route) => route.fulfill({ body }), { times: 1 });
  // The length doubles as the id, so bodies of different length are asked for as different
  // vouchers.
  await open(page, 'ShowVoucher', { uuid: body.length });
}

test('a document shows all its pages, sharp at every size, and its links open outside', async ({ page }) => {
  const scripts: string[] = [];
  // Listens before the wallet opens, so that scripts loaded at the start are caught too. `void`
  // drops the value of the `&&`, which only serves as a condition.
  page.on('request', (request) => void (/[Pp]df/.test(request.url()) && scripts.push(request.url())));
  await openWallet(page, await newAccount(page.request));
  expect(scripts, 'what only documents need').toEqual([]);

  await showVoucher(page, await brochure(30));
  const document = page.getByRole('document', { name: 'bon.pdf' });
  const sheet = (number: number) => document.locator('.pdf-sheet').nth(number - 1);
  /** How many pixels of the screen a point of the page has, and whether anything is drawn. */
  const drawing = (number: number) =>
    sheet(number)
      .locator('canvas')
      .evaluate((canvas: HTMLCanvasElement) => {
        // The data holds red, green, blue and alpha in turn. White opaque paper is 255 throughout,
        // and dark text brings values under 100. For sharpness, a canvas shown 400 CSS pixels wide
        // needs 1200 of its own to reach 3.
        const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
        return { sharpness: canvas.width / canvas.clientWidth, isBlank: !data.some((value) => value < 100) };
      });
  await expect(document).toContainText('Page 1');
  await expect.poll(() => drawing(1)).toEqual({ sharpness: expect.closeTo(3, 1), isBlank: false });

  await page.getByRole('button', { name: 'Zoom in' }).click();
  // The sheet's width as a share of the nearest ancestor with a role, so 1 fills it and 2 is twice
  // as wide, whatever the window measures.
  const width = () =>
    sheet(1).evaluate((element) => element.clientWidth / element.closest('[role]')!.clientWidth);
  await expect.poll(width).toBeCloseTo(2);
  // The same sharpness at double width means the page was drawn anew with more pixels; a merely
  // stretched canvas would give 1.5.
  await expect.poll(() => drawing(1)).toEqual({ sharpness: expect.closeTo(3, 1), isBlank: false });
  await page.getByRole('button', { name: 'Zoom out' }).click();
  await expect.poll(width).toBeCloseTo(1);

  const [shop] = await Promise.all([
    page.waitForEvent('popup'),
    document.getByRole('link', { name: 'https://shop.example/offer' }).click(),
  ]);
  await shop.close();
  // The sheet of page 30 can be scrolled to before its canvas is looked for, so sheets must stand
  // in the document even while undrawn.
  await sheet(30).scrollIntoViewIfNeeded();
  await expect(document).toContainText('Page 30');
  await expect.poll(async () => (await drawing(30)).isBlank).toBe(false);
  // Only what is near takes memory.
  await expect(sheet(1).locator('canvas')).toHaveCount(0);
});

test("a document that can't be shown says why, and can be taken elsewhere", async ({ page }) => {
  await openWallet(page, await newAccount(page.request));
  for (const [body, reason] of [
    [Buffer.from('%PDF-1.7 and then nothing'), 'This document is damaged'],
    [LOCKED, 'This document is protected by a password'],
    [Buffer.from('%PDF-1.7 <</Filter/JPXDecode>>'), "We can't display this type of file"],
  ] as const) {
    await showVoucher(page, body);
    await expect(page.getByText(reason)).toBeVisible();
    // Begun before the press, as the download may start at once.
    const download = page.waitForEvent('download');
    await page.getByRole('button', { name: 'Share or download' }).click();
    expect((await download).suggestedFilename()).toBe('bon.pdf');
  }
});
