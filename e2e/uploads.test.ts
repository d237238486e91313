/*
 * Sends files through the app's upload buttons in a real browser and compares what the server
 * hands back with what was chosen. `pick` answers the file chooser, `arrived` wraps a sending
 * action and returns the bytes as served, and `sendSlowly` wraps one to stretch it over minutes of
 * page time, so the helpers nest inside one another. Tests that stretch an upload install the
 * page's clock before sending. The remaining tests cover shrinking of photos, refusals, a broken
 * connection and the camera.
 */
import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { findBrowser } from '../scripts/browser.mjs';
import { open } from './app';
import { newAccount, openWallet } from './login';

const PICTURE = readFileSync('src/assets/images/icon.png');

// A camera that shows a test picture and is always allowed.
test.use({
  launchOptions: {
    executablePath: findBrowser(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

/**
 * The wait for the chooser starts before the click, because an event that fires before anyone
 * listens for it would be missed and the test would hang until its timeout.
 */
async function pick(page: Page, button: string, name: string, mimeType: string, buffer: Buffer) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  await (await chooser).setFiles({ name, mimeType, buffer });
}

/** What the operator serves of the upload that `send` makes. */
async function arrived(page: Page, send: () => Promise<void>): Promise<Buffer> {
  // Registered before `send` for the same reason: a quick answer could otherwise be over before
  // the wait begins.
  const answer = page.waitForResponse('**/kit/files');
  await send();
  const { data } = await (await answer).json();
  // Fetches the file anew from the address in the answer, so the comparison is with what the
  // server serves and not with what the page still holds.
  return (await page.request.get(data.url)).body();
}

/** Lets an upload of a megabyte, which `send` begins, take so many seconds. */
async function sendSlowly(page: Page, longest: number, send: () => Promise<void>) {
  // Throttling goes through a DevTools session, which Playwright offers for Chromium-based
  // browsers only.
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  const uploadAt = (uploadThroughput: number) =>
    network.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: 0,
      downloadThroughput: -1,
      uploadThroughput,
    });
  // Bytes per second: a megabyte takes about 20 real seconds, which leaves time to jump the page's
  // clock while the upload is still running.
  await uploadAt(50_000);
  await send();
  const progress = page.getByRole('progressbar', { name: 'Sending' });
  // A single digit means that sending has begun and the bar is still near its start, so the jumps
  // below fall within the upload.
  await expect(progress).toHaveAttribute('aria-valuenow', /^\d$/);
  // Each round waits for the bar to move and then jumps 10 seconds, so no jump passes without
  // progress before it. With `longest` 130 that makes 13 rounds, with 330 it makes 33, and each
  // needs a value different from the last. The empty `before` lets the first round start at once.
  for (let seconds = 0, before = ''; seconds < longest; seconds += 10) {
    await expect(progress).not.toHaveAttribute('aria-valuenow', before);
    before = (await progress.getAttribute('aria-valuenow'))!;
    await page.clock.fastForward(10_000);
  }
  // Lifts the limit, so the rest arrives without further waiting.
  await uploadAt(-1);
}

test.beforeEach(({ page }) => page.goto('/?kit=uploads'));

test('a picture arrives byte for byte, however long that takes while something moves', async ({ page }) => {
  // Installed before the upload starts, so that timers set during it belong to the clock that
  // `sendSlowly` moves.
  await page.clock.install();
  // Starts as a real PNG and goes on with a megabyte of noise, which doesn't compress and would
  // not survive re-encoding.
  const large = Buffer.concat([PICTURE, randomBytes(1_000_000)]);
  const served = await arrived(page, () =>
    sendSlowly(page, 130, () => pick(page, 'Send a picture', 'żółty kot.png', 'image/png', large)),
  );
  expect(served.equals(large)).toBe(true);
  await expect(page.getByText('Arrived: żółty kot.png')).toBeVisible();
});

test('nobody is logged out for idling while their form is still on its way', async ({ page }) => {
  await page.clock.install();
  await openWallet(page, await newAccount(page.request));
  await open(page, 'AddNewFile');
  const bill = Buffer.concat([Buffer.from('%PDF-1.4\n'), randomBytes(1_000_000)]);
  // Here the file is merely added to the form. It is sent by Save, which is why the throttling
  // wraps that click and not this one.
  await pick(page, 'Add a file', 'umowa.pdf', 'application/pdf', bill);
  await sendSlowly(page, 330, () => page.getByRole('button', { name: 'Save' }).click());
  await expect(page.getByText('The document has been added')).toBeVisible();
});

test("a camera's photo is made smaller before it is sent, and stays the right way up", async ({ page }) => {
  const taken = await page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4032, height: 3024 });
    const context = canvas.getContext('2d')!;
    const grain = context.createImageData(canvas.width, canvas.height);
    // Every fourth byte is the opacity and stays at 255. The others vary between 110 and 150,
    // since noise makes a JPEG large, while a flat colour would leave little to shrink.
    for (let at = 0; at < grain.data.length; at++)
      grain.data[at] = at % 4 === 3 ? 255 : 110 + Math.random() * 40;
    context.putImageData(grain, 0, 0);
    return canvas.toDataURL('image/jpeg', 0.9).split(',')[1];
  });
  const photo = Buffer.from(taken, 'base64');
  // As a phone that is held upright writes it: the picture lies on its side, and says so.
  const turned = [
    'ffe10022',
    '457869660000',
    '49492a0008000000',
    '0100',
    '120103000100000006000000',
    '00000000',
  ];
  // The segment goes right after the two bytes that open a JPEG, and the rest of the photo follows
  // unchanged.
  const upright = Buffer.concat([
    photo.subarray(0, 2),
    Buffer.from(turned.join(''), 'hex'),
    photo.subarray(2),
  ]);
  // Larger than the operator takes it.
  const huge = Buffer.concat([upright, Buffer.alloc(10 * 1024 * 1024)]);
  for (const [button, sent] of [
    ['Send a picture', upright],
    ['Send a file', huge],
  ] as const) {
    const served = await arrived(page, () => pick(page, button, 'card.jpg', 'image/jpeg', sent));
    // Decoded in the page because `createImageBitmap` applies the orientation noted in the file,
    // so the size is that of the picture as people see it.
    const size = await page.evaluate(
      async (url) => {
        const { width, height } = await createImageBitmap(await (await fetch(url)).blob());
        return [width, height];
      },
      `data:image/jpeg;base64,${served.toString('base64')}`,
    );
    // Upright the photo measures 3024 by 4032. Scaled until the longer side is 2560, the shorter
    // one becomes 3024 × 2560 / 4032 = 1920. A lost orientation would give the two numbers the
    // other way round.
    expect(size).toEqual([1920, 2560]);
    expect(served.length).toBeLessThan(photo.length / 3);
  }
});

