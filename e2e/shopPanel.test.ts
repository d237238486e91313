/*
 * Takes a shop's user through payment links, orders, loan applications and vouchers in the
 * `LoanByLink` screens. Each test begins with `openPanel`, which makes a new user, and then works
 * by visible labels through `press`, `fill` and `choose`. `confirmResult` closes the dialog after
 * a change and checks which screen follows. Some tests replace or lose a server answer, and these
 * must be set up before the press or search that sends the request.
 */
import { expect, type Page, test } from '@playwright/test';
import { qrPng } from '../operator/shared/pictures';
import { change, loseAnswer } from './answers';
import { expectScreen, inApp, open } from './app';
import { newUser, openWallet } from './login';
import { EARLIER } from './paying';
import { button, expectBought, findOffer } from './vouchers';

// The first test reads the shared link back from the clipboard.
test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

/**
 * The shop is given before the wallet opens, so what the app loads at its start can already
 * include it.
 */
async function openPanel(page: Page) {
  const { number, uuid } = await newUser(page.request);
  await page.request.post(`/operator/give/shop/${uuid}`);
  await openWallet(page, number);
  await open(page, 'LoanByLink');
}

/**
 * Presses one after another. Each click waits for its button to appear, so one call can lead
 * across several screens. Where several buttons match, the first is taken.
 */
async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await button(page, name).first().click();
}

/**
 * The exact match matters: a loose "Price" would also find "Previous price".
 */
async function fill(page: Page, texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts))
    await page.getByRole('textbox', { name, exact: true }).fill(text);
}

/**
 * Works on the first combobox only. It waits for the dialog to go, so that the next press can't
 * meet it.
 */
async function choose(page: Page, name: string) {
  await page.getByRole('combobox').first().click();
  await page.getByRole('radio', { name, exact: true }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

async function confirmResult(page: Page, name: string, next: string) {
  await page.getByRole('dialog', { name }).getByRole('button', { name: 'Ok' }).click();
  await expectScreen(page, next);
}

/**
 * A string must match the whole text, while a pattern ignores `exact`. Copies that are in the page
 * but hidden don't count.
 */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

test('a shop makes, edits and shares a link, sends an order and looks through loan requests', async ({
  page,
}) => {
  await openPanel(page);
  await press(page, 'Payment links', 'Add');
  await expect(shown(page, 'Allowed amount: 50 - 5000.')).toBeVisible();
  // 49,99 is one hundredth below the least amount of 50, so Add stays disabled; 62,5 lies within
  // the range.
  await fill(page, { 'Product or service': 'Dzwonek', Amount: '49,99' });
  await expect(button(page, 'Add')).toBeDisabled();
  await fill(page, { Amount: '62,5' });
  await press(page, 'Add');
  await confirmResult(page, 'The payment link has been added', 'LoanByLinkLinksDetail');
  await press(page, 'Edit');
  await fill(page, { Amount: '70' });
  await press(page, 'Save');
  await confirmResult(page, 'The changes to the link have been saved', 'LoanByLinkLinksDetail');
  await press(page, 'Payment QR code');
  await page.getByRole('dialog').getByRole('img', { name: 'QR code' }).click();
  await press(page, 'Share');
  const link = await page.evaluate(() => navigator.clipboard.readText());
  // `\D*` skips a currency or spaces but no digit, so the page must show the edited 70 and not the
  // earlier 62,5.
  expect(await (await page.request.get(link)).text()).toMatch(/Dzwonek: \D*70/);

  await press(page, 'Go back', 'Back', 'Orders', /Awaiting payment/, 'Edit');
  await expect(button(page, 'Save')).toBeDisabled();
  await choose(page, 'Sent');
  // Only the first Save is refused, without reaching the server. Ok closes the message, and the
  // second Save goes through with the status still chosen.
  await page.route('**/client-shop-orders/edit', (route) => route.fulfill({ status: 400, json: {} }), {
    times: 1,
  });
  await press(page, 'Save', 'Ok', 'Save');
  await confirmResult(page, 'The order status has been changed', 'LoanByLinkOrdersDetail');
  await expect(page.getByText('Transferred to the partner')).toBeVisible();

  await press(page, 'Go back', 'Back', 'Loan applications');
  const rows = button(page, /^Application number/);
  // Scrolling to the last row makes the list load more, so this repeats until all 24 are there.
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded();
    expect(await rows.count()).toBe(24);
  }).toPass();
  await fill(page, { Search: 'modrzyk' });
  await expect(rows).toHaveCount(4);
});

test('a form whose answer is lost may be changed and sent again: its user learns what was made', async ({
  page,
}) => {
  await openPanel(page);
  await press(page, 'Payment links', 'Add');
  await fill(page, { 'Product or service': 'Dzwonek', Amount: '60' });
  await loseAnswer(page, '/paylinks');
  await press(page, 'Add');
  await expect(page.getByRole('dialog')).toContainText("We don't know whether this worked");
  await press(page, 'Ok');
  await fill(page, { Amount: '80' });
  await press(page, 'Add');
  // The second sending, now with 80, doesn't make a link yet: the dialog first tells of the one
  // made for 60.00. Only the Add after it makes the link for 80.
  await expect(page.getByRole('dialog')).toContainText(`${EARLIER}Dzwonek · 60.00`);
  await press(page, 'Ok', 'Add');
  await confirmResult(page, 'The payment link has been added', 'LoanByLinkLinksDetail');
  await expect(shown(page, '80 PLN')).toBeVisible();
  await press(page, 'Go back');
  // The list of patterns also fixes count and order: two links, the newer first, and none made
  // twice.
  await expect(button(page, /^Dzwonek/)).toHaveText([/80 PLN/, /60 PLN/]);
});

