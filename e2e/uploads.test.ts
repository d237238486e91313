import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { findBrowser } from '../scripts/browser.mjs';

const PICTURE = readFileSync('src/assets/images/icon.png');

// A camera that shows a test picture and is always allowed.
test.use({
  launchOptions: {
    executablePath: findBrowser(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

async function pick(page: Page, button: string, name: string, mimeType: string, buffer: Buffer) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  await (await chooser).setFiles({ name, mimeType, buffer });
}

/** What the operator serves of the upload that `send` makes. */
async function arrived(page: Page, send: () => Promise<void>): Promise<Buffer> {
  const answer = page.waitForResponse('**/kit/files');
  await send();
  const { data } = await (await answer).json();
  return (await page.request.get(data.url)).body();
}

test.beforeEach(({ page }) => page.goto('/?kit=uploads'));

test('a picture arrives byte for byte, however long that takes while something moves', async ({
  page,
  context,
}) => {
  await page.clock.install();
  const network = await context.newCDPSession(page);
  await network.send('Network.enable');
  const slow = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: 250_000 };
  await network.send('Network.emulateNetworkConditions', slow);
  const large = Buffer.concat([PICTURE, randomBytes(1_000_000)]);
  const served = await arrived(page, async () => {
    await pick(page, 'Send a picture', 'żółty kot.png', 'image/png', large);
    const progress = page.getByRole('progressbar', { name: 'Sending' });
    for (const least of [1, 12, 24, 36, 48, 60, 72, 84]) {
      await expect
        .poll(async () => Number(await progress.getAttribute('aria-valuenow')))
        .toBeGreaterThan(least);
      await page.clock.fastForward(18_000);
    }
  });
  expect(served.equals(large)).toBe(true);
  await expect(page.getByText('Arrived: żółty kot.png')).toBeVisible();
});

test("a file that can't be sent says why, and so does an upload that breaks off", async ({ page }) => {
  let sent = 0;
  await page.route('**/kit/files', (route) => {
    sent++;
    return route.abort();
  });
  for (const [name, type, content, reason] of [
    ['empty.pdf', 'application/pdf', Buffer.alloc(0), 'The file is empty.'],
    ['page.html', 'text/html', Buffer.from('<p>'), "This type of file can't be added."],
    ['huge.png', 'image/png', Buffer.alloc(10 * 1024 * 1024 + 1), 'The file is larger than 10 MB.'],
  ] as const) {
    await pick(page, 'Send a file', name, type, content);
    await expect(page.getByText(reason)).toBeVisible();
  }
  await pick(page, 'Send a file', 'bill.png', 'image/png', PICTURE);
  await expect(page.getByRole('dialog')).toContainText(/don't know whether/);
  expect(sent).toBe(1);
});

test('the camera takes a photo, and is let go afterwards', async ({ page }) => {
  await page.getByRole('button', { name: 'Camera on or off' }).click();
  const shutter = page.getByRole('button', { name: 'Take a photo' });
  await expect(shutter).toBeEnabled();
  await page.getByRole('button', { name: 'Switch the camera' }).click();
  await expect(shutter).toBeEnabled();
  const stream = await page
    .locator('video')
    .evaluateHandle((video: HTMLVideoElement) => video.srcObject as MediaStream);
  const photo = await arrived(page, () => shutter.click());
  expect(photo.subarray(0, 3).toString('hex')).toBe('ffd8ff');
  expect(await stream.evaluate(({ active }) => active)).toBe(false);
});

test('without a camera a picture takes the place of the photo', async ({ page }) => {
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotFoundError'));
  });
  await page.getByRole('button', { name: 'Camera on or off' }).click();
  const served = await arrived(page, () =>
    pick(page, 'Choose from gallery', 'card.png', 'image/png', PICTURE),
  );
  expect(served.equals(PICTURE)).toBe(true);
});
