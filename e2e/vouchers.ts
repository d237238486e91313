/*
 * Takes a browser through buying a voucher. findOffer goes through the app's search to one offer,
 * order fills in the form inside the framed shop, and expectBought looks for the dialog in the
 * page around that frame.
 */
import { expect, type Page } from '@playwright/test';
import { change } from './answers';
import { open } from './app';

/**
 * `exact` counts for strings only: a pattern such as /^Search/ also finds longer names.
 */
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** From anywhere to the offer that a search finds. */
export async function findOffer(page: Page, title: string): Promise<void> {
  await open(page, 'MainTalvek');
  await button(page, /^Search/).click();
  await page.getByRole('textbox', { name: 'Search' }).fill(title);
  await page.keyboard.press('Enter');
  // The click below has to wait until the search dialog is gone. This passes too if none is there.
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, new RegExp(`^${title}`)).click();
}

export const expectBought = (page: Page) =>
  expect(page.getByRole('dialog', { name: 'Voucher bought' })).toBeVisible();

/** For this page only: the operator's own switch is for everybody. */
export const switchWebShopOn = (page: Page) =>
  change(page, '/wallet/configs/index', (entries) =>
    entries.map((entry: any) =>
      entry.name === 'root_module:talvek_webview' ? { ...entry, value: '1' } : entry,
    ),
  );

export const webShop = (page: Page) => page.frameLocator('iframe[src*="/vouchers"]');

export async function order(page: Page, title: string, count = 1): Promise<void> {
  // Locators of the page don't look into frames, hence webShop. The form's name keeps out the Buy
  // buttons of other offers.
  const form = webShop(page).getByRole('form', { name: title });
  await form.getByRole('spinbutton').fill(String(count));
  await form.getByRole('button', { name: 'Buy' }).click();
}
