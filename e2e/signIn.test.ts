/*
 * Drives the phone login, the registration and the PIN screens in a real browser and compares what
 * the user sees with what the operator was made to say. A test usually takes an account or a
 * number from the login helpers, walks to the PIN and then bends single answers with `answer`,
 * `hold` or `loseAnswer`. Such handlers and the waits for requests have to stand before the key
 * press that sends the request, because Playwright applies them only to later traffic. The tests
 * share nothing but the small helpers at the top; counters, accounts and routes belong to one
 * test.
 */
import { expect, type Page, type Route, test } from '@playwright/test';
import { hold, loseAnswer } from './answers';
import {
  codeFor,
  enterNumber,
  expectHome,
  keyInPin,
  newAccount,
  newNumber,
  typeCode,
  typePin,
} from './login';

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

/** Answers a service's path as the test wants, as often as there are answers; then the operator answers. */
async function answer(page: Page, path: string, ...answers: ((route: Route) => Promise<void>)[]) {
  // The list is used up by `shift`, one handler per matching request, and an empty list falls back
  // to `continue`. With `noAnswer, failure` the first request breaks off, the second gets a 500
  // and the third reaches the operator. Every request to the path takes from the same list, so one
  // more request in the app shifts all later answers.
  await page.route(`**${path}`, (route) => (answers.shift() ?? ((own: Route) => own.continue()))(route));
}
/**
 * An aborted request looks like a lost connection to the app, whereas `failure` is a real HTTP
 * answer. The tests count on the app wording the two differently.
 */
const noAnswer = (route: Route) => route.abort();
const failure = (route: Route) =>
  route.fulfill({ status: 500, json: { status: 'error', code: 500, data: null } });
/**
 * Takes the code first and gives back a handler that fits into `answer`. The reason for the
 * refusal is in `code` of the body, as the HTTP status is 400 whatever the code.
 */
const refusal =
  (code: number, data: object | null = null) =>
  (route: Route) =>
    route.fulfill({ status: 400, json: { status: 'error', code, data } });

/** All that the browser keeps of the app. */
const keptBy = (page: Page) =>
  page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }, history.state]));

/** Tokens of random letters and digits may hold the same digits by chance. */
const tells = (text: string, pin: string) => new RegExp(`(?<![\\da-f])${pin}(?![\\da-f])`).test(text);

// The listeners are attached before the first page is opened, so `seen` holds console texts, frame
// addresses and request addresses from the start. Bodies of requests are not collected, since the
// PIN may travel there. `tells` looks for 2552 without a digit or a letter from a to f beside it:
// "pin=2552" counts, "a25527" doesn't.
test('a newcomer registers, comes back and is in with the PIN, which is kept nowhere', async ({ page }) => {
  const pin = '2552';
  const seen: string[] = [];
  page.on('console', (message) => seen.push(message.text()));
  page.on('framenavigated', (frame) => seen.push(frame.url()));
  page.on('request', (request) => seen.push(request.url()));

  const number = newNumber();
  await enterNumber(page, number);
  await typeCode(page, number);
  await page.getByRole('checkbox').first().click();
  await press(page, 'Continue');

  await expect(page.getByText('Set your PIN')).toBeVisible();
  await typePin(page, pin);
  await expect(page.getByText('Repeat your PIN')).toBeVisible();
  // Differs from the first entry in its last digit only, so a comparison that stops early would
  // let it pass.
  await typePin(page, '2553');
  await expect(page.getByText("The PINs don't match")).toBeVisible();
  await loseAnswer(page, '/pin/store');
  // Eight keys in one go: after the mismatch the PIN is set anew, and the second half is its
  // repetition.
  await page.keyboard.type(pin + pin);
  await expect(page.getByText("We don't know whether this worked")).toBeVisible();
  await press(page, 'Ok');
  // It may be set already: another one would open nothing.
  await expect(page.getByRole('button', { name: 'Delete' })).toHaveCount(0);
  await press(page, 'Try again');
  await expectHome(page);

  await page.reload();
  await expect(page.getByRole('textbox', { name: 'Enter your phone number' })).toHaveValue(
    /^\d{3}-\d{3}-\d{3}$/,
  );
  await press(page, 'Log in');
  await expect(page.getByText('Enter your PIN')).toBeVisible();
  await keyInPin(page, pin);
  await expectHome(page);

  // Storage is read last, when the registration and the second login have both had the chance to
  // write to it. Comparing the filtered list with an empty one prints the telling texts when the
  // test fails.
  seen.push(await keptBy(page));
  expect(seen.filter((text) => tells(text, pin))).toEqual([]);
});

