/*
 * Sends and asks for money between fresh accounts and checks both ends: the sender's balance and
 * history, and what the other phone or the operator's page shows. Most tests go the same way: open
 * a person or a menu entry, choose SEND or ASK, `fill` the form, then `confirm` it. A second
 * person gets a browser context of their own, so both can be logged in at once. Where time
 * matters, the clock of the page is replaced before the login.
 */
import { type Browser, expect, type Page, test } from '@playwright/test';
import { change, loseAnswer } from './answers';
import { balance, inApp, open, skipTour } from './app';
import { logIn, newAccount, openWallet } from './login';
import { send } from './paying';

/**
 * Written without a country prefix. Its check digits fit, so changing one digit is enough to make
 * it invalid.
 */
const BANK_ACCOUNT = '61109010140000071219812874';

/**
 * `exact` matters for strings only; a pattern decides by itself how much of the name it matches.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/** In the screen in front; those below it stay open. */
const text = (page: Page, words: string) => page.getByText(words, { exact: true }).last();
/**
 * Each round first has the app ask for its resources again, so that a change made from another
 * phone is noticed as well.
 */
const expectBalance = (page: Page, amount: string) =>
  expect
    .poll(async () => {
      await inApp(page, ({ screenProps }) => screenProps().getAvailableResources());
      return balance(page);
    })
    .toBe(amount);

/** Somebody else's phone. */
const phoneOf = async (browser: Browser, number: string) => {
  // A context has its own cookies and storage, so this login does not replace the one in the
  // test's first page.
  const page = await (await browser.newContext({ locale: 'en-GB' })).newPage();
  await logIn(page, number);
  return page;
};

/** A history that is empty has a button of its own for it. */
const startTransfer = (page: Page) =>
  page.getByRole('button', { name: 'Transfer', exact: true }).first().click();

/** The forms of all transfers begin like this. */
async function fill(page: Page, amount: string, title: string): Promise<void> {
  await field(page, 'Amount').fill(amount);
  await field(page, 'Title').fill(title);
}

/**
 * Needs a filled form. SEND leads to a summary, on which every given fact has to stand before the
 * transfer is confirmed; it returns once the app says "Done". Requests for money go the same way,
 * as their form is submitted with SEND too.
 */
async function confirm(page: Page, ...facts: string[]): Promise<void> {
  await press(page, 'SEND');
  const button = page.getByRole('button', { name: 'Confirm' });
  await expect(button).toBeVisible();
  for (const fact of facts) await expect(text(page, fact)).toBeVisible();
  await button.click();
  await expect(text(page, 'Done')).toBeVisible();
}

/**
 * Goes straight to the history with one person, past the list of contacts. The number gets the
 * prefix 48 here, so callers pass it without.
 */
const openPerson = (page: Page, number: string, name: string) =>
  open(page, 'PersonHistory', {
    mobilePhone: `48${number}`,
    hasQuintaroApp: true,
    recipient: name,
    screenTitle: name,
  });

test('money sent to a user of the app is in their wallet and their history', async ({ page, browser }) => {
  const [from, to] = await Promise.all([
    newAccount(page.request, { firstName: 'Adam', balance: 50 }),
    newAccount(page.request, { firstName: 'Beata', balance: 1 }),
  ]);
  await logIn(page, from);
  await openPerson(page, to, 'Beata');
  await expect(text(page, 'No operations')).toBeVisible();
  await startTransfer(page);
  // This SEND chooses the direction, as opposed to ASK; the one within `confirm` submits the form.
  await press(page, 'SEND');
  // A comma and a single decimal are accepted: 20,3 becomes 20.30, which leaves 50 - 20.30 = 29.70
  // here and makes 1 + 20.30 = 21.30 there.
  await fill(page, '20,3', 'Half a cake');
  await confirm(page, '20.30 PLN', 'Beata', 'Half a cake');
  await expectBalance(page, '29.70');

  const other = await phoneOf(browser, to);
  await expectBalance(other, '21.30');
  await openPerson(other, from, 'Adam');
  await expect(other.getByRole('button', { name: /Adam.*\+ 20\.30 PLN, Half a cake/ })).toBeVisible();
});

test('who is sent to the history to look for a payment finds it there, whatever they had searched for', async ({
  page,
}) => {
  const [from, to] = await Promise.all([newAccount(page.request, { balance: 50 }), newAccount(page.request)]);
  await openWallet(page, from);
  await page.getByRole('tab', { name: 'History' }).click();
  // Leaves a search that the later transfer does not match, and then another tab in front; neither
  // may hide the payment at the end.
  await field(page, 'Find an operation...').fill('Cinema');
  await page.getByRole('tab', { name: 'Categories' }).click();

  await openPerson(page, to, 'Beata');
  await startTransfer(page);
  await press(page, 'SEND');
  await fill(page, '20', 'Half a cake');
  await press(page, 'SEND');
  // Set up between the summary and its confirmation. `confirm` cannot be used here, because it
  // waits for "Done".
  await loseAnswer(page, '/send-transfer-to-user-with-app');
  await press(page, 'Confirm');
  await page.getByRole('link', { name: 'History' }).click();
  await expect(page.getByRole('button', { name: /Half a cake/ })).toBeVisible();
});

