/*
 * Fills in loan applications with two lenders and compares the requests that leave the page with
 * what was typed. The first test follows one application through a lost answer and a double click
 * to its payout. The second sends three to the other lender, with a different outcome each time,
 * and checks how long the answers are kept. Both log in through enter, go to the second step with
 * begin and move on with next, which insists on the expected screen, so the steps must be taken in
 * order.
 */
import { expect, type Page, test } from '@playwright/test';
import { change, hold } from './answers';
import { balance, expectScreen, inApp, open } from './app';
import { choose, press } from './driving';
import { expectHome, newUser, openWallet, spaced, typePin } from './login';

// Each fills in whole applications and waits for the lender.
test.describe.configure({ timeout: 90_000 });
/**
 * Saved in the new user's profile, from which the forms are filled in: Długa reaches NetCredit's
 * request though it isn't typed there.
 */
const KNOWN = {
  pesel: '44051401359',
  identityCard: 'ABC123456',
  citizenship: 'PL',
  address: 'Długa',
  houseNumber: '5',
  zipCode: '80-001',
  city: 'Gdańsk',
};
const BANK_ACCOUNT = '61 1090 1014 0000 0712 1981 2874';

async function enter(page: Page) {
  const user = await newUser(page.request, { balance: 100, email: 'jan@example.com', personalData: KNOWN });
  await openWallet(page, user.number);
  await open(page, 'HomeLoan');
  return user;
}

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Without first(), an assertion on this fails if two visible texts match.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

/** Key by key, as fingers do. */
async function type(page: Page, texts: Record<string, string>) {
  // A field may be filled in already, so it is cleared first. Real key presses let the field shape
  // its text as it goes: the postcode typed as 80001 is sent as 80-001.
  for (const [name, text] of Object.entries(texts)) {
    await field(page, name).clear();
    await field(page, name).pressSequentially(text);
  }
}

async function select(page: Page, choices: Record<string, string>) {
  for (const [name, choice] of Object.entries(choices)) {
    await page.getByRole('combobox', { name }).click();
    await choose(page, choice);
    await expect(page.getByRole('radiogroup')).toBeHidden();
  }
}

async function next(page: Page, route: string) {
  await press(page, 'Next');
  await expectScreen(page, route);
}

async function begin(page: Page, lender: string) {
  await press(page, new RegExp(lender));
  await type(page, { 'Loan amount': '2000' });
  await select(page, { 'Repayment period': '12' });
  await next(page, `${lender}NewLoanFormStep2`);
}

/**
 * The array is returned empty and grows as requests go out, so this must be called before sending.
 * A request counts even if its answer is lost.
 */
function sentTo(page: Page, path: string) {
  const bodies: any[] = [];
  page.on('request', (request) => request.url().endsWith(path) && bodies.push(request.postDataJSON()));
  return bodies;
}

const selectAll = (page: Page) => page.getByRole('checkbox', { name: 'Select all' }).click();

