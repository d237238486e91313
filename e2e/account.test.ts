/*
 * Drives the account's own screens in the browser: PIN, phone number, e-mail address, plans and
 * limits, categories, legal assistance and settings. Every test calls enter, which makes a new
 * user and logs in, so no test depends on the account of another. The tests press controls by the
 * names that a user sees, and turn to the operator for what the app doesn't show, such as a code
 * that was sent or the sums that were paid.
 */
import { expect, type Page, test } from '@playwright/test';
import { expectScreen, inApp, open, skipTour } from './app';
import { codeFor, expectHome, logIn, newNumber, newUser, spaced, typePin } from './login';
import { paid, pressImpatiently } from './paying';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Only visible matches count, and the first of them is taken, because the expectation fails on a
 * locator that finds several elements.
 */
const see = (page: Page, text: string) =>
  expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();

/**
 * Presses one button after the other. Each click waits for its button, so a name may belong to one
 * that only the press before brings up.
 */
async function press(page: Page, ...names: string[]) {
  for (const name of names) await button(page, name).click();
}

async function enter(page: Page, facts: Parameters<typeof newUser>[1] & { email?: string } = {}) {
  const user = await newUser(page.request, facts);
  await skipTour(page);
  await logIn(page, user.number);
  // Only a real false passes, not undefined, so the test goes on when the app's state has this
  // user's modules.
  await expect.poll(() => inApp(page, (app) => app.screenProps().userDisabledModules.iban)).toBe(false);
  return user;
}

