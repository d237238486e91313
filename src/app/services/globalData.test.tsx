/*
 * Draws two screens that both add a row to the help menu and moves the focus between them by hand.
 * The menu's content is read from the shared screen props after each step, so the order of the
 * steps matters: each builds on the owner left by the one before.
 */
import { render } from '@testing-library/react-native';
import { makePlace } from '#/test/place';
import { type GlobalData, useGlobalData } from './globalData';
import { ScreenContext } from './navigation';
import { screenProps } from './screenProps';

/** A screen whose focus the test decides. */
function makeScreen() {
  const { place, focus } = makePlace(false);
  const Body = ({ data }: { data?: GlobalData }) => {
    useGlobalData(data);
    return null;
  };
  return {
    focus,
    draw: (data?: GlobalData) => (
      <ScreenContext value={place}>
        <Body data={data} />
      </ScreenContext>
    ),
  };
}

const row = (label: string, onPress = () => {}): GlobalData => ({
  customGlobalData: [{ label, icon: 'info', onPress }],
});
const labels = () => screenProps().customGlobalData.map(({ label }) => label);

test('the help menu shows the rows of the screen in front, as they are now', () => {
  const [one, other] = [makeScreen(), makeScreen()];
  one.focus(true);
  const first = render(one.draw(row('one')));
  const second = render(other.draw(row('other')));
  expect(labels()).toEqual(['one']);

  // The next screen may come before the last one tells that it has left.
  other.focus(true);
  // By now the menu belongs to the other screen, so this late farewell must not empty it.
  one.focus(false);
  expect(labels()).toEqual(['other']);
  first.rerender(one.draw(row('late')));
  expect(labels()).toEqual(['other']);

  const pressed = jest.fn();
  // The label is the same and JSON leaves functions out, so the menu isn't written again; the
  // press still reaches the new function through the ref.
  second.rerender(other.draw(row('other', pressed)));
  screenProps().customGlobalData[0].onPress();
  expect(pressed).toHaveBeenCalled();

  // Shows "late", which the screen had stored while it was behind.
  one.focus(true);
  other.focus(false);
  expect(labels()).toEqual(['late']);
  first.unmount();
  expect(labels()).toEqual([]);
});
