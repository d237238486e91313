/*
 * Covers what stands between a user and their wallet: consents they give or withdraw, a blocked
 * account and a changed phone number. Every test makes its own account through the operator and
 * then goes through the app's screens. Failed, late or refused answers are staged with routes that
 * act once, so that the next try reaches the server. For recovery, a second tab plays the phone or
 * mailbox by opening the operator's page and following the link there, after which the first tab
 * logs in with a code and a new PIN.
 */
import { expect, type Page, test } from '@playwright/test';
import { balance, inApp, open } from './app';
import {
  codeFor,
  enterNumber,
  expectHome,
  keyInPin,
  logIn,
  newAccount,
  newNumber,
  spaced,
  typeCode,
  typePin,
} from './login';

/**
 * A string matches any part of a name, whatever its case, and the click fails if more than one
 * button fits.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();
const consent = (page: Page, name: RegExp) => page.getByRole('checkbox', { name });

const TERMS = /Application Terms/;
const PROFILING = /including profiling/;
const PARTNERS = /business partners for their marketing/;

/** The texts come anew, and what is ticked stays ticked. */
async function expectTranslated(page: Page) {
  // The language goes in as an argument, since the function runs inside the page and can't see
  // this test's variables. English comes last, because the rest of the test looks for English
  // words.
  const choose = (code: string) => inApp(page, ({ chooseLanguage }, to) => chooseLanguage(to), code);
  await choose('pl');
  await expect(consent(page, /Regulaminem aplikacji/)).toBeChecked();
  await choose('en');
  await expect(consent(page, TERMS)).toBeChecked();
}

test('a member changes their mind about consents, but keeps the required ones', async ({ page }) => {
  await logIn(page, await newAccount(page.request));
  // The first load fails once, so the screen has to offer a retry before any box can be ticked.
  await page.route('**/check-agreement', (route) => route.abort(), { times: 1 });
  await open(page, 'AgreementsGeneral');
  await press(page, 'Try again');
  await consent(page, PROFILING).check();
  // Taking back a required consent disables Save, while the optional ones can be changed freely.
  await consent(page, TERMS).uncheck();
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await consent(page, TERMS).check();

  // Late on its way: nothing is closed, and what is chosen meanwhile holds.
  let arrive = () => Promise.resolve<unknown>(undefined);
  await page.route(
    '**/set-agreement',
    (route) => {
      // The request is kept with its body and sent later from outside the page, which for now sees
      // only a failure.
      arrive = () => page.request.fetch(route.request());
      return route.abort();
    },
    { times: 1 },
  );
  await press(page, 'Save');
  await press(page, 'Ok');
  // The second choice is the reverse of the first for profiling, so it will show which of the two
  // requests the server holds on to.
  await consent(page, PROFILING).uncheck();
  await consent(page, PARTNERS).check();
  await press(page, 'Save');
  await expect(page.getByText('Your changes have been saved')).toBeVisible();
  await expectHome(page);
  // The older request arrives after the newer one has been saved. It must not bring profiling back
  // or take the partners' consent away.
  await arrive();

  await open(page, 'AgreementsGeneral');
  await expect(consent(page, PARTNERS)).toBeChecked();
  await expect(consent(page, PROFILING)).not.toBeChecked();
  await expectTranslated(page);
});

test('who lacks a required consent gives it between the login and the wallet', async ({ page }) => {
  const number = await newAccount(page.request, { agreements: {} });
  await enterNumber(page, number);
  await expect(page.getByText(/Enter your PIN/)).toBeVisible();
  await typePin(page, '1234');
  await expect(page.getByText("We've updated the consents")).toBeVisible();
  // Going back from the consents leads to the phone number and not into the wallet. The second
  // login asks for the PIN only.
  await page.goBack();
  await expect(page.getByRole('textbox', { name: 'Enter your phone number' })).toBeVisible();

  await press(page, 'Log in');
  await typePin(page, '1234');
  // A press on the words ticks the box, one on a link in them only opens its page.
  const document = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Cashback Terms' }).click();
  await expect((await document).getByRole('heading', { name: 'Cashback Terms' })).toBeVisible();
  await expect(consent(page, TERMS)).not.toBeChecked();
  // The corner of the text is pressed, to hit plain words and not one of the links among them.
  await page.getByText('I have read and accepted').click({ position: { x: 5, y: 5 } });
  await expectTranslated(page);
  // A server that answers and hasn't kept them lets nobody in.
  await page.route('**/set-agreement', (route) => route.fulfill({ status: 500 }), { times: 1 });
  await press(page, 'Save');
  await press(page, 'Ok');
  await expect(page.getByText("We've updated the consents")).toBeVisible();
  // The failing route was used up by the first Save, so this one reaches the server and opens the
  // wallet.
  await press(page, 'Save');
  await expectHome(page);
});

