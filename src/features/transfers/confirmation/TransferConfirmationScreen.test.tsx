/*
 * Renders the confirmation screen with a payment and presses its button to see whether `sendData`
 * gets called. `open` sets up each case, and where the price matters, `priceNow` hands out
 * prepared answers one by one, a new one for each press. The cases share one rule: money may be
 * sent only for a readable price that the user has seen, and by a user whose status allows it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { APINames, DataSource } from '#/app/services/dataSource';
import { ScreenContext } from '#/app/services/navigation';
import { dismissToasts, useNotices } from '#/app/services/notices';
import { screenProps } from '#/app/services/screenProps';
import { t } from '#/i18n';
import { makePlace } from '#/test/place';
import type { Payment } from './contract';
import TransferConfirmationScreen from './TransferConfirmationScreen';

function open(payment: Partial<Payment>) {
  // Comes before rendering, so that timers the screen starts are fake and the second below passes
  // at once.
  jest.useFakeTimers();
  // Toasts live in a store outside the component; one left by an earlier case would show up in the
  // list compared below.
  dismissToasts();
  const sendData = jest.fn();
  const { place, focus } = makePlace();
  Object.assign(place.navigation, { state: { key: 'confirmation' } });
  render(
    <ScreenContext value={place}>
      <TransferConfirmationScreen
        currency="PLN"
        amountOperation="5.00"
        title="Lody"
        sendData={sendData}
        {...payment}
      />
    </ScreenContext>,
  );
  // Nobody has read it any sooner.
  act(() => jest.advanceTimersByTime(1_000));
  const button = screen.getByRole('button', { name: t('confirm') });
  // An async `act` lets the promises that the press sets off settle before the test looks.
  const press = () => act(async () => void fireEvent.press(button));
  return { sendData, button, press, focus };
}

test('a price that has changed since is shown, not taken; then it can be paid', async () => {
  // One for each press: 500.00 differs from the 5.00 on screen, `undefined` is no answer, and the
  // second 500.00 equals what is now shown, so only the third press pays.
  const prices = ['500.00', undefined, '500.00'];
  const { sendData, press } = open({ priceNow: async () => prices.shift() });
  await press();
  expect(sendData).not.toHaveBeenCalled();
  expect(screen.getByText('500.00 PLN')).toBeVisible();
  expect(screen.getByText(t('more__price_changed'))).toBeVisible();
  // Who can't be asked has confirmed nothing.
  await press();
  expect(sendData).not.toHaveBeenCalled();
  await press();
  expect(sendData).toHaveBeenCalledTimes(1);
});

test('a new price begins the discount code anew, and still says that it has changed', async () => {
  const check = jest.spyOn(DataSource.use(APINames.LARAVEL_WALLET), 'read');
  check.mockResolvedValue({ status: 200, data: { data: { fixed_price: 4, discount_code_id: 7 } } });
  // The first press replaces 5.00 with 500.00, the code then makes it 4.00, and the second press
  // finds 600.00, which is shown without the code's price.
  const prices = ['500.00', '600.00'];
  const { sendData, press } = open({ discountType: 'card_services', priceNow: async () => prices.shift() });
  await press();
  expect(screen.getByText(t('more__price_changed'))).toBeVisible();

  // It was about the price before the code.
  fireEvent.changeText(screen.getByLabelText(t('discounts_code')), 'TANIEJ');
  await act(async () => void fireEvent.press(screen.getByText(t('apply_discount_code'))));
  expect(screen.getByText('4.00 PLN')).toBeVisible();
  expect(screen.queryByText(t('more__price_changed'))).toBeNull();

  await press();
  expect(screen.getByText('600.00 PLN')).toBeVisible();
  expect(screen.getByText(t('more__price_changed'))).toBeVisible();
  expect(sendData).not.toHaveBeenCalled();
});

test('who leaves while the price is asked for learns that nothing was paid, and one that nobody can read blocks nothing', async () => {
  // A promise runs its executor at once, so `answer` is already the real `resolve` when the array
  // is built.
  let answer = (_price: string) => {};
  const prices = [Promise.reject(new Error('no list')), new Promise<string>((resolve) => (answer = resolve))];
  jest.spyOn(console, 'error').mockImplementation();
  const { sendData, button, press, focus } = open({ priceNow: () => prices.shift()! });
  await press();
  expect(button).toBeEnabled();
  await press();
  // Focus goes before the price arrives, so the message is looked for among the toasts.
  act(() => focus(false));
  await act(async () => answer('500.00'));
  expect(useNotices.getState().toasts.map(({ text }) => text)).toEqual([
    expect.stringContaining(t('more__price_changed')),
  ]);
  expect(sendData).not.toHaveBeenCalled();
});

test.each([null, undefined, '', Number.NaN, 'null'])("an amount of %j can't be confirmed", async (amount) => {
  const { sendData, button, press } = open({ amountOperation: amount as string });
  expect(button).toBeDisabled();
  expect(screen.queryByText(/PLN/)).toBeNull();
  await press();
  expect(sendData).not.toHaveBeenCalled();
});

test.each([
  ['active', t('account_verify__info__use'), true],
  ['pre_verified', t('account_pre_verified__info__use'), false],
] as const)('who is %s reads at once why nothing can be paid yet', async (status, reason, canVerify) => {
  // Set before `open`, so the first render already has the status.
  screenProps().setState({ status });
  const { sendData, button, press } = open({});
  expect(screen.getByText(reason)).toBeVisible();
  expect(screen.queryAllByRole('link', { name: t('verify_account') })).toHaveLength(canVerify ? 1 : 0);
  expect(button).toBeDisabled();
  await press();
  expect(sendData).not.toHaveBeenCalled();
});
