/*
 * Follows public transport tickets from the choice of a city to the QR code, and through the ways
 * in which a purchase can stop: given up, refused, timed out or left without an answer. `start`
 * logs a new user in with 100 PLN and opens the ticket screen; `press` then walks through the
 * screens by the names of their buttons. A reservation lasts two minutes, which several tests pass
 * by moving the clock. What was really charged is asked of the server with `paid`, in hundredths
 * of a PLN.
 */
import { expect, type Page, test } from '@playwright/test';
import { loseAnswer } from './answers';
import { expectScreen, open, skipTicketNotice } from './app';
import { newUser, openWallet, spaced } from './login';
import { EARLIER, paid, UNKNOWN } from './paying';

/**
 * A string matches any part of a name, so short names such as "No" or "Yes" are given as patterns
 * with both ends fixed.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();
/**
 * Screens that lie beneath can hold the same text, so hidden matches are dropped before the first
 * is taken.
 */
const seen = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();

async function press(page: Page, ...names: (string | RegExp)[]) {
  // One after the other: each click waits for its button to appear, so a list of names can cross
  // several screens.
  for (const name of names) await button(page, name).click();
}

async function start(page: Page) {
  const user = await newUser(page.request, { balance: 100 });
  await openWallet(page, user.number);
  await open(page, 'Home_PublicTransport');
  return user;
}

test('a ticket is bought, validated, shown from the home and renewed', async ({ page }) => {
  const { number, uuid } = await start(page);
  // "Next" belongs to a notice that the other tests skip beforehand.
  await press(page, 'Next', 'Kraków', '30-minutowy Ulgowy', 'Go to payment', /^Confirm$/);
  await expectScreen(page, 'PublicTransportHistoryDetail');
  await seen(page, 'Do skasowania');
  const code = page.getByRole('img', { name: 'QR code' });
  // Before validation the code is there but faded; it gets its full opacity only once the operator
  // has validated the ticket.
  await expect(code).toHaveCSS('opacity', '0.2');

  const operator = await page.context().newPage();
  await operator.goto('/operator/');
  const validate = operator
    .locator('.card', { hasText: spaced(number) })
    .getByRole('button', { name: /Validate|Skasuj/ });
  await validate.click();
  // The operator's page is closed only after it has taken the press, so that closing it does not
  // cut the request short.
  await expect(validate).toBeHidden();
  await operator.close();
  await expect(code).toHaveCSS('opacity', '1', { timeout: 10_000 });
  // A ticket for 30 minutes, a moment after its validation.
  await seen(page, /^00:29:/);

  await press(page, 'Go back');
  // Pressed by keyboard, so the button has to work without a pointer too.
  await button(page, 'Repeat').press('Enter');
  await press(page, 'Go to payment', /^Confirm$/);
  await expectScreen(page, 'PublicTransportHistoryDetail');
  expect(await paid(page.request, uuid)).toEqual([2_00, 2_00]);

  await press(page, 'Go back', 'Go back');
  await expectScreen(page, 'MemberHome');
  // The parking tickets fail to load. That part offers "Try again", while both transport tickets
  // must still show their codes.
  await page.route('**/fetch-parking-ticket-active', (route) => route.abort());
  await press(page, /^Tickets$/);
  await seen(page, 'Try again');
  await expect(code).toHaveCount(2);
  await press(page, /Skasowany i aktywny/);
  await expectScreen(page, 'PublicTransportHistoryDetail');
  await press(page, 'Repeat');
  await expectScreen(page, 'PublicTransportBuyTicket');
});

