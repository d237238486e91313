import { endSession } from './endSession';
import { dismissToasts, toast, useNotices } from './notices';
import { holdPayment, isPaying } from './paying';
import { session } from './session';

afterEach(dismissToasts);

test('a payment that a logout has interrupted keeps no link from the next user, nor lets one into theirs', () => {
  jest.useFakeTimers();
  session.login();
  const release = holdPayment();
  endSession();
  session.login();
  expect(isPaying()).toBe(false);
  holdPayment();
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
