/*
 * Follows a partner who collects tips: registering, adding companies and workers, sharing,
 * ordering and reading the statistics. `becomePartner` leads a new account to the panel with its
 * first company chosen, and `saveCompany` and `addWorker` return to that panel, so they can be
 * chained. Workers are added to the company chosen at that moment, which makes the order of the
 * calls matter. Several tests hold back or change an answer to see whether a late one spoils what
 * is shown.
 */
import { expect, type Page, test } from '@playwright/test';
import { drawPicture } from '../operator/shared/pictures';
import { change, hold } from './answers';
import { balance, expectScreen, open } from './app';
import { codeFor, newAccount, openWallet } from './login';

/**
 * Takes the last match in the document, since Playwright refuses to click when a name fits several
 * buttons. An earlier button of the same name is passed over without notice.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click();
const fill = (page: Page, name: string | RegExp, text: string) =>
  page.getByRole('textbox', { name }).fill(text);
const chip = (page: Page, name: string) => page.getByRole('radio', { name });
/**
 * The name becomes a regular expression and is found anywhere in the row's label. Characters such
 * as a dot or a bracket would act as a pattern.
 */
const row = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(name) });
const choose = (page: Page, name: string) => page.getByRole('menuitem', { name, exact: true }).click();

async function fromMenu(page: Page, name: string) {
  await press(page, 'More options');
  await choose(page, name);
}

/** Fills in the form that is opening, and returns to the panel. */
async function saveCompany(page: Page, name: string) {
  await fill(page, 'Company name', name);
  await fill(page, 'Phone number', '585000111');
  await press(page, 'Save');
  await press(page, 'Ok');
  // Waits until the saved company is the chosen one; a worker added sooner could end up with
  // another.
  await expect(chip(page, name)).toBeChecked();
}

async function addWorker(page: Page, name: string, photo?: Buffer) {
  await fromMenu(page, "Add a worker's QR code");
  await fill(page, 'First name', name);
  if (photo) {
    // The wait starts before the press, because the chooser's event would otherwise be able to
    // pass unnoticed.
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Add a photo');
    await (await chooser).setFiles({ name: 'face.png', mimeType: 'image/png', buffer: photo });
    await expect(page.getByRole('button', { name: 'Choose another photo' })).toBeVisible();
  }
  await press(page, 'Add');
  await press(page, 'Ok');
  await expect(row(page, name)).toBeVisible();
}

/** A new user registers and adds their first company. */
async function becomePartner(page: Page, company: string) {
  await openWallet(page, await newAccount(page.request));
  await open(page, 'HomeDovrin');
  await page.getByRole('checkbox', { name: /I consent/ }).click();
  await press(page, 'Confirm');
  await press(page, 'Add a new company');
  await saveCompany(page, company);
}

const pdf = (page: Page, name: string) => page.getByRole('document', { name });

test("a new partner adds a worker with a photo, and a guest's tip reaches the worker's code", async ({
  page,
  browser,
  baseURL,
}) => {
  // The time in the name sets this company apart from those of earlier runs, as the guest looks up
  // its card by that text.
  const company = `Bar ${Date.now()}`;
  await becomePartner(page, company);
  const photo = drawPicture({ motif: 'mdiAccount', seed: 1, shape: 'logo' });
  await addWorker(page, 'Ewa', photo);

  const guest = await (await browser.newContext({ baseURL, locale: 'en-GB' })).newPage();
  await guest.goto('/operator/');
  await guest.locator('.card', { hasText: company }).getByRole('link', { name: 'Ewa' }).click();
  const served = await guest.request.get((await guest.locator('img').getAttribute('src'))!);
  // Compared byte by byte, so the guest gets the very picture that the partner uploaded.
  expect(await served.body()).toEqual(photo);
  await guest.getByLabel('Amount').fill('12,50');
  await press(guest, 'Continue');
  const link = await guest.getByRole('link', { name: /in the browser/ }).getAttribute('href');
  await guest.goto(`${link}&demo=sms&phone=48${await newAccount(page.request, { balance: 50 })}`);
  await expect(guest.getByText(`Ewa, ${company}`)).toBeVisible();
  await press(guest, 'Confirm');
  // 50 less the tip of 12.50 leaves 37.50. The partner's row and the statistics must later show
  // the same 12.50.
  await expect.poll(() => balance(guest)).toBe('37.50');
  await guest.context().close();

  await row(page, 'Ewa').click();
  await choose(page, 'Edit');
  await fill(page, /above the QR/, 'Smacznego');
  await press(page, 'Save');
  await press(page, 'Ok');
  await expect(row(page, 'Ewa')).toContainText('12.50 PLN');

  await fromMenu(page, 'Download QR codes');
  await expect(pdf(page, 'codes.pdf')).toContainText('Ewa');
  await press(page, 'Go back');
  await fromMenu(page, 'Statistics');
  // Only the first request fails; the second press of `Daily` gets the real document and shows
  // that the error didn't block the screen.
  await page.route('**/generate-statistics', (route) => route.fulfill({ status: 500, json: {} }), {
    times: 1,
  });
  await press(page, 'Daily');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await press(page, 'Daily');
  await expect(pdf(page, 'statistics.pdf')).toContainText('Total: PLN 12.50');
});