test('every way back from a reservation asks first, and who leaves has to wait', async ({ page }) => {
  await skipTicketNotice(page);
  await start(page);
  await press(page, 'Kraków', '90-minutowy Normalny');
  // Between 1:50 and 1:59 left of the two minutes.
  await seen(page, /^00:01:5/);

  const question = page.getByText('Ponowny zakup biletu będzie możliwy za 2 min');
  for (const screen of ['PublicTransportBuyTicket', 'PublicTransportConfirmation']) {
    if (screen === 'PublicTransportConfirmation') await press(page, 'Go to payment');
    // Two ways back on each of two screens. Answering "No" keeps the screen, so the next way
    // starts from the same place.
    for (const goBack of [() => press(page, 'Go back'), () => page.goBack()]) {
      await expectScreen(page, screen);
      await goBack();
      await expect(question).toBeVisible();
      await press(page, /^No$/);
      await expect(question).toBeHidden();
    }
  }
  // The wait begins before the press, and the ticket is tried again only after the answer, when
  // the server knows that the reservation was given up.
  const reported = page.waitForResponse('**/register-exceeded-input-time');
  await press(page, 'Go back', /^Yes$/);
  await reported;
  await press(page, '90-minutowy Normalny');
  await seen(page, 'Smocze Tramwaje: you can buy a ticket again in 2 min.');
  await expectScreen(page, 'PublicTransport');
});

