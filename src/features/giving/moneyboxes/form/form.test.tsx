/*
 * Renders the create screen with a mocked file picker and presses the documents button twice, to
 * check that an unfinished first choice still holds the form back after the second has ended.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScreenContext } from '#/app/services/navigation';
import { pickFiles } from '#/platform/device/pickers';
import { makePlace } from '#/test/place';
import FundraisingCreateScreen from './FundraisingCreateScreen';

jest.mock('#/platform/device/pickers');

test('a second press on the documents lets nobody send the collection without the photos of the first', async () => {
  const { place } = makePlace();
  Object.assign(place.navigation, { state: { key: 'new' } });
  render(
    <ScreenContext value={place}>
      <FundraisingCreateScreen />
    </ScreenContext>,
  );
  const pick = (photos: Promise<never[]>) => {
    // `onChosen` is called before the photos are returned, so the screen learns of the choice
    // while they are still to come.
    jest.mocked(pickFiles).mockImplementation(async (_types, _multiple, onChosen) => {
      onChosen?.();
      return photos;
    });
    return act(async () => void fireEvent.press(screen.getByRole('button', { name: 'add_documentation' })));
  };
  // The first promise never settles. The second gives an empty list at once, and its end must not
  // clear the busy state of the first.
  await pick(new Promise(() => {}));
  await pick(Promise.resolve([]));
  expect(screen.getByRole('button', { name: 'fundraising__create' })).toBeBusy();
});
