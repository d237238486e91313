import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { PinDotsInput } from '#/ui/forms/PinDotsInput';
import { CodeBoxes } from './code/CodeBoxes';

test.each([
  ['PIN', 'enter_pin', <PinDotsInput key="pin" />],
  [
    'code',
    'Code',
    <CodeBoxes key="code" field={createRef()} label="Code" code="" isWrong={false} onChange={() => {}} />,
  ],
])('a press on the boxes of the %s reaches the field above them on iPhones', (_, label, boxes) => {
  render(boxes);
  const { style } = screen.getByLabelText(label).props;
  // UIKit passes over views with an alpha below this when it looks for what was touched.
  expect(StyleSheet.flatten(style).opacity).toBeGreaterThanOrEqual(0.01);
});
