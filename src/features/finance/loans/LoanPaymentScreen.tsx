/*
 * Collects the amount of a repayment in a transfer form that starts from the installment. The
 * balance comes from the app's shared resources, and canRepay checks the form against it on each
 * render. The screen sends nothing itself: the amount goes to onPress as text.
 */
import { useState } from 'react';
import { MAKER } from '#/app/services/appConfig';
import { moneyText, readMoney } from '#/app/services/money';
import { payingBalance, payingCurrency } from '#/app/services/resources';
import { useScreenProps } from '#/app/services/screenProps';
import { TransferAmountForm } from '#/features/transfers';
import { capitals, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import type { Amount } from './requests';
import { canRepay } from './rules';

/** Asks how much of a loan or of the limit is to be repaid, and hands that back. */
export default function LoanPaymentScreen({
  onPress,
  installment = 0,
  title = 'Spłata pożyczki',
}: {
  onPress?: (amount: string) => void;
  installment?: Amount;
  title?: string;
}) {
  const t = useText();
  const balances = useScreenProps((props) => props.availableResources.resources);
  // The props fill the form once, at the first render; a later change of installment or title
  // doesn't reach it.
  const [form, setForm] = useState({ amount: String(installment), recipient: MAKER, title });

  const balance = payingBalance(balances);
  const canSend = canRepay(form, balance);
  // Merges into the latest state, so two changes in a row don't undo each other.
  const set = (part: Partial<typeof form>) => setForm((before) => ({ ...before, ...part }));
  // Checked here as well as on the button, because the form's onSubmit calls this without passing
  // through the disabled button. The typed amount is read and written anew, so the caller gets the
  // app's own money format.
  const send = () => canSend && onPress?.(moneyText(readMoney(form.amount)));

  return (
    <FormPage>
      <TransferAmountForm
        currentResources={balance}
        monetaryUnit={payingCurrency(balances, 'PLN')}
        amount={form.amount}
        amountOnChangeText={(amount) => set({ amount })}
        receiverName={form.recipient}
        receiverOnChangeText={(recipient) => set({ recipient })}
        title={form.title}
        titleOnChangeText={(text) => set({ title: text })}
        onSubmit={send}
      />
      <ButtonNext inverted label={capitals(t('send'))} disabled={!canSend} onPress={send} />
    </FormPage>
  );
}
