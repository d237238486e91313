/*
 * Plays through what a user can do from the preview of one operation, and checks the outcome in
 * the operator's books as well as on the screen. Users come from the API and so do the operations
 * between them, so a test starts with the history it needs. Routes and listeners must stand before
 * the press they are meant for; they then refuse a request, lose its answer or count it. Amounts
 * in the books are in hundredths, while those on the screen are in whole units with decimals.
 */
import { expect, type Page, test } from '@playwright/test';
import { hold } from './answers';
import { balance, expectScreen, inApp, open } from './app';
import { newUser, openWallet } from './login';
import { isAskedToStay, paid, pressImpatiently, send, UNKNOWN } from './paying';

/**
 * These serve both as the end of an address in `count` and behind `**` in a route's pattern, so
 * each begins with a slash.
 */
const ACCEPT = '/accept-transfer-request-to-user-with-app';
const REJECT = '/reject-transfer-request-to-user-with-app';
const SHOW = '/user-operations/show';

/**
 * Exact matching also heeds case, which keeps "Send", "Send again" and "SEND" apart. It has no
 * effect on a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).click();
/**
 * Matches any part of a text and ignores case, so a short word can also hit a longer sentence that
 * is visible at the same time.
 */
const text = (page: Page, shown: string) => page.getByText(shown).filter({ visible: true });

/**
 * The title goes into the pattern as it is, so one with characters special to regular expressions
 * would have to be escaped first.
 */
const row = (page: Page, title: string) =>
  page.getByRole('button', { name: new RegExp(`(PLN|EUR), ${title},`) });

async function openPreview(page: Page, title: string): Promise<void> {
  // The same operation may be listed more than once in the document, and a click on several
  // matches would fail, so the last one is taken.
  await row(page, title).last().click();
  await expect(text(page, 'Operation information')).toBeVisible();
}

/** Presses a button and says yes to its question, both several times. */
async function confirm(page: Page, name: string | RegExp): Promise<void> {
  // The presses below are made by script and don't wait for the button as an ordinary click does.
  // Pressed while disabled, it would swallow all five.
  await expect(button(page, name)).toBeEnabled();
  await pressImpatiently(button(page, name));
  await pressImpatiently(button(page, 'Yes'));
}

/**
 * Counts from the moment it is called, so it has to come before the press. What it returns reads
 * the current number each time, not the one at the start.
 */
function count(page: Page, path: string): () => number {
  let requests = 0;
  page.on('request', (request) => void (request.url().endsWith(path) && requests++));
  return () => requests;
}

/**
 * The operator gets the request and acts on it, but the app sees a broken connection. Only the
 * next matching request is treated so; a later one passes as usual.
 */
const loseAnswer = (page: Page, path: string) =>
  page.route(`**${path}`, (route) => route.fetch().then(() => route.abort()), { times: 1 });

/**
 * The balance is for the first user alone. The second is named Ola, which the first test needs to
 * open the history shared with her.
 */
async function twoUsers(page: Page, balance = 500) {
  return Promise.all([newUser(page.request, { balance }), newUser(page.request, { firstName: 'Ola' })]);
}

// The request is for 120 PLN and the account holds 100, so accepting must lead to a top-up first.
test('a request that is too dear is accepted after a top-up, once', async ({ page }) => {
  const [me, friend] = await twoUsers(page, 100);
  await send(page, 'transfer-request', friend, me, 'Tickets');
  await openWallet(page, me.number);
  await open(page, 'AllTransfer');
  await open(page, 'PersonHistory', {
    mobilePhone: `48${friend.number}`,
    recipient: 'Ola',
    screenTitle: 'Ola',
  });
  await openPreview(page, 'Tickets');

  await press(page, 'Accept');
  await page.getByRole('dialog').getByRole('button', { name: 'Top up account' }).click();
  await page.getByRole('radio', { name: 'Dpay' }).click();
  await press(page, 'Top up');
  // The payment page stands in a frame of its own, which locators of the page don't look into.
  await page.frameLocator('iframe[title="Dpay"]').getByRole('button', { name: 'Pay', exact: true }).click();
  await press(page, 'Ok');
  await expectScreen(page, 'PreviewOperation');
  // The 100.00 there was and the 120.00 topped up. It is polled because the new balance may arrive
  // after the screen.
  await expect.poll(() => balance(page)).toBe('220.00');

  const accepts = count(page, ACCEPT);
  // As long as the answer is held back, the state in between can be looked at: both buttons are
  // disabled and leaving the page would raise a question.
  const release = await hold(page, ACCEPT);
  await confirm(page, 'Accept');
  await expect(button(page, 'Accept')).toBeDisabled();
  await expect(button(page, 'Reject')).toBeDisabled();
  expect(await isAskedToStay(page)).toBe(true);
  release();
  await expectScreen(page, 'PersonHistory');
  expect(await isAskedToStay(page)).toBe(false);
  // 220.00 less the 120.00 of the request.
  await expect.poll(() => balance(page)).toBe('100.00');
  // Five presses on the button and five on "Yes" must end in a single request.
  expect(accepts()).toBe(1);
  expect(await paid(page.request, me.uuid)).toEqual([120_00]);
});

