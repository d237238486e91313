/*
 * Follows collections of money through their life, from the form to the renewal, in the app and in
 * the operator's books. The helpers leave the page where the next one picks it up: `startForm`
 * ends on a form not yet sent, `shareAndBePaid` needs the moneybox open, and `thankFinishAndRenew`
 * needs a payment from Darek and ends on a new form. Other tests hold answers back to see what the
 * screens do meanwhile. Amounts are typed in PLN, while the books count in hundredths.
 */
import { type Browser, expect, type Page, test } from '@playwright/test';
import { drawPicture } from '../operator/shared/pictures';
import { change, hold } from './answers';
import { balance, expectScreen, middleOf, open, skipTour } from './app';
import { newUser, openWallet } from './login';
import { newMoneybox } from './moneyboxes';
import { agree, follow, paid, pressImpatiently } from './paying';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

/**
 * Exact, since 'Add' would otherwise also find 'Add documents' and 'Add a cover photo *'. A
 * pattern isn't affected by `exact`.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).first();
/**
 * Matches a part of the name, because a tile carries more than its title, such as 'Collected 0.00
 * PLN'.
 */
const tile = (page: Page, title: string) => page.getByRole('button', { name: title });
const booksOf = async (page: Page, uuid: string) =>
  (await page.request.get(`/operator/books/${uuid}`)).json();

async function startForm(page: Page, title: string) {
  const organizer = await newUser(page.request, { firstName: 'Ola' });
  await openWallet(page, organizer.number);
  await open(page, 'HomeFundraising');
  await button(page, 'Create a collection').click();
  await field(page, 'Collection name').fill(title);
  await pickDay(page);
  return organizer;
}

