/*
 * Checks when the follow-up of a question or a result runs, and how a sheet deals with the
 * keyboard, with being opened again and with its screen going away. `Owner` holds the flag as a
 * screen would, and its callback writes to the shared `log`. Fake timers let a test look at the
 * moment between the press and the end of the closing. The log isn't emptied between tests, so
 * entries that one leaves unread would turn up in the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { endSession } from '#/app/services/endSession';
import { ScreenContext } from '#/app/services/navigation';
import { makePlace } from '#/test/place';
import { timeMotion } from '#/test/timedMotion';
import { closeTopmost } from '#/ui/layer/floats';
import { Layer } from '#/ui/layer/Layer';
import { Text } from '#/ui/Text';
import { ConfirmModal } from './ConfirmModal';
import { InfoModal } from './InfoModal';

jest.useFakeTimers();
timeMotion();

const log: string[] = [];
/**
 * Hands over the entries and empties the log, so a second call tells only what came after the
 * first.
 */
const since = () => log.splice(0);
const wait = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));
/** Writes down what runs, and whether the sheet was still there. */
const tell = (what: string) => () =>
  log.push(screen.queryByText('Delete the card?') ? `${what} too early` : what);

interface OwnerProps {
  Sheet?: typeof ConfirmModal;
  hideCancelButton?: boolean;
}

function Owner({ Sheet = ConfirmModal, ...props }: OwnerProps) {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <Layer>
      <Text onPress={() => setIsVisible(true)}>open</Text>
      <Sheet
        {...props}
        isVisible={isVisible}
        setIsVisible={setIsVisible}
        label="Delete the card?"
        onConfirmLabel="Delete"
        onConfirm={tell('deleted')}
      />
    </Layer>
  );
}

const open = async (props: OwnerProps) => {
  render(<Owner {...props} />);
  fireEvent.press(screen.getByText('open'));
  await wait(1_000);
};
const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => fireEvent.press(button(name));
/**
 * The button is looked up once, before the first press, so the second press doesn't depend on
 * finding it in a sheet that is closing.
 */
const pressTwice = (found: ReturnType<typeof button>) => [fireEvent.press(found), fireEvent.press(found)];
const backKey = () => act(() => void closeTopmost());

/**
 * Each row has a name, the props of the owner, the way of closing and what the log must hold
 * afterwards. The back key confirms only where there is no choice; a logout confirms nothing, even
 * there.
 */
const WAYS: [string, OwnerProps, () => void, string[]][] = [
  ['confirmed', {}, () => press('Delete'), ['deleted']],
  ['pressed twice', {}, () => pressTwice(button('Delete')), ['deleted']],
  ['cancelled', {}, () => press('cancel'), []],
  ['pressed beside', {}, () => press('close'), []],
  ['left by the back key', {}, backKey, []],
  ['without a choice, left by the back key', { hideCancelButton: true }, backKey, ['deleted']],
  ['a result, left by the back key', { Sheet: InfoModal }, backKey, ['deleted']],
  ['closed by a logout', { hideCancelButton: true }, () => act(endSession), []],
];

test.each(WAYS)(
  'a question %s: what follows runs once the sheet has gone',
  async (_way, props, close, done) => {
    await open(props);
    close();
    // Nothing may run on the press itself. After the wait, `tell` would have written "too early"
    // had the label still been on the screen.
    expect(since()).toEqual([]);
    await wait(1_000);
    expect(screen.queryByText('Delete the card?')).toBeNull();
    expect(since()).toEqual(done);
  },
);

test('a sheet puts away the keyboard of the screen below, but not that of its own fields', async () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await open({});
  expect(dismiss).toHaveBeenCalledTimes(1);
  // Drawing an open sheet anew must not put the keyboard away again, or typing in its fields would
  // be cut off.
  screen.rerender(<Owner />);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

test('a sheet that is opened again while it closes stays, and nothing follows', async () => {
  await open({ hideCancelButton: true });
  press('Delete');
  // Well within the 300 ms of the closing slide, so the sheet is opened again while still on its
  // way.
  await wait(100);
  fireEvent.press(screen.getByText('open', { includeHiddenElements: true }));
  await wait(1_000);
  expect(screen.getByText('Delete the card?')).toBeTruthy();
  // "Delete" was pressed before, so this also shows that opening again takes the answer back.
  expect(since()).toEqual([]);
});

test('a sheet goes with its screen, does nothing then, and comes back with it', async () => {
  const { place, focus } = makePlace();
  render(
    <ScreenContext value={place}>
      <Owner hideCancelButton />
    </ScreenContext>,
  );
  fireEvent.press(screen.getByText('open'));
  await wait(1_000);
  // Only the screen loses its focus; the owner's flag stays up. That is why nothing is confirmed,
  // though this sheet has no cancel button, and why the sheet returns below without another press.
  act(() => focus(false));
  await wait(1_000);
  expect(screen.queryByText('Delete the card?')).toBeNull();
  expect(since()).toEqual([]);
  act(() => focus(true));
  expect(screen.getByText('Delete the card?')).toBeTruthy();
});