test('a history that is open past midnight shows what was sent after it', async ({ page }) => {
  const [from, to] = await Promise.all([newAccount(page.request, { balance: 50 }), newAccount(page.request)]);
  // Worked out in the page, so that it is midnight in the time zone of the browser, not in that of
  // the test runner.
  const midnight = await page.evaluate(() => new Date().setHours(0, 0, 0, 0));
  // Starts at 23:59 of the day before; the 90 seconds added below bring the open history to half a
  // minute past midnight.
  await page.clock.install({ time: midnight - 60_000 });
  await logIn(page, from);
  await openPerson(page, to, 'Beata');
  await expect(text(page, 'No operations')).toBeVisible();
  await page.clock.fastForward('01:30');
  await startTransfer(page);
  await press(page, 'SEND');
  await fill(page, '20', 'Late cake');
  await confirm(page, '20.00 PLN');
  await openPerson(page, to, 'Beata');
  await press(page, 'Skip');
  await expect(page.getByRole('button', { name: /Late cake/ })).toBeVisible();
});

test('who has a foreign number sends the złoty that they have, also when euros come meanwhile', async ({
  page,
}) => {
  const [from, to] = await Promise.all([
    newAccount(page.request, { balance: 50 }),
    newAccount(page.request, { firstName: 'Beata', euros: 200 }),
  ]);
  await logIn(page, from);
  // Only the area code kept by the app changes; the account stays as it was made.
  await inApp(page, ({ walletStorage }) => walletStorage.setItem('areaCode', '43'));
  await open(page, 'PersonWithAppTransfer', { mobilePhone: `48${to}`, recipient: 'Beata', type: 'transfer' });
  await fill(page, '20', 'Cake');
  // The euros come from the other account while the form is already filled in, which is the moment
  // when the currency could switch.
  await send(page, 'transfer', { number: to }, { number: from }, 'Hotel', 'EUR');
  await inApp(page, ({ screenProps }) => screenProps().getAvailableResources());
  // Goes on only when the app knows of the euros, or the summary would prove nothing about them.
  await expect
    .poll(() => inApp(page, ({ screenProps }) => screenProps().availableResources.resources))
    .toHaveProperty('EUR');
  await confirm(page, '20.00 PLN');
  await expectBalance(page, '30.00');
});

test('money that was asked for shows by itself once the other one agrees', async ({ page, browser }) => {
  // Installed before the login, so that whatever the app repeats by timer follows the jump further
  // down.
  await page.clock.install();
  const [from, to] = await Promise.all([
    newAccount(page.request, { firstName: 'Celina' }),
    newAccount(page.request, { firstName: 'Dawid', balance: 100 }),
  ]);
  await skipTour(page);
  await logIn(page, from);
  await openPerson(page, to, 'Dawid');
  await startTransfer(page);
  await press(page, 'ASK');
  // Contains the number of the account, so that the operator's page has one card with this title
  // even when other tests leave theirs there.
  const title = `Tickets ${from}`;
  await fill(page, '40', title);
  await confirm(page, '40.00 PLN', 'Dawid', title);
  await open(page, 'MemberHome');
  await press(page, 'Skip');
  // Asking moves no money: an account made without a balance still shows 0.00 until the other side
  // accepts.
  await expect(page.getByRole('button', { name: 'Balance: 0.00 PLN' })).toBeVisible();

  const operator = await browser.newPage({ locale: 'en-GB' });
  await operator.goto('/operator/');
  await operator.locator('.card', { hasText: title }).getByRole('button', { name: 'Accept' }).click();
  // Ten seconds pass without a press or a reload, so the new balance can only come from the app's
  // own asking.
  await page.clock.fastForward(10_000);
  await expect(page.getByRole('button', { name: 'Balance: 40.00 PLN' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Dawid.*\+ 40\.00 PLN/ })).toBeVisible();
  await expectBalance(await phoneOf(browser, to), '60.00');
});