async function pickDay(page: Page) {
  // The 15th of the next month is at least 15 days ahead, whatever the day of the run, provided
  // the calendar opens at the current month.
  await page.getByRole('combobox', { name: 'End date' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await page.getByRole('dialog').getByText('15', { exact: true }).click();
}

async function choose(page: Page, name: string, files: { name: string; mimeType: string; buffer: Buffer }[]) {
  // Must listen before the press, or the chooser could open unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, name).click();
  await (await chooser).setFiles(files);
}

/** The service does what the button asks, but its answer is lost: the user reads of a failure and presses again. */
async function pressAfterLostAnswer(page: Page, name: string, path: string) {
  // `route.fetch` lets the service carry out the request before `abort` loses the answer, and
  // `times: 1` leaves the second press alone. The service is thus asked twice for the same thing
  // and has to do it once.
  await page.route(`**${path}`, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await pressImpatiently(button(page, name));
  await page.getByRole('dialog').getByRole('button').last().click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await pressImpatiently(button(page, name));
}

async function confirm(page: Page) {
  await button(page, 'Pay in').click();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await agree(page);
  await button(page, 'Confirm').click();
  await expectScreen(page, 'AllFundraising');
}

/** Another user, in a browser of their own, opens the link that the organizer shares, and pays. */
async function shareAndBePaid(page: Page, browser: Browser, amount: string) {
  await button(page, 'Share').click();
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await expect.poll(copied).toMatch(/^Support the collection .*id-\d+$/);
  const payer = await newUser(page.request, { firstName: 'Darek', balance: 100 });
  // A context of its own shares no cookies or storage with the organizer's, so the payer is logged
  // in apart.
  const theirs = await (await browser.newContext()).newPage();
  await skipTour(theirs);
  // The link is the last word of the copied text. It has to carry a `?` already, as the rest is
  // added with `&`.
  await theirs.goto(`${(await copied()).split(' ').at(-1)}&demo=sms&phone=48${payer.number}`);
  await field(theirs, 'Amount of your payment').fill(amount);
  await confirm(theirs);
  // '20.5' becomes 2050 and '60' becomes 6000; the rounding takes off what floating point may add.
  expect(await paid(page.request, payer.uuid)).toEqual([Math.round(Number(amount) * 100)]);
  await theirs.context().close();
}

// The bar at the foot has a "History" too.
const showHistory = (page: Page) =>
  page.getByRole('tablist').filter({ hasText: 'Mine' }).getByRole('tab', { name: 'History' }).click();

async function reopen(page: Page, title: string) {
  await button(page, 'Go back').click();
  // `click` fails when two tiles fit, so a moneybox made twice after a lost answer would show
  // here.
  await tile(page, title).click();
}

async function thankFinishAndRenew(page: Page, title: string) {
  await button(page, 'Like').click();
  await expect(shown(page, 'Done! Darek Testowy will receive your thanks')).toBeVisible();
  await button(page, 'Finish').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Finish' }).click();
  await expect(shown(page, 'There are no collections here yet')).toBeVisible();
  await showHistory(page);
  await tile(page, title).click();
  await expect(button(page, 'Like')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Repeat').click();
  await expect(field(page, 'Collection name')).toHaveValue(title);
  await pickDay(page);
}

test('a private moneybox is made, shared, paid into, thanked for, finished and renewed', async ({
  page,
  browser,
}) => {
  // The `&` and `#` would cut the title or the search short if they went into an address
  // unescaped. Cut at the `&`, the search for '& kino #2' would be empty and could find the
  // moneybox that ends in #1.
  const title = 'Pizza & kino #1';
  const organizer = await startForm(page, title);
  await page.getByRole('radio', { name: '🍕' }).click();
  await pressAfterLostAnswer(page, 'Create a collection', '/v2/wallet/moneyboxes');
  await shareAndBePaid(page, browser, '20.5');
  // What is paid into a private moneybox goes straight to the organizer's balance, while a public
  // one books nothing there until it is paid out.
  expect((await booksOf(page, organizer.uuid)).balance.PLN).toBe(20_50);

  await reopen(page, title);
  await thankFinishAndRenew(page, title);
  await expect(page.getByRole('radio', { name: '🍕' })).toBeChecked();
  await button(page, 'Create a collection').click();
  await expect(button(page, 'Share')).toBeVisible();
  await button(page, 'Go back').click();
  await expect(tile(page, title)).toContainText('Collected 0.00 PLN');
  await page.getByPlaceholder('Find a collection').fill('& kino #2');
  await expect(shown(page, 'There are no collections here yet')).toBeVisible();
});

test('a public moneybox is corrected, accepted, paid into, paid out and renewed', async ({
  page,
  browser,
}) => {
  test.slow();
  // The operator's page names its buttons by title, so a title that came up in another run or test
  // could hit the wrong one.
  const title = `Park ${Math.random().toString(36).slice(2, 8)}`;
  const photo = (shape: 'logo' | 'wide') => [
    { name: 'park.png', mimeType: 'image/png', buffer: drawPicture({ motif: 'mdiTree', seed: 1, shape }) },
  ];
  const pdf = (name: string) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
  // The administrator is a second tab of the same browser, so the organizer's tab is brought to
  // the front again before it goes on.
  const staff = await page.context().newPage();
  const decide = async (action: string, message?: string) => {
    await staff.goto('/operator/');
    if (message) await field(staff, `Message to the organiser: ${title}`).fill(message);
    await button(staff, `${action}: ${title}`).click();
    // The button goes when the decision is taken, and only then may the organizer open the
    // moneybox again.
    await expect(button(staff, `${action}: ${title}`)).toBeHidden();
    await page.bringToFront();
    await reopen(page, title);
  };

  await page.bringToFront();
  const organizer = await startForm(page, title);
  await page.getByRole('radio', { name: 'Public' }).click();
  await field(page, 'Description').fill('Sadzimy drzewa.\n'.repeat(12));
  await field(page, 'Amount you want to collect').fill('9000');
  await choose(page, 'Add a cover photo *', photo('logo'));
  await expect(shown(page, 'park.png')).toContainText('minimum photo height');
  await expect(button(page, 'Create a collection')).toBeDisabled();
  await choose(page, 'Add a cover photo *', photo('wide'));
  await choose(page, 'Add documents', [pdf('plan.pdf'), pdf('szkic.pdf')]);
  await button(page, 'Create a collection').click();
  await button(page, 'Ok').click();

  await test.step('the administrator asks, the organizer answers and corrects', async () => {
    await decide('Send back', 'Whose land is it?');
    await expect(button(page, 'Edit')).toBeVisible();
    await button(page, 'Message history').click();
    await expect(shown(page, 'Whose land is it?')).toBeVisible();
    await button(page, 'Write a message').click();
    await field(page, 'Type a message').fill("The town's.");
    await pressAfterLostAnswer(page, 'Send', '/answer-on-rejection');
    await expect(shown(page, 'Your message has been sent')).toBeVisible();
    await button(page, 'Ok').click();
    await tile(page, title).click();
    await button(page, 'Edit').click();
    await button(page, 'Delete szkic.pdf').click();
    await choose(page, 'Add', [pdf('zgoda.pdf')]);
    await button(page, 'Save').click();
    await expectScreen(page, 'FundraisingDetail');
    await expect(shown(page, 'plan.pdf')).toHaveText('plan.pdf zgoda.pdf');
    await decide('Accept');
  });

  await shareAndBePaid(page, browser, '60');
  expect((await booksOf(page, organizer.uuid)).bookings).toEqual([]);

  await test.step('a part is withdrawn', async () => {
    // In each round the press is repeated after a lost answer. The first round still reads as
    // received, so the repeat isn't taken for a second request. The second round is a new request
    // for 45.50 while the first is open, and it is turned down.
    const withdraw = async (answer: string) => {
      await button(page, 'Money withdrawal').click();
      await field(page, 'Amount to withdraw').fill('45.5');
      await pressAfterLostAnswer(page, 'Request a withdrawal', '/withdrawal-money-request');
      await expect(shown(page, answer)).toBeVisible();
      await button(page, 'Ok').click();
      await tile(page, title).click();
    };
    await reopen(page, title);
    await withdraw("We've received your withdrawal request");
    await withdraw("The withdrawal couldn't be requested");
    await decide('Pay out');
    await button(page, 'Money withdrawal').click();
    await expect(shown(page, "You've withdrawn 45.50 PLN out of the collected 60.00 PLN.")).toBeVisible();
    // Only the 45.50 paid out has reached the organizer, not the 60.00 that was collected.
    expect(await booksOf(page, organizer.uuid)).toMatchObject({ balance: { PLN: 45_50 }, sums: { PLN: 0 } });
    await button(page, 'Go back').click();
  });

  await thankFinishAndRenew(page, title);
  await choose(page, 'Add a cover photo *', photo('wide'));
  await button(page, 'Create a collection').click();
  await expect(shown(page, 'Your collection has been created')).toBeVisible();
});

test('who looks at something else while a moneybox is made stays there, and finds no form below', async ({
  page,
}) => {
  const other = await newMoneybox(page, 'Inna');
  await startForm(page, 'Namiot');
  const release = await hold(page, '/v2/wallet/moneyboxes');
  await button(page, 'Create a collection').click();
  // The link opens another moneybox while the answer is held back. Once it is released, the
  // message may appear but must not take the screen, and going back has to lead to the list and
  // not to the form.
  await follow(page, `moneybox/id-${other}`);
  await expect(shown(page, 'Inna')).toBeVisible();
  release();
  await expect(shown(page, 'Your collection has been created')).toBeVisible();
  await expect(shown(page, 'Inna')).toBeVisible();
  await button(page, 'Go back').click();
  await expect(tile(page, 'Namiot')).toBeVisible();
});

test('the list shows what becomes of a moneybox while it is looked at', async ({ page }) => {
  await startForm(page, 'Namiot');
  const release = await hold(page, '/v2/wallet/moneyboxes');
  await button(page, 'Create a collection').click();
  await button(page, 'Go back').click();
  // The new moneybox isn't in the list until the answer is in; then its tile comes without a
  // reload. Finishing is the reverse: the tile stays until `finish()` lets the answer through.
  await expect(shown(page, 'There are no collections here yet')).toBeVisible();
  release();
  await tile(page, 'Namiot').click();

  const finish = await hold(page, '/finish');
  await button(page, 'Finish').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Finish' }).click();
  await button(page, 'Go back').click();
  await expect(tile(page, 'Namiot')).toBeVisible();
  finish();
  await expect(shown(page, 'There are no collections here yet')).toBeVisible();
  await showHistory(page);
  await expect(tile(page, 'Namiot')).toBeVisible();
});

test('the money goes to the moneybox on the screen, when a second is opened over the first', async ({
  page,
}) => {
  const [first, second] = [await newMoneybox(page, 'Pierwsza'), await newMoneybox(page, 'Druga')];
  await openWallet(page, (await newUser(page.request, { balance: 100 })).number);
  await follow(page, `moneybox/id-${first}`);
  await field(page, 'Amount of your payment').fill('77');
  await follow(page, `moneybox/id-${second}`);
  await expect(shown(page, 'Druga')).toBeVisible();
  // The 77 typed into the first must not be carried over. 12.50 is also what leaves the balance of
  // 100, down to 87.50.
  await expect(field(page, 'Amount of your payment')).toHaveValue('12.50');
  const request = page.waitForRequest('**/send-transfer-to-moneybox-with-app');
  await confirm(page);
  expect((await request).postDataJSON()).toEqual({
    moneyboxId: second,
    amountOperation: '12.50',
    title: 'Druga',
    receiverName: 'Jan Testowy',
  });
  await expect.poll(() => balance(page)).toBe('87.50');
});

test('a correction begins with what another device has saved meanwhile, a file too', async ({ page }) => {
  await openWallet(page, '600100200');
  await open(page, 'HomeFundraising');
  const loaded = page.waitForResponse(/moneyboxes\/\d+$/);
  await tile(page, 'Ogród').click();
  // The screen must have its data before the answer is changed, so that the new title and file can
  // only come from a load after 'Edit'.
  await (await loaded).finished();
  await change(page, '/v2/wallet/moneyboxes/*', (moneybox) => ({
    ...moneybox,
    title: 'Ogród bez płotu',
    attachments: [{ file_name: 'zgoda.pdf' }],
  }));
  await button(page, 'Edit').click();
  await expect(field(page, 'Collection name')).toHaveValue('Ogród bez płotu');
  await expect(button(page, 'Delete zgoda.pdf')).toBeVisible();
});

test("all 25 payments of Anna's moneybox come page by page", async ({ page }) => {
  await openWallet(page, '600100200');
  await open(page, 'HomeFundraising');
  await tile(page, 'Ciepłe budy na zimę').click();
  await button(page, 'More').click();
  await expectScreen(page, 'FundraisingAllOperations');
  // `toPass` repeats the block: scrolling to the last 'Like' brings the next page, until 25 are
  // there.
  await expect(async () => {
    await button(page, 'Like').last().scrollIntoViewIfNeeded();
    expect(await button(page, 'Like').count()).toBe(25);
  }).toPass();
});

test('a finished moneybox slides open to be renewed', async ({ page }) => {
  await openWallet(page, '600100200');
  await open(page, 'HomeFundraising');
  await showHistory(page);
  // Hovering scrolls the tile into view and puts the mouse on it, so the position has to be
  // measured afterwards.
  await tile(page, 'Wigilia w biurze').hover();
  const [x, y] = await middleOf(tile(page, 'Wigilia w biurze'));
  await page.mouse.down();
  // Moves 100 pixels to the left in eight steps, so that the app sees a drag and not one jump.
  await page.mouse.move(x - 100, y, { steps: 8 });
  await page.mouse.up();
  await button(page, 'Repeat').last().click();
  await expect(field(page, 'Amount you want to collect')).toHaveValue('300.00');
});
