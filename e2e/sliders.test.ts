import { expect, test } from '@playwright/test';
import { middleOf } from './app';

test('slides fill the height they are given, and a long step can be scrolled to its end', async ({
  page,
}) => {
  await page.goto('/?kit=sliders');
  await page.getByRole('button', { name: 'To the last' }).click();
  const slide = page.getByText('Slide 8', { exact: true }).locator('..');
  await expect(slide).toBeInViewport({ ratio: 0.99 });
  expect((await slide.boundingBox())!.height).toBeGreaterThan(100);

  const end = page.getByText('Its end');
  await page.getByRole('button', { name: 'Next' }).scrollIntoViewIfNeeded();
  await expect(end).not.toBeInViewport();
  await page.mouse.move(...(await middleOf(page.getByRole('heading', { name: 'Who are you?' }))));
  await page.mouse.wheel(0, 1000);
  await expect(end).toBeInViewport();
});
