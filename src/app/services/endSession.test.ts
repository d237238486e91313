/*
 * Covers what a logout leaves behind and what it sends. The first two tests look at state that
 * outlives a screen, the hold of a payment and the notices on show; the last one records requests
 * to see when the operator hears of the logout. Fake timers stand in for the waiting, so each test
 * that uses them restores the real ones.
 */
import { PushNotifications } from '#/platform/outside/push';
import { endSession } from './endSession';
import { leaveWallet } from './navigation';
import { dismissToasts, toast, useNotices } from './notices';
import { holdPayment, isPaying } from './paying';
import { session } from './session';
import { basic } from './signing';

afterEach(dismissToasts);

test('a payment that a logout has interrupted keeps no link from the next user, nor lets one into theirs', () => {
  jest.useFakeTimers();
  session.login();
  const release = holdPayment();
  endSession();
  session.login();
  expect(isPaying()).toBe(false);
  holdPayment();
  // This belongs to the first session's payment: coming late, it must not free the hold taken
  // after the second login.
  release();
  jest.runAllTimers();
  expect(isPaying()).toBe(true);
  jest.useRealTimers();
});

test.each([
  ['goes with the session', true, []],
  ['stays when nobody was logged in', false, ['Paid: Anna Nowak']],
])('a notice %s', (_, isLoggedIn, left) => {
  if (isLoggedIn) session.login();
  toast('Paid: Anna Nowak');
  endSession();
  expect(useNotices.getState().toasts.map(({ text }) => text)).toEqual(left);
});

test.each([
  ['at once in a browser, which may be closed', false, false, 0],
  ['when a phone gets no more pushes', true, true, 0],
  ['a second later, when nobody says so', true, false, 1_000],
])('the operator hears of a logout %s', async (_, canArrive, isAnswered, after) => {
  jest.useFakeTimers();
  jest.replaceProperty(PushNotifications, 'canArrive', canArrive);
  const sent: string[] = [];
  // Unanswered requests never settle, so only the passing of time can let the logout follow.
  global.fetch = jest.fn((url: string, { headers, body = '' }) => {
    const isSigned = headers.Authorization === basic('anna', 'secret');
    sent.push(`${isSigned} ${url.split('/').at(-1)} ${body}`);
    return isAnswered ? Promise.resolve({ status: 200, text: async () => '{}' }) : new Promise(() => {});
  }) as never;
  session.setUuid('anna');
  session.setToken('secret');
  session.login();
  leaveWallet();
  // A copy, because `sent` goes on growing while the timers run.
  const atOnce = [...sent];
  await jest.advanceTimersByTimeAsync(after);
  const logout = 'true logout ';
  const lastWord = 'true set-if-different {"fcmToken":""}';
  expect([atOnce, sent]).toEqual(canArrive ? [[lastWord], [lastWord, logout]] : [[logout], [logout]]);
  jest.useRealTimers();
});