test('an acceptance that is refused can be repeated, one without an answer only when it is known to be open', async ({
  page,
}) => {
  const [me, friend] = await twoUsers(page);
  await send(page, 'transfer-request', friend, me, 'Tickets');
  await openWallet(page, me.number);
  // Without its details the preview can only offer to try again. The route has to go before that
  // is pressed, or the second attempt would fail too.
  await page.route(`**${SHOW}`, (route) => route.abort());
  await row(page, 'Tickets').click();
  await expect(button(page, 'Try again')).toBeVisible();
  await page.unroute(`**${SHOW}`);
  await press(page, 'Try again');

  // This answer is made up here and the operator hears nothing of it, so the 500 PLN stay whole
  // and the request stays open for the next attempt.
  const refusal = { status: 400, json: { status: 'error', code: 1053, data: null } };
  await page.route(`**${ACCEPT}`, (route) => route.fulfill(refusal), { times: 1 });
  await confirm(page, 'Accept');
  await expect(text(page, "You don't have enough funds")).toBeVisible();
  await expect(button(page, 'Accept')).toBeEnabled();

  await loseAnswer(page, ACCEPT);
  // With the look-up broken as well, the app can't find out that the acceptance was booked. It
  // must then offer no second "Accept", only another look.
  await page.route(`**${SHOW}`, (route) => route.abort());
  await confirm(page, 'Accept');
  await expect(text(page, UNKNOWN)).toBeVisible();
  await press(page, 'Ok');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Accept')).toHaveCount(0);

  await page.unroute(`**${SHOW}`);
  await press(page, 'Try again');
  await expect(text(page, 'COMPLETED')).toBeVisible();
  await expect(button(page, 'Accept')).toHaveCount(0);
  // 500.00 less 120.00 once, though the acceptance was confirmed twice: the first was refused
  // before it reached the operator.
  await expect.poll(() => balance(page)).toBe('380.00');
  expect(await paid(page.request, me.uuid)).toEqual([120_00]);
});

test('who accepts again what was accepted after all reads of no failure', async ({ page }) => {
  const [me, friend] = await twoUsers(page);
  await send(page, 'transfer-request', friend, me, 'Tickets');
  await openWallet(page, me.number);
  // Listening starts before the click, since the answer could otherwise be gone before anybody
  // waits for it.
  const shown = page.waitForResponse(`**${SHOW}`);
  await row(page, 'Tickets').click();
  const json = await (await shown).json();

  // The first press arrives only once the app has looked what became of it.
  await loseAnswer(page, ACCEPT);
  // Answers with the details as they were before the acceptance, so the app takes the request for
  // open and enables "Accept" again.
  await page.route(`**${SHOW}`, (route) => route.fulfill({ json }));
  await confirm(page, 'Accept');
  await expect(text(page, UNKNOWN)).toBeVisible();
  await press(page, 'Ok');
  await expect(button(page, 'Accept')).toBeEnabled();
  await page.unroute(`**${SHOW}`);

  // This one reaches an operator that has booked the first already. The app must treat that as
  // done, and the books must show one payment.
  await confirm(page, 'Accept');
  await expectScreen(page, 'MemberHome');
  await expect(text(page, 'Something went wrong')).toHaveCount(0);
  expect(await paid(page.request, me.uuid)).toEqual([120_00]);
});

