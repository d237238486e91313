/*
 * Checks that Slider and its owner agree on the slide in view when the list or the asked index
 * changes, and that Pager holds on to a drag and to the pages it has drawn.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useLayoutEffect, useState } from 'react';
import { Text } from '#/ui/Text';
import { Pager } from './Pager';
import { Slider } from './Slider';

test('an owner who takes the last slide away is told which one is in view now', () => {
  const setActiveIndex = jest.fn();
  const draw = (count: number) => (
    <Slider
      setActiveIndex={setActiveIndex}
      data={Array.from({ length: count }, (_, at) => ({ content: <Text>{`card ${at}`}</Text> }))}
    />
  );
  render(draw(3));
  fireEvent.press(screen.getAllByRole('button')[2]);
  expect(setActiveIndex).toHaveBeenLastCalledWith(2);
  // While the list is fetched anew it is empty for a moment, which moves nothing.
  screen.rerender(draw(0));
  // The empty list left the chosen 2 as it was, so three slides show it again and the owner hears
  // nothing new.
  screen.rerender(draw(3));
  expect(setActiveIndex).toHaveBeenCalledTimes(1);
  // With two slides the chosen 2 is cut to 1, which differs from the index last told.
  screen.rerender(draw(2));
  expect(setActiveIndex).toHaveBeenLastCalledWith(1);
});

test('an owner can name the slide, also one that is still on its way', () => {
  const setActiveIndex = jest.fn();
  const draw = (count: number, activeIndex: number) => (
    <Slider
      activeIndex={activeIndex}
      setActiveIndex={setActiveIndex}
      data={Array.from({ length: count }, (_, at) => ({ content: <Text>{`card ${at}`}</Text> }))}
    />
  );
  const shown = () => screen.getByText(/card/).props.children;
  // There is nothing to show yet, but the asked 2 has to outlast the empty list.
  render(draw(0, 2));
  screen.rerender(draw(3, 2));
  expect(shown()).toBe('card 2');
  screen.rerender(draw(3, 0));
  expect(shown()).toBe('card 0');
  expect(setActiveIndex).not.toHaveBeenCalled();
  // 7 is cut to 2, the last slide. That differs from what the owner asked for, so it is told,
  // once.
  screen.rerender(draw(3, 7));
  expect(setActiveIndex.mock.calls).toEqual([[2]]);
});

test('a list around the pages leaves a drag to them, however the finger strays', () => {
  render(
    <Pager
      pages={[<Text key="0">first</Text>, <Text key="1">second</Text>]}
      width={300}
      index={0}
      onIndex={jest.fn()}
    />,
  );
  const touch = { nativeEvent: { pageX: 100, pageY: 100, timestamp: 1 } };
  // Phones ask for this answer, once, when the drag begins.
  expect(fireEvent(screen.getByText('first'), 'responderGrant', touch)).toBe(true);
});

test('a page keeps what stands in it, however early one turns to the next and back', () => {
  const opened: number[] = [];
  function Page({ at, onIndex }: { at: number; onIndex: (index: number) => void }) {
    // Sooner than the other page is drawn, as an answer can be on a slow phone.
    useLayoutEffect(() => {
      // Each page turns to the other when it first opens: 0 to 1, then 1 back to 0. Without this
      // check, pages that were mounted anew each time would turn back and forth without end.
      if (!opened.includes(at)) onIndex(1 - at);
      opened.push(at);
    }, [at, onIndex]);
    return null;
  }
  function Form() {
    const [index, setIndex] = useState(0);
    const pages = [0, 1].map((at) => <Page key={at} at={at} onIndex={setIndex} />);
    return <Pager pages={pages} width={300} index={index} onIndex={setIndex} />;
  }
  render(<Form />);
  // A page 0 that had been taken away and mounted again would add a third entry.
  expect(opened).toEqual([0, 1]);
});
