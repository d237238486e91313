/*
 * Buys, uses, gives away and activates vouchers as a user would, in the app and in its web shop,
 * and checks that repeated or unanswered requests don't count twice. Most tests begin with
 * `arrive`, which creates a user and signs in, then look for an offer and continue with
 * `buyAndOpen`. Answers are held back or dropped to bring about the awkward moments. The outcome
 * is read from the screen, from the sums the user paid and, for codes, from a screenshot as a till
 * would scan it.
 */
import { readFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { hold, loseAnswer } from './answers';
import { expectScreen, inApp, open } from './app';
import { newUser, openWallet } from './login';
import { EARLIER, paid, pressImpatiently, UNKNOWN } from './paying';
import { sales } from './sales/vouchers';
import { button, findOffer, order, switchWebShopOn, webShop } from './vouchers';

// The thinnest bars need a phone's dense screen.
test.use({ deviceScaleFactor: 2 });

// The reader comes with the camera's package, and would fetch its code from the network.
const wasmBinary = new Uint8Array(readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm')))
  .buffer;
// Has to run before the first scan. Copying the file into a new `Uint8Array` makes its `buffer`
// exactly as long as the file, whereas the one behind a Node `Buffer` may be larger.
prepareZXingModule({ overrides: { wasmBinary } });

/** What a till would read from the screen. */
const scan = async (page: Page) =>
  (await readBarcodes(await page.screenshot())).map(({ format, text }) => `${format} ${text}`);

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

const leaveResult = (page: Page) =>
  page.getByRole('dialog', { name: 'Voucher bought' }).getByRole('button', { name: 'Next' }).click();

async function arrive(page: Page) {
  const user = await newUser(page.request, { balance: 1000, firstName: 'Ola' });
  await openWallet(page, user.number);
  return user;
}

/** Pays for the offer in front, and opens what was bought. */
async function buyAndOpen(page: Page, title: string) {
  // The offer must already be open. The voucher's data is returned as the server sent it, so that
  // tests can compare codes and ids with the screen.
  await button(page, 'Buy voucher').click();
  await button(page, 'Confirm').click();
  await leaveResult(page);
  await expectScreen(page, 'MainTalvek');
  await tab(page, 'My vouchers').click();
  // Awaited from before the click, since the answer may come straight after it.
  const shown = page.waitForResponse('**/talvek-services-stocks/api/show');
  // The name must begin with the title and mention that it was bought, which sets the entry apart
  // from a gift. The title becomes part of a pattern, so one with special characters would have to
  // be escaped.
  await button(page, new RegExp(`^${title}.*Bought`)).click();
  return (await (await shown).json()).data;
}

test('a voucher is found, liked, bought, scanned, saved and given away', async ({ page }) => {
  const friend = await newUser(page.request);
  const { uuid } = await arrive(page);
  await findOffer(page, 'Bilet do kina');
  await expectScreen(page, 'VoucherNew');
  // The like must have been answered before going back, or the list might be loaded without it.
  const liked = page.waitForResponse('**/api/store');
  await page.getByRole('checkbox', { name: 'Favourite: Bilet do kina' }).click();
  await liked;
  await button(page, 'Go back').click();
  await expect(page.getByRole('checkbox', { name: 'Favourite: Bilet do kina' })).toBeChecked();
  await tab(page, 'Favourites').click();
  await button(page, /^Bilet do kina.*Favourite/).click();
  const voucher = await buyAndOpen(page, 'Bilet do kina');
  // Sums are in hundredths: 25_00 is the 25 PLN shown for this offer.
  expect(await paid(page.request, uuid)).toEqual([25_00]);

  for (const [option, code] of [
    ['Show barcode', `Code128 ${voucher.barcode}`],
    ['Use the voucher', `QRCode ${voucher.code}`],
  ]) {
    await button(page, option).click();
    // Polled because the code may take a moment to appear. The comparison with a list of one also
    // fails if a second code is readable on the same screen.
    await expect.poll(() => scan(page)).toEqual([code]);
    await button(page, 'Go back').click();
  }

  await test.step('an error page is not saved as the PDF', async () => {
    // Just the first download gets the error page; the second one reaches the server.
    await page.route('**/pdf/*', (route) => route.fulfill({ status: 404, body: 'Not found' }), { times: 1 });
    await button(page, 'Download PDF').click();
    await expect(page.getByText("The document couldn't be downloaded")).toBeVisible();
    await button(page, 'OK').click();
    const download = page.waitForEvent('download');
    await button(page, 'Download PDF').click();
    expect((await download).suggestedFilename()).toBe('Bilet do kina.pdf');
    // Read as latin1, which maps each byte to one character, so the binary parts of the PDF do no
    // harm.
    expect(readFileSync(await (await download).path(), 'latin1')).toMatch(/^%PDF-/);
    await button(page, 'OK').click();
  });

  await button(page, 'Give the voucher').click();
  await page.getByRole('textbox', { name: 'Type a message' }).fill('Miłego seansu!');
  await button(page, 'Choose the recipient').click();
  // Fills in the whole recipient each time, so it works both for the first attempt and for the one
  // after the error.
  const giveTo = async (country: RegExp) => {
    await page.getByRole('combobox', { name: 'Country' }).click();
    await page.getByRole('dialog').getByRole('button', { name: country }).click();
    await page.getByRole('textbox', { name: 'Recipient' }).fill(friend.number);
    await button(page, 'Give the voucher').click();
    await button(page, 'Confirm').click();
  };
  // The right digits under the wrong country code must not find the friend, which shows that the
  // prefix is part of the search.
  await giveTo(/\+34/);
  await expect(page.getByText("We couldn't find this account")).toBeVisible();
  await giveTo(/\+48/);
  await button(page, 'Ok').click();
  await button(page, /^Bilet do kina.*Bought/).click();
  // Once given away, the voucher stays in the giver's list but can no longer be shown at a till.
  await expect(button(page, 'Show barcode')).toBeDisabled();

  // The same page now belongs to the friend, who has to see the message and the giver's name.
  await openWallet(page, friend.number);
  await open(page, 'MainTalvek', { tabIndex: '1' });
  await button(page, /^Bilet do kina.*Gift/).click();
  for (const text of ['Miłego seansu!', 'Ola Testowy']) await expect(page.getByText(text)).toBeVisible();
  const heart = page.waitForRequest('**/api/store');
  await page.getByRole('checkbox', { name: /^Favourite/ }).click();
  // A gift is liked by the id of the offer behind it, not by that of the voucher.
  expect((await heart).postDataJSON()).toEqual({ talvekServiceId: voucher.talvek_service.id });
  await button(page, 'Buy again').click();
  await expect(page.getByText('25 PLN')).toBeVisible();
});

test('who gives a voucher to somebody else after a lost answer reads whose it is', async ({ page }) => {
  const [friend, other] = [await newUser(page.request), await newUser(page.request)];
  await arrive(page);
  await findOffer(page, 'Bilet do kina');
  await buyAndOpen(page, 'Bilet do kina');
  await button(page, 'Give the voucher').click();
  await button(page, 'Choose the recipient').click();
  // A locator looks again on each use, so this one finds whichever dialog is open at the time.
  const notice = page.getByRole('dialog');
  const giveTo = async ({ number }: { number: string }) => {
    await page.getByRole('textbox', { name: 'Recipient' }).fill(number);
    await button(page, 'Give the voucher').click();
    await button(page, 'Confirm').click();
  };
  await loseAnswer(page, '/api/give');
  await giveTo(friend);
  await expect(notice).toContainText("We don't know whether this worked");
  await button(page, 'Ok').click();
  await giveTo(other);
  // The first giving did go through, though its answer was lost. The second attempt therefore
  // names the earlier recipient instead of passing the voucher on to somebody else.
  await expect(notice).toContainText(`${EARLIER}48${friend.number}`);
  await expect(notice).not.toContainText('Send it again');
  await button(page, 'Ok').click();
  await expect(button(page, 'Give the voucher')).toBeDisabled();
});

test('a reservation is activated once, also when the answer is lost', async ({ page }) => {
  await arrive(page);
  await findOffer(page, 'Rejs po zatoce');
  await buyAndOpen(page, 'Rejs po zatoce');
  // `release` does nothing until the route has replaced it with the function that ends the wait.
  let [requests, release] = [0, () => {}];
  await page.route('**/api/approve', async (route) => {
    requests++;
    // The server handles the activation in full before the answer is withheld, so the voucher is
    // activated while the page still knows nothing.
    await route.fetch();
    await new Promise<void>((resolve) => (release = resolve));
    await route.abort();
  });
  const activate = button(page, 'Activate the voucher');
  await activate.click();
  await pressImpatiently(button(page, 'OK'));
  await expect(activate).toBeDisabled();
  // Calls `release` on each attempt, because the route may still be fetching during the first ones
  // and the call would then have no effect. The notice has to appear even though the request ends
  // in an error.
  await expect.poll(async () => (release(), page.getByText(/aktywowany|activated/).isVisible())).toBe(true);
  await button(page, 'OK').click();
  await expect(button(page, 'Use the voucher')).toBeEnabled();
  await expect(activate).toHaveCount(0);
  // The impatient presses and the lost answer together led to one request.
  expect(requests).toBe(1);
});

test('a voucher is bought on the limit once, though no answer comes and all steps are gone through again', async ({
  page,
}) => {
  const { uuid } = await arrive(page);
  await page.request.post(`/operator/give/limit/${uuid}`);
  await findOffer(page, 'Manicure');
  // The server receives each of these purchases, but the page sees every one fail, in the second
  // round as well.
  await page.route('**/buy-in-installments', (route) => route.fetch().then(() => route.abort()));
  const buy = async () => {
    await button(page, 'Buy in instalments').click();
    await button(page, 'Continue').click();
    await expectScreen(page, 'VoucherLimitAgreements');
    await page.getByRole('checkbox', { name: /umowę/ }).click();
    // One consent isn't enough: the button stays disabled until both boxes are ticked.
    await expect(button(page, 'Continue')).toBeDisabled();
    await page.getByRole('checkbox', { name: /regulamin/ }).click();
    await button(page, 'Continue').click();
    await expectScreen(page, 'VoucherLimitSumUp');
    await pressImpatiently(button(page, 'Buy in instalments'));
    await expect(page.getByRole('alert')).toContainText("We don't know whether this worked");
  };
  await buy();
  // Goes back through the whole form, so the second purchase starts from the offer like a new one.
  for (const screen of ['VoucherLimitAgreements', 'VoucherLimit', 'VoucherNew']) {
    await button(page, 'Go back').click();
    await expectScreen(page, screen);
  }
  await buy();
  await page.getByRole('link', { name: 'My vouchers' }).click();
  // Two complete rounds leave one voucher, so the repeat was recognised as the same purchase.
  await expect(button(page, /^Manicure.*Bought/)).toHaveCount(1);
  // Bought on the limit, so no sum is listed as paid.
  expect(await paid(page.request, uuid)).toEqual([]);
});

test('who steps back while instalments are awaited finds no step of the form live, and borrows once', async ({
  page,
}) => {
  const { uuid } = await arrive(page);
  await page.request.post(`/operator/give/limit/${uuid}`);
  const [sale] = sales.filter(({ noted }) => noted);
  // Steps back by one screen in the first round and by two in the second, each time with a request
  // still open.
  for (const steps of [['VoucherLimitAgreements'], ['VoucherLimitAgreements', 'VoucherLimit']]) {
    await sale.reach?.(page, { number: '', uuid });
    await sale.submit(page, { number: '', uuid });
    const release = await hold(page, sale.path as string);
    await button(page, 'Buy in instalments').click();
    for (const step of steps) {
      await page.goBack();
      await expectScreen(page, step);
      // A trial click checks whether the button could be clicked without clicking it. The
      // rejection after a second means that it can't, so the form can't be sent on from an earlier
      // step.
      await expect(button(page, 'Continue').click({ trial: true, timeout: 1_000 })).rejects.toThrow();
    }
    // The outcome has to reach the user although they have left the screen that asked for it.
    release();
    await expect(page.getByText(/^Done.*Manicure/s)).toBeVisible();
    await expectScreen(page, 'MainTalvek');
  }
});

test('every purchase in the web shop ends among the bought vouchers', async ({ page }) => {
  await switchWebShopOn(page);
  const { uuid } = await arrive(page);
  // Waits until the app has received its settings, as the screen opened next depends on them.
  await expect
    .poll(() => inApp(page, ({ screenProps }) => screenProps().TalvekConfig?.webViewMode))
    .toBe('1');
  await open(page, 'MainTalvek');
  // The first order loses its answer: the user is told that the outcome is unknown and returns to
  // the shop by its own link.
  await loseAnswer(page, '/send-transfer-grouped-orders');
  await order(page, 'Pizza z pieca');
  await button(page, 'Confirm').click();
  await expect(page.getByRole('alert')).toContainText(UNKNOWN);
  await button(page, 'Go back').click();
  await webShop(page).getByRole('link', { name: 'Back to the shop' }).click();
  for (const title of ['Deser lodowy', 'Grota solna']) {
    await order(page, title);
    // From here on the answers are only delayed, so that the user can leave the confirmation
    // before they come.
    const release = await hold(page, '/send-transfer-grouped-orders');
    await button(page, 'Confirm').click();
    // Who goes back to the shop waits there for the outcome.
    await button(page, 'Go back').click();
    release();
    await leaveResult(page);
    await expect(button(page, new RegExp(`^${title}.*Bought`))).toBeVisible();
    await button(page, 'More options').click();
    await page.getByRole('menuitem', { name: 'Talvek' }).click();
  }
  // The order whose answer was lost is among the sums, once, ahead of the two that followed.
  expect(await paid(page.request, uuid)).toEqual([42_50, 21_00, 29_00]);

  await test.step('an order without a sum opens no confirmation', async () => {
    // A sum of 0 stands for an order that can't be paid. The app has to report an error and stay
    // on the shop's screen.
    const data = { payment_amount: 0, currency: 'PLN', order: { id: 1 } };
    await page.route('**/talvek-payments/store', (route) => route.fulfill({ json: { status: 'ok', data } }));
    await order(page, 'Deser lodowy');
    await page
      .getByRole('dialog', { name: 'An error has occurred' })
      .getByRole('button', { name: 'OK' })
      .click();
    await expect(webShop(page).getByText('It waits for the payment')).toBeVisible();
    await expectScreen(page, 'MainTalvek');
  });
});

test('the notifications are saved after a touch only, and switching them on ends the advice', async ({
  page,
}) => {
  await arrive(page);
  const saved: unknown[] = [];
  // Listens from before the screen is opened, so a save caused by merely opening it would be
  // recorded too.
  page.on('request', (request) => {
    if (request.url().endsWith('/configs/update')) saved.push(request.postDataJSON().value);
  });
  await open(page, 'MainTalvek');
  const advice = page.getByText(/Turn on notifications/);
  await expect(advice).toBeVisible();
  const toggle = page.getByRole('switch', { name: 'Talvek notifications' });
  await expect(toggle).toBeChecked();
  // Longer than a change waits before it is saved.
  await page.waitForTimeout(700);
  await toggle.click();
  // Exactly one entry: switching off is saved as 0, and nothing was saved before the touch.
  await expect.poll(() => saved).toEqual([0]);
  await toggle.click();
  // Switching on again adds a 1, after which the advice to turn notifications on has to disappear.
  await expect.poll(() => saved).toEqual([0, 1]);
  await expect(advice).toBeHidden();
});
