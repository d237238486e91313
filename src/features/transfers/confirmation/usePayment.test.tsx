/*
 * Runs `usePayment` in a made-up place in the navigation and plays the caller's part by hand.
 * `sendData` only stores each confirmation in `sent`; a test presses, then answers through the
 * stored callbacks, and reads the state, the notices and the navigation mocks. This way late,
 * partial and repeated answers can be told in any order.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ScreenContext } from '#/app/services/navigation';
import { useNotices } from '#/app/services/notices';
import { screenProps } from '#/app/services/screenProps';
import { makePlace } from '#/test/place';
import type { Confirmation } from './contract';
import { usePayment } from './usePayment';

function setUp({ isFocused = true, staysOpen = false } = {}) {
  const sent: Confirmation[] = [];
  const { place, focus } = makePlace(isFocused);
  const ways = { goBack: jest.fn(), popToTop: jest.fn() };
  // `confirm` reads the key of the navigation state to find the form it belongs to, so the place
  // needs one.
  Object.assign(place.navigation, ways, { state: { key: 'confirmation' } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ScreenContext value={place}>{children}</ScreenContext>
  );
  const sendData = (confirmation: Confirmation) => void sent.push(confirmation);
  const { result } = renderHook(() => usePayment({ sendData, name: '5.00 PLN · Lody', staysOpen }), {
    wrapper,
  });
  const press = () => act(() => result.current.confirm({}));
  // Attempts count from 1 and the latest is the default; an earlier number plays an answer that
  // comes late.
  const answer = (tell: (confirmation: Confirmation) => void, attempt = sent.length) =>
    act(() => tell(sent[attempt - 1]));
  return { sent, result, press, answer, focus, ...ways };
}

/**
 * Only `setIsDisabled(false)` opens the lock; the other two calls alone would leave the outcome
 * unknown.
 */
const refuse = ({ setError, setIsLoading, setIsDisabled }: Confirmation) => {
  setError('Too much');
  setIsLoading(false);
  setIsDisabled(false);
};

test('two presses before the button is drawn anew send one request; a refusal allows the next', () => {
  const { sent, result, press, answer } = setUp();
  // Both calls use the `confirm` of one render, whose state can't know of the first press yet. It
  // is the guard that stops the second.
  act(() => {
    const { confirm } = result.current;
    confirm({});
    confirm({});
  });
  expect(sent).toHaveLength(1);
  expect(result.current).toMatchObject({ isWaiting: true, isLocked: true });

  answer(refuse);
  expect(result.current).toMatchObject({ error: 'Too much', isLocked: false, isUnknown: false });
  press();
  expect(sent).toHaveLength(2);
  // What the first request still tells must not unlock the second.
  answer(refuse, 1);
  // The late answer belongs to attempt 1 while the hook is at 2, so its three calls are dropped.
  expect(result.current).toMatchObject({ error: '', isWaiting: true, isLocked: true });
});

test.each<[string, (confirmation: Confirmation) => void]>([
  ['only an error text', ({ setError }) => setError('Something went wrong')],
  [
    'the end of the waiting and an error text',
    ({ setError, setIsLoading }) => {
      setIsLoading(false);
      setError('Something went wrong');
    },
  ],
])('a caller who reports %s leaves open whether it is paid: the button stays locked', (_, tell) => {
  const { sent, result, press, answer } = setUp();
  press();
  answer(tell);
  expect(result.current).toMatchObject({ isUnknown: true, isWaiting: false, isLocked: true });
  press();
  expect(sent).toHaveLength(1);
});

test('who has left the confirmation is told of the refusal, and the balance is asked for anew', () => {
  jest.useFakeTimers();
  const getAvailableResources = jest.fn();
  screenProps().setState({ getAvailableResources });
  const { press, answer } = setUp({ isFocused: false });
  press();
  answer(refuse);
  expect(useNotices.getState().toasts.map(({ text }) => text)).toEqual(['Too much\n5.00 PLN · Lody']);
  // The call comes from `setError`. The three changes are drawn together, so the error is never
  // rendered with the lock still on, and the effect for an unknown outcome doesn't ask a second
  // time.
  expect(getAvailableResources).toHaveBeenCalledTimes(1);
});

test.each([true, false])(
  "what can't be paid any more leads to the beginning, and says why: in front is %j",
  (isFocused) => {
    jest.useFakeTimers();
    // The store is shared by the tests, and the toast of the one before would be counted here.
    useNotices.setState({ toasts: [], failure: null });
    screenProps().setState({ getAvailableResources: jest.fn() });
    const { sent, press, answer, popToTop } = setUp({ isFocused });
    press();
    answer(({ close }) => close('Only one ticket'));
    press();
    // `close` doesn't release the guard, so the second press sends nothing.
    expect([sent.length, popToTop.mock.calls.length]).toEqual([1, 1]);
    const { failure, toasts } = useNotices.getState();
    // In front the message is a failure and no toast; elsewhere it is a toast and `failure` stays
    // null.
    expect([failure, ...toasts.map(({ text }) => text)]).toEqual(
      isFocused ? ['Only one ticket'] : [null, 'Only one ticket'],
    );
  },
);

test('one that stays open under its success sheet pays no second time, and nobody comes back to it', () => {
  screenProps().setState({ getAvailableResources: jest.fn() });
  const { sent, result, press, answer, focus, goBack, popToTop } = setUp({ staysOpen: true });
  const openSheet = jest.fn();
  press();
  answer(({ finish }) => finish(openSheet));
  expect(openSheet).toHaveBeenCalledTimes(1);
  expect(result.current).toMatchObject({ isPaid: true, isLocked: true, isWaiting: false });
  // `finish` has raised the attempt count, so a refusal after it is ignored and can't unlock what
  // is paid.
  answer(refuse);
  press();
  expect(sent).toHaveLength(1);
  expect(goBack).not.toHaveBeenCalled();
  expect(popToTop).not.toHaveBeenCalled();
  // Leaving changes nothing; it is the return, with `isPaid` set, that leads to the top of the
  // stack.
  focus(false);
  focus(true);
  expect(popToTop).toHaveBeenCalledTimes(1);
});
