/*
 * Checks what buttons do with presses, first over a table of components and then for
 * FundsCheckButton against balances put into the `screenProps` store. A press there ends in
 * `onPress`, in an offer to top up, or in neither. The balances and the function that refreshes
 * them are written before each render of that button, so a case doesn't start from the balances of
 * the one before.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { clock } from '#/app/services/clock';
import { screenProps } from '#/app/services/screenProps';
import { Layer } from '#/ui/layer/Layer';
import { ButtonNext } from './ButtonNext';
import { FloatingActionButton } from './FloatingActionButton';
import { FundsCheckButton } from './FundsCheckButton';
import { LinkButton } from './LinkButton';
import { MenuButton } from './MenuButton';
import { PrimaryButton } from './PrimaryButton';

/**
 * Name, component, extra props, and how many of two presses must arrive.
 */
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

// The second press follows at once, so a button that swallowed quick repeats would fail the rows
// that expect 2.
test.each(cases)('%s reports every press', (_name, Button, props, presses) => {
  const onPress = jest.fn();
  render(<Button label="00" onPress={onPress} {...props} />);
  const button = screen.getByLabelText('00');
  fireEvent.press(button);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
});

/**
 * Balances and prices come as text or as numbers: '20.00' covers '20', and '19.99' falls short of
 * 20. The second entry is what the store holds before the press.
 */
const funds: [
  string,
  Record<string, string | number>,
  { productPrice: string | number | null; isTransferRequest?: boolean },
  'pays' | 'tops up' | 'nothing',
  /** What the operator says by now. */
  latest?: Record<string, string | number>,
][] = [
  ['just enough', { PLN: '20.00' }, { productPrice: '20' }, 'pays'],
  ['a hundredth short', { PLN: '19.99' }, { productPrice: 20 }, 'tops up'],
  ['enough in PLN, first currency too small', { EUR: 5, PLN: 100 }, { productPrice: 20 }, 'pays'],
  ['rich in another currency only besides PLN', { EUR: 500, PLN: 1 }, { productPrice: 20 }, 'tops up'],
  ['no PLN at all', { EUR: 500 }, { productPrice: 20 }, 'pays'],
  ['balances not loaded', {}, { productPrice: 0 }, 'tops up'],
  ['a price that is no number', { PLN: 100 }, { productPrice: 'free' }, 'nothing'],
  ['no price', { PLN: 100 }, { productPrice: null }, 'nothing'],
  ['a request to pay', {}, { productPrice: 20, isTransferRequest: true }, 'pays'],
  ['enough since a moment ago', { PLN: 1 }, { productPrice: 20 }, 'pays', { PLN: '20.00' }],
];

// The default for `latest` makes a refresh bring the same balances again. It also keeps the
// function's `length` at 4: with 5, Jest would pass its `done` callback to the rows of four
// entries and wait for it to be called.
test.each(funds)('paying with %s', (_name, resources, props, outcome, latest = resources) => {
  const hear = (balances: typeof resources) =>
    screenProps().setState({ availableResources: { loading: false, resources: balances } });
  hear(resources);
  // The refresh answers at once. In the last row it turns 1 PLN into 20.00, and the price of 20 is
  // then paid.
  screenProps().setState({ getAvailableResources: () => hear(latest) });
  const onPress = jest.fn();
  render(
    <Layer>
      <FundsCheckButton onPress={onPress} {...props} />
    </Layer>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'go_to_payment' }));
  expect(onPress).toHaveBeenCalledTimes(outcome === 'pays' ? 1 : 0);
  // Checked for each outcome, so a row that pays also proves that no top-up was offered.
  // `queryAllByRole` gives an empty list where `getByRole` would throw.
  expect(screen.queryAllByRole('button', { name: 'account_top_up' })).toHaveLength(
    outcome === 'tops up' ? 1 : 0,
  );
});

test('money that comes while somebody reads that it lacks puts no other question under their finger', () => {
  const hear = (PLN: number) =>
    screenProps().setState({ availableResources: { loading: false, resources: { PLN } } });
  hear(1);
  // This refresh brings nothing, so the 1 PLN stands against a price of 20 until the test itself
  // sends more.
  screenProps().setState({ getAvailableResources: () => {} });
  const onPress = jest.fn();
  render(
    <Layer>
      <FundsCheckButton onPress={onPress} productPrice={20} />
    </Layer>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'go_to_payment' }));
  // The sum is worked out before the mock takes its value, so from here the clock stands still
  // five seconds ahead.
  jest.spyOn(clock, 'now').mockReturnValue(clock.now() + 5_000);
  // `act` lets React finish drawing the new balance before the checks below; without it they could
  // pass on the old screen.
  act(() => hear(100));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByRole('button', { name: 'account_top_up' })).toBeOnTheScreen();
});
