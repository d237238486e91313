/*
 * Checks how lists load: on a trial page, where rows come as the user scrolls, and in the wallet,
 * where requests are counted by their address. On the trial page each row tells in its own text
 * how often it was drawn.
 */
import { expect, test } from '@playwright/test';
import { open } from './app';
import { newAccount, openWallet } from './login';

test('a list loads on at its end, tries a failed page again, and draws no row twice for nothing', async ({
  page,
}) => {
  await page.goto('/?kit=lists');
  const row = (number: number) => page.getByText(new RegExp(`^Row ${number}, `));
  const scrollOn = async (to: number) => {
    await row(to).scrollIntoViewIfNeeded();
    await row(to).hover();
    await page.mouse.wheel(0, 400);
  };
  await scrollOn(12);
  await scrollOn(24);
  await page.getByRole('button', { name: 'Try again' }).first().click();
  await expect(row(36)).toBeAttached();
  // Row 1 must have stayed as it was while the pages behind it loaded and failed.
  await expect(row(1)).toHaveText('Row 1, drawn 1');

  await page.getByRole('button', { name: 'Reload' }).first().click();
  await expect(row(36)).toHaveCount(0);
  await expect(row(12)).toBeAttached();
});

test('the home and a list are asked for once, until the user scrolls or returns', async ({ page }) => {
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  const count = (path: string) => asked.filter((address) => address.includes(path)).length;
  await openWallet(page, await newAccount(page.request));
  await page.waitForLoadState('networkidle');
  expect(count('/user-operations/search?limit=5')).toBe(1);

  await open(page, 'Entertainment');
  await expect(page.getByRole('button', { name: 'Reload' })).toBeVisible();
  await page.waitForLoadState('networkidle');
  await open(page, 'MemberHome');
  await expect.poll(() => count('/user-operations/search?limit=5')).toBe(2);
  await page.waitForLoadState('networkidle');
  // The poll stops as soon as the count is 2, so this second look, once the network is quiet,
  // catches a request too many.
  expect(count('/user-operations/search?limit=5')).toBe(2);
  expect(count('/cards-services/index')).toBe(1);
});
