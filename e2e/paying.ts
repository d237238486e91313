import { type APIRequestContext, expect, type Locator, type Page } from '@playwright/test';

export const UNKNOWN = "We don't know whether the payment went through";

/** What the user has paid, in hundredths. The books must balance whatever happens. */
export async function paid(request: APIRequestContext, uuid: string): Promise<number[]> {
  const { sums, bookings } = await (await request.get(`/operator/books/${uuid}`)).json();
  expect(Object.values(sums).every((sum) => sum === 0)).toBe(true);
  return bookings.filter(({ from }: any) => from === `user:${uuid}`).map(({ amount }: any) => amount);
}

/** Several presses before anything new can be drawn. */
export async function pressImpatiently(button: Locator): Promise<void> {
  await button.evaluate((element: HTMLElement) => {
    for (let press = 0; press < 5; press++) element.click();
  });
}

/** Ticks every consent of the screen in front. */
export async function agree(page: Page): Promise<void> {
  for (const box of await page.getByRole('checkbox').all()) if (!(await box.isChecked())) await box.click();
}

/** Opens a link as the phone would hand it to the app. */
export const follow = (page: Page, path: string) =>
  page.evaluate(
    (address) => void dispatchEvent(new CustomEvent('link', { detail: address })),
    `zelvora://host/${path}`,
  );
