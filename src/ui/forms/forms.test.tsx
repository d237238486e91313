/*
 * Renders the form fields and checks what they report and show when they are pressed, typed in or
 * given new props. The fields are controlled, so a test passes the new value itself, by rendering
 * again or through a small stateful parent. Tests that open a picker wrap it in `Layer` and let
 * time pass after opening and closing. Texts are found by their translation keys.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import { timeMotion } from '#/test/timedMotion';
import { Layer } from '#/ui/layer/Layer';
import { Calendar } from './Calendar';
import { DateTimeField } from './DateTimeField';
import { FormRadio } from './FormRadio';
import { FormTextInput } from './FormTextInput';
import { MaskedInputField, PhoneNumberField } from './NumberFields';
import { SelectField, type SelectItem } from './SelectField';

jest.useFakeTimers();
timeMotion();

/**
 * Moves the fake clock on by a second inside an async `act`, so that timers, promises and the
 * state updates they cause are done before the next step.
 */
const settle = () => act(async () => void jest.advanceTimersByTime(1_000));

test('a saved choice survives until its list has loaded; a choice that the list lacks is replaced', () => {
  const onValueChange = jest.fn();
  const select = (items: SelectItem[], selectedValue: unknown) => (
    <SelectField
      items={items}
      selectedValue={selectedValue}
      defaultValue="PL"
      onValueChange={onValueChange}
    />
  );
  const countries = ['PL', 'DE'].map((value) => ({ value, label: value }));
  // An empty list says nothing about "DE" yet; replacing the value now would lose the saved
  // choice.
  const { rerender } = render(select([], 'DE'));
  rerender(select(countries, 'DE'));
  expect(onValueChange).not.toHaveBeenCalled();
  // Now the list is there and lacks "XX", so the default "PL" is reported, exactly once.
  rerender(select(countries, 'XX'));
  expect(onValueChange.mock.calls).toEqual([['PL']]);
});

test('options with the same text are told apart, and the mark follows the value', () => {
  const onChange = jest.fn();
  const data = [
    { value: 1, text: 'Medium' },
    { value: 2, text: 'Medium' },
  ];
  const marked = () => screen.getAllByRole('radio').map((row) => row.props.accessibilityState.checked);
  const { rerender } = render(<FormRadio data={data} value={1} onChange={onChange} />);
  // Both rows read "Medium", so the second is found by position, and 2 must be reported, not 1.
  fireEvent.press(screen.getAllByRole('radio')[1]);
  expect(onChange).toHaveBeenCalledWith(2);
  // The mock does not change the value, so the mark can move only through the new prop.
  rerender(<FormRadio data={data} value={2} onChange={onChange} />);
  expect(marked()).toEqual([false, true]);
});

test('a year of birth that was chosen is marked when the years are opened again', () => {
  const start = new Date(2008, 0, 1);
  render(<Calendar start={start} maximum={start} onPick={() => {}} />);
  const selected = () => screen.queryAllByRole('button', { selected: true });
  // The calendar opens at `start`, but that alone does not count as a choice.
  expect(selected()).toHaveLength(0);
  fireEvent.press(screen.getByText('1990'));
  fireEvent.press(screen.getByText('1990'));
  // A pattern, because it also finds a longer text containing the year, which the exact string
  // would not.
  fireEvent.press(screen.getByText(/1990/));
  expect(selected()).toHaveLength(1);
  expect(within(selected()[0]).getByText('1990')).toBeTruthy();
});

test('closing an empty date picker picks nothing', async () => {
  const onChange = jest.fn();
  render(
    <Layer>
      <DateTimeField label="Born" onChange={onChange} resultFormat="YYYY-MM-DD" />
    </Layer>,
  );
  fireEvent.press(screen.getByLabelText('Born'));
  await settle();
  // The picker is closed without a choice, and the field must stay empty instead of taking over
  // the date it happened to show.
  fireEvent.press(screen.getByLabelText('close_modal'));
  await settle();
  expect(onChange).not.toHaveBeenCalled();
});

test('another hour leads to no time before the earliest one', async () => {
  const onChange = jest.fn();
  render(
    <Layer>
      <DateTimeField
        label="Start"
        mode="datetime"
        value="2026-03-01T12:05"
        minimumDate={new Date(2026, 2, 1, 11, 9)}
        onChange={onChange}
        resultFormat="YYYY-MM-DDTHH:mm"
      />
    </Layer>,
  );
  fireEvent.press(screen.getByLabelText('Start'));
  await settle();
  // Keeping the minutes of 12:05 would give 11:05, before the earliest time of 11:09, so the
  // expected result is moved up to 11:09.
  fireEvent.press(screen.getByLabelText('more__hour 11'));
  fireEvent.press(screen.getByText('more__choose'));
  expect(onChange.mock.calls).toEqual([['2026-03-01T11:09']]);
});

test('number fields report the digits first, and say what is wrong once the number is complete or left', () => {
  const onChangeText = jest.fn();
  // Feeds the digits back as the value, as a real form would; with a fixed value the later edits
  // would not build on each other.
  function Form() {
    const [phone, setPhone] = useState('');
    return (
      <PhoneNumberField
        label="Phone"
        value={phone}
        onChangeText={(digits, shown) => {
          onChangeText(digits, shown);
          setPhone(digits);
        }}
        isValid={phone ? phone.startsWith('6') && phone.length === 9 : 'empty'}
        validators={{ mobilePhoneMask: 'XXX-XXX-XXX' }}
        maskName="mobilePhoneMask"
        areaCode="48"
        required
      />
    );
  }
  render(<Form />);
  const field = screen.getByLabelText('Phone');
  const error = () => screen.queryByText('wrong_phone');
  fireEvent(field, 'focus');
  // Already wrong, since it begins with 5, but only 4 of 9 digits are there and the field has
  // focus: no error yet.
  fireEvent.changeText(field, '5001');
  expect(onChangeText).toHaveBeenLastCalledWith('5001', '500-1');
  expect(error()).toBeNull();
  // All nine places are filled, so the error shows without leaving the field.
  fireEvent.changeText(field, '500100200');
  expect(error()).toBeTruthy();
  // Begins correctly but is too short, so here it is the blur that brings the error out.
  fireEvent.changeText(field, '6001');
  fireEvent(field, 'blur');
  expect(error()).toBeTruthy();
});

test('another mask lays the number out anew and reports it once', () => {
  const onChangeText = jest.fn();
  const field = (mask: string) => (
    <MaskedInputField value="1234567" validators={{ mask }} maskName="mask" onChangeText={onChangeText} />
  );
  const { rerender } = render(field('XXX-XXX-XXX'));
  expect(onChangeText).not.toHaveBeenCalled();
  // The new mask has six places, so the 7 is cut and the parent must hear of it. The second render
  // with the same mask must not report again.
  rerender(field('XX-XXXX'));
  rerender(field('XX-XXXX'));
  expect(onChangeText.mock.calls).toEqual([['123456', '12-3456']]);
});

test('only a field that has to be filled in offers to be emptied', () => {
  const field = (required: boolean) => (
    <FormTextInput label="Street" value="x" isValid={false} required={required} error="Too short" />
  );
  const { rerender } = render(field(true));
  expect(screen.getByLabelText('more__clear')).toBeTruthy();
  rerender(field(false));
  // Hidden elements are searched as well, so a button that is merely invisible would fail the
  // test.
  expect(screen.queryByLabelText('more__clear', { includeHiddenElements: true })).toBeNull();
  expect(screen.getByText('Too short')).toBeTruthy();
});
