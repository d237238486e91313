/*
 * Plays a user's dealings with bills in a browser, from mail, files and the camera through to
 * payments and attachments. A test begins with `start`, which makes a fresh user, or with a fixed
 * number whose account already holds mail. It then presses through the app by accessible names,
 * jumps between screens with `open`, and bends the network with `hold`, `loseAnswer` and `change`.
 * What the screens say about payments is checked against `paid`, whose amounts are whole grosze:
 * 184_37 stands for 184.37 PLN. A route stays on its page until it is used up or the test ends, so
 * the order of setting routes counts.
 */
import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { findBrowser } from '../scripts/browser.mjs';
import { change, hold, loseAnswer } from './answers';
import { expectScreen, inApp, open, shownScreen } from './app';
import { newUser, openWallet } from './login';
import { EARLIER, paid, pressImpatiently, UNKNOWN } from './paying';

// The flags give Chromium a made-up camera and answer its permission prompt, so photos can be
// taken on a machine without a camera and without anyone pressing Allow.
test.use({
  launchOptions: {
    executablePath: findBrowser(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

const BANK_ACCOUNT = '61109010140000071219812874';
/**
 * The path is relative to the working directory, so the tests must be started from the project's
 * root.
 */
const PHOTO = { name: 'kwit.png', mimeType: 'image/png', buffer: readFileSync('src/assets/images/icon.png') };
/**
 * The first nine bytes pass for a PDF and the random rest can't be drawn. So the file is accepted
 * and kept, while its preview reports damage. Random content also makes the later comparison of
 * the download byte by byte meaningful.
 */
const PDF = {
  name: 'umowa najmu.pdf',
  mimeType: 'application/pdf',
  buffer: Buffer.concat([Buffer.from('%PDF-1.4\n'), randomBytes(300_000)]),
};

type Name = string | RegExp;
/**
 * `exact` counts for strings only. A regular expression matches any part of a name, so it needs
 * its own ^ and $ where the whole name matters.
 */
const button = (page: Page, name: Name) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: Name) => button(page, name).click();
const showTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();
/**
 * Matches that are in the page but not visible are left out, so a count of zero means that nobody
 * can see the words, not that they are gone from the page.
 */
const text = (page: Page, words: Name) => page.getByText(words).filter({ visible: true });
const back = (page: Page) => press(page, /^(Go back|Back)$/);

/** A user with 1,000 PLN, to whom so many bills have come. */
async function start(page: Page, bills = 0) {
  // The bills are sent one after another and before the wallet opens, so their order is fixed and
  // the first screen already counts them.
  const user = await newUser(page.request, { balance: 1000 });
  for (let sent = 0; sent < bills; sent++) await page.request.post(`/operator/bills/${user.uuid}`);
  await openWallet(page, user.number);
  return user;
}

async function choose(page: Page, entry: string, file: typeof PHOTO) {
  await press(page, 'More options');
  // The wait begins before the click and is awaited only after it. Begun later, it could miss the
  // chooser and hang until the timeout.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: entry }).click();
  await (await chooser).setFiles(file);
}

/**
 * Returns once Confirm is pressed, without waiting for an outcome: callers expect success, an
 * alert or a request that is still held back.
 */
async function payForm(page: Page) {
  await press(page, 'SEND');
  await press(page, 'Confirm');
}

test('a bill that came by mail is read and paid once, and the counter follows', async ({ page }) => {
  const { uuid } = await start(page, 2);
  await press(page, 'Documents: 2');
  await showTab(page, 'Received');
  await press(page, /^Iskrowia Energia.*Unread$/);
  await expect(text(page, /fakturę na 184,37 zł/)).toBeVisible();
  await press(page, /^Prąd \d+\.pdf$/);
  await press(page, 'Pay');
  await expectScreen(page, 'DocumentPay');
  // The form's parameters are kept before paying, because the same form is opened with them again
  // once the bill is paid.
  const form = await inApp(page, ({ activeRoute }) => activeRoute().params);
  await payForm(page);
  // Nothing is pressed between these two: the finishing screen moves on to the inbox by itself.
  await expectScreen(page, 'Document_TransferFinishing');
  await expectScreen(page, 'EmailsInbox');
  // The row's name ended in "Unread" before. Ending in a digit now, it shows that opening the mail
  // has marked it as read.
  await expect(button(page, /^Iskrowia Energia.*\d$/)).toBeVisible();

  await showTab(page, 'Bills');
  await press(page, /^Prąd/);
  await expect(text(page, /^Paid: /)).toBeVisible();
  await expect(button(page, 'Pay')).toHaveCount(0);

  // As on a second phone, where the form was open all the while.
  await open(page, 'DocumentPay', form);
  await payForm(page);
  // The app let the form be sent a second time, so the refusal comes as an alert, and the list
  // below must still hold a single payment.
  await expect(page.getByRole('alert')).toContainText('already been paid');
  expect(await paid(page.request, uuid)).toEqual([184_37]);

  await open(page, 'MemberHome');
  // Two bills came and one was paid, so the counter falls from 2 to 1.
  await expect(button(page, 'Documents: 1')).toBeVisible();
  await expect(button(page, /Iskrowia Energia.*184\.37 PLN/)).toBeVisible();
});

test('who changes a bill that was paid after all and waits at its form has nothing left to pay', async ({
  page,
}) => {
  const { uuid } = await start(page, 1);
  await open(page, 'EmailsInbox');
  await press(page, /^Prąd/);
  await press(page, 'Pay');
  // Only one request is caught. The operator carries out the payment, but the page sees a failed
  // request and can't know whether the money has left.
  await loseAnswer(page, '/approve/*');
  await payForm(page);
  await expect(page.getByRole('alert')).toContainText(UNKNOWN);
  await press(page, 'Go back');
  // A new title makes the second attempt differ from the one the operator has already carried out,
  // while the outcome of the first is still unknown to the user.
  await page.getByRole('textbox', { name: 'Title' }).fill('Prąd');
  // Keeps the second attempt under way while the user goes back to the form. Without it the answer
  // could arrive before the form is in front, and waiting there would go untested.
  const release = await hold(page, '/approve/*');
  await payForm(page);
  await press(page, 'Go back');
  await expectScreen(page, 'DocumentPay');
  release();
  // The answer reaches a user who has already left the confirmation: a dialog names the earlier
  // payment, and the form gives way to the inbox.
  await expect(page.getByRole('dialog')).toContainText(`${EARLIER}184.37 PLN`);
  await expectScreen(page, 'EmailsInbox');
  expect(await paid(page.request, uuid)).toEqual([184_37]);
});

test('a photo and a PDF are kept, shown, thrown away and restored', async ({ page }) => {
  await start(page);
  await open(page, 'HomeDocuments');
  await expect(text(page, 'You have no bills yet')).toBeVisible();

  // An empty file is refused as soon as it is chosen. The next one has content and a PDF's name
  // and type, and is refused only after Save, by what its bytes are.
  await choose(page, 'Add a bill from a file', { ...PDF, buffer: Buffer.alloc(0) });
  await expect(text(page, 'The file is empty.')).toBeVisible();
  await back(page);
  await choose(page, 'Add a bill from a file', { ...PDF, buffer: Buffer.from('Only its name says PDF') });
  await press(page, 'Save');
  await expect(text(page, "This type of file can't be added.")).toBeVisible();
  await back(page);

  await choose(page, 'Add a bill from a file', PDF);
  await pressImpatiently(button(page, 'Save'));
  await expectScreen(page, 'EmailsInbox');
  await press(page, PDF.name);
  await showTab(page, 'Preview');
  await expect(text(page, 'This document is damaged')).toBeVisible();
  const download = page.waitForEvent('download');
  await press(page, 'Share or download');
  expect(PDF.buffer.equals(readFileSync(await (await download).path()))).toBe(true);
  await back(page);

  // Who leaves while it is on its way finds it all the same.
  await choose(page, 'Choose from gallery', PHOTO);
  // The upload is held so that leaving happens while it is surely unfinished. After the release,
  // the press on the photo's name waits until the row turns up in the list.
  const release = await hold(page, '/documents/api/store');
  await press(page, 'Save');
  await expect(page.getByRole('progressbar', { name: 'Sending' })).toBeVisible();
  await back(page);
  await expect(button(page, PDF.name)).toBeVisible();
  release();
  await press(page, PHOTO.name);
  await showTab(page, 'Preview');
  await press(page, 'Zoom in');
  await expect(button(page, 'Zoom out')).toBeEnabled();
  await back(page);

  // A press of 900 ms starts selecting with this row, after which the other one is added by its
  // checkbox. A short press would open the document.
  await button(page, PHOTO.name).click({ delay: 900 });
  await page.getByRole('checkbox', { name: PDF.name }).click();
  await press(page, 'Delete');
  await expect(text(page, 'You have no bills yet')).toBeVisible();
  await press(page, 'Bin');
  // Only the photo is restored. The PDF stays behind and is then deleted from the bin for good, so
  // the list of bills must end with the photo alone.
  await button(page, PHOTO.name).click({ delay: 900 });
  await press(page, 'Restore');
  await expect(button(page, PDF.name)).toBeVisible();
  await press(page, 'Select all');
  await press(page, 'Delete');
  await expect(text(page, 'The bin is empty')).toBeVisible();
  await back(page);
  await expect(button(page, /\.(png|pdf)$/)).toHaveText([PHOTO.name]);
});

test('a picture from the transfers tab begins a transfer, with what was read of it', async ({ page }) => {
  const { uuid } = await start(page);
  // The name matches as a part of a label, so several boxes may fit, and the first is taken.
  const field = (name: string) => page.getByRole('textbox', { name }).first();
  await open(page, 'AllTransfer');
  await press(page, 'More options');
  await page.getByRole('menuitem', { name: 'Take a photo of a bill' }).click();
  // The photo is taken, discarded and taken again before Next, so the way back to the camera is
  // covered too.
  for (const name of ['Take a photo', 'Retake the photo', 'Take a photo', 'Next']) await press(page, name);
  await expectScreen(page, 'AnyTransfer');
  await expect(field('Recipient')).toHaveValue('');
  await back(page);
  await expectScreen(page, 'AllTransfer');

  // Set only after the camera's round, which needs the operator's own answer and an empty
  // recipient. From here on, a stored picture comes back as if its details had been read, with
  // "80.50" ending up as a payment of 80_50 grosze.
  await change(page, '/documents/api/store', (document) => ({
    ...document,
    parsed: 1,
    recipient_name: 'Hydraulik',
    recipient_account_number: `PL${BANK_ACCOUNT}`,
    transfer_title: 'Kran',
    transfer_amount: '80.50',
  }));
  await choose(page, 'Choose from gallery', PHOTO);
  await press(page, 'Next');
  await expect(field('Recipient')).toHaveValue('Hydraulik');
  await payForm(page);
  await expectScreen(page, 'TransferFinishing');
  expect(await paid(page.request, uuid)).toEqual([80_50]);
});

test('mail is searched, answered once, thrown away in bulk and restored', async ({ page }) => {
  await start(page, 3);
  // Each row of mail carries one checkbox, so counting checkboxes counts the rows in the tab or
  // bin that is shown.
  const rows = page.getByRole('checkbox');
  await open(page, 'AnyTransfer_Documents');
  await showTab(page, 'Received');
  await expect(rows).toHaveCount(3);
  // Typed without the Polish "ą", it must still find "Wodociągi".
  await page.getByRole('textbox', { name: 'Find a bill' }).fill('wodociagi');
  await expect(rows).toHaveCount(1);

  // Ends at the alert and doesn't wait for the screen to change, which lets the last step leave
  // before the app does.
  const answer = async (words: string) => {
    await press(page, /^Wodociągi/);
    await press(page, 'Reply');
    await page.getByRole('textbox', { name: 'Content' }).fill(words);
    await pressImpatiently(button(page, 'Send'));
    await expect(page.getByRole('alert')).toHaveText('Sent');
  };
  await answer('Dziękuję');
  await expectScreen(page, 'EmailsInbox');
  // The search is still filled in here and applies to this tab as well, until Clear is pressed
  // further down.
  await showTab(page, 'Sent');
  await expect(rows).toHaveCount(1);
  // By keyboard, a row slides aside by itself.
  await button(page, /^Delete: To: Wodociągi/).press('Enter');
  await expect(rows).toHaveCount(0);

  await press(page, 'Clear');
  await showTab(page, 'Received');
  await button(page, /^Iskrowia/).click({ delay: 900 });
  await press(page, /^Światłonet/);
  await press(page, 'Delete');
  await expect(rows).toHaveCount(1);

  await press(page, 'Bin');
  // Two received mails and the one sent reply make three. Restoring one of each kind leaves one in
  // the bin and brings Received from one row back to two.
  await expect(rows).toHaveCount(3);
  await press(page, /^Iskrowia/);
  await press(page, /^To: Wodociągi/);
  await press(page, 'Restore');
  await expect(rows).toHaveCount(1);
  await back(page);
  await expect(rows).toHaveCount(2);
  await showTab(page, 'Sent');
  await press(page, /^To: Wodociągi/);
  await expect(text(page, 'Dziękuję').last()).toBeVisible();

  await test.step('who leaves after sending is not pulled back', async () => {
    await back(page);
    await showTab(page, 'Received');
    // The clock is replaced before the reply is sent, so that timers started by sending run on it.
    // Moving it on by three seconds then fires a late change of screen at once, if there is one.
    await page.clock.install();
    await answer('');
    await open(page, 'MemberHome');
    await expectScreen(page, 'MemberHome');
    await page.clock.runFor(3_000);
    expect(await shownScreen(page)).toBe('MemberHome');
  });
});

test('a mail full of HTML and scripts shows as text, and loads nothing', async ({ page }) => {
  await openWallet(page, '600100200');
  const outside: string[] = [];
  // Listening starts before the mail is opened, so a request made while it is being drawn is
  // caught as well.
  page.on('request', (request) => request.url().includes('swiatlonet') && outside.push(request.url()));
  await open(page, 'EmailsInbox');
  await showTab(page, 'Received');
  await press(page, /^nowosci@/);
  await text(page, 'Dowiedz się więcej').click();
  await expect(text(page, /hacked|<p>|color/)).toHaveCount(0);
  expect([outside, (await page.title()) === 'hacked']).toEqual([[], false]);
});

// Each round enters the bills from another screen and walks all the way back. SEND is pressed but
// never Confirm, so the same bill is still unpaid in the next round.
test('each way into the bills stays in its own stack', async ({ page }) => {
  await openWallet(page, '600100200');
  for (const [first, mount] of [
    ['MemberHome', 'Home_Documents'],
    ['MemberMenu', 'HomeDocuments'],
    ['AllTransfer', 'AnyTransfer_Documents'],
  ]) {
    await open(page, first);
    await open(page, mount);
    await press(page, /^Prąd/);
    await press(page, 'Pay');
    await press(page, 'SEND');
    await expectScreen(page, 'Document_TransferConfirmation');
    for (const screen of ['DocumentPay', 'DocumentView', 'EmailsInbox', first]) {
      await back(page);
      await expectScreen(page, screen);
    }
  }
});

test('attachments are added, opened and deleted, and lead back to their operation', async ({ page }) => {
  await start(page);
  await press(page, /Na start/);
  // Only the operation's id is taken along, which is enough to open it under both names of the
  // preview screen.
  const operation = await inApp(page, ({ activeRoute }) => ({
    operationUuid: activeRoute().params.operationUuid,
  }));
  // The first file has the photo's content under another name, so the two can be told apart in the
  // list when one is deleted.
  for (const [preview, entry, file] of [
    ['Home_PreviewOperation', 'Choose from gallery', { ...PHOTO, name: 'paragon.png' }],
    ['PreviewOperation', 'Choose from gallery', PHOTO],
    ['PreviewOperation', 'Add a bill from a file', PDF],
  ] as const) {
    await open(page, preview, operation);
    await choose(page, entry, file);
    await press(page, 'Save');
    await expectScreen(page, preview);
    await press(page, file.name);
    await expect(text(page, 'Document:')).toBeVisible();
    await expect(button(page, 'Pay')).toHaveCount(0);
    await back(page);
    await expectScreen(page, preview);
  }
  await press(page, `Delete: ${PHOTO.name}`);
  // The pattern allows no colon, which leaves out the "Delete: …" buttons. The order is checked
  // too: the PDF, added last, comes first.
  await expect(button(page, /^[^:]+\.(png|pdf)$/)).toHaveText([PDF.name, 'paragon.png']);
});
