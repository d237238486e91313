/*
 * Drives the wallet in a browser and checks its history, budget and notification screens. The
 * tests make users through `page.request`, fill their accounts by `/operator/...` posts or real
 * transfers, and then open the wallet, so its first load already finds the data. What the screen
 * shows is compared with titles and sums known beforehand, or with the payments that `paid`
 * reports. Long lists are drawn piece by piece, so a far row has to be reached with `scrollTo`
 * before it can be checked.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { PDFDocument } from 'pdf-lib';
import { KEY } from '../operator/shared/callerOf';
import { DAY } from '../operator/shared/clock';
import { expectScreen, inApp, open, swipe } from './app';
import { newUser, openWallet } from './login';
import { paid, pressImpatiently, send } from './paying';

type User = Awaited<ReturnType<typeof newUser>>;

/**
 * `exact` keeps 'Filters' from matching the button 'Filters, some are set'. Playwright ignores it
 * for regular expressions, which need their own anchors.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const text = (page: Page, shown: string | RegExp) => page.getByText(shown).filter({ visible: true });
/**
 * Rows of a screen that is inert, such as one lying beneath another, are left out, or counts and
 * `first()` would mix two lists.
 */
const rows = (page: Page) => page.locator('[id^=operation-]:not([inert] *)').filter({ visible: true });
const row = (page: Page, title: string) => rows(page).filter({ has: page.getByText(title, { exact: true }) });
/**
 * Amounts come in hundredths and are summed as whole numbers, so rounding can't creep in: [912,
 * 5000] gives 5912 and then '59.12'.
 */
const money = (amounts: number[]) => (amounts.reduce((sum, one) => sum + one, 0) / 100).toFixed(2);

async function withHistory(page: Page, count: number): Promise<User> {
  const user = await newUser(page.request);
  await page.request.post(`/operator/histories/${user.uuid}`, { data: { count } });
  await openWallet(page, user.number);
  return user;
}

/**
 * The wheel turns whatever is under the pointer, so the mouse is first moved over the list. Each
 * round scrolls 600 pixels and gives the row 100 ms to appear, which leaves time for a further
 * page to load at the end of the list. It goes downwards only: a row above the current place isn't
 * found, and the loop then runs until the test's own time is up.
 */
async function scrollTo(page: Page, wanted: Locator): Promise<void> {
  await expect(rows(page).first()).toBeVisible();
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(wanted).toBeAttached({ timeout: 100 });
  }).toPass({ intervals: [0] });
}

async function pick(page: Page, field: string, choice: string): Promise<void> {
  await page.getByLabel(field).first().click();
  await page.getByRole('dialog', { name: field }).getByText(choice, { exact: true }).click();
}

test('a long history is searched, filtered, summed and downloaded', async ({ page }) => {
  const { uuid } = await withHistory(page, 300);
  // Waiting starts before the screen opens, or the request could be over before anyone listens.
  // Its body is compared with that of the PDF order further down.
  const search = page.waitForRequest(/user-operations\/search/);
  await open(page, 'MemberRecent');
  const expenses = `Expenses: ${money(await paid(page.request, uuid))} PLN`;
  await expect(text(page, 'Income: 2700.00 PLN')).toBeVisible();
  await expect(text(page, expenses)).toBeVisible();

  await press(page, 'Filters');
  const opened = page.waitForEvent('popup');
  const order = page.waitForRequest(/get-url-pdf/);
  // The document is asked for by the new window, whose requests reach the context but not `page`.
  // All three waits are set up before the press for the same reason as above.
  const document = page.context().waitForEvent('request', (sent) => sent.url().includes('/files/'));
  await pressImpatiently(page.getByRole('link', { name: 'Download operation history' }));
  await opened;
  const pdf = await PDFDocument.load(await (await page.request.get((await document).url())).body());
  expect(pdf.getPageCount()).toBeGreaterThan(7);
  // Both go by the phone's days, or late in the evening it lacks today's payments.
  const zones = [await search, await order].map((request) => request.postDataJSON().time_zone);
  expect(zones[1]).toBe(zones[0]);

  await pick(page, 'Operation direction', 'Incoming');
  await press(page, 'Filter');
  await expect(rows(page).nth(1)).toHaveText(/Zwrot 281/);
  await scrollTo(page, row(page, 'Zwrot 1'));
  await expect(rows(page).filter({ hasNotText: 'Zwrot' })).toHaveCount(0);

  await press(page, 'Filters, some are set');
  await pick(page, 'Operation direction', 'Outgoing');
  await page.getByLabel('Operation amount').fill('9,12');
  await press(page, 'Filter');
  // An array of patterns demands exactly these rows in this order, so a fourth match would fail
  // too. The amount is typed with a comma.
  await expect(rows(page)).toHaveText([/Paliwo 212/, /Obiad 112/, /Zakupy 12/]);
  await page.getByLabel('Find an operation').fill('kluska');
  await expect(rows(page)).toHaveText([/Obiad 112/]);

  // Another period waits for the sheet's button, and outlasts the clearing.
  await press(page, 'Filters, some are set');
  await press(page, 'Previous month');
  // The old total must still be in the page, though it may be hidden while the sheet is open, so
  // `text` with its visibility filter won't do.
  await expect(page.getByText(expenses)).toBeAttached();
  await press(page, 'Clear filters');
  await expect(button(page, 'Filters')).toBeVisible();
  await expect(rows(page).first()).toHaveText(/Obiad 1[89]\d/);
  await expect(text(page, /Expenses: \d/)).not.toHaveText(expenses);

  await page.getByRole('tab', { name: 'Categories' }).click();
  // One pattern in the array also means that exactly one category is listed.
  await expect(button(page, /Number of operations/)).toHaveText([/Restaurants/]);
  await press(page, /Restaurants/);
  await rows(page).first().click();
  await expectScreen(page, 'Recent_PreviewOperation');
});

