/*
 * Takes a buyer through the game shop, from searching and watching to paying from the wallet or by
 * PayPal, and checks that a key appears only when the order is paid and delivered. `start` makes
 * the user, opens the wallet and records requests to the shop, so tests can count and inspect what
 * was asked as well as what is shown. The configuration given to `start` decides how the buyer
 * pays. Two tests also change or time the server's side, to see how the app copes with an
 * unexpected or late answer.
 */
import { expect, type Page, test } from '@playwright/test';
import { isPreorder, PRODUCTS } from '../operator/shopping/games/catalogue';
import { expectScreen, inApp, open } from './app';
import { newUser, openWallet } from './login';
import { agree, paid, pressImpatiently, UNKNOWN } from './paying';

test.use({ timezoneId: 'Europe/Warsaw' });

/**
 * With this configuration the detail screen offers "Go to payment"; tests that start without it
 * find "Pay with PayPal".
 */
const FROM_WALLET = { 'module:paypal_games': '0' };
const GAME = { productId: 2, screenTitle: 'Miecz & Marchewka' };

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
/**
 * Matches a button whose name holds a whole key, three groups of five characters, so its presence
 * means that the key has been handed over.
 */
const key = (page: Page) => button(page, /^Code: \w{5}-\w{5}-\w{5}$/);
/**
 * PayPal's buttons live in an iframe, which locators on the page itself do not look into.
 */
const onPayPal = (page: Page, name: string) =>
  page.frameLocator('iframe[title=PayPal]').getByRole('button', { name, exact: true });

/** A new buyer at the home screen, and what the shop is asked from then on. */
async function start(page: Page, configs = {}) {
  const { number, uuid } = await newUser(page.request, { balance: 500, configs });
  await openWallet(page, number);
  // Waits until the app's own state no longer counts games among the disabled modules, before a
  // test opens the shop.
  await expect
    .poll(() => inApp(page, ({ screenProps }) => screenProps().userDisabledModules.games))
    .toBeFalsy();
  const asked: string[] = [];
  // Keeps the part of the address behind the shop's API path. Any other address has no such part,
  // so `slice(1)` leaves nothing to add.
  page.on('request', (request) =>
    asked.push(...request.url().split('/games-and-software/api/wallet').slice(1)),
  );
  // Filters at the moment of the call, so it has to be called again to see later requests.
  return { uuid, asked: (part: string) => asked.filter((path) => path.includes(part)) };
}

test('a game is found, watched and bought from the wallet', async ({ page }) => {
  const { uuid, asked } = await start(page, FROM_WALLET);
  await open(page, 'HomeGamesAndSoftware');

  await test.step('a group turns its pages', async () => {
    const products = page.getByRole('group', { name: 'Best sellers' }).getByRole('button', { name: /PLN/ });
    await expect(products).toHaveCount(9);
    expect(asked('groups')[0]).toBe('/products/groups-with-pagination?groupLimit=4&limit=9&regionId=3,1');
    // Click and count are retried together, since the next page needs time to arrive and one click
    // may come too early.
    await expect(async () => {
      await button(page, 'Next: Best sellers').click();
      expect(await products.count()).toBeGreaterThan(9);
    }).toPass();
  });

  await test.step('filters pass over pages of empty groups', async () => {
    await button(page, /^Filters/).click();
    await page.getByRole('textbox', { name: 'Price from' }).fill('30,5');
    await page.getByRole('checkbox', { name: 'Prepaid' }).click();
    await page.getByRole('checkbox', { name: 'Subscription' }).click();
    await button(page, 'Filter').click();
    await expect(button(page, /^Klub Gracza/)).toHaveCount(2);
    // A request for page 4 shows that the app went on by itself past pages that had nothing to
    // show. The price "30,5" has become 30.5 in the address.
    expect(asked('groupPage=4').at(-1)).toMatch(
      /&limit=9&genre=Subscription&tags=prepaid&regionId=3,1&priceFrom=30.5$/,
    );
  });

  await test.step('a search waits for the last letter, and follows the badges', async () => {
    await page.getByRole('textbox', { name: 'Search' }).pressSequentially('marchew');
    await expect(page.getByText('No products').filter({ visible: true })).toBeVisible();
    // Seven letters were typed one by one, yet only one search was sent. It finds nothing because
    // the filters are still on; pressing their three badges below removes them and brings up the
    // game.
    expect(asked('/products/get?')).toHaveLength(1);
    for (const badge of [/Subscription/, /Prepaid/, /Price from/]) await button(page, badge).click();
    await button(page, /^Miecz & Marchewka,/).click();
  });

  await test.step('it is watched', async () => {
    await button(page, 'Add a price alert').click();
    await expect(button(page, 'Ok')).toBeDisabled();
    await page.getByRole('textbox', { name: 'Price' }).fill('9,5');
    await button(page, 'Ok').click();
    await expect(button(page, 'Remove the price alert')).toBeVisible();
    await button(page, 'Go back').click();
    await page.getByRole('tab', { name: 'Watch list' }).click();
    await button(page, /Price alert 9.50 PLN/).click();
    await button(page, 'Remove the price alert').click();
    await expect(button(page, 'Add a price alert')).toBeVisible();
    await button(page, 'Go back').click();
    await expect(page.getByText('No products').filter({ visible: true })).toBeVisible();
  });

  await open(page, 'GamesAndSoftwareDetail', GAME);
  await button(page, 'Go to payment').click();
  await expect(button(page, 'Confirm')).toBeVisible();
  await agree(page);
  await button(page, 'Confirm').click();
  await expect(page.getByText('Purchase complete!')).toBeVisible();
  await expect(key(page)).toBeVisible();
  // Exactly one payment left the wallet, so confirming did not charge twice.
  expect(await paid(page.request, uuid)).toHaveLength(1);
  await button(page, 'Go back').click();
  await expectScreen(page, 'GamesAndSoftware');
});