test('a request is rejected, and an own one taken back and sent again as a request', async ({ page }) => {
  const [me, friend] = await twoUsers(page);
  await send(page, 'transfer-request', friend, me, 'Tickets');
  // Here the user is the one who asks, so the preview offers "Cancel" where that of the other
  // request offers "Reject".
  await send(page, 'transfer-request', me, friend, 'Lunch');
  await openWallet(page, me.number);
  const rejects = count(page, REJECT);

  await openPreview(page, 'Tickets');
  await confirm(page, 'Reject');
  await expectScreen(page, 'MemberHome');
  await openPreview(page, 'Tickets');
  await expect(text(page, 'REJECTED')).toBeVisible();
  await press(page, 'Go back');

  await openPreview(page, 'Lunch');
  // Only the answer to the cancellation is lost. The look-up still works, so after "Ok" the
  // preview can show what really happened.
  await loseAnswer(page, REJECT);
  await confirm(page, 'Cancel');
  await press(page, 'Ok');
  await expect(text(page, 'CANCELLED')).toBeVisible();
  // One for the rejection and one for taking back the own request, which goes to the same path.
  expect(rejects()).toBe(2);

  await press(page, 'Send again');
  await expectScreen(page, 'Home_PersonWithAppTransfer');
  await expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('Lunch');
  await press(page, 'SEND');
  const asked = page.waitForResponse('**/send-transfer-request-to-user-with-app');
  await press(page, 'Confirm');
  expect((await asked).status()).toBe(200);
  // Sending "Lunch" again asks for money once more. Had it become a transfer, 120.00 would stand
  // here.
  expect(await paid(page.request, me.uuid)).toEqual([]);
});

test('euros are sent again as euros, and are no amount for a form that pays in złoty', async ({ page }) => {
  const me = await newUser(page.request, { balance: 500, euros: 300 });
  await send(page, 'transfer', me, await newUser(page.request), 'Hotel', 'EUR');
  await openWallet(page, me.number);

  await page.getByRole('button', { name: /EUR, Na start,/ }).click();
  await press(page, 'Send');
  // The amount of an operation in euros must not be filled in as if it were złoty, so the form
  // starts from zero.
  await expect(page.getByRole('textbox', { name: 'Amount' })).toHaveValue('0');
  await open(page, 'MemberHome');

  await openPreview(page, 'Hotel');
  await press(page, 'Send again');
  await press(page, 'SEND');
  await press(page, 'Confirm');
  await expectScreen(page, 'Home_TransferFinishing');
  const books = await (await page.request.get(`/operator/books/${me.uuid}`)).json();
  // Two transfers of 120 leave 60 of the 300 euros, and the złoty are untouched.
  expect(books.balance).toEqual({ PLN: 500_00, EUR: 60_00 });
});

test('the first euros of somebody are sent back as euros, though their balance was heard before', async ({
  page,
}) => {
  const me = await newUser(page.request, { balance: 50 });
  await openWallet(page, me.number);
  // Sent after the wallet is open, so the app already holds a balance from before these euros.
  await send(page, 'transfer', await newUser(page.request, { euros: 200 }), me, 'Hotel', 'EUR');
  await open(page, 'MemberRecent');
  await openPreview(page, 'Hotel');
  await press(page, 'Send');
  // What is typed before the form has heard of the euros stays with złoty.
  await expect(page.getByText('EUR', { exact: true })).toBeVisible();
  await page.getByRole('textbox', { name: 'Amount' }).fill('120');
  await press(page, 'SEND');
  await expect(text(page, '120.00 EUR')).toBeVisible();
});

test('a transfer that waits is cancelled once, and its money is back', async ({ page }) => {
  const me = await newUser(page.request, { balance: 500 });
  await page.request.post(`/operator/waiting-transfers/${me.uuid}`, {
    data: { title: 'Course', amount: 80 },
  });
  await openWallet(page, me.number);
  // The 80 are taken off while the transfer still waits: 500 less 80.
  await expect.poll(() => balance(page)).toBe('420.00');
  await openPreview(page, 'Course');

  const cancels = count(page, '/user-operations/cancel');
  const release = await hold(page, '/user-operations/cancel');
  await confirm(page, 'Cancel');
  await expect(button(page, 'Cancel')).toBeDisabled();
  release();
  await expect(text(page, 'The operation has been cancelled')).toBeVisible();
  // Exact, because `text` ignores case and would also find the message about the cancelled
  // operation.
  await expect(page.getByText('CANCELLED', { exact: true })).toBeVisible();
  await expect.poll(() => balance(page)).toBe('500.00');
  expect(cancels()).toBe(1);
});

