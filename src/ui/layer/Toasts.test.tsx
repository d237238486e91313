import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, DeviceEventEmitter, StyleSheet } from 'react-native';
import { dismissToasts, toast } from '#/app/services/notices';
import { Field } from '#/ui/forms/Field';
import { Toasts } from './Toasts';

beforeEach(dismissToasts);
afterEach(() => jest.useRealTimers());

test('a notice goes by itself, a long one later', () => {
  jest.useFakeTimers();
  render(<Toasts />);
  act(() => {
    toast('Copied');
    toast('Sent', 'long');
  });
  act(() => jest.advanceTimersByTime(2_500));
  expect(screen.getAllByRole('button')).toHaveLength(1);
  act(() => jest.advanceTimersByTime(2_500));
  expect(screen.queryByText('Sent')).toBeNull();
});

test('a notice that comes while somebody types stands above the keyboard', async () => {
  render(<Toasts />);
  const place = screen.root;
  await act(async () =>
    fireEvent(place, 'layout', { nativeEvent: { layout: { y: 0, height: 720 } }, persist() {} }),
  );
  await act(async () =>
    DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates: { screenY: 500, height: 300 } }),
  );
  expect(StyleSheet.flatten(place.props.style).paddingBottom).toBeGreaterThan(220);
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
  screen.rerender(page('Too short'));
  expect(said.mock.calls.map(([text]) => text)).toEqual(['Copied', 'Too short']);
});