test('a ticket that is being paid is not to be given up, until it is refused', async ({ page }) => {
  await skipTicketNotice(page);
  await start(page);
  // Does nothing until the purchase reaches the route, which then puts in the function that
  // answers it. Until that is called, the payment stays under way.
  let refuse = () => {};
  await page.route('**/buy-ticket', (route) => {
    refuse = () => void route.fulfill({ status: 400, json: { status: 'error', code: 1021 } });
  });
  // The last step back is taken while the payment is under way: it leads to the ticket without the
  // question about giving up.
  await press(page, 'Kraków', '90-minutowy Normalny', 'Go to payment', 'Confirm', 'Go back');
  await expectScreen(page, 'PublicTransportBuyTicket');
  refuse();
  await seen(page, /can't complete this payment/);
  // With the refusal the reservation can be given up again, so the same button asks now.
  await press(page, 'Go back');
  await seen(page, 'Ponowny zakup biletu będzie możliwy za 2 min');
});

test('a reservation whose time is over ends the purchase', async ({ page }) => {
  await page.clock.install();
  await skipTicketNotice(page);
  await start(page);
  await press(page, 'Kraków', '90-minutowy Normalny');
  await seen(page, /^00:01:5/);
  // One second more than the reservation lasts.
  await page.clock.fastForward(121_000);
  await seen(page, 'The time to buy the ticket is over.');
  await expectScreen(page, 'PublicTransport');

  await press(page, 'Ok', '90-minutowy Normalny', 'Go to payment');
  const confirm = page.getByRole('button', { name: 'Confirm' });
  await expect(confirm).toBeEnabled();
  await page.clock.fastForward(121_000);
  await expect(page.getByRole('alert')).toContainText('The time to buy the ticket is over.');
  // On the confirmation the user is not led away: the alert explains, and the button is blocked
  // until they go back themselves.
  await expect(confirm).toBeDisabled();
  await press(page, 'Go back');
  await expectScreen(page, 'PublicTransport');

  // Who may have bought one must not be sent for a second.
  await loseAnswer(page, '/buy-ticket');
  await press(page, 'Ok', '90-minutowy Normalny', 'Go to payment', 'Confirm');
  await expect(page.getByRole('alert')).toContainText(UNKNOWN);
  // The time runs out here too, but the message must stay the one about an unknown result, not the
  // one that time is over.
  await page.clock.fastForward(121_000);
  await press(page, 'Go back');
  await expect(page.getByRole('dialog')).toContainText(UNKNOWN);
  await expectScreen(page, 'PublicTransport');

  // Until the operator says that there is none.
  await page.route('**/buy-ticket', (route) => route.abort(), { times: 1 });
  // The aborted request never reached the server, yet the app cannot tell this from a lost answer
  // and has to say the same.
  await press(page, 'Ok', '90-minutowy Normalny', 'Go to payment', 'Confirm');
  await expect(page.getByRole('alert')).toContainText(UNKNOWN);
  // As "Repeat" at the home does.
  await open(page, 'PublicTransportBuyTicket');
  const refusal = { status: 400, json: { status: 'error', code: 1021 } };
  // A clear refusal settles the doubt, so when the time runs out below, the usual message comes
  // back.
  await page.route('**/buy-ticket', (route) => route.fulfill(refusal), { times: 1 });
  await press(page, 'Go to payment', 'Confirm');
  await expect(page.getByRole('alert')).toContainText("We can't complete this payment");
  await page.clock.fastForward(121_000);
  await press(page, 'Go back');
  await expect(page.getByRole('dialog')).toContainText('The time to buy the ticket is over.');
});

test('who changes a ticket that was bought after all reads so, and reserves another', async ({ page }) => {
  await skipTicketNotice(page);
  const { uuid } = await start(page);
  await press(page, 'Gdańsk', '20-minutowy Normalny', 'Go to payment');
  await loseAnswer(page, '/buy-ticket');
  await press(page, 'Confirm');
  await expect(page.getByRole('alert')).toContainText(UNKNOWN);
  // One more ticket makes this a different purchase, so it must not pass for a repeat of the first
  // one.
  await press(page, 'Go back', 'Amount +1', 'Go to payment', 'Confirm');
  const notice = page.getByRole('dialog');
  await expect(notice).toContainText(`${EARLIER}3.40 PLN`);
  // That reservation is used up.
  await expect(notice).not.toContainText('Send it again');
  await expectScreen(page, 'PublicTransport');
  await press(page, 'Ok', '20-minutowy Normalny', 'Amount +1', 'Go to payment', 'Confirm');
  await expectScreen(page, 'PublicTransportHistoryDetail');
  // The first ticket for 3.40 and then two for 6.80; the attempt that met the notice cost nothing.
  expect(await paid(page.request, uuid)).toEqual([3_40, 6_80]);
});

test("a favourite is sold at today's price, and its code runs no script", async ({ page }) => {
  // Kept with a price of 250, shown as 2.50 PLN, while the ticket now costs 3.40. The second
  // favourite, 199, stands for one that is no longer sold.
  const old = {
    ticketId: 101,
    providerId: 1,
    providerName: 'Linie',
    ticketName: 'Stary N',
    ticketPrice: 250,
  };
  await page.addInitScript(
    (kept) => localStorage.setItem('@quintaro_mobiletFavoriteTickets', kept),
    JSON.stringify([old, { ...old, ticketId: 199, ticketName: 'Dawny N' }]),
  );
  const reached: string[] = [];
  // Collects each request for `/stolen`, whether a script or an image inside the code caused it.
  page.on('request', (request) => request.url().includes('/stolen') && reached.push(request.url()));
  // Takes the real answer and swaps only the code for an SVG that tries to load something in both
  // ways.
  await page.route('**/fetch-ticket', async (route) => {
    const json = await (await route.fetch()).json();
    const stolen = new URL('/stolen', page.url());
    json.return.ticket.qr_code = btoa(`<svg onload="fetch('${stolen}')"><image href="${stolen}"/></svg>`);
    await route.fulfill({ json });
  });
  await skipTicketNotice(page);
  const { uuid } = await start(page);

  await page.getByRole('tab', { name: 'Favourites' }).click();
  await seen(page, '2.50 PLN');
  await press(page, 'Dawny Normalny');
  await seen(page, /the carrier has changed its offer/);
  await expectScreen(page, 'PublicTransport');
  await press(page, 'Stary Normalny');
  await seen(page, '3.40 PLN');
  await press(page, 'Go to payment', /^Confirm$/);
  // A browser runs no scripts and loads no outside files for an SVG shown through `img`. Waiting
  // until it is complete gives a request the time to show up in `reached`.
  await expect(page.getByRole('img', { name: 'QR code' }).locator('img')).toHaveJSProperty('complete', true);
  expect(await paid(page.request, uuid)).toEqual([3_40]);

  await press(page, 'Go back');
  await page.getByRole('tab', { name: 'Favourites' }).click();
  // One press for each of the two favourites, after which the list is empty.
  await press(page, 'Like', 'Like');
  await seen(page, 'Nie masz jeszcze ulubionych biletów');
  expect(reached).toEqual([]);
});
