/*
 * Plays sequences of navigation requests on plain state objects, with no screen mounted, and
 * checks which screens are left open. A table of walks starts from the home screen; the state that
 * one step returns goes into the next, and the last one is drawn as a line of text to be compared.
 * Further tests send every route name of the tables through the same functions, then check object
 * identity, changes by key and the prefixes of shared names.
 */
import {
  activePath,
  go,
  initialState,
  leave,
  popToTop,
  ROOT,
  reset,
  type State,
  setParams,
  topIndex,
} from './go';
import { prefixed, routePrefix } from './names';
import { type NavigatorName, type Params, rowOf, tables } from './tables';

/** The open screens of what is shown: "MemberMenu HomeParking(Parking ParkingVat)". */
function draw(state: State, navigator: NavigatorName = ROOT): string {
  // Only a stack has screens lying under its top one. Of tabs or a switch just the chosen route is
  // drawn, so whatever other tabs still hold doesn't appear in the text.
  const { kind } = tables[navigator];
  const shown = kind === 'stack' ? state.routes : [state.routes[topIndex(state)]];
  return shown
    .map(({ name, state: inner }) => {
      // Whether a route is a screen or mounts a navigator stands in the table, not in the entry.
      const { child } = rowOf(navigator, name);
      if (!child) return name;
      // A mount that hasn't been shown may lack a state; it is drawn with the one it would start
      // with.
      const content = draw(inner ?? initialState(child), child);
      // Names of mounts appear only inside a stack. The tabs and the stack of a tab add none, so a
      // parking screen opened from the menu reads "MemberMenu HomeParking(Parking)", without the
      // tab's own name.
      return kind === 'stack' ? `${name}(${content})` : content;
    })
    .join(' ');
}

/**
 * The innermost open screen. Its key is what `leave` and the other changes by key need.
 */
const top = (state: State) => activePath(state).at(-1)!.entry;

/**
 * A text alone is an event, a tuple is an ordinary request and `above` is a request that keeps
 * what is already open.
 */
type Step =
  'back' | 'logout' | 'login' | [name: string, params?: Params] | { above: string; params?: Params };

/** Walks from the home screen. A step that leads nowhere changes nothing. */
function walk(steps: Step[]): State {
  // Logging in or out changes only this flag. The state stays as it is until the next request is
  // made with the new value, which is why the walks with a logout name a screen right after it.
  let isLoggedIn = true;
  let state = go(ROOT, initialState(ROOT), 'MemberHome', undefined, true)!;
  for (const step of steps) {
    // The texts have to be dealt with first: `in` throws on a string. On a tuple it is false, so
    // tuples reach the last branch.
    if (step === 'logout') isLoggedIn = false;
    else if (step === 'login') isLoggedIn = true;
    else if (step === 'back') state = leave(state, top(state).key) ?? state;
    else if ('above' in step) state = go(ROOT, state, step.above, step.params, isLoggedIn, true) ?? state;
    else state = go(ROOT, state, step[0], step[1], isLoggedIn) ?? state;
  }
  return state;
}

/**
 * One function for steps and expectations alike, since `toEqual` compares functions by reference.
 */
const sendData = () => {};
const game = { productId: 5, screenTitle: 'Chess' };

/**
 * Each row is the test's name, the steps, the expected drawing and, where they matter, the exact
 * parameters of the innermost screen. In the second top-up, 70 differs from the 50 before, so the
 * mount starts afresh and `routeBack` must be gone; had the parameters been merged, it would still
 * be there and the comparison would fail.
 */
