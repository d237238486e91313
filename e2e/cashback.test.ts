/*
 * Follows cashback from the list of shops, through a purchase in a shop framed inside the app, to
 * the amount credited. `openShops` makes an account, logs in and gets past the first Next, while
 * the test of the host bar opens the framed page directly. The shop is reached through a frame
 * locator and the app's own bars through the page, so each check says which side it looks at.
 * Requests are recorded or answered in the browser where a test needs to count or fail them.
 */
import { expect, type Page, test } from '@playwright/test';
import { open } from './app';
import { newAccount, openWallet } from './login';

/**
 * Takes the first of several matches instead of failing on them, so a count of one here doesn't
 * prove that there is no second button.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first();

async function openShops(page: Page, facts?: Parameters<typeof newAccount>[1]) {
  await openWallet(page, await newAccount(page.request, facts));
  await open(page, 'AllCashback');
  await button(page, 'Next').click();
}

test('a purchase in a shop, with the address typed by chips, becomes cashback', async ({ page, baseURL }) => {
  // The keys are the labels of the shop's fields, the values both the account's data and the words
  // on the chips. The quotes in the street check that such characters reach the field unharmed.
  const typed = {
    'E-mail': 'ola@example.com',
    City: 'Gdańsk',
    Street: 'Aleja "Solidarności"',
    'House number': '7',
  };
  // Relies on the order in which `typed` lists its entries: a field added or moved there shifts
  // the values here.
  const [email, city, address, houseNumber] = Object.values(typed);
  await openShops(page, { email, personalData: { email, city, address, houseNumber } });
  const tabs = page.getByRole('main').getByRole('tab');
  await tabs.last().click();
  await expect(page.getByText('No cashback to show')).toBeVisible();
  await tabs.first().click();

  await button(page, /Szprycha/).click();
  await button(page, 'Shop').click();
  const shop = page.frameLocator('iframe[src]');
  const host = page.getByText(new URL(baseURL!).host, { exact: true });
  await expect(shop.getByText('Helmet')).toBeVisible();
  await expect(host).toBeInViewport();
  await expect(button(page, 'Back')).toBeDisabled();

  // Scrolling inside the shop folds the app's bar away, and opening another page must bring it
  // back, so that the new page's host is seen.
  await shop.locator('body').evaluate(() => scrollTo(0, 250));
  await expect(host).not.toBeInViewport();
  await shop.getByRole('link', { name: 'Choose: Helmet' }).click();
  await expect(host).toBeInViewport();
  await button(page, 'Back').click();
  await expect(shop.getByText('Backpack')).toBeAttached();
  // Going back can restore the old scroll position and fold the bars again, so the page is moved
  // to the top before Next is pressed.
  await shop.locator('body').evaluate(() => scrollTo(0, 0));
  await button(page, 'Next').click();

  // No chip is offered until a field of the shop is tapped, and after the order they must be gone
  // again.
  await expect(button(page, city)).toHaveCount(0);
  for (const [label, text] of Object.entries(typed)) {
    await shop.getByLabel(label).tap();
    await button(page, text).tap();
    await expect(shop.getByLabel(label)).toHaveValue(text);
  }
  // Scrolling to the button folds the bars, which would move it away under the pointer.
  await shop.getByRole('button', { name: 'Place the order' }).press('Enter');
  await expect(shop.getByText('Thank you for your order')).toBeVisible();
  await expect(button(page, city)).toHaveCount(0);

  await button(page, 'Close').click();
  await button(page, 'Go back').click();
  await tabs.last().click();
  await expect(page.getByText('90.55 PLN')).toBeVisible();
  // The cashback of 9.45 is 5% of the 189.00 paid, and the 90.55 seen above is what it lacks to
  // 100.
  await button(page, /Szprycha, Cashback amount 9\.45/).click();
  await expect(page.getByText('189.00 PLN')).toBeVisible();
});

test('the bar never names a host whose page has been left', async ({ page, baseURL }) => {
  // Answers for the foreign host inside the browser, so the test needs no network.
  await page.route('https://other.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: 'Other' }),
  );
  await openWallet(page, await newAccount(page.request));
  await open(page, 'Home_WebView', { url: `${baseURL}/operator/shops/dymek` });
  const shop = page.frameLocator('iframe[src]');
  // Runs inside the frame, so it is the shop that moves on, without the app having asked for it.
  await shop.getByText('Novel').evaluate(() => location.assign('https://other.example/'));
  await expect(shop.getByText('Other')).toBeVisible();
  await expect(page.getByText(new URL(baseURL!).host)).toHaveCount(0);

  // What stands before the @ is a user name, not a host. The bar must show the host that is really
  // opened.
  await open(page, 'Home_WebView', { url: 'https://bank.pl@other.example/' });
  await expect(page.getByText('other.example', { exact: true })).toBeVisible();
});

test('shops are paged and searched, and only a change of the switch is saved', async ({ page }) => {
  const saved: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/configs/update')) saved.push(request.postDataJSON().value);
  });
  await openShops(page);
  // Scrolling to this shop makes the next page of the list load, which brings the one below.
  await button(page, /Śledź i Namiot/).scrollIntoViewIfNeeded();
  await expect(button(page, /Lotka i Siatka/)).toBeAttached();

  await page.getByRole('textbox').fill('osle');
  await expect(page.getByText('Recommended for you')).toHaveCount(0);
  await expect(page.getByRole('button', { name: /%$/ })).toHaveCount(1);
  // The search has waited as long as the switch would.
  expect(saved).toEqual([]);

  const notifications = page.getByRole('switch', { name: 'Cashback notifications' });
  // Three quick presses go off, on and off again. They must end in a single request that carries
  // the last state, 0.
  for (let press = 0; press < 3; press++) await notifications.dispatchEvent('click');
  await expect.poll(() => saved).toEqual([0]);
  await expect(notifications).not.toBeChecked();
  await expect(page.getByText(/Turn on notifications/)).toHaveCount(0);

  // Of two routes for one address the later is asked first. So the first click fails and offers a
  // retry, and the retry gets the inactive shop.
  await page.route('**/clicks/store', (route) => route.fulfill({ json: { status: 'inactive' } }));
  await page.route('**/clicks/store', (route) => route.abort(), { times: 1 });
  await button(page, /Ośle Ucho/).click();
  await button(page, /try again|retry/i).click();
  await expect(button(page, 'Shop temporarily unavailable')).toBeDisabled();

  // Another account in the same browser gets to the shops without pressing Next, and finds the
  // recommendations there.
  await openWallet(page, await newAccount(page.request));
  await open(page, 'AllCashback');
  await expect(page.getByText('Recommended for you')).toBeVisible();
});