test('the owner of a blocked account opens the link, sets a new PIN and has their money', async ({
  page,
  context,
}) => {
  const number = await newAccount(page.request, { status: 'blocked', balance: 123.45 });
  await enterNumber(page, number);
  await press(page, 'Go back');
  await open(page, 'NonMemberAccountRecover', { mobilePhone: number });
  await press(page, /Account blocked/);
  // Waiting begins before the press, or the request could be gone before anyone looks for it.
  const asked = page.waitForRequest('**/users/recover');
  await press(page, 'Send');
  // The operator knows the phone by it.
  expect((await asked).postDataJSON().deviceToken).toMatch(/\w/);
  await expect(page.getByText("We've sent you an SMS")).toBeVisible();

  const messages = await context.newPage();
  await messages.goto('/operator/');
  // The card is found by the number as the operator's page writes it, in groups. Several messages
  // may carry a link, so the first is taken.
  await messages
    .locator('.card', { hasText: spaced(number) })
    .getByRole('link', { name: /recover/ })
    .first()
    .click();
  await press(messages, "Yes, it's me");
  await expect(messages.getByRole('heading', { name: "It's you" })).toBeVisible();
  await messages.close();

  // Two different screens have a button of this name, one after the other. The code sent to the
  // phone is asked for only after the second.
  await press(page, 'Log in');
  await press(page, 'Log in');
  await typeCode(page, number);
  await press(page, 'Continue');
  await expect(page.getByText('Set your PIN')).toBeVisible();
  await keyInPin(page, '25522552');
  await expectHome(page);
  // The balance is asked for explicitly, and then polled, as the answer takes a while to reach the
  // app's state.
  await inApp(page, ({ screenProps }) => screenProps().getAvailableResources());
  await expect.poll(() => balance(page)).toBe('123.45');
});

test('who has a new number moves their wallet there, and logs in with it', async ({ page, context }) => {
  // A second new number serves only to make the email unique, so that its card can't be mistaken
  // for that of another run.
  const [next, email] = [newNumber(), `${newNumber()}@example.com`];
  const number = await newAccount(page.request, { email, balance: 123.45 });
  await enterNumber(page, number);
  await page.getByRole('link', { name: 'Forgotten your PIN?' }).click();
  await press(page, /Changed your number/);
  await page.getByRole('textbox', { name: 'Enter your new phone number' }).fill(next);
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await press(page, 'Send');
  await expect(page.getByText("We've sent you an email")).toBeVisible();

  const mail = await context.newPage();
  await mail.goto('/operator/');
  await mail
    .locator('.card', { hasText: email })
    .getByRole('link', { name: /recover/ })
    .click();
  await expect(mail.getByRole('heading', { name: spaced(next) })).toBeVisible();
  await press(mail, 'Send the code');
  // The code goes to the new number, so whoever moves the account must have both the mailbox and
  // the new phone.
  await mail.getByRole('textbox').fill(await codeFor(page.request, next));
  await press(mail, 'Move my account');
  await expect(mail.getByText(spaced(next))).toBeVisible();
  await mail.close();

  await press(page, 'Log in');
  await press(page, 'Log in');
  // From here on only the new number is used, and the old balance under it shows that the wallet
  // itself has moved.
  await typeCode(page, next);
  await press(page, 'Continue');
  await keyInPin(page, '25522552');
  await expectHome(page);
  await expect.poll(() => balance(page)).toBe('123.45');
});
