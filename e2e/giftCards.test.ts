/*
 * Buys the same gift card twice, once with a discount and once by repeating the earlier operation,
 * and checks what is revealed, copied and charged on the way. The code and PIN are read from the
 * server's answer, so the screen and the clipboard are compared with real values. The steps depend
 * on each other: the history and the repeat need the first purchase.
 */
import { expect, type Page, test } from '@playwright/test';
import { expectScreen, open } from './app';
import { newUser, openWallet } from './login';
import { agree, paid } from './paying';

// Chromium refuses `readText` without this permission.
test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
const clipboard = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

test('a card is bought with a discount, shows its PIN to its owner only, and is bought again from its operation', async ({
  page,
}) => {
  const { number, uuid } = await newUser(page.request, { balance: 200 });
  await openWallet(page, number);
  await open(page, 'Entertainment');

  await press(page, /^Park Linowy/);
  await expect(page.getByText('This gift card is unavailable right now')).toBeVisible();

  await press(page, /^Księgarnia Zakładka/);
  await press(page, 'Buy now');
  await page.getByPlaceholder('Discount code').fill('TANIEJ');
  await press(page, 'Apply the discount code');
  await expect(page.getByText('You save 10.00 PLN')).toBeVisible();
  await agree(page);
  const shown = page.waitForResponse('**/cards-services-stocks/show');
  await press(page, 'Confirm');
  const { code, pin } = (await (await shown).json()).data;
  await press(page, 'Ok');

  await press(page, `Copy: ${code}`);
  await expect.poll(() => clipboard(page)).toBe(code);

  await press(page, 'Show and copy');
  await page.getByRole('dialog').getByRole('textbox').fill('9999');
  await expect(page.getByRole('dialog').getByRole('alert')).toBeVisible();
  // Searches the HTML of the whole page, hidden parts included: after a wrong PIN the secret may
  // not be there even out of sight.
  expect(await page.content()).not.toMatch(new RegExp(`\\b${pin}\\b`));
  await page.getByRole('dialog').getByRole('textbox').fill('1234');
  await expect(page.getByRole('button', { name: pin, exact: true })).toBeVisible();
  await expect.poll(() => clipboard(page)).toBe(pin);

  await press(page, 'Go back');
  await expectScreen(page, 'Entertainment');
  await page.getByRole('main').getByRole('tab', { name: 'History' }).click();
  // A row in the history ends with a time, which tells it from the card of the same name in the
  // catalogue.
  await press(page, /^Księgarnia Zakładka.*\d:\d\d$/);
  await expect(page.getByRole('button', { name: 'Show and copy' })).toBeVisible();

  await open(page, 'MemberHome');
  await press(page, /^Karta podarunkowa/);
  await expect(page.getByText('Operation information')).toBeVisible();
  await press(page, 'Repeat');
  await expect(page.getByText(/every branch of Księgarnia Zakładka/)).toBeVisible();
  await press(page, 'Buy now');
  await agree(page);
  await press(page, 'Confirm');
  await expect(page.getByText('The gift card is yours')).toBeVisible();
  // In grosz: 50.00 less the discount of 10.00 is 4000, and the repeat at full price is 5000, so
  // the discount code was not carried over.
  expect(await paid(page.request, uuid)).toEqual([4000, 5000]);
});
