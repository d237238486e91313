/*
 * Drives the hook with fake timers and a mocked fetch, then checks what was sent, when, and what
 * the shared screen props hold. The helper show renders one switch, its turn changes it inside
 * act, wait moves the clock on, and sent reads back the request bodies so far. Each test starts
 * from an ended session and fresh answers.
 */
import { act, renderHook } from '@testing-library/react-native';
import { endSession } from '#/app/services/endSession';
import { useNotices } from '#/app/services/notices';
import { screenProps } from '#/app/services/screenProps';
import { session, type UserRecord } from '#/app/services/session';
import { answerAll } from '#/test/answers';
import { KEPT_SWITCHES, useKeptSwitch } from './keptSwitches';

jest.useFakeTimers();

/**
 * The gap skips the second entry, the show_balance switch.
 */
const [CASHBACK, , CARDS] = KEPT_SWITCHES;

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const sent = () => jest.mocked(fetch).mock.calls.map(([, request]) => JSON.parse(request!.body as string));

function show(kept = CASHBACK) {
  const { result, unmount } = renderHook(() => useKeptSwitch(kept));
  return {
    isOn: () => result.current[0],
    turn: (isOn: boolean) => act(() => result.current[1](isOn)),
    unmount,
  };
}

beforeEach(() => {
  endSession();
  answerAll(200);
  jest.spyOn(session, 'getData').mockReturnValue({ user_id: 4 } as UserRecord);
});

test('each switch is saved by itself, a second after its last change', async () => {
  // The cashback switch is turned at 0, 600 and 1200 ms, and the loop ends at 1800 ms. By then the
  // cards switch, due at 1000 ms, has been sent; the cashback one is due at 2200 ms, which the
  // last 400 ms reach.
  const [cashback, cards] = [show(), show(CARDS)];
  cards.turn(false);
  for (const isOn of [true, false, true]) {
    cashback.turn(isOn);
    expect(cashback.isOn()).toBe(isOn);
    await wait(600);
  }
  expect(sent()).toEqual([{ name: '4_rozozedo_cards_hide_removed', value: 0 }]);
  await wait(400);
  expect(sent().slice(1)).toEqual([{ name: '4_notifications:cashback', value: 1 }]);
  expect(screenProps()).toMatchObject({
    cardsSettings: { hide: 0 },
    userNotificationSettings: { cashback: true, show_balance: false },
  });
});

test('closing the screen saves at once, and only once', async () => {
  const { turn, unmount } = show();
  turn(true);
  unmount();
  expect(sent()).toHaveLength(1);
  // Passing the full delay shows that sending on close also cancelled the timer.
  await wait(1_000);
  expect(sent()).toHaveLength(1);
});

test('nothing of a waiting change reaches the next user', async () => {
  const { turn, unmount } = show();
  turn(true);
  // The session must end before the unmount, so that the send on closing already meets another
  // session.
  act(endSession);
  unmount();
  await wait(1_000);
  expect([sent(), screenProps().userNotificationSettings.cashback]).toEqual([[], false]);
});

test.each([
  ['is refused goes back', 400, false],
  ['may have been saved stays', 500, true],
])('a switch that %s, and says so', async (_what, status, expected) => {
  useNotices.setState({ toasts: [] });
  answerAll(status, '{}');
  const { turn, isOn } = show();
  turn(true);
  await wait(1_000);
  expect([isOn(), useNotices.getState().toasts.length]).toEqual([expected, 1]);
});