test("a phone whose day is behind the operator's shows today's payments wherever they belong", async ({
  page,
}) => {
  const [user, friend] = [await newUser(page.request, { balance: 200 }), await newUser(page.request)];
  await page.request.post(`/operator/histories/${user.uuid}`, { data: { count: 2 } });
  await send(page, 'transfer', user, friend, 'Kino');
  // The page's clock is set back a day before the wallet loads. The requests above went out with
  // the real time, so for the phone these payments lie in the future.
  await page.clock.install({ time: Date.now() - DAY });
  await openWallet(page, user.number);
  await expect(row(page, 'Kino')).toBeVisible();
  await open(page, 'PersonHistory', { mobilePhone: `48${friend.number}` });
  await expect(row(page, 'Kino')).toBeVisible();
  await open(page, 'MemberRecent');
  await expect(row(page, 'Kino')).toBeVisible();
  await expect(text(page, 'Expenses: 129.02 PLN')).toBeVisible();
  await page.getByRole('tab', { name: 'Categories' }).click();
  await press(page, /Fuel/);
  await expect(row(page, 'Paliwo 2')).toBeVisible();
});

test('a hidden operation goes, and can be shown again from a later page', async ({ page }) => {
  await withHistory(page, 70);
  await open(page, 'MemberRecent');
  const old = row(page, 'Zakupy 15');
  // Buttons of different rows share the names 'Hide' and 'Show', so the right one is found by its
  // `aria-describedby`, which holds the id of its row. Waiting for the answer keeps the next step
  // from overtaking the change.
  const act = async (name: string) => {
    const done = page.waitForResponse(/visibility/);
    await button(page, name)
      .and(page.locator(`[aria-describedby=${await old.getAttribute('id')}]`))
      .press('Enter');
    await done;
  };
  const showHidden = async (showHiddenOperations: boolean) => {
    await inApp(page, ({ screenProps }, props) => screenProps().setState(props), { showHiddenOperations });
    // Number 70 is the newest row. Seeing it means the list is back at its top, which `scrollTo`
    // needs, as it can't go up.
    await expect(row(page, 'Obiad 70')).toBeInViewport();
    await scrollTo(page, old);
  };

  await scrollTo(page, old);
  await act('Hide');
  await expect(old).toHaveCount(0);
  await showHidden(true);
  await act('Show');
  // With hidden operations left out again, the row can be found only if 'Show' took effect.
  await showHidden(false);
});

test('a list that is paged far in stays small, and shows what was done with an operation', async ({
  page,
}) => {
  const user = await newUser(page.request, { balance: 50 });
  const waiting = { title: 'Zaliczka', amount: 50 };
  await page.request.post(`/operator/waiting-transfers/${user.uuid}`, { data: waiting });
  await page.request.post(`/operator/histories/${user.uuid}`, { data: { count: 110 } });
  await openWallet(page, user.number);
  await open(page, 'MemberRecent');
  await scrollTo(page, row(page, 'Zaliczka'));
  // Few rows are drawn, and a keyboard meets them in their order.
  const numbers = async () =>
    (await rows(page).allTextContents()).map((line) => /[a-z] (\d+?)20\d\d-/.exec(line)?.[1]);
  // A row's text runs the title's number into the date, as in 'Zakupy 122026-'. The lazy group
  // takes '1', finds no year after it, and goes on to '12', which '2026-' follows. Rows without
  // such a number give undefined and are dropped. The order compared is that of the document, not
  // of the places on the screen.
  await expect
    .poll(async () => (await numbers()).filter(Boolean).slice(-15).join(' '))
    .toBe('15 14 13 12 11 10 9 8 7 6 5 4 3 2 1');
  expect(await rows(page).count()).toBeLessThan(30);
  await row(page, 'Zaliczka').click();
  await press(page, /^Cancel/);
  const cancelled = page.waitForResponse(/user-operations\/cancel/);
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /Yes|Confirm/ })
    .click();
  await cancelled;
  await open(page, 'MemberRecent');
  await expect(row(page, 'Zaliczka').getByText('50.00 PLN')).toHaveCSS(
    'text-decoration-line',
    'line-through',
  );
  // The total must equal all payments but the first in the list, the transfer that has just been
  // cancelled.
  const [, ...others] = await paid(page.request, user.uuid);
  await expect(text(page, `Expenses: ${money(others)} PLN`)).toBeVisible();
});