const walks: [why: string, steps: Step[], open: string, params?: Params][] = [
  [
    'a detail from home opens above its list',
    [['GamesAndSoftwareDetail', game]],
    'MemberMenu HomeGamesAndSoftware(GamesAndSoftware GamesAndSoftwareDetail)',
    game,
  ],
  [
    'back leads to the list',
    [['GamesAndSoftwareDetail', game], 'back'],
    'MemberMenu HomeGamesAndSoftware(GamesAndSoftware)',
  ],
  [
    'back from a first screen closes its stack',
    [['HomeParking'], ['ParkingVat'], 'back', 'back'],
    'MemberMenu',
  ],
  ['a tab has nothing below its first screen', [['MemberMenu'], 'back'], 'MemberMenu'],
  [
    'a document of a transfer opens in the same tab',
    [
      ['PreviewOperation', { operationUuid: 'a' }],
      ['DocumentView', { id: 1 }],
    ],
    'AllTransfer PreviewOperation AnyTransfer_Documents(EmailsInbox DocumentView)',
    { id: 1 },
  ],
  [
    'a name of the open stack wins over the same service in another tab',
    [['Home_Parking'], ['ParkingVat']],
    'MemberHome Home_Parking(Parking ParkingVat)',
  ],
  [
    'the banner returns home with its order',
    [
      ['HomeInsurance'],
      ['InsurancePolicyDetail', { data: { id: 1 } }],
      ['MemberHome', { shouldVerify: true }],
    ],
    'MemberHome',
    { shouldVerify: true },
  ],
  ['the menu closes what is above it', [['HomeEtoll'], ['EtollVehicle'], ['MemberMenu']], 'MemberMenu'],
  [
    'tabs keep their screens',
    [['HomeEtoll'], ['MemberHome'], ['MenuStackNavigator']],
    'MemberMenu HomeEtoll(AllEtoll)',
  ],
  [
    'a logout leaves nothing of the member area',
    [['HomeEtoll'], 'logout', ['NonMemberPhone']],
    'NonMemberPhone',
  ],
  [
    'the next login starts at home',
    [['HomeEtoll'], 'logout', ['NonMemberPhone'], 'login', ['MemberHome']],
    'MemberHome',
  ],
  [
    'a login is built below the choice of a region',
    ['logout', ['NonMemberRegion', { isLogin: true }]],
    'NonMemberPhone NonMemberRegion',
    { isLogin: true },
  ],
  [
    'a lost connection shows from anywhere',
    [['HomeEtoll'], ['Errors', { errorType: 'noConnection' }]],
    'Errors',
  ],
  [
    'the next failure page has nothing of the one before',
    [
      ['Errors', { errorType: 'token', buttonLabel: 'x' }],
      ['Errors', { errorType: 'noConnection' }],
    ],
    'Errors',
    { errorType: 'noConnection' },
  ],
  [
    'a second top-up has its own price and way back',
    [
      ['Home_AccountTopUp', { amount: 50, routeBack: 'GamesAndSoftwareDetail' }],
      ['MemberMenu'],
      ['Home_AccountTopUp', { amount: 70 }],
    ],
    'MemberHome Home_AccountTopUp(AccountTopUp)',
    { amount: 70 },
  ],
  [
    'after a top-up the game is still there',
    [
      ['GamesAndSoftwareDetail', game],
      ['Home_AccountTopUp', { amount: 50 }],
      ['GamesAndSoftwareDetail', {}],
    ],
    'MemberMenu HomeGamesAndSoftware(GamesAndSoftware GamesAndSoftwareDetail)',
    game,
  ],
  [
    'another moneybox has nothing of the one before',
    [
      ['FundraisingDetail', { fundraisingData: { id: 1 }, justCreated: true }],
      ['FundraisingMessages', { id: 1 }],
      ['FundraisingDetail', { fundraisingData: { id: 2 } }],
    ],
    'MemberMenu HomeFundraising(AllFundraising FundraisingDetail)',
    { fundraisingData: { id: 2 } },
  ],
  [
    'the same moneybox with newer data stays',
    [
      ['FundraisingDetail', { fundraisingData: { id: 1, raised: 0 }, justCreated: true }],
      ['FundraisingDetail', { fundraisingData: { id: 1, raised: 9 } }],
    ],
    'MemberMenu HomeFundraising(AllFundraising FundraisingDetail)',
    { fundraisingData: { id: 1, raised: 9 }, justCreated: true },
  ],
  [
    'another transfer has nothing of the one before',
    [
      ['TransferConfirmation', { amountOperation: 5, title: 'Rent', sendData }],
      ['TransferConfirmation', { amountOperation: 7, sendData }],
    ],
    'AllTransfer TransferConfirmation',
    { amountOperation: 7, sendData },
  ],
  [
    'the tab bar returns to a confirmation as it was',
    [
      ['TransferConfirmation', { amountOperation: 5, sendData }],
      ['MemberHome'],
      ['TransferConfirmation', { isPresent: true }],
    ],
    'AllTransfer TransferConfirmation',
    { amountOperation: 5, sendData, isPresent: true },
  ],
  [
    'an assistant knows who it is',
    [['ChatAI_3', { chatDeepLinkToken: 'x' }]],
    'MemberHome ChatAI_3',
    { chatId: 3, title: 'chat_ai_3_header', chatDeepLinkToken: 'x' },
  ],
  [
    'a push about another conversation has nothing of the link before',
    [
      ['ChatAI_3', { chatId: '3', chatDeepLinkToken: 'x' }],
      ['ChatAI_3', { chatId: 3, chatNotificationData: { chat_id: 3 } }],
    ],
    'MemberHome ChatAI_3',
    { chatId: 3, title: 'chat_ai_3_header', chatNotificationData: { chat_id: 3 } },
  ],
  [
    'a link to the loans leaves an application open',
    [['HomeLoan'], ['AasaNewLoanFormStep2'], { above: 'HomeLoan' }],
    'MemberMenu AasaNewLoanFormStep2 HomeLoan',
  ],
  [
    'a link to another game leaves the one before open',
    [['GamesAndSoftwareDetail', game], { above: 'GamesAndSoftwareDetail', params: { productId: 6 } }],
    'MemberMenu HomeGamesAndSoftware(GamesAndSoftware GamesAndSoftwareDetail GamesAndSoftwareDetail)',
    { productId: 6 },
  ],
  [
    'a link to a tab shows it as it was left',
    [['CashbackDetail', { uuid: 'a' }], ['MemberHome'], { above: 'AllCashback' }],
    'AllCashback CashbackDetail',
  ],
  ['an unknown name changes nothing', [['Nowhere']], 'MemberHome'],
];

