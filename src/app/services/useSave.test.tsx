/*
 * Sends a form through `useSave` with a fixed outcome, first with its screen in front, then after
 * leaving it, and compares the toasts.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { makePlace } from '#/test/place';
import type { Outcome } from './changes';
import { ScreenContext } from './navigation';
import { useNotices } from './notices';
import { useSave } from './useSave';

jest.useFakeTimers();

const REFUSED: Outcome = { kind: 'refused', status: 400, body: {} };

test.each<[string, Outcome, string]>([
  ['what was done', { kind: 'done', body: 7 }, 'Added: 7'],
  ['why it was refused', REFUSED, 'The plate is known'],
])('who has left a form reads %s, who is there sees it in the screen', async (_what, outcome, text) => {
  const { place, focus } = makePlace();
  // `useSave` hands this key to `formOf` before it sends.
  Object.assign(place.navigation, { state: { key: 'form' } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ScreenContext value={place}>{children}</ScreenContext>
  );
  const { result } = renderHook(useSave, { wrapper });
  const toasts = () => useNotices.getState().toasts.map((toast) => toast.text);
  const send = (leave: boolean) =>
    act(async () => {
      // As if the last press were long ago.
      jest.setSystemTime(Date.now() + 10_000);
      const saving = result.current[1](
        async () => outcome,
        (id) => `Added: ${id}`,
        () => 'The plate is known',
      );
      // The focus goes while the outcome is still awaited; `useSave` asks for it only afterwards
      // and so takes the user as gone.
      if (leave) focus(false);
      await saving;
    });
  // The store of notices outlives a row, so the toast of the one before must go.
  useNotices.setState({ toasts: [] });
  // This has to come first, since nothing here gives the focus back.
  await send(false);
  expect(toasts()).toEqual([]);
  await send(true);
  expect(toasts()).toEqual([text]);
});
