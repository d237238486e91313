/*
 * Checks that a step's content keeps its own state when labels change, and that `next` works only
 * from the step in view.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from '#/ui/forms/TextInput';
import { Text } from '#/ui/Text';
import { StepSlider } from './StepSlider';

/** Keeps its text to itself, as a search does. */
function Search() {
  const [text, setText] = useState('');
  return <TextInput aria-label="Search" value={text} onChangeText={setText} />;
}

test('a form keeps what stands in it when its titles change, as they do with the language', () => {
  // The step stays at the same place in the list under another label. Pages keyed by their label
  // would mount the search anew, with its text empty.
  const form = (label: string) => <StepSlider sliderData={[{ label, content: <Search /> }]} />;
  const { rerender } = render(form('City'));
  fireEvent.changeText(screen.getByLabelText('Search'), 'Gda');
  rerender(form('Miasto'));
  expect(screen.getByLabelText('Search').props.value).toBe('Gda');
});

test('a choice that is pressed twice leads on by one step', () => {
  const setCurrentSlide = jest.fn();
  render(
    <StepSlider
      setCurrentSlide={setCurrentSlide}
      sliderData={[
        { label: 'Zone', content: (next) => <Text onPress={next}>Zone A</Text> },
        { label: 'Time', content: null },
        { label: 'Summary', content: null },
      ]}
    />,
  );
  fireEvent.press(screen.getByText('Zone A'));
  // The first press made step 1 the current one, so the page of step 0 is now hidden from queries,
  // and its `next` finds 0 === 1 false.
  fireEvent.press(screen.getByText('Zone A', { includeHiddenElements: true }));
  expect(setCurrentSlide.mock.calls).toEqual([[1]]);
});