test('by PayPal a key comes only for the order that is paid', async ({ page }) => {
  const { uuid, asked } = await start(page);
  const order = async () => {
    await open(page, 'GamesAndSoftwareDetail', GAME);
    // However the button is pressed here, one order may come of it; the count of `/orders/buy` at
    // the end checks this.
    await pressImpatiently(button(page, 'Pay with PayPal'));
    await expect(onPayPal(page, 'Pay')).toBeVisible();
  };

  await test.step('refused', async () => {
    await order();
    await onPayPal(page, 'Cancel payment').click();
    await expect(page.getByText('The payment has failed')).toBeVisible();
    await button(page, 'Ok').click();
    await expectScreen(page, 'GamesAndSoftware');
  });

  await test.step('closed half-way, on a page that carries the address of success', async () => {
    await order();
    // The refusal has said it all.
    expect(await page.getByText(UNKNOWN).count()).toBe(0);
    await button(page, 'Go back').click();
    await expect(page.getByText(UNKNOWN)).toBeVisible();
    await page.getByRole('main').getByRole('tab', { name: 'History' }).click();
    await expect(button(page, /^Miecz.*Cancelled/)).toBeVisible();
    // Two orders for the same game are listed by now, the refused one and the one left half-way.
    // Only the latter can still be paid.
    await button(page, /^Miecz.*Being processed/).click();
    await expect(page.getByText('WAITING FOR PAYMENT')).toBeVisible();
    await expect(key(page)).toHaveCount(0);
  });

  await test.step('paid', async () => {
    await button(page, 'Pay with PayPal').click();
    await onPayPal(page, 'Pay').click();
    await expect(key(page)).toBeVisible();
  });
  // Two calls of `order` made two orders, and the last step paid the second from the history
  // without making a third. PayPal took the money, so the wallet shows no payment.
  expect(asked('/orders/buy')).toHaveLength(2);
  expect(await paid(page.request, uuid)).toEqual([]);
});

test("a pre-order's key appears by itself once it is sent", async ({ page }) => {
  await start(page);
  // Picks the first pre-order in the catalogue instead of a fixed id, so the test survives changes
  // to the list.
  await open(page, 'GamesAndSoftwareDetail', { productId: PRODUCTS.find(isPreorder)!.id });
  await button(page, 'Pay with PayPal').click();
  await onPayPal(page, 'Pay').click();
  await expect(page.getByText("We're preparing your code")).toBeVisible();
  // The first look again finds nothing new, and must not be the last.
  const { data } = await (await page.waitForResponse('**/wallet/orders/show')).json();
  await expect(key(page)).toHaveCount(0);
  // Delivered only after one poll has come back empty, so the key can appear only if the app keeps
  // asking. The longer timeout leaves room for the next poll.
  await page.request.post(`/operator/games/orders/${data.order_id}`, { form: { answer: 'deliver' } });
  await expect(key(page)).toBeVisible({ timeout: 10_000 });
});

test('an order from the wallet that is answered with a payment page is never called done', async ({
  page,
}) => {
  await start(page, FROM_WALLET);
  let answer = () => {};
  // The promise exists before the request does, so `answer` already holds its resolver whenever it
  // is called.
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/wallet/orders/buy', async (route) => {
    await isAnswered;
    // Sends the order on with another provider, so the server itself answers with a payment page
    // although the buyer chose the wallet.
    await route.continue({ postData: { ...route.request().postDataJSON(), provider: 'paypal' } });
  });
  await open(page, 'GamesAndSoftwareDetail', GAME);
  await button(page, 'Go to payment').click();
  await expect(button(page, 'Confirm')).toBeVisible();
  await agree(page);
  await button(page, 'Confirm').click();
  await open(page, 'MemberHome');
  // Released only when the buyer has left the payment screen. The late answer may show a notice,
  // but must not pull them away from the home screen.
  answer();
  await expect(page.getByText(/^Waiting for payment\s.*PLN/)).toBeVisible();
  await expectScreen(page, 'MemberHome');
});
