/*
 * Takes a row through its preview on fake timers and checks after each step which of its texts
 * answer a press. The hint begins at 600 ms, so at 500 only "Coffee" answers, and at 1,000 both
 * do.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '#/ui/Text';
import { SwipeRow } from './SwipeRow';

test('a row that shows what lies behind it can be used meanwhile, and closes whatever becomes of its list', () => {
  jest.useFakeTimers();
  const [hide, open] = [jest.fn(), jest.fn()];
  const row = (showPreview: boolean) => (
    <SwipeRow showPreview={showPreview} action={() => <Text onPress={hide}>Hide</Text>}>
      <Text onPress={open}>Coffee</Text>
    </SwipeRow>
  );
  const press = () => {
    fireEvent.press(screen.getByText('Hide', { hidden: true }));
    fireEvent.press(screen.getByText('Coffee'));
    return [hide.mock.calls.length, open.mock.calls.length];
  };
  const view = render(row(true));
  act(() => jest.advanceTimersByTime(500));
  // The counts add up over the test, so a number that stays the same means the press did nothing.
  expect(press()).toEqual([0, 1]);
  act(() => jest.advanceTimersByTime(500));
  expect(press()).toEqual([1, 2]);
  // A hint under way still closes by its own timer of 1,300 ms, though `showPreview` is now false.
  view.rerender(row(false));
  act(() => jest.advanceTimersByTime(2_000));
  expect(press()).toEqual([1, 3]);
  jest.useRealTimers();
});