for (const [why, steps, open, params] of walks) {
  test(why, () => {
    const state = walk(steps);
    expect(draw(state)).toBe(open);
    // Rows without parameters are checked by their drawing alone.
    if (params) expect(top(state).params).toEqual(params);
  });
}

/**
 * A name that stands in several navigators is listed once for each. The navigator isn't used for
 * the request; it shows in a failure which table the name came from.
 */
const names = (Object.keys(tables) as NavigatorName[]).flatMap((navigator) =>
  Object.keys(tables[navigator].routes).map((name) => ({ navigator, name })),
);

test('every name leads from home to its own screen', () => {
  const lost = names.filter(({ name }) => {
    // A name that can't be reached leaves the walk at home, so it is missing from the path and
    // counts as lost.
    const path = activePath(walk([[name]]));
    // The whole path is searched, not just its end, because the name of a mount leads on to the
    // first screen within it.
    return !path.some(({ entry }) => entry.name === name);
  });
  expect(lost).toEqual([]);
});

test('without a login no name leads into the member area, from wherever it is asked for', () => {
  // Two starting points: the login screen, and a member area that is still open although the login
  // has gone.
  const login = go(ROOT, initialState(ROOT), 'NonMemberPhone', undefined, false)!;
  const leftOpen = walk([['HomeEtoll']]);
  const entered = names.filter(({ name }) =>
    [login, leftOpen].some((from) => {
      // Nothing is returned for a name that only the member area knows, and that counts as not
      // entered.
      const state = go(ROOT, from, name, undefined, false);
      return state && activePath(state)[0].entry.name === 'Member';
    }),
  );
  expect(entered).toEqual([]);
});

test('what is not concerned keeps its identity, so that its screens are not drawn anew', () => {
  const before = walk([['HomeEtoll'], ['MemberHome']]);
  const after = go(ROOT, before, 'UserSecurity', undefined, true)!;
  // The first route of the root is the member area here, and its state holds the tabs.
  const tabsOf = (state: State) => state.routes[0].state!.routes;
  const at = (state: State, name: string) => tabsOf(state).find((entry) => entry.name === name)!;
  // `toBe` compares references: a copy with equal content would fail.
  expect(at(after, 'MenuStackNavigator')).toBe(at(before, 'MenuStackNavigator'));
  // The home tab itself has to be a new object, as a screen was added to it. The one underneath
  // must still be the same.
  expect(at(after, 'HomeStackNavigator').state!.routes[0]).toBe(top(before));
});

test('a screen changes its own stack, wherever the user is meanwhile; a closed one changes nothing', () => {
  const list = walk([['LoanByLinkAddLink']]);
  const { key } = top(list);
  const elsewhere = go(ROOT, list, 'MemberHome', undefined, true)!;
  // The key is looked for in the whole tree, so the stack in the menu tab is rebuilt while the
  // home tab stays in front.
  const rebuilt = reset(elsewhere, key, [{ name: 'LoanByLink' }, { name: 'LoanByLinkLinks' }])!;
  expect(draw(rebuilt)).toBe('MemberHome');
  expect(draw(go(ROOT, rebuilt, 'MenuStackNavigator', undefined, true)!)).toBe(
    'MemberMenu HomeLoanByLink(LoanByLink LoanByLinkLinks)',
  );
  // The reset opened its screens under new keys, so the old key no longer leads to anything, and
  // both calls return nothing instead of an unchanged state.
  expect(setParams(rebuilt, key, { isEdit: true })).toBeUndefined();
  expect(leave(rebuilt, key)).toBeUndefined();
});

test('a form that was paid closes with what has led to it, and what a link has opened above it stays', () => {
  const paid = walk([['GamesAndSoftwareDetail', game], ['GamesAndSoftwareTransferConfirmation']]);
  // Product 6 is another record than 5, so it gets a new entry on top: list, game 5, confirmation,
  // game 6.
  const above = go(ROOT, paid, 'GamesAndSoftwareDetail', { productId: 6 }, true, true)!;
  // The confirmation stands at index 2. Index 0 and what is above 2 remain, which leaves the list
  // and game 6.
  const left = popToTop(above, top(paid).key)!;
  expect(draw(left)).toBe('MemberMenu HomeGamesAndSoftware(GamesAndSoftware GamesAndSoftwareDetail)');
  expect(top(left).params).toEqual({ productId: 6 });
});

test('shared screens stay in the stack where a flow began', () => {
  // An underscore at the very start makes no prefix, since the text before it would be empty.
  expect(['Home_AnyTransfer', 'AnyTransfer', '_odd'].map(routePrefix)).toEqual(['Home_', '', '']);
  expect(prefixed('Recent_', 'TransferConfirmation')).toBe('Recent_TransferConfirmation');
  expect(prefixed('', 'TransferConfirmation')).toBe('TransferConfirmation');
  // No table has a copy under this prefix, so the plain name is the next candidate and is taken.
  expect(prefixed('Operation_', 'TransferConfirmation')).toBe('TransferConfirmation');
});
