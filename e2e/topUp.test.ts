/*
 * Checks the top-up from both sides: the app in the page and the operator's page in an iframe.
 * After a refused and a paid payment through each operator come the awkward cases: a status that
 * is not final, a lost network, a long stay, a triple press and a failing server. The last tests
 * enter the top-up from a flow that lacked money and check where the user lands afterwards.
 * Accounts start with 100 PLN, so the expected balances are sums from there.
 */
import { expect, type FrameLocator, type Page, test } from '@playwright/test';
import { balance, expectScreen, inApp, open, skipTicketNotice, skipTour } from './app';
import { logIn, newAccount } from './login';
import { follow } from './paying';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** A new account with 100 PLN, on the screen that tops it up. */
async function openTopUp(page: Page): Promise<void> {
  await logIn(page, await newAccount(page.request, { balance: 100 }));
  await expect.poll(() => balance(page)).toBe('100.00');
  await open(page, 'Home_AccountTopUp');
}

/** Types an amount for an operator and opens its page. */
async function openPayment(page: Page, name: string, amount = '50'): Promise<FrameLocator> {
  await page.getByRole('radio', { name }).click();
  await page.getByRole('textbox', { name: 'Amount' }).fill(amount);
  await press(page, 'Top up');
  if (name.startsWith('Paysafe')) await press(page, 'I agree, share my details');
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
    // Read once, not polled: a refusal must leave the first 100.00 alone.
    expect(await balance(page)).toBe('100.00');

    if (name === 'Dotpay') {
      // Its form stands ready for another attempt.
      await press(page, 'Top up');
    } else {
      // The page tells its last address once more.
      const told = page.waitForResponse(/\/operator\/payments\//);
      await first.locator('body').evaluate(() => location.reload());
      await told;
      await expect(first.getByRole('heading')).toBeVisible();
      await expect(sheet(page, FAILURE)).toHaveCount(0);
      // The second attempt starts from the operator's own page, without a return to the form of
      // the app.
      await first.getByRole('button', { name: 'Try again' }).click();
    }
    await paymentPage(page, name).getByRole('button', { name: 'Pay', exact: true }).click();
    await expect(sheet(page, SUCCESS)).toBeVisible();
    await press(page, 'Ok');
    await expectScreen(page, 'MemberHome');
    await expect.poll(() => balance(page)).toBe('150.00');
  });
}

test('a payment that Dotpay still works on is told once its page says more', async ({ page }) => {
  await openTopUp(page);
  // The first status request gets an invented answer that is not final; `times: 1` lets later ones
  // through to the server.
  await page.route(
    '**/operations/get-status/*',
    (route) => route.fulfill({ json: { status: 'ok', user_operation_status: 'inProcessing' } }),
    { times: 1 },
  );
  // Set up before the payment opens, since a response that came before the wait began would be
  // missed.
  const asked = page.waitForResponse('**/operations/get-status/*');
  const payment = await openPayment(page, 'Dotpay');
  await payment.getByRole('button', { name: 'Pay', exact: true }).click();
  await asked;
  // The one invented answer is used up by now, so a status asked for after this reload comes from
  // the server.
  await payment.locator('body').evaluate(() => location.reload());
  await expect(sheet(page, SUCCESS)).toBeVisible();
});

test('who leaves the payment or loses the network learns from the balance what became of it', async ({
  page,
  context,
}) => {
  await openTopUp(page);
  const payment = await openPayment(page, 'Dpay');
  const pay = payment.getByRole('button', { name: 'Pay', exact: true });
  // The operator's page has to be loaded before the network goes, or there would be no button to
  // press.
  await expect(pay).toBeVisible();
  await context.setOffline(true);
  await pay.click();
  await expect(page.getByText('Check your internet connection')).toBeVisible();
  await context.setOffline(false);
  // Found outside the iframe, so this is the app's own button; `pay` then finds the button of the
  // frame as it stands after that.
  await press(page, 'Try again');
  await expect(pay).toBeVisible();

  // Paid, but the page has not told it yet.
  const address = (await page.locator('iframe[title="Dpay"]').getAttribute('src'))!;
  // Posted by the test's own request client, so the frame does not move on and the app gets no
  // word from it.
  await page.request.post(address, { form: { answer: 'sent' } });
  await page.getByRole('button', { name: 'Go back' }).click();
  await expectScreen(page, 'MemberHome');
  await expect.poll(() => balance(page)).toBe('150.00');
  // Checked after the balance has risen, when a dialog about the payment would have had its
  // reason.
  await expect(sheet(page, SUCCESS)).toHaveCount(0);
});

