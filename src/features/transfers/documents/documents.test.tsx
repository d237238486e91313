/*
 * Checks behaviour that hangs on order and time: a sheet that must close before it leads on, a
 * tile whose download excludes picking, and a file that must outlive its upload. Time is faked, so
 * each test moves it on by `settle` and can look at the state before and after.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { useState } from 'react';
import { ScreenContext } from '#/app/services/navigation';
import { discardFile } from '#/platform/storage/files';
import { makePlace } from '#/test/place';
import { timeMotion } from '#/test/timedMotion';
import { Layer } from '#/ui/layer/Layer';
import { DocumentRenameModal } from './DocumentRenameModal';
import { DocumentTile } from './DocumentTile';
import { NewDocument } from './NewDocument';
import { storeFile } from './requests';

// `storeFile` alone is replaced, so a test decides when an upload ends.
jest.mock('./requests', () => ({ ...jest.requireActual('./requests'), storeFile: jest.fn() }));
jest.mock('#/platform/storage/files');

jest.useFakeTimers();
timeMotion();

/**
 * The async `act` also lets waiting promises go on, not just timers.
 */
const settle = () => act(async () => void jest.advanceTimersByTime(1_000));
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('only another name can be saved, and cancelling leads on once the sheet has gone', async () => {
  const [saved, cancelled] = [jest.fn(), jest.fn()];
  function Owner() {
    const [isVisible, setIsVisible] = useState(true);
    // `buttonPressed` gets the new name, while `onConfirm` is what cancelling leads to.
    const sheet = { isVisible, setIsVisible, buttonPressed: saved, onConfirm: cancelled };
    return <DocumentRenameModal {...sheet} label="New name" name="Gas" />;
  }
  render(<Owner />, { wrapper: Layer });
  await settle();
  // Blank, unchanged and new: three presses of save, of which the last alone may reach `saved`.
  for (const text of ['  ', 'Gas', 'Gas in May']) {
    fireEvent.changeText(screen.getByDisplayValue(/.*/), text);
    press('save');
  }
  expect(saved.mock.calls).toEqual([['Gas in May']]);
  press('cancel');
  // No time has passed since the press, so the sheet is still on its way out.
  expect(cancelled).not.toHaveBeenCalled();
  await settle();
  expect(cancelled).toHaveBeenCalledTimes(1);
});

test('a tile that offers its file is never picked', async () => {
  const data = { id: 1, name: 'Gas.pdf', path: '', date: null, created_at: '' };
  const [toggle, downloadFile] = [jest.fn(), jest.fn()];
  render(
    <ScreenContext value={makePlace().place}>
      <DocumentTile download data={data} choice={{ picked: [], toggle }} downloadFile={downloadFile} />
    </ScreenContext>,
  );
  await settle();
  // A long press must not pick the tile either: `toggle` stays without calls.
  fireEvent(screen.getByRole('button', { name: 'Gas.pdf' }), 'longPress');
  press(/download/);
  expect([toggle.mock.calls, downloadFile.mock.calls]).toEqual([[], [[data]]]);
});

test('a file is there until its upload has ended, however often it was sent', async () => {
  const photo = { uri: 'file:///cache/photo.png', mimeType: 'image/png', fileSize: 9, width: 1, height: 1 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [photo] } as never);
  // Replaced by the promise's own `resolve` below, which keeps the upload open until the test
  // calls `end`.
  let end = (_outcome: { kind: 'unknown' }) => {};
  jest.mocked(storeFile).mockReturnValue(new Promise((resolve) => (end = resolve)));
  const { place } = makePlace();
  Object.assign(place.navigation, { state: { key: 'new' } });
  render(<NewDocument source="gallery" />, {
    wrapper: ({ children }) => <ScreenContext value={place}>{children}</ScreenContext>,
  });
  await settle();
  // Before anything is drawn anew.
  act(() => {
    // Both presses fall into one `act`, so the second still meets the button of the first drawing.
    // It must neither send again nor make the file look free.
    press('save');
    press('save');
  });
  // Unmounting runs the cleanup that discards the file, but that waits for the upload: one call of
  // `storeFile` so far and no discarding.
  screen.unmount();
  await settle();
  expect([jest.mocked(storeFile).mock.calls.length, jest.mocked(discardFile).mock.calls]).toEqual([1, []]);
  // Even an unknown outcome ends the upload, and then the copy goes.
  end({ kind: 'unknown' });
  await settle();
  expect(discardFile).toHaveBeenCalledWith(photo.uri);
});
