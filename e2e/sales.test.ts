/*
 * Runs the same two tests for each way to pay that the folder describes. One logs out while the
 * payment is under way and expects silence; the other leads it through refusals and lost answers
 * and compares the books with what the app says. `begin` brings a new buyer to the last screen
 * before the confirmation and returns the steps from there. The steps of the second test build on
 * each other: they share the page, the counters and the current `answer`, so their order matters.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { expect, type Page, type Route, test } from '@playwright/test';
import { balance, expectScreen, inApp, open, shownScreen, skipTour } from './app';
import { expectHome, newUser } from './login';
import { agreeToAny, EARLIER, paid, pressImpatiently, pressTwice, UNKNOWN } from './paying';
import type { Sale } from './sale';

const FOLDER = join(__dirname, 'sales');
/**
 * Loaded synchronously, because tests have to be declared while this file itself is being loaded.
 */
const SALES = readdirSync(FOLDER).flatMap((file): Sale[] => require(join(FOLDER, file)).sales);

const REFUSED = "We can't complete this payment";
const UNKNOWN_REQUEST = "We don't know whether this worked";

type Answer = (route: Route) => Promise<void>;

/**
 * The operator isn't asked at all, so nothing is booked. The status can even be 200, in which case
 * only the body tells of the error.
 */
const refuse =
  (status: number): Answer =>
  (route) =>
    route.fulfill({ status, json: { status: 'error', code: 1021, data: null } });
/**
 * The payment is booked, but the app never learns of it.
 */
const loseAnswer: Answer = (route) => route.fetch().then(() => route.abort());
const letThrough: Answer = (route) => route.continue();

const expectFinishing = (page: Page) => expect.poll(() => shownScreen(page)).toMatch(/Finishing$/);

async function goBack(page: Page): Promise<void> {
  // The name is read before the press, as it is the only way to tell afterwards that the screen
  // has changed.
  const confirmation = await shownScreen(page);
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect.poll(() => shownScreen(page)).not.toBe(confirmation);
}

/** A look into the history for what has become of the payment, and back by the tab in which it was begun. */
async function lookIntoHistory(page: Page): Promise<void> {
  const screen = await shownScreen(page);
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).last();
  // Screens can have tabs of their own; the app's bar is the one with "Menu" in it.
  const bar = page.getByRole('tablist').filter({ has: tab('Menu') });
  const own = await bar.getByRole('tab', { selected: true }).getAttribute('aria-label');
  await tab('History').click();
  await expectScreen(page, 'MemberRecent');
  await tab(own!).click();
  await expectScreen(page, screen);
}

/** Whether an address is that of the request that pays. */
const paymentOf =
  ({ service = 'laravel-wallet', path }: Sale) =>
  ({ pathname }: URL) => {
    // For "/laravel-wallet/api/pay" this leaves "/pay". An address of another service isn't split,
    // so `own` is undefined and it doesn't match.
    const [, own] = pathname.split(`/${service}/api`);
    return own !== undefined && (typeof path === 'string' ? own === path : path.test(own));
  };

/** A buyer of the test's own, one press before the confirmation. */
async function begin(page: Page, sale: Sale) {
  // What the sale says of its user comes last and so wins over the 1,000 PLN.
  const buyer = await newUser(page.request, { balance: 1000, ...sale.user });
  await skipTour(page);
  await sale.prepare?.(page, buyer);
  await page.goto(`/?demo=sms&phone=48${buyer.number}`);
  await expectHome(page);
  // The home screen asks for what all others rely on.
  await expect.poll(() => balance(page)).toBeDefined();
  await expect
    .poll(() => inApp(page, ({ screenProps }) => screenProps().status))
    .toBe(sale.user?.status ?? 'verified');
  await sale.reach?.(page, buyer);

  const button = page.getByRole('button', { name: sale.button ?? 'Confirm', exact: true });
  // `by` decides how the submit is carried out, so a test can wrap it, as with `pressTwice`.
  const openConfirmation = async (by = (submit: () => Promise<unknown>) => submit()) => {
    await by(() => sale.submit(page, buyer));
    await expect.poll(() => shownScreen(page)).toMatch(sale.screen ?? /Confirmation$/);
    await expect(button).toBeVisible();
    await (sale.complete ?? agreeToAny)(page);
    await expect(page.getByText(sale.price, { exact: true }).filter({ visible: true }).last()).toBeVisible();
  };
  const press = async () => {
    await expect(button).toBeEnabled();
    await pressImpatiently(button);
    if (sale.isInPreview) await pressImpatiently(page.getByRole('button', { name: 'Yes', exact: true }));
  };
  return { buyer, button, openConfirmation, press };
}

