/*
 * Runs the dispatcher of links and pushes against the real screen fields, with openAbove replaced,
 * so that a test reads off which screens were opened and in which order. Links are left by setting
 * fields, which wakes the dispatcher through its subscription; fake time is then moved past its
 * pause of two seconds. Each test starts logged in, with the app in front and a fresh dispatcher
 * that is ended afterwards.
 */
import { openAbove, useActiveRoute } from '#/app/services/navigation';
import { holdPayment } from '#/app/services/paying';
import { forgetUserFields, type ScreenProps, screenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { answerAll } from '#/test/answers';
import { makeDispatcher } from './useDispatch';

jest.mock('#/app/services/navigation', () => ({
  ...jest.requireActual('#/app/services/navigation'),
  openAbove: jest.fn(),
}));
jest.useFakeTimers();

const opened = () => jest.mocked(openAbove).mock.calls.map(([name]) => name);
const park = (fields: Partial<ScreenProps>) => screenProps().setState(fields);
const pass = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);

const chatAIConfig = { mode: 'prod', url: '', urlSSE: '', tokenSSE: '' };
let dispatcher: ReturnType<typeof makeDispatcher>;

beforeEach(() => {
  answerAll(500);
  jest.mocked(openAbove).mockClear();
  forgetUserFields();
  session.login();
  park({ appState: 'active', chatAIConfig });
  dispatcher = makeDispatcher();
});

afterEach(() => {
  dispatcher.end();
  session.logout();
});

test('what an address sets opens one at a time, the rest with each return to the home screen', async () => {
  park({ etollData: {}, cardsData: {}, loanData: {} });
  await pass(1_999);
  expect(opened()).toEqual([]);
  // A look elsewhere and back changes nothing.
  dispatcher.visit();
  // While an opening is under way visit doesn't free the dispatcher, so the cards still wait after
  // ten seconds.
  await pass(10_000);
  expect(opened()).toEqual(['HomeLoan']);
  dispatcher.visit();
  await pass(2_000);
  dispatcher.visit();
  await pass(2_000);
  expect(opened()).toEqual(['HomeLoan', 'HomeCard', 'HomeEtoll']);
});

test('another link opens wherever the user is', async () => {
  park({ loanData: {}, cardsData: {} });
  await pass(2_000);
  // A field that gets a new value frees the dispatcher without a visit; clearing cardsData takes
  // the waiting link out of the way.
  park({ cardsData: null, budgetData: {} });
  await pass(2_000);
  expect(opened()).toEqual(['HomeLoan', 'HomeBudget']);
});

test('after a logout nothing opens, and what comes just then is left for the next login', async () => {
  park({ loanData: {} });
  await pass(1_000);
  session.logout();
  // nextOpening gives nothing while nobody is logged in, so this field isn't cleared. The loan was
  // taken before the logout and is lost with the old dispatcher.
  park({ budgetData: {} });
  dispatcher.end();
  await pass(5_000);
  expect(opened()).toEqual([]);
  session.login();
  dispatcher = makeDispatcher();
  dispatcher.visit();
  await pass(2_000);
  expect(opened()).toEqual(['HomeBudget']);
});

test.each<[string, Partial<ScreenProps>, string]>([
  ['link', { budgetData: {} }, 'HomeBudget'],
  ['push', { notificationData: { notification: '{"id":1}' } }, 'Notification_Preview'],
])(
  'a %s leads nobody away from a payment, nor opens before they have seen that it is over',
  async (_, left, name) => {
    const confirmation = holdPayment();
    park(left);
    await pass(10_000);
    // Its outcome is shown by another screen.
    confirmation();
    await pass(500);
    // Half a second is shorter than the pause, so the link hasn't opened yet, and this second
    // payment must hold it back as well.
    const finishing = holdPayment();
    await pass(10_000);
    finishing();
    await pass(2_900);
    expect(opened()).toEqual([]);
    await pass(100);
    expect(opened()).toEqual([name]);
  },
);

test.each([
  ['what it has led to is paid: it is dropped', 'its own', 1],
  ['something else is paid: it waits', 'another', 2],
])('a link is tapped again while %s', async (_, key, times) => {
  // openAbove is replaced and changes no route, so the dispatcher remembers this key as the screen
  // that the link led to.
  useActiveRoute.setState({ key: 'its own' });
  park({ budgetData: {} });
  await pass(2_000);
  useActiveRoute.setState({ key });
  const leave = holdPayment();
  // Field and value make the same JSON text as before, so the active screen decides whether the
  // link is dropped or waits.
  park({ budgetData: {} });
  await pass(5_000);
  leave();
  await pass(5_000);
  expect(opened()).toHaveLength(times);
});

test.each<[string, Partial<ScreenProps>, string[]]>([
  ['waits for the configuration, and lets others pass', { chatAIConfig: undefined }, ['HomeLoan']],
  ['waits until the app is in front, and others wait along', { appState: 'background' }, []],
])('a push %s', async (_what, state, before) => {
  park({ ...state, notificationData: { notification: '{"id":1}' }, loanData: {} });
  await pass(2_000);
  expect(opened()).toEqual(before);
  park({ chatAIConfig, appState: 'active' });
  dispatcher.visit();
  await pass();
  expect(opened()).toEqual([...before, 'Notification_Preview']);
});

test('the members of a push open in turn, without those that are damaged', async () => {
  park({
    notificationData: {
      id: 'a/../b',
      action: 'users_loans',
      cashback: '{"uuid":"c1"}',
      kinguin: '{"product_id"',
      chatAI: { chat_id: '8' },
      notification: '{"id":1}',
    },
  });
  await pass();
  expect(opened()).toEqual(['CashbackDetail', 'Notification_Preview']);
  // The id is encoded, so its slashes can't lead to another path; the push is reported although
  // some of its members are damaged.
  expect(jest.mocked(fetch).mock.calls[0][0]).toMatch(/\/send-contents\/a%2F\.\.%2Fb\/show$/);
});

// Some fail in find, as a lone surrogate makes encodeURIComponent throw; others are never picked,
// such as the bill while twirloMainData is set.
test.each<[string, Partial<ScreenProps>]>([
  ['no amount', { twirloData: { operation_uuid: 'o1', amount_operation: '-5' } }],
  ['no bill', { twirloData: { amount_operation: '5' } }],
  [
    'the page of the tips',
    { twirloData: { operation_uuid: 'o1', amount_operation: '5' }, twirloMainData: {} },
  ],
  ['no game', { kinguinData: { product_name: 'Chess' } }],
  ['half a letter', { moneyBoxId: '\ud800' }],
  ['no assistant', { chatAIData: {}, chatAIDataID: null }],
  ['a ninth assistant', { chatAIData: {}, chatAIDataID: '9' }],
  ['gift cards', { entertainmentData: {} }],
])("a link with %s opens nothing and stands in nobody's way", async (_what, fields) => {
  park(fields);
  await pass(5_000);
  expect(opened()).toEqual([]);
  // twirloData is cleared too, or the bill would come before the loan once twirloMainData is null.
  park({ twirloData: null, twirloMainData: null, loanData: {} });
  await pass(2_000);
  expect(opened()).toEqual(['HomeLoan']);
});

test('a group of feeders opens when the operator has taken the user into it without a word', async () => {
  // Status 200 alone counts as joined, whatever the body.
  answerAll(200);
  park({ feedersData: { group_id: '7' } });
  await pass(2_000);
  expect(opened()).toEqual(['HomeAnimalFeeders']);
});
