/*
 * Tries out the `files` page of the app's kit: windows, embedded pages, downloads and copying. The
 * first test uses the normal address; the second reaches the same server under a made-up host
 * without https, where the browser withholds its clipboard, and pastes to see what was really
 * copied.
 */
import { expect, test } from '@playwright/test';

test('what a request brings opens in a window of its own, and a page inside the app can talk to it', async ({
  page,
}) => {
  await page.goto('/?kit=files');
  // Both are started together, as the window may open before the click has resolved.
  const [opened] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: 'Open a page that is still to come' }).click(),
  ]);
  await opened.waitForURL(/\/operator\/documents\/terms/);
  // The new window must have no handle on the app that opened it.
  expect(await opened.evaluate(() => window.opener)).toBeNull();

  await expect(page.getByText('The page says: It is Application Terms')).toBeVisible();
  await page.getByRole('button', { name: 'Ask the page' }).click();
  await expect(page.getByText('The page says: You asked')).toBeVisible();

  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download', exact: true }).click();
  expect((await download).suggestedFilename()).toBe('voucher.pdf');
});

test('a link is copied where the browser has no clipboard of its own, or the user reads that it failed', async ({
  page,
  baseURL,
}) => {
  // As a phone sees `npm start` in the network: without https browsers neither share nor hand out a clipboard.
  const host = 'http://zelvora.example';
  // The host doesn't exist. Each request to it is fetched from the real server, while the page
  // keeps the insecure origin.
  await page.route(`${host}/**`, async (route) => {
    const url = route.request().url().replace(host, baseURL!);
    await route.fulfill({ response: await route.fetch({ url }) });
  });
  await page.goto(`${host}/?kit=files`);
  const share = page.getByRole('button', { name: 'Share a link' });
  // As seconds after the press, when a link has taken long.
  await page.evaluate(() => {
    // An own property hides the one that `navigator` inherits. It has to be `configurable`, or it
    // couldn't be deleted below.
    Object.defineProperty(navigator, 'userActivation', { configurable: true, value: { isActive: false } });
  });
  await share.click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(page.getByText('Copied')).toBeHidden();

  // With the own property gone, the browser's real value shows again, and the next press counts as
  // the user's.
  await page.evaluate(() => Reflect.deleteProperty(navigator, 'userActivation'));
  await share.click();
  await expect(page.getByText('Copied')).toBeVisible();
  // A fresh, focused field to paste into, since the page can't be asked for the clipboard's
  // content here.
  await page.evaluate(() => document.body.appendChild(document.createElement('textarea')).focus());
  await page.keyboard.press('ControlOrMeta+V');
  await expect(page.locator('textarea')).toHaveValue('https://example.org/1');
});