test('a wrong PIN tells what is left, and the last one locks the account for a while', async ({ page }) => {
  const number = await newAccount(page.request, { pin: '1397' });
  await enterNumber(page, number);
  // The account has another PIN, so 1234 is wrong here. Four tries count down from 4 to 1, and the
  // fifth, after the loop, is the one that locks.
  for (const left of [4, 3, 2, 1]) {
    await typePin(page, '1234');
    await expect(page.getByText(`Wrong PIN. Attempts left: ${left}.`)).toBeVisible();
    await press(page, 'Correct it');
  }
  await typePin(page, '1234');
  await expect(page.getByText(/Too many failed attempts.* 15 MIN/)).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Enter your phone number' })).toBeVisible();
});

test('who may not log in is told why', async ({ page }) => {
  const blocked = await newAccount(page.request, { status: 'blocked' });
  const removed = await newAccount(page.request, { status: 'inactive' });
  const fine = await newAccount(page.request);
  await page.goto('/');
  await press(page, 'Poland');
  for (const [number, message] of [
    [blocked, "You're logging in from a new device"],
    [removed, 'Your account is inactive'],
    [fine, "we've blocked access to this account"],
  ]) {
    // The third account has nothing wrong with it; the refusal comes from the test. It is set up
    // only in its own round, or the blocked account would use up the single answer in the first
    // one.
    if (number === fine) await answer(page, '/users/check-by-phone', refusal(1061));
    await page.getByRole('textbox', { name: 'Enter your phone number' }).fill(number);
    await press(page, 'Log in');
    await expect(page.getByText(message)).toBeVisible();
    await press(page, 'Go back');
  }
});

test('a wrong code is corrected, and a new one comes once', async ({ page }) => {
  const number = newNumber();
  await enterNumber(page, number);
  await expect(page.getByText('Enter the code from the SMS')).toBeVisible();
  const code = await codeFor(page.request, number);
  // The real code could be 0000 by chance, and then 1111 is the wrong one.
  await page.keyboard.type(code === '0000' ? '1111' : '0000');
  await expect(page.getByText('The code is incorrect')).toBeVisible();
  // Five wrong ones end the registration: impatient fingers spend no more of them than a press does.
  let checks = 0;
  // Counting starts after the first wrong code has been answered, so the number covers the double
  // click alone.
  page.on('request', (request) => request.url().endsWith('/check-code') && checks++);
  // While the answer is held, the second click of the pair falls into a running check. With a
  // quick answer the button might be free again by then, and the test would prove nothing.
  const release = await hold(page, '/check-code');
  await page.getByRole('button', { name: 'Next' }).dblclick();
  release();
  await expect(page.getByRole('button', { name: 'Next' })).toBeEnabled();
  expect(checks).toBe(1);
  await page.getByRole('link', { name: 'Send the SMS with the code again' }).click();
  await expect(page.getByText('The code has been sent again')).toBeVisible();
  await expect(page.getByRole('link', { name: 'Send the SMS with the code again' })).toBeHidden();
  // Typed over the wrong one, wherever the caret is.
  await page.keyboard.press('Home');
  await page.keyboard.type(await codeFor(page.request, number));
  await expect(page.getByText('I have read and accepted')).toBeVisible();
});

test('who only looked at the login of another country logs in with their number as before', async ({
  page,
}) => {
  await enterNumber(page, await newAccount(page.request));
  await press(page, 'Go back');
  await page.getByRole('link', { name: 'Change' }).click();
  await press(page, 'Germany');
  await expect(page.getByText('Log in with your Google')).toBeVisible();
  // The first step back leads from the Google login to the countries, the second to the phone
  // form. `Log in` is then pressed without filling anything in, so the number must have survived
  // the detour.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Germany' })).toBeVisible();
  await page.goBack();
  await press(page, 'Log in');
  await typePin(page, '1234');
  await expectHome(page);
});

