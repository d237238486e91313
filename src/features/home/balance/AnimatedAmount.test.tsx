import { act, render, screen } from '@testing-library/react-native';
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
