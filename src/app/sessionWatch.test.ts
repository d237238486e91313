/*
 * Drives watchSession by hand: the mocked app state and network watchers hand their callbacks to
 * the tests, which play leaving, returning and losing the network, while fake timers move the
 * clock. The watch starts anew before each test and ends after it. What counts as the result is
 * whether the session is still open, where navigate was sent and which requests went out.
 */
import { watchAppState } from '#/platform/device/appState';
import { watchNetwork } from '#/platform/outside/network';
import { answerAll } from '#/test/answers';
import { activity } from './services/activity';
import { DataSource } from './services/dataSource';
import { navigate } from './services/navigation';
import { useNotices } from './services/notices';
import { holdPayment } from './services/paying';
import { screenProps } from './services/screenProps';
import { session } from './services/session';
import { watchSession } from './sessionWatch';

// Jest lifts these mocks above the imports, so sessionWatch already gets them when it loads.
jest.mock('#/platform/device/appState');
jest.mock('#/platform/outside/network');
// Touches are played through activity.report instead, so this watcher only has to return something
// that can be called at the end.
jest.mock('#/platform/input/userActivity', () => ({ watchUserActivity: () => () => {} }));
jest.mock('./services/navigation', () => ({
  ...jest.requireActual('./services/navigation'),
  navigate: jest.fn(),
}));

const MINUTE = 60_000;
let follow: (state: 'active' | 'inactive' | 'background') => void;
let tell: (isConnected: boolean) => void;
let end: () => void;
const asked = () => (fetch as jest.Mock).mock.calls.map(([url]) => url.split('/api')[1]);

/**
 * The mode is set before login(), because restartIdleTimer reads it when it starts the timers and
 * not later.
 */
function logIn(loginMode: 'sms' | 'social') {
  session.setUuid('anna');
  session.setToken('secret');
  screenProps().setState({ loginMode, accountNumber: '61', status: 'verified' });
  session.login();
}

// Fake timers and both watcher mocks must be in place before watchSession(), which starts its
// interval and hands over its callbacks at once.
beforeEach(() => {
  jest.useFakeTimers();
  answerAll(500);
  jest.mocked(navigate).mockClear();
  jest.mocked(watchAppState).mockImplementation((given) => {
    follow = given;
    return () => {};
  });
  jest.mocked(watchNetwork).mockImplementation((given) => {
    tell = given;
    return () => {};
  });
  end = watchSession();
});

afterEach(() => {
  end();
  session.logout();
  jest.useRealTimers();
});

/**
 * Each call reports a touch first, which starts the idle time anew, so the spans within one test
 * don't add up.
 */
function idle(ms: number) {
  activity.report();
  jest.advanceTimersByTime(ms);
  return session.isLoggedIn();
}

test('a phone user is warned, then logged out after five idle minutes', () => {
  logIn('sms');
  // 4.5 minutes are 270,000 ms, just the limit of 300,000 less the warning time of 30,000: the
  // toast is there, the logout isn't.
  expect(idle(4.5 * MINUTE)).toBe(true);
  expect(useNotices.getState().toasts).toHaveLength(1);
  expect(idle(5 * MINUTE - 1)).toBe(true);
  expect(idle(5 * MINUTE)).toBe(false);
  expect(navigate).toHaveBeenCalledWith('NonMemberPhone');
  // Nothing of this user is left for the next one.
  expect(screenProps()).toMatchObject({ accountNumber: '', status: '', user_plan: '' });
});

test('a social user has half an hour', () => {
  logIn('social');
  expect(idle(29 * MINUTE)).toBe(true);
  expect(idle(30 * MINUTE)).toBe(false);
  expect(navigate).toHaveBeenCalledWith('NonMemberSocial');
});

test('the time for idling follows the mode of this login, also when nothing is touched after it', () => {
  screenProps().setState({ loginMode: 'social' });
  // Nobody is logged in yet, so this touch starts no idle timer, and the minute after it doesn't
  // count against the login.
  activity.report();
  jest.advanceTimersByTime(MINUTE);
  logIn('sms');
  jest.advanceTimersByTime(5 * MINUTE - 1);
  expect(session.isLoggedIn()).toBe(true);
  jest.advanceTimersByTime(1);
  expect(session.isLoggedIn()).toBe(false);
});

