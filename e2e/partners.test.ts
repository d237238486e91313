/*
 * Opens partner sites in a frame inside the app and checks what passes between the two: data of
 * the user on the way in, orders and the outcome of payments on the way back. Steps through site
 * act within the frame, those through press on the app around it. The exchange tests start from
 * enterOffice, and where the moment of an answer matters, the hold is set before the press that
 * pays.
 */
import { expect, type Page, test } from '@playwright/test';
import { hold } from './answers';
import { balance, expectScreen, inApp, open, shownScreen } from './app';
import { newUser, openWallet } from './login';
import { paid } from './paying';

const FRAME = 'iframe[title="ProfiAuto"], iframe[title="Exchange office"]';
const site = (page: Page) => page.frameLocator(FRAME);
/**
 * Matches the whole name and looks at the app's own document alone, as a page locator doesn't
 * reach into frames.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function enterOffice(page: Page) {
  const { number, uuid } = await newUser(page.request, { balance: 1000 });
  await openWallet(page, number);
  await open(page, 'Orvane');
  await press(page, 'Dalej');
  return uuid;
}

test('the car service gets the data of the user only by the button that shares them', async ({ page }) => {
  await openWallet(page, '600100200');
  await open(page, 'ProfiAuto');
  await press(page, 'Umów wizytę');
  await expect(site(page).getByLabel('First name')).toHaveValue('Anna');
  await site(page).getByLabel('Number plate').fill('gd 123ab');
  await site(page).getByRole('button', { name: 'Book an inspection' }).click();
  await expect(site(page).getByText('GD 123AB')).toBeVisible();

  await press(page, 'Go back');
  // As after a start at which the configuration didn't come.
  await inApp(page, ({ screenProps }) => delete screenProps().profiAutoConfig);
  // The wait begins before the click that causes the request.
  const asked = page.waitForRequest(/car-service\?/);
  await page.getByRole('link', { name: 'Umów wizytę bez przekazywania danych' }).click();
  // After h, which has digits, come exactly ten parameters with nothing behind the equals sign.
  // One value filled in, as in &a=x, would break the match, so this shows that no data went along.
  expect((await asked).url()).toMatch(/\?h=\d+(&[a-z-]+=){10}$/);
  await expect(site(page).getByLabel('First name')).toHaveValue('');
});

test('an exchange order is left, taken up again and paid, and the office says so', async ({ page }) => {
  const uuid = await enterOffice(page);
  await site(page).getByLabel('How much').fill('20,5');
  await site(page).getByRole('button', { name: 'Buy USD' }).click();
  await expect(page.getByText('82.01 PLN')).toBeVisible();
  await press(page, 'Go back');
  await site(page).getByRole('link', { name: 'Pay from the wallet' }).click();
  await press(page, 'Confirm');
  await expect(page.getByText('The payment has been posted')).toBeVisible();
  await press(page, 'OK');
  await expect(site(page).getByText('Your order is paid')).toBeVisible();
  await expectScreen(page, 'OrvaneWeb');
  // 1000.00 less the order of 82.01 leaves 917.99. It is polled, since the balance may follow the
  // payment a little later.
  await expect.poll(() => balance(page)).toBe('917.99');
  expect(await paid(page.request, uuid)).toEqual([82_01]);
  // Not through the pages that the office has shown before.
  await page.goBack();
  await expectScreen(page, 'Orvane');
});

test('no order opens while one is being paid, and a late success reloads the page', async ({ page }) => {
  const uuid = await enterOffice(page);
  // Keeps back the answer to the payment until release is called, which makes the time in between
  // long enough to act in.
  const release = await hold(page, '/orvane/*/update');
  await site(page).getByRole('button', { name: 'Buy EUR' }).click();
  await press(page, 'Confirm');
  await press(page, 'Go back');
  const reloaded = page.waitForEvent('framenavigated', (frame) => frame.url().includes('/checkout'));
  await site(page).getByRole('link', { name: 'Pay from the wallet' }).click();
  // The checkout has to be loaded again before the answer is let go. Otherwise the success could
  // reach the old page, and the test would say nothing about a late one.
  await (await reloaded).waitForLoadState();
  release();
  await expect(site(page).getByText('Your order is paid')).toBeVisible();
  expect(await shownScreen(page)).toBe('OrvaneWeb');
  // A single booking, although the link to pay was followed a second time while the first payment
  // was under way.
  expect(await paid(page.request, uuid)).toEqual([435_14]);
});

test('who looks at another tab while an order is being paid comes back to the office, which knows of it', async ({
  page,
}) => {
  await enterOffice(page);
  const release = await hold(page, '/orvane/*/update');
  await site(page).getByRole('button', { name: 'Buy EUR' }).click();
  await press(page, 'Confirm');
  await page.getByRole('tab', { name: 'History' }).click();
  await expectScreen(page, 'MemberRecent');
  // Let go once the other tab is open, so the outcome arrives while the office isn't in sight.
  release();
  await expect(page.getByText(/^Done/)).toBeVisible();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await expect(site(page).getByText('Your order is paid')).toBeVisible();
});

test('a refused token and a broken order are told, and open nothing', async ({ page }) => {
  const expectError = async () => {
    await expect(page.getByText('Data processing error')).toBeVisible();
    await press(page, 'OK');
  };
  // Fails the first request for a token and no more, so that Try again gets through below.
  await page.route('**/jwt/encode', (route) => route.fulfill({ status: 400, json: { code: 1 } }), {
    times: 1,
  });
  await enterOffice(page);
  await expectError();
  // Without a token no frame may be there at all, not even an empty one.
  await expect(page.locator(FRAME)).toHaveCount(0);

  await press(page, 'Try again');
  // Runs within the frame and sends it to a checkout address of the test's own making, as if the
  // site had gone there itself. The app must show the error and stay on its screen.
  await site(page)
    .getByLabel('How much')
    .evaluate(() => location.assign('/operator/partners/exchange-office/checkout/1?result=waiting&data=e30'));
  await expectError();
  expect(await shownScreen(page)).toBe('OrvaneWeb');
});