test('a company is shared and withdrawn, and its starter kit waits for the address', async ({ page }) => {
  const friend = await newAccount(page.request);
  await becomePartner(page, 'Pierogarnia');
  await fromMenu(page, 'Udostępnianie firmy');
  await fill(page, /Phone number of the person/, friend);
  await press(page, 'Send the code by SMS');
  const codeField = page.getByRole('textbox', { name: /received by SMS/ });
  await expect(codeField).toBeVisible();
  await codeField.fill(await codeFor(page.request, friend));
  await press(page, 'Share');
  await press(page, 'Ok');
  await expect(codeField).toBeHidden();

  await row(page, friend).click();
  await choose(page, 'Delete');
  const withdrawal = page.waitForRequest('**/unshare');
  await press(page, 'Yes');
  // The operator wants the country's prefix before the number: 600100300 typed in the form would
  // be sent as 48600100300.
  expect((await withdrawal).postDataJSON()).toEqual({ phone_number: `48${friend}` });
  await expect(page.getByText('Użytkownik')).toBeHidden();
  await press(page, 'Go back');

  await press(page, 'Get your starter kit');
  await page.getByRole('checkbox', { name: "I don't want leaflets" }).click();
  await expect(page.getByText('Parasol')).toBeHidden();
  await press(page, 'Order');
  await press(page, 'Ok');
  for (const [name, text] of Object.entries({
    Street: 'Długa',
    'House number': '5',
    Postcode: '80001',
    City: 'Gdańsk',
  }))
    await fill(page, name, text);
  await press(page, 'Save');
  await press(page, 'Ok');
  await expectScreen(page, 'Products');

  // Asked for it once more, the form holds what was saved.
  await page.route('**/order-starter', (route) => route.fulfill({ json: { code: 1000 } }), { times: 1 });
  // The order is answered by the test with code 1000, which brings up the address form although
  // the address is known.
  await press(page, 'Order');
  await press(page, 'Ok');
  await expect(page.getByRole('textbox', { name: 'House number' })).toHaveValue('5');
  await press(page, 'Go back');

  const order = page.waitForRequest('**/order-starter');
  await press(page, 'Order');
  // The whole body is compared, so the choices made before both visits to the form must still
  // hold, and no further field may slip in.
  expect((await order).postDataJSON()).toEqual({ received_materials: false, send_materials: false });
  await press(page, 'Ok');
  await expect(row(page, 'Kod firmowy')).toBeVisible();
  await expect(page.getByText('Get your starter kit')).toBeHidden();
});