test('an offer with pictures, an address and codes is bought by somebody else', async ({ page, browser }) => {
  // The time keeps the title unique, so the buyer finds this very offer.
  const title = `Serwis ${Date.now()}`;
  await openPanel(page);
  await press(page, 'Vouchers', 'Add');
  await fill(page, { 'Voucher name': title, 'Voucher description': 'Na wiosnę.', Price: '19,9' });
  await page.getByRole('checkbox', { name: 'Sport' }).click();
  // The wait has to begin before the press that opens the chooser, and is awaited only afterwards.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Choose from gallery');
  await (await chooser).setFiles({ name: 'cover.png', mimeType: 'image/png', buffer: qrPng(title) });
  await expect(button(page, 'Add a voucher')).toBeEnabled();
  await press(page, 'Additional photos');
  await page.getByRole('checkbox', { name: 'Additional photos 2' }).click();
  await press(page, 'Confirm', 'Dodaj nowy adres');
  await fill(page, {
    Name: 'Warsztat',
    'Enter the address': 'Morska',
    'Enter the house number': '5',
    Postcode: '81-100',
    City: 'Sopot',
  });
  await press(page, 'Save');
  // Back on the form, the voucher is added without filling anything again, so the entries must
  // have outlived the visit to the address screen.
  await confirmResult(page, 'The address has been added', 'LoanByLinkAddVoucher');
  await press(page, 'Add a voucher');
  await confirmResult(page, 'The voucher has been added', 'LoanByLinkVouchersDetail');
  await expect(shown(page, /Warsztat\s+Morska 5/)).toBeVisible();

  await press(page, 'Codes', 'Add');
  await choose(page, '2');
  await press(page, 'Add');
  await confirmResult(page, 'The codes have been added', 'LoanByLinkVouchersCodes');
  await choose(page, 'Used');
  // `choose` has changed the first combobox; a later one must still read "Unused".
  await expect(page.getByRole('combobox')).toContainText(['Used', 'Unused']);
  const { companyUuid } = await inApp(page, ({ activeRoute }) => activeRoute().params);
  expect(companyUuid).toBeTruthy();

  // A context of its own keeps the buyer's session apart from the shop's. The balance of 100
  // covers the price of 19,90.
  const buyer = await (await browser.newContext()).newPage();
  await openWallet(buyer, (await newUser(page.request, { balance: 100 })).number);
  await findOffer(buyer, title);
  await press(buyer, 'Buy voucher', 'Confirm');
  await expectBought(buyer);
  await buyer.context().close();
});

test('a copy of an offer is another offer, and an edit changes only its own', async ({ page }) => {
  await openPanel(page);
  await press(page, 'Vouchers', 'Add');
  await fill(page, { 'Voucher name': 'Mycie', 'Voucher description': 'Z woskiem.', Price: '30' });
  await page.getByRole('checkbox', { name: 'Sport' }).click();
  await press(page, /cover photo/, /cover photo 1/, 'Add a voucher');
  await confirmResult(page, 'The voucher has been added', 'LoanByLinkVouchersDetail');

  // Only the name is typed anew; the other fields come from the offer being copied.
  await press(page, 'Go back', 'Create similar');
  await fill(page, { 'Voucher name': 'Smarowanie' });
  await press(page, 'Add a voucher');
  await confirmResult(page, 'The voucher has been added', 'LoanByLinkVouchersDetail');
  await press(page, 'Edit');
  // A previous price must be above the price: 45.50 is refused for being equal, and the least is
  // 45.50 + 0.01 = 45.51. Emptied, the field no longer blocks Save.
  await fill(page, { Price: '45,5', 'Previous price': '45,5' });
  await expect(shown(page, 'The minimum amount is 45.51 PLN')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await fill(page, { 'Previous price': '' });
  await press(page, 'Save');
  await confirmResult(page, 'The changes to the voucher have been saved', 'LoanByLinkVouchersDetail');
  await press(page, 'Go back');
  // The copy has the new price and the first offer keeps its 30.00.
  await expect(button(page, /zł$/)).toHaveText([/Smarowanie45.50/, /Mycie30.00/]);
});

test('a new search in a list that is scrolled far down begins at the top', async ({ page }) => {
  let name = 'old';
  // The function reads `name` at each call, so a later change of the variable changes the answers
  // that follow.
  await change(page, '/client-shop-orders/index', () => ({
    data: Array.from({ length: 40 }, (_, at) => ({ uuid: `${name} ${at}`, value: '1', currency: 'PLN' })),
  }));
  await openPanel(page);
  await press(page, 'Orders');
  await shown(page, 'old 39').scrollIntoViewIfNeeded();
  await expect(shown(page, 'old 0')).not.toBeInViewport();

  // Set before typing, because the search request must already get the new rows.
  name = 'new';
  await fill(page, { Search: name });
  await expect(shown(page, 'new 0')).toBeInViewport();
});
