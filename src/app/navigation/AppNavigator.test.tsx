import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { BackHandler, Text } from 'react-native';
import { endSession } from '#/app/services/endSession';
import { formOf } from '#/app/services/forms';
import {
  activeRoute,
  back,
  navigate,
  type Params,
  type RouteName,
  useFocus,
  useNavigation,
} from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { AppNavigator } from './AppNavigator';

/**
 * The name has to begin with "mock": Jest lifts jest.mock above the imports and lets its factory
 * refer only to outside variables named so.
 */
const mockLog: string[] = [];

/** Writes down what happens to it. */
function MockScreen(params: object) {
  const name = useNavigation().state.routeName;
  useEffect(() => {
    mockLog.push(`${name} opens`);
    return () => void mockLog.push(`${name} closes`);
  }, [name]);
  // Focus is logged apart from mounting, because a covered screen stays mounted: it is left
  // without being closed.
  useFocus(() => {
    mockLog.push(`${name} in front`);
    return () => mockLog.push(`${name} left`);
  });
  return <Text>{`${name} ${JSON.stringify(params)}`}</Text>;
}

// The tab bar draws nothing, and every other name gives the same component, which tells its route
// from the navigation state.
jest.mock('./screens', () => ({
  screenNamed: (name: string) => (name === 'tabBar' ? () => null : MockScreen),
}));

/**
 * Taking the entries out means that each expectation sees only what happened since the last call.
 */
const since = () => mockLog.splice(0);
const go = (name: RouteName, params?: Params) => act(async () => navigate(name, params));

jest.useFakeTimers();

// The login comes before the first move, since member routes don't open without a session. The
// last line drops the entries of this preparation.
beforeEach(async () => {
  session.login();
  render(<AppNavigator />);
  await go('MemberHome');
  since();
});

test('screens hear once that they are in front or left, also when they are closed', async () => {
  await go('UserSecurity');
  expect(since()).toEqual(['UserSecurity opens', 'MemberHome left', 'UserSecurity in front']);
  await go('MemberMenu');
  expect(since()).toEqual(['MemberMenu opens', 'UserSecurity left', 'MemberMenu in front']);
  // UserSecurity lay on top of MemberHome, so going there closes it, while MemberMenu is only
  // left. MemberHome doesn't open anew, yet gets the new parameters.
  await go('MemberHome', { shouldVerify: true });
  expect(since()).toEqual(['UserSecurity closes', 'MemberMenu left', 'MemberHome in front']);
  expect(screen.getByText('MemberHome {"shouldVerify":true}')).toBeTruthy();
});

test('two orders in one moment both count', async () => {
  await act(async () => {
    navigate('HomeLoan');
    navigate('HomeLoanPayment');
    // Asked before React has drawn anything: the second order must already build on the result of
    // the first, or HomeLoan would be missing below.
    expect(activeRoute().name).toBe('HomeLoanPayment');
  });
  fireEvent.press(screen.getByRole('button', { name: 'go_back' }));
  expect(activeRoute().name).toBe('HomeLoan');
  // Each round starts from the screen that the round before has left open, so MemberHome and its
  // successor are ordered in one go from different places.
  for (const name of ['CreditCard', 'AccountTopUp', 'CreditCardActivate'] as const) {
    await act(async () => {
      navigate('MemberHome');
      navigate(name);
    });
    expect(screen.getByText(`${name} {}`)).toBeTruthy();
  }
});

test('a way back to a screen that was not open does not lead in a circle', async () => {
  await go('AasaLoanOffers', { id: 1 });
  const way: string[] = [];
  // HomeLoan was never opened, so the first step back has to open it. The second must go on to
  // MemberMenu and not return to AasaLoanOffers.
  for (let step = 0; step < 2; step++) {
    await act(async () => void back());
    way.push(activeRoute().name);
  }
  expect(way).toEqual(['HomeLoan', 'MemberMenu']);
});

const GIFT_CARD = { item: { id: 1 } };

// Each row gives the steps taken after the form was first opened. With false the form must still
// hold its earlier wish, with true it must have none: a second press with the same item keeps it,
// but the same item by way of MemberRecent starts anew.
test.each<[string, isNew: boolean, [RouteName, Params?][]]>([
  [
    'its tab',
    false,
    [['MemberRecent'], ['MenuStackNavigator'], ['EntertainmentDetail', { isPresent: true }]],
  ],
  ['a link to the shop, which was left there', false, [['MemberRecent'], ['HomeEntertainment']]],
  ['a second press on what has led to it', false, [['EntertainmentDetail', GIFT_CARD]]],
  ['"Repeat"', true, [['MemberRecent'], ['EntertainmentDetail', GIFT_CARD]]],
  ['the menu', true, [['MemberMenu'], ['EntertainmentDetail', GIFT_CARD]]],
])('who comes to a form by %s wants something new: %s', async (_way, isNew, steps) => {
  await go('EntertainmentDetail', GIFT_CARD);
  // The wish serves as a marker: whether it is still found under the active route's key shows if
  // the form was kept.
  formOf(activeRoute().key).wish = { key: 'unknown', sent: new Map() };
  for (const step of steps) await go(...step);
  expect(activeRoute().name).toBe('EntertainmentDetail');
  expect(formOf(activeRoute().key).wish?.key).toBe(isNew ? undefined : 'unknown');
});

test('the end of the session closes the member area, whoever ends it', async () => {
  await go('ProfileSettings');
  since();
  await act(async () => endSession());
  expect(activeRoute().name).toBe('NonMemberSocial');
  expect(since()).toEqual(expect.arrayContaining(['MemberHome closes', 'ProfileSettings closes']));
  // Without a session the order is ignored and the route stays as it was.
  await go('MemberHome');
  expect(activeRoute().name).toBe('NonMemberSocial');
});

test('the back key follows the tables and leaves the app at the end', async () => {
  const keys = jest.spyOn(BackHandler, 'addEventListener');
  // The first render registered its key handler before the spy existed. A new key mounts the
  // navigator again, so that the spy sees the registration.
  screen.rerender(<AppNavigator key="anew" />);
  const press = () => keys.mock.calls.map(([, answer]) => answer(undefined as never)).at(-1);
  await go('HomeCard');
  await go('AnimalFeeders');
  await act(async () => expect(press()).toBe(true));
  expect(activeRoute().name).toBe('MemberMenu');
  // With nothing left to go back to, the handler answers false, on which React Native lets Android
  // leave the app.
  await act(async () => expect(press()).toBe(false));
});
