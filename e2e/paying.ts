import { type APIRequestContext, expect, type Locator, type Page } from '@playwright/test';
import { KEY } from '../operator/shared/callerOf';

export const UNKNOWN = "We don't know whether the payment went through";

/** What follows is the name of what was done before the user changed it. */
export const EARLIER = 'Only this was done: ';

/** What the user has paid, in hundredths. The books must balance whatever happens. */
export async function paid(request: APIRequestContext, uuid: string): Promise<number[]> {
  const { sums, bookings } = await (await request.get(`/operator/books/${uuid}`)).json();
  expect(Object.values(sums).every((sum) => sum === 0)).toBe(true);
  return bookings.filter(({ from }: any) => from === `user:${uuid}`).map(({ amount }: any) => amount);
}

/** Whether the browser would ask who loads the page anew now. */
export const isAskedToStay = (page: Page) =>
  page.evaluate(() => !dispatchEvent(new Event('beforeunload', { cancelable: true })));

/** What one user has done to another before the test begins. */
export async function send(
  page: Page,
  what: 'transfer' | 'transfer-request',
  from: { number: string },
  to: { number: string },
  title: string,
  currency = 'PLN',
) {
  const post = async (path: string, data: object, signature: string) => {
    const headers = { Authorization: `Basic ${btoa(signature)}` };
    return (await page.request.post(`/laravel-wallet/api${path}`, { data, headers })).json();
  };
  const { uuid, token } = (await post('/users/demo-login', { mobilePhone: `48${from.number}` }, KEY)).data;
  const transfer = { mobilePhone: `48${to.number}`, amountOperation: 120, title, currency };
  const answer = await post(
    `/wallet/user-operations/send-${what}-to-user-with-app`,
    transfer,
    `${uuid}:${token}`,
  );
  expect(answer).toMatchObject({ sent: true });
}

/** Several presses before anything new can be drawn. */
export async function pressImpatiently(button: Locator): Promise<void> {
  await button.evaluate((element: HTMLElement) => {
    for (let press = 0; press < 5; press++) element.click();
  });
}

/** Whatever is pressed meanwhile is pressed twice, before anything new can be drawn. */
export async function pressTwice(page: Page, act: () => Promise<unknown>): Promise<void> {
  await page.evaluate(() => {
    const repeat = (event: MouseEvent) => {
      if (event.isTrusted) event.target!.dispatchEvent(new MouseEvent('click', event));
    };
    addEventListener('click', repeat, true);
    Object.assign(globalThis, { pressOnce: () => removeEventListener('click', repeat, true) });
  });
  await act();
  await page.evaluate(() => (globalThis as any).pressOnce());
}

/** From a confirmation whose outcome nobody knows to the form or the goods that its operation offers once more. */
export async function repeat(page: Page, name: 'Send again' | 'Repeat'): Promise<void> {
  await page.getByRole('link', { name: 'History' }).click();
  await page.getByRole('button', { name: /PLN/ }).first().click();
  await page.getByRole('button', { name, exact: true }).click();
}

/** Ticks the consents of a screen that is there already, if it has any. */
export async function agreeToAny(page: Page): Promise<void> {
  for (const box of await page.getByRole('checkbox').all()) if (!(await box.isChecked())) await box.click();
}

/** Waits for the consents, and ticks them all. */
export async function agree(page: Page): Promise<void> {
  await expect(page.getByRole('checkbox').first()).toBeVisible();
  await agreeToAny(page);
}

/** Opens a link as the phone would hand it to the app. */
export const follow = (page: Page, path: string) =>
  page.evaluate(
    (address) => void dispatchEvent(new CustomEvent('link', { detail: address })),
    `zelvora://host/${path}`,
  );
