/*
 * Takes users through verifying their account and filling in their details, and checks the outcome
 * in the app, in the browser's storage and on the operator's page. Small helpers press, fill and
 * photograph one slide at a time, and the tests chain them in the order in which the forms unlock.
 * Several tests leave a form half-way and return, relying on the draft in `localStorage`. Others
 * hold, lose or fake an answer to see what the user is told and whether anything is sent twice.
 */
import { readFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { findBrowser } from '../scripts/browser.mjs';
import { hold, loseAnswer } from './answers';
import { expectScreen, inApp, middleOf, open, skipTour } from './app';
import {
  enterNumber,
  expectHome,
  logIn,
  newAccount,
  newNumber,
  openWallet,
  spaced,
  typeCode,
  typePin,
} from './login';

const PICTURE = readFileSync('src/assets/images/icon.png');
/** That of a demo user. */
const TAKEN_PESEL = '90051412343';

test.use({
  actionTimeout: 15_000,
  // A camera that shows a test picture and is always allowed.
  launchOptions: {
    executablePath: findBrowser(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});
// These tests pass through many screens, which can take longer than Playwright's default of 30
// seconds.
test.describe.configure({ timeout: 90_000 });
test.beforeEach(({ page }) => skipTour(page));

/**
 * Returns a string, so leading zeros are kept.
 */
const digits = (count: number) =>
  Array.from({ length: count }, () => Math.floor(Math.random() * 10)).join('');

/** Of an adult, and nobody else's. */
function newPesel(): string {
  // A PESEL starts with the date of birth as year, month and day. This pattern gives 10 to 19
  // March of a year in the 1970s, a valid date whatever digits are drawn.
  const body = `7${digits(1)}031${digits(5)}`;
  // The check digit: the weights 1, 3, 7, 9 repeat over the ten digits, and the last digit of the
  // sum is taken from 10. For 7003100000 the sum is 7 + 27 + 1 = 35, so the digit is 5. The outer
  // remainder in the line below turns a 10 into 0 when the sum ends in 0.
  const sum = [...body].reduce((total, digit, at) => total + Number(digit) * [1, 3, 7, 9][at % 4], 0);
  return `${body}${(10 - (sum % 10)) % 10}`;
}

/**
 * Answers for accounts that should already have them. The PESEL is left out because it must be
 * different for each account.
 */
const ANSWERED = {
  address: 'Morska',
  houseNumber: '4',
  zipCode: '80-001',
  city: 'Gdańsk',
  incomeSource: 'umowa',
  monthlyTurnover: 'less_2000',
};

/**
 * `exact` applies to strings. Playwright ignores it for a regular expression, so `/^Step 3 of/`
 * still matches by its beginning.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Looks at the viewport because Playwright also counts a heading as visible when it lies outside
 * the screen, and that would not tell which slide is in front.
 */
const heading = (page: Page, name: string) => expect(page.getByRole('heading', { name })).toBeInViewport();
/**
 * Limited to the dialog, since a button there can share its name with one on the page below, as
 * "Take a photo" does.
 */
const inSheet = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).click();

async function choose(page: Page, question: string, answer: string | RegExp) {
  await page.getByRole('combobox', { name: question }).click();
  await page.getByRole('dialog').getByRole('radio', { name: answer }).click();
}

async function fillAddress(page: Page) {
  // The postcode is typed without its dash. The operator's page is later expected to show it as
  // 80-001.
  await field(page, 'Enter the street').fill('Morska');
  await field(page, 'Enter the house number').fill('4');
  await field(page, 'Postcode').fill('80001');
  await field(page, 'City').fill('Gdańsk');
}

async function fillIncome(page: Page) {
  await choose(page, 'Choose your source of income', 'Scholarship');
  await choose(page, 'Expected', /^Up to/);
}

async function takePhoto(page: Page) {
  await press(page, 'Take a photo');
  await inSheet(page, 'Take a photo');
  await inSheet(page, 'Confirm');
  // Waits until the sheet is gone, so that the next press meets the slide and not a dialog that is
  // still closing.
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function choosePhoto(page: Page) {
  await press(page, 'Take a photo');
  // The wait begins before the gallery button is pressed, as the chooser may open at once.
  const chooser = page.waitForEvent('filechooser');
  await inSheet(page, 'Choose from gallery');
  await (await chooser).setFiles({ name: 'passport.png', mimeType: 'image/png', buffer: PICTURE });
  await inSheet(page, 'Confirm');
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/**
 * Finds the first entry whose key contains the given part and returns its value, or undefined if
 * there is none. Tests use it both to see that a draft exists and that it has been removed.
 */
const keptUnder = (page: Page, key: string) =>
  page.evaluate((part) => Object.entries(localStorage).find(([name]) => name.includes(part))?.[1], key);

/** The operator's page in a window of its own, and what it shows of one user. */
async function atOperator(page: Page, number: string) {
  const staff = await page.context().newPage();
  await staff.goto('/operator/');
  // A card has to show the number and hold a button. The locator is evaluated anew on each use, so
  // it follows the page as it changes.
  return staff.locator('.card', { hasText: spaced(number), has: staff.getByRole('button') });
}

test('from a new number to a verified account, with a break half-way', async ({ page }) => {
  await page.clock.install();
  const [number, pesel] = [newNumber(), newPesel()];
  // Collects the console from the very start, for the search for personal data further down.
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await enterNumber(page, number);
  await typeCode(page, number);
  await page.getByRole('checkbox').first().click();
  await press(page, 'Continue');
  await expect(page.getByText('Set your PIN')).toBeVisible();
  await typePin(page, '2552');
  await expect(page.getByText('Repeat your PIN')).toBeVisible();
  await typePin(page, '2552');
  await expectHome(page);

  await press(page, 'Verify account');
  await press(page, 'Continue');
  // Typed key by key with a space at the end: the one between the names has to survive, and the
  // last one is gone after the next field has been filled.
  await field(page, 'First name').pressSequentially('Anna Maria ');
  await field(page, 'Last name').fill('Kos');
  await expect(field(page, 'First name')).toHaveValue('Anna Maria');
  await field(page, 'PESEL').fill(pesel);
  await expect(button(page, 'Next')).toBeDisabled();
  await field(page, 'Email address').fill(`${number}@example.com`);
  await press(page, 'Next');
  await fillAddress(page);
  await press(page, 'Next');
  await fillIncome(page);
  await press(page, 'Next');
  await heading(page, 'Consents and other');
  await press(page, 'Next');
  await takePhoto(page);
  await press(page, 'Next');
  await heading(page, 'Back of the document');

  // Leaves in the middle, with the front already photographed and the back still to come.
  await open(page, 'MemberHome');
  // Waiting for the draft comes first. Without it the search below could pass merely because
  // nothing had been stored yet.
  await expect.poll(() => keptUnder(page, 'VERIFICATION_STEPS_DATA')).toBeTruthy();
  // Neither the PESEL nor the street may be readable in the storage or the console, although the
  // draft has to bring the user back to the right slide.
  expect((await page.evaluate(() => JSON.stringify(localStorage))) + logged).not.toMatch(
    new RegExp(`${pesel}|Morska`),
  );
  await press(page, 'Verify account');
  await press(page, 'Continue');
  // The flow resumes at the front and not at the back: the answers were kept, the photo was not.
  // The disabled Next in the loop confirms it.
  await heading(page, 'Front of the document');
  for (const next of ['Back of the document', 'Selfie']) {
    await expect(button(page, 'Next')).toBeDisabled();
    await takePhoto(page);
    await press(page, 'Next');
    await heading(page, next);
  }
  await takePhoto(page);

  const saved = page.waitForRequest('**/wallet/users/update');
  // Holding the request keeps the progress bar on screen long enough to be seen.
  const release = await hold(page, '/identifications');
  await press(page, 'Verify your account');
  await expect(page.getByRole('progressbar', { name: 'Sending' })).toBeVisible();
  expect((await saved).postData()).not.toContain('pesel');
  release();
  await press(page, 'Back to the main screen');
  await expect(page.getByText('We are checking your data')).toBeVisible();
  // Gives a write that waits on a timer three seconds of page time to run. If one brought the
  // draft back, the next line would find it.
  await page.clock.fastForward(3_000);
  expect(await keptUnder(page, 'VERIFICATION_STEPS_DATA')).toBeUndefined();

  const submission = await atOperator(page, number);
  await expect(submission).toContainText('Anna Maria Kos');
  await expect(submission).toContainText('Identity card · Morska 4, 80-001 Gdańsk');
  await expect(submission.getByRole('img')).toHaveCount(3);
  await submission.getByRole('button', { name: 'Accept' }).click();
  // The decision was made in another tab. Moving the clock lets the app learn of it without a
  // reload.
  await page.clock.fastForward(8_000);
  await expect(page.getByText('We are checking your data')).toHaveCount(0);
  expect(await inApp(page, ({ screenProps }) => screenProps().status)).toBe('verified');
});

test.describe('without a camera', () => {
  /** Up to the last slide, with pictures of a passport. */
  async function readyToSend(page: Page, beforeChoice = async () => {}) {
    // An init script runs in each document before the page's own scripts, so the camera is missing
    // from the first load on and stays so after a reload.
    await page.addInitScript(() => {
      navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotFoundError'));
    });
    const personalData = { ...ANSWERED, pesel: newPesel() };
    const number = await newAccount(page.request, {
      status: 'active',
      email: 'jan@example.com',
      personalData,
    });
    await logIn(page, number);
    await press(page, 'Verify account');
    await press(page, 'Continue');
    // Runs while the first kind of document is still selected, so a test can leave a photo there
    // before the passport replaces it.
    await beforeChoice();
    await page.getByRole('radio', { name: 'Passport' }).click();
    // The name also checks the count: with a passport there are six steps instead of seven, and
    // the operator gets two pictures instead of three.
    await press(page, /^Step 5 of 6/);
    await choosePhoto(page);
    await press(page, 'Next');
    await heading(page, 'Selfie');
    await choosePhoto(page);
    return number;
  }

  test('a passport takes photos of its own, outlasts a lost answer, and is refused with a reason', async ({
    page,
  }) => {
    await page.clock.install();
    // Adds a photo for the other document first. It must not end up among those of the passport.
    const number = await readyToSend(page, async () => {
      await press(page, /^Step 5 of 7/);
      await choosePhoto(page);
      await press(page, /^Step 1 of 7/);
    });
    // The first attempt ends without an answer, so the user is told that the outcome is unknown
    // and presses again.
    await loseAnswer(page, '/identifications');
    await press(page, 'Verify your account');
    await expect(page.getByText(/don't know whether this worked/)).toBeVisible();
    await inSheet(page, 'Ok');
    await press(page, 'Verify your account');
    await press(page, 'Back to the main screen');

    const submission = await atOperator(page, number);
    // The count covers all cards that match, so a repeat kept as a second submission would show
    // four pictures here.
    await expect(submission.getByRole('img')).toHaveCount(2);
    const front = await submission.getByRole('img', { name: 'Front' }).getAttribute('src');
    expect((await (await page.request.get(front!)).body()).equals(PICTURE)).toBe(true);
    await submission.getByRole('button', { name: 'unreadable' }).click();
    await page.clock.fastForward(8_000);
    await expect(page.getByText(/can't be read in the photos/)).toBeVisible();
    await expect(button(page, 'Verify account')).toBeVisible();
  });

  // The two requests are made one after the other, so each row breaks the flow at a different
  // point and names some of the fields the report has to list.
  for (const [path, status, names] of [
    ['/wallet/users/update', 500, ['first_name', 'address']],
    ['/identifications', 422, ['user_uuid', 'front', 'selfie', 'document_type']],
  ] as const) {
    test(`a failure of ${path} is reported by the names of its fields alone`, async ({ page }) => {
      await readyToSend(page);
      let uploads = 0;
      page.on('request', (request) => request.url().endsWith('/identifications') && uploads++);
      // The fake answer contains personal data on purpose, to show that the report doesn't pass it
      // on.
      await page.route(`**${path}`, (route) => route.fulfill({ status, json: { code: 7, data: ANSWERED } }));
      const logged = page.waitForResponse('**/log-errors/store');
      await press(page, 'Verify your account');
      const answer = await logged;
      expect(answer.ok()).toBe(true);
      // An additional property would fail this comparison, while `arrayContaining` allows more
      // field names than those listed.
      expect(answer.request().postDataJSON()).toEqual({
        service: 'app',
        status_code: status,
        endpoint: expect.stringMatching(`${path}$`),
        data: expect.arrayContaining([...names]),
        error_message: 'code 7',
      });
      expect(answer.request().postData()).not.toMatch(/Morska|blob:/);
      await expect(page.getByText("Your details couldn't be sent")).toBeVisible();
      await inSheet(page, 'Ok');
      await expectScreen(page, 'MemberHome');
      // When saving the details fails, no photos are sent. When the photos themselves are refused,
      // they have been sent once and not again.
      expect(uploads).toBe(status === 422 ? 1 : 0);
    });
  }
});

test('the questionnaire is resumed after a reload, corrected after a refusal, and saved once', async ({
  page,
}) => {
  const pesel = newPesel();
  const number = await newAccount(page.request, { status: 'active', email: 'jan@example.com' });
  await logIn(page, number);
  await open(page, 'ProfilePersonalData');
  await choose(page, 'Citizenship', 'Poland');
  await press(page, 'Next');
  // The address is filled in but Next isn't pressed, so the draft has to keep a slide that was
  // left unfinished.
  await fillAddress(page);
  await open(page, 'MemberHome');
  await expect.poll(() => keptUnder(page, 'STORAGED_PERSONAL_DATA')).toBeTruthy();

  // Loads the app anew, so whatever returns comes from the stored draft and not from memory.
  await openWallet(page, number);
  await open(page, 'ProfilePersonalData');
  await expect(page.getByText(/unfinished form/)).toBeVisible();
  await inSheet(page, 'Ok');
  await press(page, /^Step 3 of/);
  await fillIncome(page);
  await field(page, 'PESEL').fill(TAKEN_PESEL);
  await choose(page, 'Type of', 'Passport');
  // Small letters on purpose: the saved number is expected to begin with EA.
  await field(page, 'Passport series and number').fill(`ea${digits(7)}`);
  await press(page, 'Next');
  await press(page, 'Save');
  await expect(page.getByText(/already linked to another account\. Attempts left: 2\./)).toBeVisible();
  await inSheet(page, 'Ok');

  await press(page, /^Step 3 of/);
  // The refused PESEL has been cleared and must be typed again, while the other answers stay good
  // enough to save.
  await expect(field(page, 'PESEL')).toHaveValue('');
  await field(page, 'PESEL').fill(pesel);
  await press(page, 'Next');
  let saves = 0;
  page.on('request', (request) => request.url().endsWith('/users/update') && saves++);
  // Delays reading the user's record, so the form is opened again below before a fresh one can
  // arrive.
  const release = await hold(page, '/users/show');
  // The second click of the double click must not cause a second save.
  await button(page, 'Save').dblclick();
  await expect(page.getByText(/have been saved/)).toBeVisible();
  await inSheet(page, 'Ok');
  await expectScreen(page, 'MemberHome');
  // Saved once, and the draft is gone, so the form isn't offered as unfinished again.
  expect([saves, await keptUnder(page, 'STORAGED_PERSONAL_DATA')]).toEqual([1, undefined]);

  // At once, when the app may have nothing newer than the record from before.
  await open(page, 'ProfilePersonalData');
  release();
  await press(page, /^Step 3 of/);
  await expect(field(page, 'PESEL')).toHaveValue(pesel);
  await expect(field(page, 'PESEL')).not.toBeEditable();
  await expect(field(page, 'Passport series and number')).toHaveValue(/^EA/);
});

test('a consent that could not be saved goes back, and a verified user is warned before changing their details', async ({
  page,
}) => {
  const personalData = { ...ANSWERED, apartmentNumber: '9', citizenship: 'PL', passport: `EB${digits(7)}` };
  await logIn(page, await newAccount(page.request, { email: 'jan@example.com', personalData }));
  await open(page, 'ProfilePersonalData');
  await press(page, 'Next');
  // Emptied, not changed: at the end the property has to be missing from the stored details.
  await field(page, 'Enter the flat number').fill('');
  await press(page, /^Step 4 of/);

  const consent = page.getByRole('checkbox', { name: /marketing purposes/ });
  // `times: 1` lets just the first attempt fail. The second click reaches the server.
  await page.route('**/set-agreement', (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });
  await consent.click();
  await inSheet(page, 'Ok');
  await expect(consent).not.toBeChecked();
  const answer = page.waitForResponse('**/set-agreement');
  await consent.click();
  expect((await answer).ok()).toBe(true);
  await expect(consent).toBeChecked();

  await press(page, 'Save');
  // Two dialogs follow each other: the warning has to be accepted before the details are saved.
  await expect(page.getByText(/verified again/)).toBeVisible();
  await inSheet(page, 'Ok');
  await expect(page.getByText(/have been saved/)).toBeVisible();
  await inSheet(page, 'Ok');
  await expect(button(page, 'Verify account')).toBeVisible();
  expect(await inApp(page, ({ session }) => session.getPersonalData())).not.toHaveProperty('apartmentNumber');
  await open(page, 'AgreementsGeneral');
  // Read on another screen, so the consent was really stored and not just ticked in the form.
  await expect(consent.first()).toBeChecked();
});

test('employment information is kept', async ({ page }) => {
  await logIn(page, await newAccount(page.request));
  await open(page, 'ProfileEmploymentInformation');
  await field(page, 'Company').fill('Latarnia');
  await field(page, 'Company address').fill('Morska 4');
  await choose(page, 'Choose your marital status', 'Single');
  // A number with an unfinished decimal part, which is expected to come back as 5200.00.
  await field(page, 'Income').fill('5200,');
  await field(page, 'Expenses').fill('0.5');
  await expect(page.getByText('The amount of expenses is too low')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'Expenses').fill('1800');
  // Keeps the form in its sending state for the typing below.
  const release = await hold(page, '/employment/update');
  await press(page, 'Save');
  // Nobody would send what is typed now.
  await page.mouse.click(...(await middleOf(field(page, 'Company'))));
  // Typed with the raw keyboard after a raw mouse click, because Playwright's own `click` and
  // `fill` would wait for the field to be enabled. The unchanged value shows that the form ignores
  // input while it is being sent.
  await page.keyboard.type('nia');
  await expect(field(page, 'Company')).toHaveValue('Latarnia');
  release();
  await inSheet(page, 'Ok');
  await expectScreen(page, 'MemberHome');
  await open(page, 'ProfileEmploymentInformation');
  await expect(field(page, 'Income')).toHaveValue('5200.00');
});