for (const sale of SALES) {
  const { path, expectDone = expectFinishing } = sale;

  test(`who logs out while paying for ${sale.name} is the only one to know of it`, async ({ page }) => {
    const { openConfirmation, press } = await begin(page, sale);
    await openConfirmation();
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    // The payment is booked first and only its answer waits, until the user is logged out.
    await page.route(paymentOf(sale), async (route) => {
      const response = await route.fetch();
      await released;
      await route.fulfill({ response });
    });
    // Both waits begin before the press, since the request may leave at once.
    const answered = page.waitForResponse((answer) => paymentOf(sale)(new URL(answer.url())));
    const sent = page.waitForRequest((request) => paymentOf(sale)(new URL(request.url())));
    await press();
    // Who leaves while the price is asked for once more pays nothing.
    await sent;
    await goBack(page);
    await open(page, 'NonMemberPhone');
    await expectScreen(page, 'NonMemberPhone');
    release();
    await (await answered).finished();
    // Gives a late notice time to appear; without the pause its absence would prove nothing.
    await page.evaluate(() => new Promise((drawn) => setTimeout(drawn, 300)));
    expect(await inApp(page, ({ useNotices }) => useNotices.getState())).toMatchObject({
      toasts: [],
      failure: null,
    });
    await expectScreen(page, 'NonMemberPhone');
  });

  test(`paying for ${sale.name} is booked once, and the app says what is true`, async ({ page }) => {
    const { buyer, button, openConfirmation, press } = await begin(page, sale);
    const charges = async (): Promise<number[]> => {
      const payments = await paid(page.request, buyer.uuid);
      if (!sale.noted) return payments;
      expect(payments).toEqual([]);
      return (await (await page.request.get(`/operator/books/${buyer.uuid}`)).json())[sale.noted];
    };
    // Preparing the sale may have booked payments already, so only those after this point count as
    // spent.
    const before = (await charges()).length;
    const spent = async () => (await charges()).slice(before).reduce((sum, amount) => sum + amount, 0);
    // Drops all but the digits: "45.50 PLN" becomes 4550, in hundredths like the books.
    const price = Number(sale.price.replace(/\D/g, ''));
    const alert = page.getByRole('alert');

    let [presses, requests] = [0, 0];
    let answer = letThrough;
    // One route serves the whole test, and `answer` decides what becomes of the next request.
    await page.route(paymentOf(sale), (route) => {
      requests++;
      return answer(route);
    });
    const confirm = async (next: Answer) => {
      answer = next;
      await press();
      // Five presses may add one request only. One too many that comes late is noticed at the next
      // go or the final comparison.
      await expect.poll(() => requests, `one request to ${path} for each go`).toBe(++presses);
    };

    if (sale.isInPreview) {
      await openConfirmation();
      await confirm(refuse(200));
      await expect(page.getByText('Something went wrong')).toBeVisible();
      expect(await spent()).toBe(0);
      await confirm(loseAnswer);
      // It looks the outcome up.
      await expectDone(page);
      expect([await spent(), requests]).toEqual([price, presses]);
      return;
    }

    await test.step('it is refused, though with status 200', async () => {
      // Who presses twice on the way is still at one thing.
      await openConfirmation((submit) => pressTwice(page, submit));
      await confirm(refuse(200));
      await expect(alert).toContainText(REFUSED);
      expect(await spent()).toBe(0);
    });

    await test.step('the answer is lost after the booking', async () => {
      await confirm(loseAnswer);
      await expect(alert).toContainText(sale.noted ? UNKNOWN_REQUEST : UNKNOWN);
      await expect(button).toBeDisabled();
      await pressImpatiently(button);
      expect(await spent()).toBe(price);
    });

    let isOther = false;
    await test.step('changed, sent again, refused and confirmed again, it is no second payment', async () => {
      await goBack(page);
      await lookIntoHistory(page);
      await sale.quoteAnew?.(page);
      const title = page.getByRole('textbox', { name: 'Title', exact: true });
      const code = page.getByPlaceholder('Discount code');
      if (await title.isVisible()) await title.fill('Another');
      await openConfirmation();
      // If the new title shows on the confirmation, the payment differs from the one whose answer
      // was lost, and the app has to say so.
      isOther = await page.getByRole('main').getByText('Another', { exact: true }).isVisible();
      if (await code.isVisible()) {
        isOther = true;
        await code.fill('TANIEJ');
        await page.getByRole('button', { name: 'Apply the discount code' }).click();
        await expect(page.getByText(/^You save/)).toBeVisible();
      }
      await confirm(refuse(400));
      await expect(alert).toContainText(REFUSED);
      await confirm(letThrough);
      // Who has changed it learns what was paid, and that this wasn't.
      if (isOther) await expect(alert.or(page.getByRole('dialog'))).toContainText(EARLIER);
      else await expectDone(page);
      // The lost payment was booked, so even the request let through must leave the sum at one
      // price.
      expect(await spent()).toBe(price);
      expect(requests).toBe(presses);
    });

    if (!sale.wantAnother) return;
    await test.step('who wants another one while nobody knows of the last gets it', async () => {
      // An unchanged payment has ended on its success, so the way has to be gone anew. A changed
      // one still stands at its confirmation.
      if (!isOther) {
        await sale.reach?.(page, buyer);
        await openConfirmation();
      }
      await confirm(loseAnswer);
      await expect(alert).toContainText(UNKNOWN);
      const before = await spent();
      // A discount may have made this one cheaper, so it is only certain that more was spent than
      // before.
      expect(before).toBeGreaterThan(price);
      await sale.wantAnother?.(page);
      await openConfirmation();
      await confirm(letThrough);
      await expectDone(page);
      // The one bought by the new way is a payment in its own right and costs the full price.
      expect(await spent()).toBe(before + price);
    });
  });
}
