/*
 * Tops up an account through each of five payment operators in a browser, first with a payment
 * that is cancelled and then with one that is paid. The app runs in the page and the operator in
 * an iframe, so the helpers hand out locators for both sides. Balance and current screen are read
 * from the `__zelvora` object of the page, not from what is drawn. Each test makes its own
 * account, so none depends on the money of another.
 */
import { expect, type FrameLocator, type Page, test } from '@playwright/test';
import { logIn, newAccount } from './login';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const balance = (page: Page) =>
  page.evaluate(() => (globalThis as any).__zelvora.screenProps().availableResources.resources.PLN);
const shownScreen = (page: Page) =>
  page.evaluate(() => (globalThis as any).__zelvora.activeRoute().name as string);

/** A new account with 100 PLN, on the screen that tops it up. */
async function openTopUp(page: Page): Promise<void> {
  await logIn(page, await newAccount(page.request, { balance: 100 }));
  await expect.poll(() => balance(page)).toBe('100.00');
  await goTo(page, 'Home_AccountTopUp');
}

const goTo = (page: Page, name: string) =>
  page.evaluate((route) => (globalThis as any).__zelvora.navigate(route), name);

/** Types an amount for an operator and opens its page. */
async function openPayment(page: Page, name: string, amount = '50'): Promise<FrameLocator> {
  await page.getByRole('radio', { name }).click();
  await page.getByRole('textbox', { name: 'Amount' }).fill(amount);
  await press(page, 'Top up');
  if (name.startsWith('Paysafe')) await press(page, 'I agree, share my details');
  // The locator looks the iframe up at every use, so it still works after the frame has reloaded.
  return paymentPage(page, name);
}

const paymentPage = (page: Page, name: string) => page.frameLocator(`iframe[title="${name}"]`);

const sheet = (page: Page, name: string) => page.getByRole('dialog', { name });
const SUCCESS = 'Your account has been topped up';
const FAILURE = 'The top-up failed';

for (const name of ['Paymenterio', 'Dpay', 'Paypal', 'Dotpay', 'Paysafe:cash']) {
  test(`${name}: refused and paid, each told once, and the balance agrees`, async ({ page }) => {
    await openTopUp(page);
    const first = await openPayment(page, name);
    await first.getByRole('button', { name: 'Cancel payment' }).click();
    await expect(sheet(page, FAILURE)).toBeVisible();
    await press(page, 'Ok');
    await expect(sheet(page, FAILURE)).toHaveCount(0);
    expect(await balance(page)).toBe('100.00');

    if (name === 'Dotpay') {
      // Its form stands ready for another attempt.
      await press(page, 'Top up');
    } else {
      // The page tells its last address once more.
      const told = page.waitForResponse(/\/operator\/payments\//);
      // Runs inside the iframe: the operator's page reloads while the app around it stays as it
      // is.
      await first.locator('body').evaluate(() => location.reload());
      // Without this wait the check for a second dialog could pass before the page had told
      // anything.
      await told;
      await expect(first.getByRole('heading')).toBeVisible();
      await expect(sheet(page, FAILURE)).toHaveCount(0);
      await goTo(page, 'MemberHome');
      await goTo(page, 'Home_AccountTopUp');
      await openPayment(page, name);
    }
    await paymentPage(page, name).getByRole('button', { name: 'Pay', exact: true }).click();
    await expect(sheet(page, SUCCESS)).toBeVisible();
    await press(page, 'Ok');
    await expect.poll(() => shownScreen(page)).toBe('MemberHome');
    // 100 + 50; a refused payment that counted as well would give 200.00.
    await expect.poll(() => balance(page)).toBe('150.00');
  });
}
