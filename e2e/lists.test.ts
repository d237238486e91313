import { expect, test } from '@playwright/test';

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
  await expect(row(1)).toHaveText('Row 1, drawn 1');

  await page.getByRole('button', { name: 'Reload' }).first().click();
  await expect(row(36)).toHaveCount(0);
  await expect(row(12)).toBeAttached();
});
