/*
 * Draws `Tabs` in a made screen place and checks which page is built, reported and in front. The
 * pages write to one shared log when they gain or lose the focus, and the tests read it in
 * portions. Time is faked, so changes after a press appear only once `wait` has moved the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScreenContext, useFocus } from '#/app/services/navigation';
import { makePlace } from '#/test/place';
import { timeMotion } from '#/test/timedMotion';
import { Text } from '#/ui/Text';
import { Tabs } from './Tabs';

jest.useFakeTimers();
timeMotion();

const log: string[] = [];
/**
 * Empties the log as it reads, so that each check sees only what came after the one before.
 */
const since = () => log.splice(0);
const wait = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

function Page({ name }: { name: string }) {
  useFocus(() => {
    log.push(`${name} in front`);
    return () => void log.push(`${name} left`);
  });
  return <Text>{`page ${name}`}</Text>;
}

const names = ['One', 'Two', 'Three'];
const pages = names.map((name) => ({ name, label: name, content: <Page name={name} /> }));

test('of two quick presses the newest counts, once', async () => {
  const onChange = jest.fn();
  render(
    <ScreenContext value={makePlace().place}>
      <Tabs pages={pages} onChange={onChange} />
    </ScreenContext>,
  );
  press('Two');
  await wait(100);
  press('Three');
  await wait(2_000);
  expect(onChange.mock.calls).toEqual([['Three']]);
  // A page that was shown once stays built, so finding nothing even among hidden elements proves
  // that Two was never shown.
  expect(screen.queryByText('page Two', { includeHiddenElements: true })).toBeNull();
  expect(screen.getByText('page Three')).toBeTruthy();
});

test('a page has the focus only while the screen has it too', async () => {
  const { place, focus } = makePlace();
  // Drops what the test before has left in the shared log.
  since();
  const draw = (index?: number | string) => (
    <ScreenContext value={place}>
      <Tabs pages={pages} index={index} />
    </ScreenContext>
  );
  render(draw('2'));
  expect(since()).toEqual(['Three in front']);
  press('One');
  await wait(1_000);
  // Sorted, because the order in which one page leaves and the other comes is not part of the
  // rule.
  expect(since().sort()).toEqual(['One in front', 'Three left']);
  act(() => focus(false));
  expect(since()).toEqual(['One left']);
  // Two is chosen while the screen lacks the focus, so nothing is logged until the screen gets it
  // back.
  screen.rerender(draw('1'));
  expect(since()).toEqual([]);
  act(() => focus(true));
  expect(since()).toEqual(['Two in front']);
  // The number 0 leaves the choice to the user, the text "0" does not.
  screen.rerender(draw(0));
  expect(screen.getByText('page Two')).toBeTruthy();
  screen.rerender(draw('0'));
  expect(screen.getByText('page One')).toBeTruthy();
});