test('who is busy on the page of a payment is neither logged out nor led away by a link', async ({
  page,
}) => {
  // Comes before the app is opened, so that its timers run on the clock that the test moves.
  await page.clock.install();
  await openTopUp(page);
  const payment = await openPayment(page, 'Dpay');
  await follow(page, 'budget');
  // Three rounds of two minutes, each begun with a click inside the iframe: six minutes in which
  // the app itself is not touched.
  for (let minute = 0; minute < 6; minute += 2) {
    await payment.getByRole('heading').click();
    await page.clock.runFor('02:00');
  }
  await expectScreen(page, 'AccountTopUp');
  await page.getByRole('button', { name: 'Go back' }).click();
  // The link has waited all the while; three seconds after the payment is left it leads to its
  // screen.
  await page.clock.runFor('00:03');
  await expectScreen(page, 'Budget');
});

test('one press asks for one payment, and a failure lets the user try again', async ({ page }) => {
  await openTopUp(page);
  let requests = 0;
  await page.route('**/paymenterio/create-payment-link', async (route) => {
    requests++;
    await route.fulfill({ status: 500, json: {} });
  });
  // No operator is chosen here: the form starts with Paymenterio, whose request is counted and
  // whose page opens at the end.
  await page.getByRole('textbox', { name: 'Amount' }).fill('50');
  // Three clicks within one call in the page, so no answer from the server can come between them.
  await page
    .getByRole('button', { name: 'Top up', exact: true })
    .evaluate((button: HTMLElement) => [1, 2, 3].forEach(() => button.click()));
  await expect(page.getByText(/temporarily unavailable/)).toBeVisible();
  await press(page, 'Ok');
  expect(requests).toBe(1);
  await page.unroute('**/paymenterio/create-payment-link');
  await press(page, 'Top up');
  await expect(paymentPage(page, 'Paymenterio').getByText('PLN 50.00')).toBeVisible();
});

test('a payment that lacked money goes on after the top-up, with its own price', async ({ page }) => {
  const number = await newAccount(page.request, { balance: 100 });
  await page.goto(`/?kit=topUp&phone=48${number}`);
  await press(page, 'Show something too dear');
  // The tour of the home screen.
  await press(page, 'Skip');
  await press(page, 'Pay 101.00 PLN');
  await page.getByRole('dialog').getByRole('button', { name: 'Top up account' }).click();
  await page.getByRole('radio', { name: 'Dpay' }).click();
  // The whole price is proposed, not the 1 PLN that is lacking.
  await expect(page.getByRole('textbox', { name: 'Amount' })).toHaveValue('101');
  await press(page, 'Top up');
  await paymentPage(page, 'Dpay').getByRole('button', { name: 'Pay', exact: true }).click();
  await press(page, 'Ok');
  await expectScreen(page, 'Home_AnyTransfer');
  await expect(page.getByRole('textbox', { name: 'Amount' })).toHaveValue('101.00');
  // 100 + 101: the top-up has arrived and the transfer itself is not sent yet.
  expect(await balance(page)).toBe('201.00');
});

for (const mount of ['HomeParking', 'Home_Parking']) {
  test(`a flow that began in ${mount} goes on in the very screen that lacked the money`, async ({ page }) => {
    await skipTicketNotice(page);
    await skipTour(page);
    await logIn(page, await newAccount(page.request, { balance: 100 }));
    await open(page, 'MemberMenu');
    await open(page, mount);
    await open(page, 'ParkingVat');
    // The key tells this open screen from another one of the same name, which the name alone could
    // not.
    const inFront = () => inApp(page, ({ activeRoute }) => activeRoute().key as string);
    const lacking = await inFront();
    await open(page, 'Home_AccountTopUp', { amount: 50, routeBack: 'ParkingVat', routeParams: {} });
    await (await openPayment(page, 'Dpay')).getByRole('button', { name: 'Pay', exact: true }).click();
    await press(page, 'Ok');
    await expect.poll(inFront).toBe(lacking);
    // The screens beneath must have survived too: one step back leads to the parking, not to the
    // top-up.
    await page.getByRole('button', { name: 'Go back' }).click();
    await expectScreen(page, 'Parking');
  });
}
