/*
 * Checks the counting and the letter size of `AnimatedAmount` through the text it draws. Time is
 * faked, so `pass` decides how far a count has come, and `act` lets React finish its updates
 * before `shown` reads the number.
 */
import { act, render, screen } from '@testing-library/react-native';
// oxlint-disable-next-line no-restricted-imports
import * as ReactNative from 'react-native';
import { AnimatedAmount } from './AnimatedAmount';

jest.useFakeTimers();

const show = (value: number | undefined) => <AnimatedAmount value={value} currency="PLN" width={75} />;
const shown = () => Number(screen.getByText(/^-?\d+\.\d\d$/).props.children);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('an amount counts up to the last hundredth, never beyond, also when it changes on its way', () => {
  const { rerender } = render(show(undefined));
  pass(2_000);
  expect(shown()).toBe(0);

  rerender(show(241_084));
  let before = 0;
  // Eight times 100 ms is little more than half of the default 1,500 ms, so the count must still
  // be on its way.
  for (let part = 0; part < 8; part++) {
    pass(100);
    expect(shown()).toBeGreaterThan(before);
    expect(shown()).toBeLessThan(2410.84);
    before = shown();
  }
  rerender(show(500_001));
  pass(1_600);
  expect(shown()).toBe(5000.01);

  // What was spent is gone at once.
  rerender(show(499_999));
  expect(shown()).toBe(4999.99);
  rerender(show(undefined));
  expect(shown()).toBe(4999.99);
  rerender(show(-5_300));
  pass(1_600);
  expect(shown()).toBe(-53);
  expect(jest.getTimerCount()).toBe(0);
});

test('with large system letters the whole amount still stands within its width', () => {
  const window = { width: 360, height: 740, scale: 2 };
  const sizes = [1, 2].map((fontScale) => {
    jest.spyOn(ReactNative, 'useWindowDimensions').mockReturnValue({ ...window, fontScale });
    const { unmount } = render(show(245_084));
    const { fontSize } = ReactNative.StyleSheet.flatten(screen.getByText(/^\d+\.\d\d$/).props.style);
    unmount();
    return fontSize * fontScale;
  });
  // Seven characters at 0.6 of their size: scale 1 gives size 17 and a width of 71.4, scale 2
  // gives size 8 and 67.2.
  for (const size of sizes) expect(size * 0.6 * '2450.84'.length).toBeLessThanOrEqual(75);
});
