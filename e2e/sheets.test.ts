/*
 * Drives the sheets at `/?kit=sheets` with keyboard, mouse drags and quick double presses. The
 * line starting with "Done:" reports which action has run, so the tests can tell a sheet that
 * merely closed from one that acted.
 */
import { expect, test } from '@playwright/test';
import { IN_MOTION, middleOf } from './app';

test.use(IN_MOTION);

test('a sheet keeps the keyboard, closes by Escape and drag, and acts once it has gone', async ({ page }) => {
  await page.goto('/?kit=sheets');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const sheet = page.getByRole('dialog', { name: 'Delete the card?' });
  const done = page.getByText(/^Done:/);

  // The keyboard goes round in the sheet, and Escape gives it back to the button.
  await button('Question').focus();
  await page.keyboard.press('Enter');
  await expect(sheet).toBeVisible();
  // Three Tabs for two buttons: focus must come round to Delete again instead of leaving the
  // sheet.
  for (const name of ['Delete', 'Cancel', 'Delete']) {
    await page.keyboard.press('Tab');
    await expect(button(name)).toBeFocused();
  }
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);
  await expect(button('Question')).toBeFocused();
  // Nothing follows the colon, so Escape has run no action.
  await expect(done).toHaveText('Done:');

  // The handle at the top follows the finger; a short way down it springs back.
  const drag = async (way: number) => {
    await button('Question').click();
    // Wait until the sheet has come to rest.
    const title = page.getByRole('heading', { name: 'Delete the card?' });
    const top = async () => Math.round((await title.boundingBox())!.y);
    let before = 0;
    // Passes once two readings 100 ms apart agree. The first is compared with 0, so it normally
    // fails and forces a second.
    await expect(async () => {
      const now = await top();
      const isMoving = now !== before;
      before = now;
      expect(isMoving).toBe(false);
    }).toPass({ intervals: [100] });
    const x = page.viewportSize()!.width / 2;
    const y = before - 20;
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x, y + way, { steps: 4 });
    await page.mouse.up();
  };
  // 120 and 121 pixels pin the limit from both sides: the first drag leaves the sheet open, the
  // second closes it.
  await drag(120);
  // Without this pause the check could pass on a sheet that is still on its way out.
  await page.waitForTimeout(600);
  await expect(sheet).toBeVisible();
  await button('Delete').click();
  await expect(done).toHaveText('Done: deleted');
  await expect(sheet).toHaveCount(0);
  await drag(121);
  await expect(sheet).toHaveCount(0);
  await expect(done).toHaveText('Done: deleted');
});

test('a double press neither closes a sheet that has just come nor presses in one that goes', async ({
  page,
}) => {
  await page.goto('/?kit=sheets');
  const pressTwice = async (name: string) => {
    const button = page.getByRole('button', { name, exact: true });
    // Waits until it stands still and can be pressed.
    await button.click({ trial: true });
    const at = await middleOf(button);
    // Bare mouse clicks at a fixed point: the second hits whatever lies there 50 ms later, where a
    // locator's click would wait for its button.
    await page.mouse.click(...at);
    await page.waitForTimeout(50);
    await page.mouse.click(...at);
  };
  const dialog = page.getByRole('dialog');
  await pressTwice('Success');
  await page.getByRole('button', { name: 'Ok' }).click();
  await expect(dialog).toHaveCount(0);
  await expect(page.getByText(/^Done:/)).toHaveText('Done: success');
  await page.getByRole('button', { name: 'Question', exact: true }).click();
  await pressTwice('Cancel');
  await expect(dialog).toHaveCount(0);
  await page.getByRole('button', { name: 'Question', exact: true }).click();
  await page.getByRole('button', { name: 'Cancel', exact: true }).focus();
  // Enter on Cancel starts the closing, Tab would move on to Delete, and the second Enter must not
  // press it. "Done: success" below proves that.
  for (const key of ['Enter', 'Tab', 'Enter']) await page.keyboard.press(key);
  await expect(dialog).toHaveCount(0);
  await expect(page.getByText(/^Done:/)).toHaveText('Done: success');
});