test('a login survives an operator who fails at every step', async ({ page }) => {
  const number = await newAccount(page.request);
  await answer(page, '/service/countries/index', noAnswer);
  // Both lists are asked for at every attempt. The first attempt fails by the index alone, the
  // second by the area codes alone, and the third passes, which makes two presses of `Try again`.
  await answer(page, '/service/countries/areacodes', (route) => route.continue(), failure);
  await page.goto('/');
  await press(page, 'Try again');
  await press(page, 'Try again');
  await press(page, 'Poland');

  await answer(page, '/users/check-by-phone', noAnswer, failure);
  await page.getByRole('textbox', { name: 'Enter your phone number' }).fill(number);
  for (const message of ['Check your internet connection', 'temporarily unavailable']) {
    await press(page, 'Log in');
    await expect(page.getByText(message)).toBeVisible();
    await press(page, 'Ok');
    await expect(page.getByText(message)).toBeHidden();
  }
  await press(page, 'Log in');

  // The answers below add up to the six rounds of the loop: two failures of the login, two of
  // `is-valid`, one of `show` and one of `need-reset-endpoints`. The last one lets its first
  // request through because it is sent along with the `show` that fails; its own failure comes an
  // attempt later. Change a list, and the loop's limit has to change too.
  await answer(page, '/users/login', noAnswer, failure);
  await answer(page, '/users/is-valid', noAnswer, failure);
  await answer(page, '/users/show', noAnswer);
  await answer(page, '/users/need-reset-endpoints', (route) => route.continue(), failure);
  await typePin(page, '1234');
  for (let step = 0; step < 6; step++) {
    await press(page, 'Ok');
    await press(page, 'Try again');
  }
  await expectHome(page);
});

test('a registration survives an operator who fails at every step', async ({ page }) => {
  const number = newNumber();
  await enterNumber(page, number);
  // Two failures cost two rounds of `Ok` and `Next`. The code isn't typed again, so it must still
  // be in its field.
  await answer(page, '/users/check-code', noAnswer, failure);
  await typeCode(page, number);
  await press(page, 'Ok');
  await press(page, 'Next');
  await press(page, 'Ok');
  await press(page, 'Next');
  await page.getByRole('checkbox').first().click();
  await press(page, 'Continue');

  // The first PIN meets the 500, its repetition by `Try again` meets the refusal as too simple,
  // and the corrected one is stored by the operator. The failure that follows can then only be the
  // aborted `check-by-phone`.
  await answer(page, '/users/pin/store', failure, refusal(1008));
  await answer(page, '/users/check-by-phone', noAnswer);
  await expect(page.getByText('Set your PIN')).toBeVisible();
  await keyInPin(page, '25522552');
  await press(page, 'Ok');
  await press(page, 'Try again');
  await expect(page.getByText('This PIN is too simple')).toBeVisible();
  await press(page, 'Correct it');
  await expect(page.getByText('Set your PIN')).toBeVisible();
  await typePin(page, '25522552');
  await press(page, 'Ok');
  await press(page, 'Try again');
  await expectHome(page);
});

test('after the PIN everything is asked for at once, and the home waits for the user', async ({ page }) => {
  const number = await newAccount(page.request);
  await enterNumber(page, number);
  const release = await hold(page, '/users/show');
  // The waits begin before the PIN is typed and must all end while `show` is still held. If one of
  // these requests waited for the user's data, `Promise.all` would run into the time limit.
  const asked = ['need-reset-endpoints', 'check-agreement', 'set-if-different'].map((path) =>
    page.waitForResponse((response) => response.url().endsWith(path)),
  );
  await typePin(page, '1234');
  await Promise.all(asked);
  await expect(page.getByRole('tablist')).toBeHidden();
  release();
  await expectHome(page);
});

