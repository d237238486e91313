import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { ButtonNext } from './ButtonNext';
import { FloatingActionButton } from './FloatingActionButton';
import { LinkButton } from './LinkButton';
import { MenuButton } from './MenuButton';
import { PrimaryButton } from './PrimaryButton';

const cases: [string, ComponentType<any>, object, number][] = [
  ['ButtonNext', ButtonNext, {}, 2],
  ['ButtonNext, busy', ButtonNext, { isLoading: true }, 0],
  ['ButtonNext, disabled', ButtonNext, { disabled: true }, 0],
  ['PrimaryButton', PrimaryButton, {}, 2],
  ['PrimaryButton with only an indicator', PrimaryButton, { indicator: true }, 2],
  ['PrimaryButton, disabled', PrimaryButton, { disabled: true, indicator: true }, 0],
  ['LinkButton', LinkButton, {}, 2],
  ['FloatingActionButton', FloatingActionButton, { icon: 'plus' }, 2],
  ['MenuButton', MenuButton, {}, 2],
  ['MenuButton, inactive', MenuButton, { isActive: false }, 0],
];

test.each(cases)('%s reports every press', (_name, Button, props, presses) => {
  const onPress = jest.fn();
  render(<Button label="00" onPress={onPress} {...props} />);
  const button = screen.getByLabelText('00');
  fireEvent.press(button);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
});