test('what is shown, removed and reset belongs to the chosen company', async ({ page }) => {
  await becomePartner(page, 'Pierwsza');
  await addWorker(page, 'Adam');
  await fromMenu(page, 'Add a new company');
  await saveCompany(page, 'Druga');
  await addWorker(page, 'Beata');
  await expect(chip(page, 'Druga')).toBeChecked();

  const asked = page.waitForRequest('**/codes');
  const release = await hold(page, '/codes');
  await chip(page, 'Pierwsza').click();
  const late = await asked;
  // The second company's answer overtakes the first one's.
  await page.route('**/codes', (route) => route.continue());
  const answer = page.waitForResponse('**/codes');
  await chip(page, 'Druga').click();
  // The ids in the answer for "Druga" are kept to be compared with what the reset sends.
  const codes: { id: number }[] = (await (await answer).json()).data;
  release();
  // The held answer for "Pierwsza" must have arrived before anything is checked, or Adam's absence
  // would prove nothing.
  await late.response();

  await row(page, 'Beata').click();
  await choose(page, 'Delete');
  await press(page, 'Ok');
  await expect(page.getByText('Beata')).toHaveCount(0);
  await expect(page.getByText('Adam')).toHaveCount(0);

  await fromMenu(page, 'Reset statistics');
  const reset = page.waitForRequest('**/statistics-reset');
  await press(page, 'Ok');
  expect((await reset).postDataJSON()).toEqual({ code_ids: codes.map(({ id }) => id) });
  await expect(row(page, 'Adam')).toBeVisible();
});

test('the first visit shows the menu for a moment, and later ones that rows can be swiped', async ({
  page,
}) => {
  await openWallet(page, '600100200');
  // Removes both marks of earlier visits, so that the app takes this one for the first.
  await page.evaluate(() =>
    ['COUNTER', 'CODE'].forEach((key) => localStorage.removeItem(`@quintaro_DOVRIN_${key}`)),
  );
  const hints = () => page.evaluate(() => localStorage.getItem('@quintaro_DOVRIN_CODE'));
  await open(page, 'HomeDovrin');
  await page.getByRole('menu').waitFor();
  await expect(page.getByRole('menu')).toBeHidden();
  expect(await hints()).toBeNull();

  await chip(page, 'Barber Pod Wąsem').click();
  // The mark was still missing after the menu's turn and is written only now, so the two hints
  // don't come in the same visit.
  await expect.poll(hints).toBe('0');
  await press(page, 'More options');
  // A list of texts is compared in order and in number, so an additional item fails as well.
  await expect(page.getByRole('menuitem')).toHaveText([
    'Add a new company',
    "Add a worker's QR code",
    'Download QR codes',
    'Terms',
  ]);
});

test('a worker whose form was left while it saved appears in the company that is shown', async ({ page }) => {
  await becomePartner(page, 'Pierwsza');
  await fromMenu(page, 'Add a new company');
  await saveCompany(page, 'Druga');
  await fromMenu(page, "Add a worker's QR code");
  await fill(page, 'First name', 'Celina');
  // Holding starts before `Add`, so the form is left while its request is unanswered. The row must
  // then appear without the panel being opened anew.
  const release = await hold(page, '/codes');
  await press(page, 'Add');
  await press(page, 'Go back');
  await expectScreen(page, 'MainDovrin');
  release();
  await expect(row(page, 'Celina')).toBeVisible();
  await expect(chip(page, 'Druga')).toBeChecked();
});

test("a company's form begins with what another device has saved meanwhile", async ({ page }) => {
  await becomePartner(page, 'Pierwsza');
  // The panel has already loaded the company without this city. The form can show it only by
  // asking the operator again instead of using what the panel holds.
  await change(page, '/v2/companies', ([company]) => [{ ...company, city: 'Gdynia' }]);
  await fromMenu(page, "Company's data");
  await expect(page.getByRole('textbox', { name: 'City' })).toHaveValue('Gdynia');
});

test('who has gone on from the tips is not pulled back to their registration', async ({ page }) => {
  await openWallet(page, await newAccount(page.request));
  const release = await hold(page, '/access-token');
  await open(page, 'HomeDovrin');
  await expectScreen(page, 'MainDovrin');
  await open(page, 'AllTransfer');
  const answered = page.waitForResponse('**/access-token');
  release();
  await (await answered).finished();
  // Nothing visible marks a jump that doesn't happen, so the app gets half a second to make it.
  // Opening the tips afterwards does lead to the registration, which shows that the answer called
  // for one.
  await page.waitForTimeout(500);
  await expectScreen(page, 'AllTransfer');
  await open(page, 'HomeDovrin');
  await expectScreen(page, 'DovrinPermission');
});
