import { expect, test } from '@playwright/test';

test('what a request brings opens in a window of its own, and a page inside the app can talk to it', async ({
  page,
}) => {
  await page.goto('/?kit=files');
  const [opened] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: 'Open a page that is still to come' }).click(),
  ]);
  await opened.waitForURL(/\/operator\/documents\/terms/);
  expect(await opened.evaluate(() => window.opener)).toBeNull();

  await expect(page.getByText('The page says: It is Application Terms')).toBeVisible();
  await page.getByRole('button', { name: 'Ask the page' }).click();
  await expect(page.getByText('The page says: You asked')).toBeVisible();

  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download', exact: true }).click();
  expect((await download).suggestedFilename()).toBe('voucher.pdf');
});