test('a transfer is split, confirmed by a PDF, sent again and hidden', async ({ page, context }) => {
  const [me, friend] = await twoUsers(page);
  await send(page, 'transfer', me, friend, 'Party');
  await openWallet(page, me.number);
  await openPreview(page, 'Party');
  // A locator is looked up anew at each use, so this one also serves the form of the second part.
  const amount = page.getByRole('textbox', { name: 'Amount' });
  const pick = async (category: string) => {
    await page.getByRole('combobox', { name: 'Category' }).click();
    await press(page, category);
  };

  await press(page, 'Split');
  await expect(button(page, 'Add')).toBeInViewport();
  await pick('Restaurants');
  // One hundredth more than the 120.00 that can be split, typed with a comma as decimal sign.
  await amount.fill('120,01');
  await expect(button(page, 'Add')).toBeDisabled();
  await amount.fill('119,9');
  await pressImpatiently(button(page, 'Add'));
  // Were the part added more than once by the five presses, several buttons would match and this
  // would fail.
  await expect(button(page, 'Delete: Restaurants, 119.90 PLN')).toBeVisible();
  await press(page, 'Split');
  // What is left is offered by itself: 120.00 less 119.90.
  await expect(amount).toHaveValue('0.10');
  await pick('Alcohol');
  await press(page, 'Add');
  // 119.90 and 0.10 make up the whole, so nothing remains to split until a part is deleted.
  await expect(button(page, 'Split')).toBeDisabled();
  await expect(button(page, /^Delete: /)).toHaveCount(2);
  await confirm(page, /^Delete: Restaurants/);
  await expect(button(page, /^Delete: /)).toHaveCount(1);
  await expect(button(page, 'Split')).toBeEnabled();

  await press(page, 'More options');
  // Listens to the whole context, so a request made by a newly opened page is caught too.
  const opened = context.waitForEvent('request', (request) => request.url().includes('/pdf/'));
  await page.getByRole('menuitem', { name: 'Download confirmation' }).click();
  const pdf = await page.request.get((await opened).url());
  expect((await pdf.body()).subarray(0, 5).toString()).toBe('%PDF-');

  await press(page, 'Send again');
  await press(page, 'SEND');
  await press(page, 'Confirm');
  await expect.poll(() => paid(page.request, me.uuid)).toEqual([120_00, 120_00]);

  await expectScreen(page, 'Home_TransferFinishing');
  await open(page, 'MemberHome');
  // The survey that follows a first transfer.
  await press(page, 'Skip');
  await expect(row(page, 'Party')).toHaveCount(2);
  const hidden = page.waitForResponse('**/visibility/update');
  await button(page, 'Hide').first().press('Enter');
  // Looked at before the answer is awaited: the row goes from the list, and the other transfer of
  // the same title stays.
  await expect(row(page, 'Party')).toHaveCount(1);
  await hidden;
  await inApp(page, ({ screenProps }) => screenProps().setState({ showHiddenOperations: true }));
  await expect(button(page, 'Show')).toHaveCount(1);
});

test('the identity question says yes to the right PIN alone', async ({ page }) => {
  const { number } = await newUser(page.request);
  await page.goto(`/?kit=identity&phone=48${number}`);
  const pin = page.getByRole('textbox', { name: 'Enter your PIN' });

  await press(page, 'As it is');
  // The keys go to whatever has the focus, so typing before this would miss the field.
  await expect(pin).toBeFocused();
  await page.keyboard.type('9999');
  await expect(text(page, 'Wrong PIN. Attempts left: 4.')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Closing the question after a wrong PIN must not count as a yes.
  await expect(text(page, 'Confirmed: 0')).toBeVisible();

  await press(page, 'As it is');
  await expect(pin).toBeFocused();
  await page.keyboard.type('1234');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(text(page, 'Confirmed: 1')).toBeVisible();
});