test('a contact without the app gets money by account number, and an SMS that says so', async ({
  page,
  browser,
}) => {
  // The time makes the name unique, so the SMS found at the end is the one from this run.
  const firstName = `Ewelina ${Date.now()}`;
  await logIn(page, await newAccount(page.request, { firstName, balance: 80 }));
  await open(page, 'AllTransfer');
  await page.getByRole('tab', { name: 'To a person' }).click();
  await field(page, 'Find an operation or a person...').fill('agnie');
  await page.getByRole('button', { name: /^Agnieszka Kowalczyk/ }).click();
  await startTransfer(page);
  await expect(page.getByRole('button', { name: 'ASK' })).toBeHidden();
  await press(page, 'SEND');
  await fill(page, '80', 'Rent');
  // The last digit turns from 4 to 5, so the check digits no longer fit.
  await field(page, 'Account number').fill(BANK_ACCOUNT.replace(/4$/, '5'));
  await expect(page.getByText(/The account number is incorrect/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'SEND' })).toBeDisabled();
  // The same number with its country prefix is accepted, and 80 out of 80 PLN may be sent, down to
  // 0.00.
  await field(page, 'Account number').fill(`PL${BANK_ACCOUNT}`);
  await confirm(page, '80.00 PLN', 'Agnieszka Kowalczyk', 'Rent');
  await expectBalance(page, '0.00');

  const operator = await browser.newPage({ locale: 'en-GB' });
  await operator.goto('/operator/');
  await expect(operator.getByText(new RegExp(`${firstName}.* is sending you .*80`))).toBeVisible();
});

test('a transfer to any account starts from the menu and stands in the list after it', async ({ page }) => {
  await logIn(page, await newAccount(page.request, { balance: 100 }));
  await open(page, 'AllTransfer');
  await press(page, 'More options');
  await page.getByRole('menuitem', { name: 'Transfer to an account' }).click();
  await field(page, 'Recipient').first().fill('Housing (co-op) "Sun"');
  // One hundredth more than the 100 PLN in the account, which keeps SEND disabled although the
  // account number is right. Exactly 100 is allowed.
  await fill(page, '100.01', 'Invoice #7/2026!');
  await field(page, 'Account number').fill(BANK_ACCOUNT);
  await expect(page.getByRole('button', { name: 'SEND' })).toBeDisabled();
  await field(page, 'Amount').fill('100');
  // The brackets, quotes, # and ! typed above are gone from the summary, while the hyphen and the
  // slash remain.
  await confirm(page, '100.00 PLN', 'Housing co-op Sun', 'Invoice 7/2026');
  await press(page, 'Skip');
  await expect(page.getByRole('button', { name: /Housing co-op Sun, - 100\.00 PLN/ })).toBeVisible();
});

test('friends are invited by SMS with the own link, after the consent to the referral programme alone', async ({
  page,
}) => {
  // A link kept for another user: the invitation must not carry it, hence the `uuid` that is not
  // that of the new account.
  const kept = { uuid: 'somebody else', link: 'https://example.com/zelvora/other' };
  await page.addInitScript(
    (link) => localStorage.setItem('@quintaro_affiliateLink', JSON.stringify(link)),
    kept,
  );
  // The order of the consents says nothing.
  await change(page, '/check-agreement', ({ agreements, ...rest }) => ({
    ...rest,
    agreements: agreements.toReversed(),
  }));
  await logIn(page, await newAccount(page.request));
  await open(page, 'AllTransfer');
  await press(page, 'More options');
  await page.getByRole('menuitem', { name: 'Recommend the app to friends' }).click();
  await expect(page.getByRole('button', { name: /^Piotr/ })).toBeDisabled();
  for (const name of [/^Agnieszka/, /^Barbara/]) await page.getByRole('checkbox', { name }).click();
  await press(page, 'Invite (2)');
  // Both waits begin before the press, since either request may leave at once.
  const [saved, message] = [page.waitForRequest('**/set-agreement'), page.waitForRequest(/^sms:/)];
  await press(page, 'I agree');
  const given = (await saved).postDataJSON().agreements.filter(({ value }: any) => value);
  expect(given.map(({ name }: any) => name)).toContain('affiliateProgram');
  expect(given.map(({ name }: any) => name)).not.toContain('profiling');
  // In an sms: address the path holds the numbers, parted by commas, and the query holds the text.
  const address = new URL((await message).url());
  expect(address.pathname).toBe('48601234567,48602345678');
  // The lookahead turns down the kept link, which ends in "other"; the link must stand right
  // before the closing words.
  expect(address.searchParams.get('body')).toMatch(
    /https?:\/\/\S+\/zelvora\/(?!other)\S+ See you in the app!$/,
  );
});

test('without access to the contacts the app says so', async ({ page }) => {
  await logIn(page, await newAccount(page.request));
  // Changes the address without loading the page again, so the login is kept and the setting is
  // there before the contacts are opened.
  await page.evaluate(() => history.replaceState(history.state, '', '?contacts=denied'));
  await open(page, 'AllTransfer');
  await page.getByRole('tab', { name: 'To a person' }).click();
  await expect(page.getByRole('heading', { name: 'No permission' })).toBeVisible();
});
