/*
 * Logs a user in, out and in again, and checks both the app and the operator at each stage. A
 * request the app itself signed is kept and repeated, which shows whether its token still counts.
 */
import { expect, test } from '@playwright/test';
import { hold } from './answers';
import { open, shownScreen, skipTour } from './app';
import { expectHome, logIn, newAccount, typePin } from './login';

test('who logs out is out, at the operator too, and comes back with the PIN only', async ({ page }) => {
  await skipTour(page);
  const number = await newAccount(page.request);
  const signed = page.waitForRequest('**/available-resources/get');
  await logIn(page, number);
  const asked = await signed;
  // Sends the caught request once more with its own headers, so the status changes from 200 to 401
  // when the operator drops the token.
  const askAgain = async () => (await page.request.fetch(asked)).status();
  expect(await askAgain()).toBe(200);

  await page.getByRole('button', { name: 'Profile' }).click();
  // The page may be closed before anything is answered.
  await hold(page, '/fcmtoken/set-if-different');
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('textbox', { name: 'Enter your phone number' })).toBeVisible();
  await expect.poll(askAgain, 'the token').toBe(401);
  // A member screen asked for by name must not open either.
  await open(page, 'MemberProfile');
  expect(await shownScreen(page)).toBe('NonMemberPhone');

  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText(/Enter your PIN/)).toBeVisible();
  await typePin(page, '1234');
  await expectHome(page);
  expect(await shownScreen(page)).toBe('MemberHome');
});
