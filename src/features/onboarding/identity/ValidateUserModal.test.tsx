/*
 * Drives the PIN question through a small owner that keeps its visibility, with the operator's
 * answers held back until a test gives them. Opening, typing and answering are separate steps, so
 * a test can close the question between a request and its answer. What the modal tells its owner
 * lands in `told` in order, and the requests wait in `asked`, the oldest first; both start empty
 * for each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { APINames, DataSource, type Response } from '#/app/services/dataSource';
import { screenProps } from '#/app/services/screenProps';
import { biometrics } from '#/platform/device/biometrics';
import { timeMotion } from '#/test/timedMotion';
import { closeTopmost } from '#/ui/layer/floats';
import { Layer } from '#/ui/layer/Layer';
import { Text } from '#/ui/Text';
import { storedPin } from '../pin/storedPin';
import { ValidateUserModal } from './ValidateUserModal';

jest.useFakeTimers();
timeMotion();

const YES = { status: 200, data: { status: 'ok' } };
/**
 * Five tries less the two used leave 3, the number that the first case looks for in the message.
 */
const COUNTS = { max_count_enter_incorrect_pin: 5, count_enter_incorrect_pin: 2 };

let told: string[];
/** The requests that wait for their answer. */
let asked: { pin: string; answer: (response?: Response) => void }[];

/**
 * Really hides and shows the modal, so its effect starts and cleans up as it would in the app. The
 * press on "open" sets the state directly, so `told` holds only what the modal itself asked for.
 */
function Owner({ autoInit }: { autoInit?: boolean }) {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <Layer>
      <Text onPress={() => setIsVisible(true)}>open</Text>
      <ValidateUserModal
        autoInit={autoInit}
        isVisible={isVisible}
        setIsVisible={(is) => {
          told.push(`visible ${is}`);
          setIsVisible(is);
        }}
        onSuccess={() => told.push('success')}
      />
    </Layer>
  );
}

/**
 * Moves the fake clock by a second and lets promises settle on the way, such as the one of
 * `isReady` that follows an opening.
 */
const wait = () => act(() => jest.advanceTimersByTimeAsync(1_000));
const open = async () => {
  fireEvent.press(screen.getByText('open'));
  await wait();
};
const type = (pin: string) => fireEvent.changeText(screen.getByLabelText('enter_pin'), pin);
/**
 * Takes the oldest request off the list. With none waiting, `shift()` gives undefined and the test
 * fails here.
 */
const answer = (response?: Response) => act(async () => asked.shift()!.answer(response));

beforeEach(() => {
  [told, asked] = [[], []];
  screenProps().setState({ loginMode: 'sms' });
  // With no stored PIN the finger isn't offered, so it can't interfere where a test types. The
  // finger cases below set this to true again.
  jest.spyOn(storedPin, 'isReady').mockResolvedValue(false);
  jest
    .spyOn(DataSource.use(APINames.LARAVEL_WALLET), 'read')
    .mockImplementation(
      (_path, options) =>
        new Promise((answer) => asked.push({ ...(options!.body as { pin: string }), answer })),
    );
});

test.each<[string, Response | undefined, RegExp]>([
  ['a wrong PIN', { status: 400, data: { code: 1022, data: COUNTS } }, /wrong_pin.* 3\./],
  [
    'a refusal with status 200',
    { status: 200, data: { status: 'error', code: 1022, data: COUNTS } },
    /wrong_pin/,
  ],
  [
    'a lock',
    { status: 400, data: { code: 1025, data: { user_account_will_be_unlocked_in_minutes: 15 } } },
    /15 MIN/,
  ],
  ['an answer that says nothing', { status: 200, data: {} }, /error__general/],
  ['no answer', undefined, /check_connection/],
])('%s is no yes, and the right PIN after it is', async (_name, response, message) => {
  render(<Owner />);
  await open();
  type('9999');
  type('9998');
  // The second PIN came while the first was being checked, so it was dropped and not queued.
  expect(asked).toHaveLength(1);
  await answer(response);
  expect(screen.getByText(message)).toBeVisible();
  expect(told).toEqual([]);

  // Also shows that a refusal opens the way for another try: without that, no request would wait
  // for the answer below.
  type('1234');
  await answer(YES);
  expect(told).toEqual(['success', 'visible false']);
});

test('a yes that comes after it was closed counts neither then nor for the next question', async () => {
  render(<Owner />);
  await open();
  type('1234');
  act(() => void closeTopmost());
  await wait();
  await open();
  // This answers the request of the first opening; the second has sent none. The one entry in
  // `told` is the closing itself.
  await answer(YES);
  expect(told).toEqual(['visible false']);
  expect(screen.getByLabelText('enter_pin')).toHaveDisplayValue('');
});

test('an account from a social sign-in is told that it has no PIN', async () => {
  screenProps().setState({ loginMode: 'social' });
  render(<Owner />);
  await open();
  expect(screen.getByText('more__no_pin')).toBeVisible();
  expect(screen.queryByLabelText('enter_pin')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'close_modal' }));
  expect(told).toEqual(['visible false']);
});

test.each([
  ['types the stored PIN', true, true, ['1234']],
  ['of a stranger types nothing', true, false, []],
  ['is not asked for unless it is wanted', false, true, []],
])('the finger %s, and the operator decides', async (_name, autoInit, isOwner, pins) => {
  jest.spyOn(storedPin, 'isReady').mockResolvedValue(true);
  jest.spyOn(storedPin, 'read').mockResolvedValue('1234');
  jest.spyOn(biometrics, 'authenticate').mockResolvedValue(isOwner);
  render(<Owner autoInit={autoInit} />);
  await open();
  expect(asked.map(({ pin }) => pin)).toEqual(pins);
  // The request still has no answer here, so a finger that matches brings no success by itself.
  expect(told).toEqual([]);
});