test('a right PIN is not enough when the operator wants a new login', async ({ page }) => {
  const number = await newAccount(page.request);
  const says = (json: object) => (route: Route) => route.fulfill({ json });
  await enterNumber(page, number);
  // Each of the two answers serves one request. The first login stops at `is-valid`, the second
  // gets as far as the demanded reset, and the third meets neither and arrives at home.
  await answer(page, '/users/is-valid', says({ status: 'error' }));
  await answer(page, '/users/need-reset-endpoints', says({ data: { reset: true } }));
  await typePin(page, '1234');
  await expect(page.getByText('Please try logging in again')).toBeVisible();
  await press(page, 'Ok');
  await press(page, 'Log in');
  await expect(page.getByText(/Enter your PIN/)).toBeVisible();
  // The index of countries is fetched when the app starts, so seeing it asked for again shows that
  // the app began anew.
  const restart = page.waitForRequest('**/service/countries/index');
  await typePin(page, '1234');
  await restart;
  await press(page, 'Log in');
  await typePin(page, '1234');
  await expectHome(page);
});

test('who is locked out of the network goes on where they were and keeps what they typed', async ({
  page,
  context,
}) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Poland' })).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText('There is no internet connection')).toBeVisible();
  await context.setOffline(false);
  await press(page, 'Try again');
  await press(page, 'Poland');
  // Six digits of an unfinished number; the field shows them grouped, as 600-100, and must do so
  // again after the break.
  await page.getByRole('textbox', { name: 'Enter your phone number' }).fill('600100');
  await context.setOffline(true);
  await expect(page.getByText('There is no internet connection')).toBeVisible();
  await context.setOffline(false);
  await press(page, 'Try again');
  await expect(page.getByRole('textbox', { name: 'Enter your phone number' })).toHaveValue('600-100');
});

test('a finger stands in for the PIN, until another number is typed', async ({ page }) => {
  const [number, other] = [await newAccount(page.request), await newAccount(page.request)];
  const prompt = page.getByRole('dialog', { name: 'Login' });
  const idle = () => page.clock.fastForward('05:01');
  // The fake clock has to be in place before the page loads, or the app's idle timer would run on
  // real time and `fastForward` wouldn't reach it.
  await page.clock.install();
  await enterNumber(page, number, '/?biometrics');
  await typePin(page, '1234');
  await expectHome(page);
  expect(tells(await keptBy(page), '1234')).toBe(false);

  // Who has logged out isn't in again before they want to.
  for (const name of ['Profile', 'Log out', 'Log in']) await press(page, name);
  await expect(prompt.getByRole('button', { name: 'Cancel' })).toBeHidden();
  await prompt.getByRole('button', { name: 'Ok' }).click();
  await expectHome(page);

  await idle();
  await prompt.getByRole('button', { name: 'Ok' }).click();
  await expectHome(page);

  await idle();
  await prompt.getByRole('button', { name: 'Cancel' }).click();
  await page.getByRole('textbox', { name: 'Enter your phone number' }).fill(other);
  await press(page, 'Log in');
  await typePin(page, '1234');
  await expectHome(page);

  await idle();
  await press(page, 'Log in');
  await expect(page.getByText(/Enter your PIN/)).toBeVisible();
  // Checked only once the PIN screen is there: `toBeHidden` also passes for something that has not
  // appeared yet.
  await expect(prompt).toBeHidden();
  await expect(page.getByRole('button', { name: 'Use biometrics' })).toBeHidden();
});

test('small and enlarged screens leave every key of the PIN free', async ({ page }) => {
  await page.setViewportSize({ width: 277, height: 569 });
  await enterNumber(page, await newAccount(page.request));
  const key = (digit: number) => page.getByRole('button', { name: String(digit), exact: true });
  await expect(key(0)).toBeInViewport({ ratio: 1 });
  // 1, 4 and 7 form the left column of the keys. If their left edges lie beyond the right edge of
  // `Help`, the button covers none of the others either.
  const help = (await page.getByRole('button', { name: 'Help' }).boundingBox())!;
  for (const digit of [1, 4, 7]) {
    expect((await key(digit).boundingBox())!.x, `${digit}`).toBeGreaterThan(help.x + help.width);
  }

  // A phone that lies on its side.
  await page.setViewportSize({ width: 640, height: 340 });
  // The wheel acts on what is under the pointer, so it is first moved over the page.
  await page.mouse.move(320, 200);
  await page.mouse.wheel(0, 1_000);
  await expect(key(0)).toBeInViewport({ ratio: 1 });
});