test("a budget is set, and a month's bar leads to its operations", async ({ page }) => {
  const { uuid } = await withHistory(page, 60);
  await open(page, 'Budget');
  await press(page, 'Settings');
  await page.getByLabel('Monthly budget').fill('0');
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByLabel('Monthly budget').fill('1234,5');
  // The refusal is meant for this user and is spent on one request: the first Save fails, the
  // second goes through.
  await page.request.post('/operator/faults', { data: { path: 'max-amount', user: uuid, kind: 'refuse' } });
  await press(page, 'Save');
  await expect(text(page, /temporarily unavailable/)).toBeVisible();
  await press(page, 'Save');
  await expect(text(page, '1234.50')).toBeVisible();

  await press(page, 'Fuel');
  const lastMonth = button(page, /^Fuel, /).nth(1);
  // The label has to be read before the click, which leaves the chart.
  const shown = await lastMonth.getAttribute('aria-label');
  await lastMonth.click();
  await expect(rows(page).first()).toHaveText(/Paliwo/);
  // '- 9.12' yields '9' and '12', joined to '912' and so to hundredths without any fraction. Only
  // drawn rows are summed, so the month must stay short enough to be drawn whole; a larger history
  // could break this.
  const amounts = (await rows(page).allTextContents()).map((line) => /- (\d+)\.(\d\d)/.exec(line)!);
  expect(shown).toContain(`: ${money(amounts.map(([, whole, part]) => Number(whole + part)))}`);
  await rows(page).first().click();
  await expectScreen(page, 'Budget_PreviewOperation');
});

test("a finger moves the chart of months, not the budget's slides", async ({ page }) => {
  await withHistory(page, 20);
  await open(page, 'Budget');
  await press(page, 'Slide 2 of 2');
  const months = page.getByRole('img', { name: /: \d+\.\d\d$/ });
  await expect(months.nth(11)).toBeInViewport();
  await expect(months.nth(3)).not.toBeInViewport();
  const { y } = (await months.nth(11).boundingBox())!;
  await swipe(page, { from: 100, to: 380, y: y + 100 });
  await expect(months.nth(3)).toBeInViewport();
  // The button of the current slide is disabled, so the swipe has not turned the slide.
  await expect(button(page, 'Slide 2 of 2')).toBeDisabled();
});

test('notifications are read, marked unread and deleted, and the counter follows', async ({ page }) => {
  const [sender, user] = [await newUser(page.request, { balance: 50 }), await newUser(page.request)];
  const post = async (path: string, data: object, signature: string) => {
    const headers = { Authorization: `Basic ${btoa(signature)}` };
    return (await page.request.post(`/laravel-wallet/api${path}`, { data, headers })).json();
  };
  const { uuid, token } = (await post('/users/demo-login', { mobilePhone: `48${sender.number}` }, KEY)).data;
  // The transfers are sent one after another, which fixes their order: Kino is the newest and
  // stands on top, Lody is the last.
  for (const title of ['Lody', 'Kawa', 'Kino']) {
    const transfer = { mobilePhone: `48${user.number}`, amountOperation: 5, title };
    await post('/wallet/user-operations/send-transfer-to-user-with-app', transfer, `${uuid}:${token}`);
  }
  const unread = button(page, /^Unread, /);
  const choose = async (opener: Locator, name: string) => {
    await opener.click();
    await page.getByRole('menuitem', { name }).click();
  };
  // The bell's name carries the counter, so pressing it by its full name checks the number as
  // well.
  const reopenBy = async (bell: string) => {
    await open(page, 'MemberHome');
    await press(page, bell);
  };

  await openWallet(page, user.number);
  await press(page, 'Notifications: 3');
  await press(page, /^Unread.*Kino/);
  await press(page, 'Details');
  await expectScreen(page, 'Home_PreviewOperation');
  await reopenBy('Notifications: 2');
  await expect(unread).toHaveText([/Kawa/, /Lody/]);

  await choose(button(page, /^More options/).first(), 'Mark as unread');
  await expect(unread).toHaveCount(3);
  // The last menu belongs to Lody, which was unread, so the counter falls from three to two.
  await choose(button(page, /^More options/).last(), 'Delete notification');
  await expect(unread).toHaveText([/Kino/, /Kawa/]);
  await reopenBy('Notifications: 2');
  await expect(unread).toHaveText([/Kino/, /Kawa/]);

  await choose(button(page, 'Mark all as read'), 'Mark all as read');
  await expect(button(page, /^New transfer/)).toHaveCount(2);
  await reopenBy('Notifications');
});
