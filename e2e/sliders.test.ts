/*
 * Checks the sliders on the page `/?kit=sliders` by measuring where their parts come to lie, with
 * the settings of `IN_MOTION` for both tests.
 */
import { expect, test } from '@playwright/test';
import { IN_MOTION, middleOf } from './app';

test.use(IN_MOTION);

test('slides fill the height they are given, and a long step can be scrolled to its end', async ({
  page,
}) => {
  await page.goto('/?kit=sliders');
  await page.getByRole('button', { name: 'To the last' }).click();
  const slide = page.getByText('Slide 8', { exact: true }).locator('..');
  // Slightly below 1, so that a fraction of a pixel lost in rounding doesn't fail the test.
  await expect(slide).toBeInViewport({ ratio: 0.99 });
  expect((await slide.boundingBox())!.height).toBeGreaterThan(100);

  const end = page.getByText('Its end');
  await page.getByRole('button', { name: 'Next' }).scrollIntoViewIfNeeded();
  await expect(end).not.toBeInViewport();
  // The wheel scrolls whatever lies under the pointer, which therefore has to be over the step
  // itself.
  await page.mouse.move(...(await middleOf(page.getByRole('heading', { name: 'Who are you?' }))));
  await page.mouse.wheel(0, 1000);
  await expect(end).toBeInViewport();
});

test('by keyboard a form in steps passes none unseen, and stays straight when the next one takes the focus', async ({
  page,
}) => {
  await page.goto('/?kit=sliders');
  await page.getByRole('textbox', { name: 'Name' }).fill('Ola');
  await page.getByRole('button', { name: 'Next' }).focus();
  for (const key of ['Enter', 'Enter', 'Shift+Tab']) await page.keyboard.press(key);
  await expect(page.getByRole('button', { name: 'This one, and on' })).toBeFocused();
  await expect(page.getByText('Step 2', { exact: true })).toBeVisible();
  const left = async () => (await page.getByRole('heading', { name: 'Which one?' }).boundingBox())!.x;
  await expect.poll(left).toBe(20);
  // Reaching 20 once is not enough: a late scroll caused by the focus could still push the step
  // aside, so it is measured again.
  await page.waitForTimeout(300);
  expect(await left()).toBe(20);
});
