/*
 * Checks which answer stays on show when requests overlap, fail, or meet a payment under way.
 * Where order matters, `load` returns promises that the test settles by hand: `waiting` keeps
 * their resolvers in the order of the requests, so index 0 is the load at mounting and later ones
 * follow changes or a reload.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { tellChange } from '#/app/services/changes';
import { holdOpener } from '#/app/services/openedPayments';
import { Loaded, useLoaded } from './Loaded';
import { Text } from './Text';

// Each step names a request and its answer. One without data resolves to undefined, which
// `useLoaded` counts as a failure.
test.each<[string, [request: number, data?: string][], string | undefined]>([
  [
    'the answer to the latest request stays, whichever comes last',
    [
      [1, 'new'],
      [0, 'old'],
    ],
    'new',
  ],
  ['an older answer is better than none', [[1], [0, 'old']], 'old'],
  ['a failure takes nothing away', [[0, 'old'], [1]], 'old'],
  ['two failures are one', [[0], [1]], undefined],
])('after a change, %s', async (_what, answers, shown) => {
  const waiting: ((data?: string) => void)[] = [];
  const load = () => new Promise<string | undefined>((resolve) => waiting.push(resolve));
  const { result } = renderHook(() => useLoaded(load));
  await act(async () => tellChange());
  expect(result.current.isFailed).toBe(false);
  // Each answer gets an `act` of its own, so that it is dealt with before the next one comes.
  for (const [request, data] of answers) await act(async () => waiting[request](data));
  expect(result.current.data).toBe(shown);
});

test('what one pays by is old from a change until the answer to the latest request', async () => {
  const waiting: ((data?: string) => void)[] = [];
  const load = () => new Promise<string | undefined>((resolve) => waiting.push(resolve));
  const { result } = renderHook(() => useLoaded(load, { mustBeNew: true }));
  await act(async () => waiting[0]('debt'));
  expect(result.current).toMatchObject({ data: 'debt', isOld: false });
  await act(async () => tellChange());
  await act(async () => tellChange());
  // This is request number 2 while 3 have been sent. As 2 < 3, `mustBeNew` drops it, and the old
  // debt stays marked as old.
  await act(async () => waiting[1]('between two payments'));
  expect(result.current).toMatchObject({ data: 'debt', isOld: true });
  await act(async () => waiting[2]());
  expect(result.current).toMatchObject({ isOld: true, isFailed: true });
  // `void` keeps `act` from awaiting the reload, which can't end before `waiting[3]` is answered
  // below.
  await act(async () => void result.current.reload());
  expect(result.current).toMatchObject({ isOld: true, isFailed: false });
  await act(async () => waiting[3]('what is left'));
  expect(result.current).toMatchObject({ data: 'what is left', isOld: false, isFailed: false });
});

test('nobody pays by what a payment under way is about to change', async () => {
  const load = async () => 'debt';
  render(
    <Loaded load={load} mustBeNew>
      {(debt) => <Text>{debt}</Text>}
    </Loaded>,
  );
  expect(await screen.findByText('debt')).toBeVisible();
  act(() => holdOpener('form', true));
  expect(screen.queryByText('debt')).toBeNull();
  act(() => holdOpener('form', false));
  // `getByText` doesn't wait: the text must be back at once, since its children stayed mounted
  // while covered.
  expect(screen.getByText('debt')).toBeVisible();
});
