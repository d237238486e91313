/*
 * Walks through a registration and a money transfer by moving the focus with Tab and acting with
 * keys such as Enter, Space and Escape. Each step calls tabTo, which fails when Tab doesn't come
 * to the wanted control, and then presses the key that works it. The steps hang together through
 * the focus: a search goes on from wherever the last key press left it, so their order can't be
 * changed freely.
 */
import { expect, type Page, test } from '@playwright/test';
import { expectHome, keyInPin, newAccount, newNumber, typeCode } from './login';

/** Goes from stop to stop until the wanted thing has the focus; the first stop must be in the screen in front. */
async function tabTo(page: Page, role: Parameters<Page['getByRole']>[0], name: string | RegExp) {
  // With several matches the last in the document counts. The locator is looked up anew at each
  // use, so a redrawn control is still found.
  const wanted = page.getByRole(role, { name }).last();
  await expect(wanted).toBeVisible();
  // This retries until the focus is in the page's main part, a dialog or a tab, which gives a new
  // screen time to take it before the first Tab.
  await expect(
    page.locator('main:focus, main :focus, [role="dialog"]:focus, [role="tab"]:focus'),
  ).toBeVisible();
  // Tab comes before the check, so a third stop is found at stop = 2, and forty presses without a
  // match end in the error.
  for (let stop = 0; stop < 40; stop++) {
    await page.keyboard.press('Tab');
    if (await wanted.evaluate((element) => element === document.activeElement)) return;
  }
  throw new Error(`The keyboard doesn't reach ${name}`);
}

test('a newcomer registers without touching the mouse, and reads the terms on the way', async ({ page }) => {
  const number = newNumber();
  await page.goto('/');
  await tabTo(page, 'button', 'Poland');
  await page.keyboard.press('Enter');
  await tabTo(page, 'link', /Register/);
  await page.keyboard.press('Enter');
  await tabTo(page, 'textbox', 'Enter your phone number');
  await page.keyboard.type(number);
  await tabTo(page, 'button', 'Continue');
  await page.keyboard.press('Enter');
  await typeCode(page, number);

  await tabTo(page, 'link', /terms/i);
  // The wait for the popup starts before Enter, or a quick popup could open unnoticed.
  const [terms] = await Promise.all([page.waitForEvent('popup'), page.keyboard.press('Enter')]);
  await terms.close();
  await tabTo(page, 'checkbox', /I have read and accepted/);
  await page.keyboard.press('Space');
  await expect(page.locator(':focus')).toBeChecked();
  await tabTo(page, 'button', 'Continue');
  await page.keyboard.press('Enter');

  await expect(page.getByText('Set your PIN')).toBeVisible();
  await keyInPin(page, '25522552');
  await expectHome(page);
});

test('money is sent by keyboard alone, and each screen takes the focus along', async ({ page }) => {
  const number = await newAccount(page.request, { balance: 50 });
  await page.goto('/');
  await tabTo(page, 'button', 'Poland');
  await page.keyboard.press('Enter');
  await tabTo(page, 'textbox', 'Enter your phone number');
  await page.keyboard.type(number);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Enter your PIN')).toBeVisible();
  await keyInPin(page, '1234');
  // Escape pressed before the dialog is there would leave it open over the tabs.
  await page.getByRole('dialog').waitFor();
  await page.keyboard.press('Escape');

  await tabTo(page, 'tab', 'Transfers');
  await page.keyboard.press('Enter');
  // The bar is one stop; the arrow keys choose in it, round and round.
  await tabTo(page, 'tab', 'To an account');
  await page.keyboard.press('ArrowLeft');
  await expect(page.getByRole('tab', { name: 'To a person', selected: true })).toBeFocused();
  await tabTo(page, 'button', /^Piotr/);
  await page.keyboard.press('Enter');
  await tabTo(page, 'button', 'Transfer');
  await page.keyboard.press('Enter');
  await tabTo(page, 'button', 'SEND');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('textbox', { name: 'Amount' })).toBeFocused();
  // Its 0 is selected a moment later, which only a machine can beat.
  await expect.poll(() => page.evaluate(() => String(getSelection()))).toBe('0');
  // Typing replaces the selected 0, so the amount becomes 20 instead of digits added to a 0.
  await page.keyboard.type('20');
  await tabTo(page, 'textbox', 'Title');
  await page.keyboard.type('Cinema');
  await tabTo(page, 'button', 'SEND');
  await page.keyboard.press('Enter');
  await tabTo(page, 'button', 'Confirm');
  await page.keyboard.press('Enter');
  await page.getByRole('dialog', { name: 'How did it go?' }).waitFor();
  await page.keyboard.press('Escape');
  // Back in the list, where the way began.
  await expect(page.getByRole('button', { name: /^Piotr/ })).toBeFocused();
});
