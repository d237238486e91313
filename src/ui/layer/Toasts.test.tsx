import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet } from 'react-native';
import { Toasts } from './Toasts';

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