test('a changed PIN and a changed number open the account, and the old ones do not', async ({ page }) => {
  const { number: old } = await enter(page);
  const { number: taken } = await newUser(page.request);
  const number = newNumber();

  await press(page, 'Profile', 'Change PIN');
  const pins = page.locator('input[type=password]');
  await expect(pins).toHaveCount(3);
  // The current PIN, the new one and its repetition. 9999 is the wrong current PIN, so this save
  // changes nothing; afterwards only the first field is emptied and filled again, and 0852 stays
  // in the other two.
  for (const [at, pin] of ['9999', '0852', '0852'].entries()) await pins.nth(at).fill(pin);
  await press(page, 'Save', 'Ok');
  await expect(pins.first()).toHaveValue('');
  await pins.first().fill('1234');
  // The operator has changed it, and nobody hears of it.
  await page.route('**/pin/update', (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await press(page, 'Save');
  await see(page, "We don't know whether this worked");
  await press(page, 'Ok');
  // The one that is told as new is the last one that was typed.
  for (const at of [1, 2]) await pins.nth(at).fill('0853');
  // The operator has 0852 by now, from the save whose answer was lost. No current PIN is typed
  // again, yet this save has to go through and leave 0853, which the login further down proves.
  await pressImpatiently(button(page, 'Save'));
  await see(page, 'The PIN has been changed');
  await press(page, 'Ok');
  await expectScreen(page, 'MemberHome');

  await press(page, 'Profile', 'Change phone number');
  const askFor = async (digits: string) => {
    await field(page, 'Enter your new phone number').fill(digits);
    await field(page, 'Repeat your new phone number').fill(digits);
    await press(page, 'Wyślij Email');
  };
  // The user's own number and that of the second user, each with its own objection.
  for (const [digits, objection] of [
    [old, 'is the same as the current one'],
    [taken, 'already linked to another account'],
  ]) {
    await askFor(digits);
    await see(page, objection);
    await press(page, 'Correct it');
  }
  await askFor(number);
  await see(page, "We've sent you an SMS");
  // The number is locked once its code is sent, so the code can't end up confirming another one.
  await expect(field(page, 'Enter your new phone number')).not.toBeEditable();
  const code = await codeFor(page.request, number);
  // A code that is wrong for certain: 0000, or 0001 should the real one be 0000.
  await field(page, 'Code from the SMS').fill(code === '0000' ? '0001' : '0000');
  await press(page, 'Save');
  await see(page, 'The code is incorrect');
  await press(page, 'Ok');
  await expect(field(page, 'Code from the SMS')).toHaveValue('');
  await field(page, 'Code from the SMS').fill(code);
  await press(page, 'Save', 'Ok');
  await expectScreen(page, 'MemberHome');

  await press(page, 'Profile', 'Log out');
  // The field may group the digits, so one other character is allowed between any two: 123 becomes
  // 1\D?2\D?3, which also matches 12 3.
  await expect(field(page, 'Enter your phone number')).toHaveValue(new RegExp(number.split('').join('\\D?')));
  await page.getByRole('button', { name: 'Log in' }).click();
  await see(page, 'Enter your PIN');
  await typePin(page, '1234');
  await see(page, 'Wrong PIN');
  await press(page, 'Correct it');
  await typePin(page, '0853');
  await expectHome(page);

  // The old number belongs to nobody now: it begins a registration.
  await press(page, 'Profile', 'Log out');
  // Waits for the remembered number to appear first, as it could otherwise overwrite the one that
  // is typed next.
  await expect(field(page, 'Enter your phone number')).not.toHaveValue('');
  await field(page, 'Enter your phone number').fill(old);
  await page.getByRole('button', { name: 'Log in' }).click();
  await see(page, 'Enter the code from the SMS');
});

test('an e-mail address changes with the code that was sent to it', async ({ page }) => {
  const address = `jan.${newNumber()}@example.com`;
  await enter(page, { email: `old.${address}` });
  await press(page, 'Profile', 'Change email address');
  await expect(field(page, 'Current email address')).toHaveValue(`old.${address}`);
  await field(page, 'New email address').fill(address);
  await field(page, 'Repeat your email address').fill(`x${address}`);
  await see(page, "The email addresses don't match");
  // Capitals and a space at the end must not make it a different address.
  await field(page, 'Repeat your email address').fill(`${address.toUpperCase()} `);
  await press(page, 'Send the code by email');
  await see(page, "We've sent a code");
  const mails = await (await page.request.get('/operator/?content')).text();
  // Finds the address in the operator's page and takes the nearest four digits after it that stand
  // between a > and a space. [^] matches line breaks too, so the code may be lines below the
  // address.
  await field(page, 'Code').fill(new RegExp(`${address}[^]*?>(\\d{4}) `).exec(mails)![1]);
  await press(page, 'Save', 'Ok', 'Profile', 'Change email address');
  await expect(field(page, 'Current email address')).toHaveValue(address);
});

test('a bought plan shows on the badge, and a lowered limit refuses the next payment', async ({ page }) => {
  const { uuid } = await enter(page, { balance: 100 });
  // Activate is looked for inside the plan's group, because the button's name alone doesn't say
  // which plan it belongs to.
  const activate = async (slide: number, plan: string) => {
    await press(page, 'Account plan');
    if (slide > 1) await press(page, `Slide ${slide} of 3`);
    await page.getByRole('group', { name: plan }).getByRole('button', { name: 'Activate' }).click();
  };

  await press(page, 'Profile');
  await activate(2, 'Plan medium');
  await press(page, 'I understand and pay', 'Confirm');
  await expectScreen(page, 'Home_TransferFinishing');
  await expectScreen(page, 'MemberHome');
  await press(page, 'Profile');
  await expect(button(page, 'Plan medium')).toBeVisible();
  await see(page, 'Valid until');

  await press(page, 'Limits', 'Edit');
  await expect(field(page, 'Amount')).toHaveValue('0');
  // The comma is a decimal sign: 30,5 means 30.50 PLN. The plan bought above counts towards the
  // day, so 30.50 - 9.99 leaves the 20.51 that is expected below.
  await field(page, 'Amount').fill('30,5');
  // Refuses the limit's update for this user alone. The first save meets the refusal, and the
  // second sends the same amount and gets through.
  await page.request.post('/operator/faults', {
    data: { path: 'limits/update', user: uuid, kind: 'refuse' },
  });
  await press(page, 'Save');
  await see(page, "The limit couldn't be set");
  await press(page, 'Save');
  await expectScreen(page, 'MemberProfile');
  await press(page, 'Limits');
  await see(page, 'Today you can still spend 20.51 PLN.');

  await open(page, 'MemberProfile');
  // The premium plan doesn't fit into the 20.51 PLN left for today, so its payment has to end in
  // the alert.
  await activate(3, 'Plan premium');
  await press(page, 'I understand and pay', 'Confirm');
  await expect(page.getByRole('alert').filter({ hasText: /daily limit/i })).toBeVisible();

  await open(page, 'MemberProfile');
  await activate(1, 'Plan basic');
  await press(page, 'I understand and choose');
  await expect(page.getByRole('group', { name: 'Plan basic' })).toHaveAttribute('aria-current', 'true');
  await press(page, 'Go back');
  await expect(button(page, 'Plan basic')).toBeVisible();
  // In hundredths: 9.99 PLN for the medium plan. That it stands alone shows that neither the
  // refused premium plan nor the return to the basic one took any money.
  expect(await paid(page.request, uuid)).toEqual([999]);
});

test('an own category is added, renamed and deleted, and offered for an operation', async ({ page }) => {
  // Begins to listen before the login, since the request goes out in its course and would be
  // missed later. Its Authorization header signs the requests that the test sends by itself below.
  const signed = page.waitForRequest('**/available-resources/get');
  await enter(page, { balance: 100 });
  const link = (name: string) => page.getByRole('link', { name, exact: true });
  await press(page, 'Profile', 'Categories');
  for (const name of ['Chleb', 'Kawa']) {
    await page.getByRole('combobox', { name: 'Group' }).click();
    await press(page, 'Daily expenses');
    await field(page, 'Category').fill(name);
    await pressImpatiently(button(page, 'Add'));
    await expect(button(page, `Edit: ${name}`)).toBeVisible();
  }
  await press(page, 'Edit: Kawa');
  await link('Edit the name').click();
  await expect(field(page, 'Category')).toHaveValue('Kawa');
  // Chleb is already in this group, so the new name is objected to.
  await field(page, 'Category').fill('Chleb');
  await press(page, 'Save');
  await see(page, 'This group already has this category');
  await field(page, 'Category').fill('Herbata');
  // Only the next change is answered with 400. The first Save meets it, Ok closes the message, and
  // the second Save reaches the operator; the last press then opens Chleb, which is deleted next.
  await page.route('**/user/category/change', (route) => route.fulfill({ status: 400, json: {} }), {
    times: 1,
  });
  // What is refused is told, and stays to be sent again.
  await press(page, 'Save', 'Ok', 'Save', 'Edit: Chleb');
  await link('Delete').click();
  await press(page, 'Yes');
  await expect(page.getByRole('button', { name: /^Edit: / })).toHaveCount(1);
  await expect(button(page, 'Edit: Herbata')).toBeVisible();

  const headers = { Authorization: (await signed).headers().authorization };
  const ask = (path: string, data: object) =>
    page.request.post(`/laravel-wallet/api/wallet/user-operations/${path}`, { data, headers });
  // Buys the plan past the screens, just to have an operation to split, and then finds it by its
  // title.
  await ask('send-transfer-buying-plan', { planId: 2 });
  const [{ operationUuid }] = (await (await ask('search', { phrase: 'Plan medium' })).json()).data.data;
  await open(page, 'Home_PreviewOperation', { operationUuid });
  await press(page, 'Split');
  await page.getByRole('combobox', { name: 'Category' }).click();
  // The picker must follow both changes: the renamed category is offered under its new name, and
  // the deleted one is gone.
  await expect(button(page, 'Herbata')).toBeVisible();
  await expect(button(page, 'Chleb')).toBeHidden();
  await press(page, 'Herbata', 'Add');
  await expect(button(page, 'Delete: Herbata, 9.99 PLN')).toBeVisible();
});

test("legal assistance is asked for, and accepted on the operator's page", async ({ page, context }) => {
  const { number } = await enter(page);
  await open(page, 'HomeLegalAssistance');
  await press(page, 'Tutorial', 'Continue', 'I want to join');
  await expect(page.getByRole('heading', { name: 'Verification' })).toBeVisible();

  const operator = await context.newPage();
  await operator.goto('/operator/');
  // The button carries the user's number, so requests of other users on the same page are left
  // alone.
  const accept = operator.getByRole('button', { name: `Accept +48 ${spaced(number)}` });
  await accept.click();
  // The button goes away when the request is accepted; closing the page before that could cut it
  // off.
  await expect(accept).toBeHidden();
  await operator.close();

  await press(page, 'Go back');
  await open(page, 'HomeLegalAssistance');
  await see(page, 'You have legal protection');
});

test('settings last beyond the login, but for the hidden operations', async ({ page }) => {
  await enter(page);
  const row = (name: string) => page.getByRole('switch', { name });
  await press(page, 'Profile', 'Settings');
  await expect(row('Show the balance')).toBeChecked();
  await row('Show hidden operations').click();
  // Without the PIN the switch must not turn on. Counting the checked ones also works while the
  // row can't be found by its role, where not.toBeChecked would fail for want of an element.
  await expect(row('Show hidden operations').and(page.locator('[aria-checked=true]'))).toHaveCount(0);
  await page.getByLabel('Enter your PIN').fill('1234');
  await expect(row('Show hidden operations')).toBeChecked();
  await press(page, 'Theme: Light', 'Dark');
  // Listens before the switch is pressed, so that the answer can't slip by. The reload has to wait
  // for it, or it could break off the update and the setting would be lost.
  const saved = page.waitForResponse('**/configs/update');
  await row('Show the balance').click();
  await press(page, 'Go back');
  await saved;

  await page.reload();
  await page.getByRole('button', { name: 'Log in' }).click();
  await see(page, 'Enter your PIN');
  await typePin(page, '1234');
  // The user's settings arrive after the login; the switches are read only when they are in the
  // app's state.
  await expect
    .poll(() => inApp(page, (app) => app.screenProps().userNotificationSettings.cashback))
    .toBe(true);
  await press(page, 'Profile', 'Settings');
  await expect(button(page, 'Theme: Dark')).toBeVisible();
  await expect(row('Show the balance')).not.toBeChecked();
  await expect(row('Show hidden operations')).not.toBeChecked();
});
