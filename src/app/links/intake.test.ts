/*
 * Tests how links and pushes reach the app's state across logins, logouts and spells in the
 * background. The platform modules are mocked, and their listeners are caught so that a test can
 * play a link or a push by hand. State and session are the real ones, so each test starts by
 * setting them anew.
 */
import { watchLinks } from '#/platform/outside/links';
import { PushNotifications } from '#/platform/outside/push';
import { answerAll } from '#/test/answers';
import { endSession } from '../services/endSession';
import { isInMemberArea, openAbove } from '../services/navigation';
import { holdPayment } from '../services/paying';
import { screenProps } from '../services/screenProps';
import { session } from '../services/session';
import { watchIntake } from './intake';

// Jest lifts these calls above the imports, so intake already gets the mocks when it loads.
jest.mock('#/platform/outside/links');
jest.mock('#/platform/outside/push');
jest.mock('../services/navigation', () => ({ openAbove: jest.fn(), isInMemberArea: jest.fn() }));

const setState = (partial: Partial<ReturnType<typeof screenProps>>) => screenProps().setState(partial);
let follow: (address: string) => void;
let open: (data: Record<string, any>) => void;

beforeEach(() => {
  answerAll(500);
  // Drops the calls of the test before, since later checks read the first call or expect none.
  jest.mocked(openAbove).mockClear();
  jest.mocked(isInMemberArea).mockReturnValue(true);
  // Keeps the handler that watchIntake hands over. Calling follow then acts as a link arriving.
  jest.mocked(watchLinks).mockImplementation((given) => {
    follow = given;
    return () => {};
  });
  jest.mocked(PushNotifications.onNotificationOpenedListener).mockImplementation((given) => {
    open = (data) => given({ data });
    return () => {};
  });
  setState({ appState: 'active', moneyBoxId: null, notificationData: null });
  session.login();
  // Must come after the mocks are set up, as it registers its handlers right away.
  watchIntake();
});

// The first link arrives while nobody is logged in, and a second logout leaves it alone. The next
// arrives in the background, so it is held back until the app is active, after endSession has done
// its clearing.
test('a link waits for the login, and for the logout that follows a long absence', () => {
  endSession();
  follow('zelvora://host/id-1');
  endSession();
  expect(screenProps().moneyBoxId).toBe('1');

  session.login();
  setState({ appState: 'background' });
  follow('zelvora://host/id-2');
  endSession();
  setState({ appState: 'active' });
  expect(screenProps().moneyBoxId).toBe('2');
});

test('what a link left in a session ends with it', () => {
  follow('zelvora://host/id-3');
  endSession();
  expect(screenProps().moneyBoxId).toBeNull();
});

const chat = { chat_id: 3 };
// Each row gives the push data, the state of the app, the route expected to open and the data
// expected to wait for the home screen. A damaged conversation, or an id such as 8/../1, does
// neither.
test.each([
  ['in front', { chatAI: JSON.stringify(chat) }, 'active', 'ChatAI_3', null],
  ['in the background', { chatAI: chat }, 'background', undefined, { chatAI: chat }],
  ['damaged', { chatAI: '{chat_id' }, 'active', undefined, null],
  ['of no assistant', { chatAI: { chat_id: '8/../1' } }, 'active', undefined, null],
  ['about something else', { cashback: '{}' }, 'active', undefined, { cashback: '{}' }],
] as const)('a push %s', (_where, data, appState, opened, parked) => {
  setState({ appState });
  open(data);
  // Undefined here means that openAbove was never called.
  expect(jest.mocked(openAbove).mock.calls[0]?.[0]).toBe(opened);
  // Lets go of what was waiting for the app to be active. For rows that were active already, it
  // changes nothing.
  setState({ appState: 'active' });
  expect(screenProps().notificationData).toEqual(parked);
});

// Each row breaks one condition for opening the chat at once. The app is active, so the data is
// parked without delay instead of being lost.
test.each([
  ['past the consents after a login', () => jest.mocked(isInMemberArea).mockReturnValue(false)],
  ['away from a payment', holdPayment],
])('a push leads nobody %s', (_where, begin) => {
  begin();
  open({ chatAI: chat });
  expect(openAbove).not.toHaveBeenCalled();
  expect(screenProps().notificationData).toEqual({ chatAI: chat });
});
