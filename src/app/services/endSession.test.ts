import { endSession } from './endSession';
import { dismissToasts, toast, useNotices } from './notices';
import { session } from './session';

afterEach(dismissToasts);

test.each([
  ['goes with the session', true, []],
  ['stays when nobody was logged in', false, ['Paid: Anna Nowak']],
])('a notice %s', (_, isLoggedIn, left) => {
  if (isLoggedIn) session.login();
  toast('Paid: Anna Nowak');
  endSession();
  expect(useNotices.getState().toasts.map(({ text }) => text)).toEqual(left);
});