test('an application with Aasa carries what was typed, is filed once, and leads to a payout', async ({
  page,
}) => {
  const { number, uuid } = await enter(page);
  const sent = sentTo(page, '/aasa/store');
  await begin(page, 'Aasa');
  // The space at the end is on purpose: the request must carry the name without it.
  await type(page, { 'First name': 'Anna Maria ' });
  await next(page, 'AasaNewLoanFormStep3');
  await select(page, {
    Education: 'MBA',
    'Marital status': 'Single',
    'Property type': 'Flat',
    'Form of ownership': 'Owned',
  });
  await type(page, { Postcode: '80001', City: 'Nowy Sącz', Street: 'Krzywe Koło', 'House number': '7' });
  await next(page, 'AasaNewLoanFormStep4');

  const account = field(page, 'Account number for the loan payout');
  const wallet = await account.inputValue();
  expect(wallet.replace(/ /g, '')).toBe(await inApp(page, ({ screenProps }) => screenProps().accountNumber));
  await account.fill(BANK_ACCOUNT);
  // Paying out 10 of the 100 makes the balance 90.00, which shows that fresh user data has arrived
  // while the form is open. The account typed above must outlast that and not fall back to the
  // wallet's own.
  await page.request.post(`/operator/waiting-transfers/${uuid}`, { data: { title: 'Prąd', amount: 10 } });
  await inApp(page, ({ screenProps }) => screenProps().getAvailableResources());
  await expect.poll(() => balance(page)).toBe('90.00');
  await type(page, { 'Monthly take-home income': '2500,75', 'Monthly expenses': '900' });
  await select(page, { 'Employment status': 'Student' });
  await expect(account).toHaveValue(BANK_ACCOUNT);
  await account.fill(wallet);
  await next(page, 'AasaNewLoanFormStep5');

  await expect(page.getByRole('button', { name: 'Send the application' })).toBeDisabled();
  await selectAll(page);
  // The first answer is lost on its way back.
  await page.route('**/aasa/store', (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await press(page, 'Send the application');
  await page.getByRole('alertdialog').or(page.getByRole('dialog')).getByRole('button').last().click();
  // One step back and on, it is still the same application.
  await press(page, 'Go back');
  await expectScreen(page, 'AasaNewLoanFormStep4');
  await next(page, 'AasaNewLoanFormStep5');
  await selectAll(page);
  // Both answers are held before the click. Letting the first through while the second still waits
  // keeps the review message up long enough to be seen.
  const [file, decide] = [await hold(page, '/aasa/store'), await hold(page, '/applications/show')];
  await page.getByRole('button', { name: 'Send the application' }).dblclick();
  file();
  await expect(shown(page, "We're reviewing your application")).toBeVisible();
  decide();
  await choose(page, /Highest offer/i);
  // One request whose answer was lost, and one for the double click. A second click that got
  // through would make three.
  expect(sent).toHaveLength(2);
  expect(sent[1]).toMatchObject({
    amount: '2000.00',
    first_name: 'Anna Maria',
    city: 'Nowy Sącz',
    zip_code: '80-001',
    monthly_income: '2500,75',
  });
  // Both storages and the history state are read as one string, so an answer kept in any of them
  // is found.
  expect(
    await page.evaluate(() => JSON.stringify([localStorage, sessionStorage, history.state])),
  ).not.toMatch(/Anna Maria|Krzywe|2500,75|44051401359/);

  await press(page, 'I choose this');
  await expectScreen(page, 'AasaPickedOffer');
  await press(page, 'Complete the verification');
  // Once the lender knows who they are, the user is led on.
  await page.frameLocator('iframe[title="Verification"]').getByRole('button').click();
  await expectScreen(page, 'AasaVerification');

  // The operator works in a second tab, which leaves the wallet's page on its verification screen.
  const operator = await page.context().newPage();
  await operator.goto('/operator/');
  await operator
    .locator('.card', { hasText: spaced(number) })
    .getByRole('button', { name: 'Pay out' })
    .click();
  await operator.waitForLoadState();
  await operator.close();
  await press(page, 'Go back');
  await page.getByRole('tab', { name: 'My applications' }).click();
  await press(page, /Loan paid out/);
  await expect(shown(page, /Chosen offer/i)).toBeVisible();
});

test('NetCredit takes one application and refuses two; the answers stay until the logout', async ({
  page,
}) => {
  // Set before the wallet is opened, so that the changed setting is there when the app asks for
  // it. The test banner and the extra phone field below depend on it.
  await change(page, '/wallet/configs/index', (entries) =>
    entries.map((entry: any) =>
      entry.name === 'root_loans_netcredit:mode' ? { ...entry, value: 'dev' } : entry,
    ),
  );
  const { number } = await enter(page);
  const sent = sentTo(page, '/netcredit/store');
  // Only the PESEL is filled in again. The other steps are passed with Next alone, which works
  // only if the answers of the first round are still there.
  async function applyAgain(pesel: string, outcome: string) {
    await page.getByRole('tab', { name: 'New loan' }).click();
    await press(page, /NetCredit/);
    await next(page, 'NetCreditNewLoanFormStep2');
    await field(page, 'PESEL').fill(pesel);
    for (const step of [3, 4, 5]) await next(page, `NetCreditNewLoanFormStep${step}`);
    await selectAll(page);
    await press(page, 'Send the application');
    await expectScreen(page, outcome);
  }
  const history = page.getByRole('tab', { name: 'My applications' });

  await begin(page, 'NetCredit');
  await expect(shown(page, 'WERSJA TESTOWA')).toBeVisible();
  await type(page, { 'NR TEL DO TESTÓW': '600700800', PESEL: '80010100000' });
  await next(page, 'NetCreditNewLoanFormStep3');
  await select(page, { Province: 'łódzkie' });
  await page.getByRole('combobox', { name: 'Document expiry date' }).click();
  // The 15th of next month lies ahead whatever today's date is, so the document counts as valid.
  await press(page, 'Next month');
  await page.getByRole('button', { name: /\b15\b/ }).click();
  await next(page, 'NetCreditNewLoanFormStep4');
  await type(page, { 'Monthly take-home income': '2500,75', 'Monthly liabilities': '0' });
  // This lender's field takes whole amounts: 2500,75 is cut to 2500, while Aasa's request keeps
  // the decimals.
  await expect(field(page, 'Monthly take-home income')).toHaveValue('2500');
  await select(page, { 'Employment status': 'Employed', 'Level of education': 'Higher education' });
  await next(page, 'NetCreditNewLoanFormStep5');
  await selectAll(page);
  await press(page, 'Send the application');
  await expectScreen(page, 'NetCreditExistsError');
  await press(page, 'List of applications');
  await expect(history).toHaveAttribute('aria-selected', 'true');

  await applyAgain(KNOWN.pesel, 'NetCreditResult');
  await press(page, 'Go back');
  // The same PESEL as in the accepted application, so this time it must be refused.
  await applyAgain(KNOWN.pesel, 'NetCreditError');
  await press(page, 'List of applications');
  await expect(history).toHaveAttribute('aria-selected', 'true');
  // Three were sent but one was accepted, and only that one may be listed.
  await expect(page.getByRole('button', { name: /Netcredit/ })).toHaveCount(1);
  // The test phone number goes with the first application alone, unlike the income and province,
  // which the third still carries.
  expect(sent.map(({ force_phone }) => force_phone)).toEqual(['600700800', '', '']);
  expect(sent[2]).toMatchObject({ monthly_income: '2500', province: 'łódzkie', street: 'Długa' });

  await open(page, 'MemberProfile');
  await press(page, 'Log out');
  await field(page, 'Enter your phone number').fill(number);
  await press(page, 'LOG IN');
  await expect(shown(page, /Enter your PIN/)).toBeVisible();
  await typePin(page, '1234');
  await expectHome(page);
  // The same user is back, so an empty income shows that the logout itself cleared the answers.
  await open(page, 'NetCreditNewLoanFormStep4');
  await expect(field(page, 'Monthly take-home income')).toHaveValue('');
});
