/*
 * Tests the amount form inside a small owner that holds the amount and the donation as a real
 * screen would. The owner copies its state into `owner` with each drawing, so the tests can
 * compare what the form reported with what it shows. The foundations come from a faked answer that
 * must be set before the form is drawn.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { screenProps } from '#/app/services/screenProps';
import { t } from '#/i18n';
import { answerAll } from '#/test/answers';
import { TransferAmountForm } from './TransferAmountForm';

const owner = { amount: '', donation: '' as string | number };

function Owner() {
  const [amount, setAmount] = useState('12.34');
  const [donation, setDonation] = useState<string | number>('');
  // Copied while drawing, so the tests see the state that the form was last drawn with.
  Object.assign(owner, { amount, donation });
  return (
    <TransferAmountForm
      type="transferAny"
      amount={amount}
      amountOnChangeText={setAmount}
      currentResources="9000"
      receiverOnChangeText={() => {}}
      titleOnChangeText={() => {}}
      foundationAmountOperationOnChangeText={setDonation}
    />
  );
}

const HOME = { id: 1, name: 'Ciepły Dom' };
const offer = (foundations: unknown) => answerAll(200, JSON.stringify({ data: { data: [{ foundations }] } }));

// Nothing is switched off, so donations are offered. The form reads this setting only when it
// opens, hence before each test.
beforeEach(() => screenProps().setState({ userDisabledFunctionalities: {} }));

// Null entries are passed over in an object as well as in a list. Something that is no collection
// at all counts as no foundations.
test.each([
  ['an object with a null', { 1: HOME, 3: null }, true],
  ['a list with a null', [null, HOME], true],
  ['a text', 'none', false],
])('foundations that come as %s keep no form from opening', async (_form, foundations, areOffered) => {
  offer(foundations);
  render(<Owner />);
  // The shares are drawn before the answer is in, so their absence has to be waited for just like
  // their being enabled.
  await waitFor(() =>
    areOffered
      ? expect(screen.getByRole('radio', { name: '5%' })).toBeEnabled()
      : expect(screen.queryByRole('radiogroup')).toBeNull(),
  );
  expect(screen.getByLabelText(t('amount'))).toBeOnTheScreen();
});

test('the donation that is shown is the one that is given, and a sum is never cut', async () => {
  offer([HOME]);
  render(<Owner />);
  const share = () => screen.getByRole('radio', { name: '5%' });
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText(t('amount')), text);
  await waitFor(() => expect(share()).toBeEnabled());
  fireEvent.press(share());
  // 5% of 12.34 is 0.617, rounded to 0.62.
  expect(owner.donation).toBe('0.62');

  // Neither a third decimal nor a sum that is too long changes the amount.
  for (const text of ['12.345', '123 456,78']) {
    // The second text is read as 123456.78, whose nine characters are over the form's limit of
    // eight. The amount stays as it was, so the donation and the chosen share stay too.
    type(text);
    expect(owner).toEqual({ amount: '12.34', donation: '0.62' });
    expect(share()).toBeChecked();
  }
  // The currency and the comma are dropped, and the seven characters of 1234.56 fit. As the amount
  // really changes, the donation falls back to 0 and the share is no longer checked.
  type('PLN 1,234.56');
  expect(owner).toEqual({ amount: '1234.56', donation: 0 });
  expect(share()).not.toBeChecked();
});