// Below 10,000 ms comeBack returns before it asks for anything; from there on it makes five calls
// for news. The logout needs more than 300,000 ms, so exactly 300,000 still keeps the session.
test.each([
  [9_999, 0, true],
  [10_000, 5, true],
  [300_000, 5, true],
  // The logout itself is told to the operator.
  [300_001, 6, false],
])('an absence of %p ms asks for news %p times; still logged in: %p', (absence, requests, isLoggedIn) => {
  logIn('sms');
  // Leaving stops the idle timer, so even 300,000 ms away don't end the session by idling.
  follow('inactive');
  jest.advanceTimersByTime(absence - 5);
  // The second sign of leaving does not start the absence anew.
  follow('background');
  jest.advanceTimersByTime(5);
  follow('active');
  expect(asked()).toHaveLength(requests);
  expect(session.isLoggedIn()).toBe(isLoggedIn);
});

test('a clock that was set back shortens no absence', () => {
  logIn('sms');
  follow('background');
  // The absence comes out as -3,600,000 ms, which comeBack takes as endless and so as too long.
  jest.setSystemTime(Date.now() - 60 * MINUTE);
  follow('active');
  expect(session.isLoggedIn()).toBe(false);
});

test('a refused token ends the session and says so; within a login its own steps do', async () => {
  answerAll(401, '{}');
  const onStatus401 = jest.fn();
  const ask = () => DataSource.use('cmApi').read('/news', {}, { onStatus401 });
  // A token without login() is the state in the middle of a login: beRefused does nothing then,
  // and the caller's own handler gets the 401.
  session.setUuid('anna');
  session.setToken('secret');
  await ask();
  expect(onStatus401).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();

  logIn('sms');
  // Two requests refused together must lead to one error page only; beRefused returns early once
  // the session has ended.
  expect(await Promise.all([ask(), ask()])).toEqual([undefined, undefined]);
  expect(onStatus401).toHaveBeenCalledTimes(1);
  expect(jest.mocked(navigate).mock.calls).toEqual([['Errors', { errorType: 'token' }]]);
  expect(session.isLoggedIn()).toBe(false);
});

test('a gap in the network, or one behind the user, ends nothing', () => {
  tell(false);
  // 300 ms are less than the 3,000 that a loss must last, and the return of the network cancels
  // the waiting report.
  jest.advanceTimersByTime(300);
  tell(true);
  jest.advanceTimersByTime(MINUTE);
  // In the background judgeConnection starts no timer, but the loss is remembered and judged again
  // when the app becomes active.
  follow('background');
  tell(false);
  jest.advanceTimersByTime(MINUTE);
  expect(navigate).not.toHaveBeenCalled();
  // Back again, and still without a network.
  follow('active');
  jest.advanceTimersByTime(3_000);
  expect(navigate).toHaveBeenCalledWith('Errors', { errorType: 'noConnection' });
});

test('a lost network leads to the page that says so, but never away from a payment', () => {
  const report = (isConnected: boolean) => {
    tell(isConnected);
    jest.advanceTimersByTime(3_000);
  };
  report(false);
  expect(navigate).toHaveBeenLastCalledWith('Errors', { errorType: 'noConnection' });
  jest.mocked(navigate).mockClear();
  report(true);
  // While the payment is held the loss is not shown, yet it isn't forgotten: the page follows
  // within a second of the release.
  const release = holdPayment();
  report(false);
  expect(navigate).not.toHaveBeenCalled();
  release();
  jest.advanceTimersByTime(1_000);
  expect(navigate).toHaveBeenCalledTimes(1);
});

test.each([
  ['the next touch', () => activity.report()],
  ['a look at the clock', () => jest.advanceTimersByTime(10_000)],
])('a laptop that slept with the page open, its timers halted, is logged out by %s', (_, wake) => {
  logIn('sms');
  // Moves the clock but runs no timer, as sleep does. The logout timer is still pending, so only
  // the comparison with idleAt can find the 60 minutes.
  jest.setSystemTime(Date.now() + 60 * MINUTE);
  wake();
  expect(session.isLoggedIn()).toBe(false);
  // Whoever logs in then has the full time.
  logIn('sms');
  expect(session.isLoggedIn()).toBe(true);
});
