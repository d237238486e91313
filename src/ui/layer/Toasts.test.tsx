/*
 * Drives the notices through their store and a false clock: how long they stay, that they wait
 * while the app is in the background, and that they are announced once.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { dismissToasts, toast } from '#/app/services/notices';
import { screenProps } from '#/app/services/screenProps';
import { Field } from '#/ui/forms/Field';
import { Toasts } from './Toasts';

// The store outlives a test, so notices left by the one before are cleared.
beforeEach(dismissToasts);
afterEach(() => jest.useRealTimers());

test('a notice goes by itself, a long one later', () => {
  jest.useFakeTimers();
  render(<Toasts />);
  act(() => {
    toast('Copied');
    toast('Sent', 'long');
  });
  // The short notice must be gone after 2.5 seconds and the long one after 5, counted from the
  // same start.
  act(() => jest.advanceTimersByTime(2_500));
  expect(screen.queryByText('Copied')).toBeNull();
  expect(screen.getByText('Sent')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(2_500));
  expect(screen.queryByText('Sent')).toBeNull();
});

test('a notice waits for who has put the phone away', () => {
  jest.useFakeTimers();
  const { setState } = screenProps();
  render(<Toasts />);
  act(() => void toast('Sent', 'long'));
  act(() => setState({ appState: 'background' }));
  // A minute away uses up none of the time: leaving the front cancels the timer, and coming back
  // starts the full duration again.
  act(() => jest.advanceTimersByTime(60_000));
  act(() => setState({ appState: 'active' }));
  expect(screen.getByText('Sent')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(5_000));
  expect(screen.queryByText('Sent')).toBeNull();
});

test('a phone reads out a notice and the error of a field, each once', () => {
  const said = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  const page = (error?: string) => (
    <Field error={error}>
      <Toasts />
    </Field>
  );
  render(page());
  act(() => toast('Copied'));
  screen.rerender(page('Too short'));
  // Drawn again with the same error, the field must stay silent.
  screen.rerender(page('Too short'));
  expect(said.mock.calls.map(([text]) => text)).toEqual(['Copied', 'Too short']);
});
