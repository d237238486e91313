import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ScreenContext, useFocus } from '#/app/services/navigation';
import { timeMotion } from '#/test/timedMotion';
import { Tabs } from './Tabs';

jest.useFakeTimers();
timeMotion();

const log: string[] = [];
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

/** The screen around the tabs, which can lose the focus. */
function createScreen() {
  const listeners: Record<string, () => void> = {};
  let isFocused = true;
  const navigation: any = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      const key = `${event} ${Object.keys(listeners).length}`;
      listeners[key] = listener;
      return { remove: () => delete listeners[key] };
    },
  };
  const focus = (isNow: boolean) => {
    isFocused = isNow;
    for (const key of Object.keys(listeners))
      if (key.startsWith(isNow ? 'willFocus' : 'willBlur')) listeners[key]();
  };
  return { place: { navigation } as any, focus };
}

const names = ['One', 'Two', 'Three'];
const pages = names.map((name) => ({ name, label: name, content: <Page name={name} /> }));

test('of two quick presses the newest counts, once', async () => {
  const onChange = jest.fn();
  render(
    <ScreenContext value={createScreen().place}>
      <Tabs pages={pages} onChange={onChange} />
    </ScreenContext>,
  );
  press('Two');
  await wait(100);
  press('Three');
  await wait(2_000);
  expect(onChange.mock.calls).toEqual([['Three']]);
  expect(screen.queryByText('page Two', { includeHiddenElements: true })).toBeNull();
  expect(screen.getByText('page Three')).toBeTruthy();
});

test('a page has the focus only while the screen has it too', async () => {
  const { place, focus } = createScreen();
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
  expect(since().sort()).toEqual(['One in front', 'Three left']);
  act(() => focus(false));
  expect(since()).toEqual(['One left']);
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