test("a file that can't be sent says why, and so does an upload that breaks off", async ({ page }) => {
  // Counts uploads that leave the page, each of which is then cut off.
  let sent = 0;
  await page.route('**/kit/files', (route) => {
    sent++;
    return route.abort();
  });
  // The last of these is a single byte over the limit of 10,485,760 bytes, to test the boundary
  // itself.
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
  // Just the valid picture got as far as a request: the three refusals above happened in the page,
  // and the broken upload had not been repeated by then.
  expect(sent).toBe(1);
});

test('the camera takes a photo, and is let go afterwards', async ({ page }) => {
  await page.getByRole('button', { name: 'Camera on or off' }).click();
  const shutter = page.getByRole('button', { name: 'Take a photo' });
  await expect(shutter).toBeEnabled();
  await page.getByRole('button', { name: 'Switch the camera' }).click();
  await expect(shutter).toBeEnabled();
  // The handle is taken before the shot, as the video element may be gone once the photo is sent,
  // while the stream can still be asked through the handle.
  const stream = await page
    .locator('video')
    .evaluateHandle((video: HTMLVideoElement) => video.srcObject as MediaStream);
  const photo = await arrived(page, () => shutter.click());
  expect(photo.subarray(0, 3).toString('hex')).toBe('ffd8ff');
  // A stream stops being active when all its tracks have ended, which is what switches the camera
  // off.
  expect(await stream.evaluate(({ active }) => active)).toBe(false);
});

test('without a camera a picture takes the place of the photo', async ({ page }) => {
  // Rejects with the error name that browsers use when there is no camera. It has to be in place
  // before the camera is turned on below.
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotFoundError'));
  });
  await page.getByRole('button', { name: 'Camera on or off' }).click();
  const served = await arrived(page, () =>
    pick(page, 'Choose from gallery', 'card.png', 'image/png', PICTURE),
  );
  expect(served.equals(PICTURE)).toBe(true);
});
