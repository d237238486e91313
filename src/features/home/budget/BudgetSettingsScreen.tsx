/*
 * Takes a new monthly limit and saves it, with the chart of past months drawn from the route's
 * parameters below the form. What is typed passes through the amount helper into one string, and
 * that string decides whether saving is possible and is what gets sent. Success leads to a fresh
 * budget screen, failure leaves the form as it was.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { type Money, shortMoneyText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { InfoCard } from '#/ui/cards/InfoCard';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { useAmountText } from '#/ui/forms/useAmountText';
import { BudgetMonthsChart } from './BudgetMonthsChart';
import { type ByMonth, saveLimit } from './requests';

/** Where the monthly budget is set, with the last months in sight. */
export default function BudgetSettingsScreen({ budgetAmount, data }: { budgetAmount: Money; data: ByMonth }) {
  const t = useText();
  const navigation = useNavigation();
  // Starts empty even where a limit exists; the old one is only the placeholder and is never sent
  // by itself.
  const [amount, setAmount] = useState('');
  const text = useAmountText(amount);
  const [isSaving, send] = useSave();
  const isValid = amount !== '' && amount !== '0';

  const save = () => {
    // The keyboard's submit key comes here directly, past the disabled button, so the check is
    // needed again.
    if (!isValid) return;
    void send(
      (form) => saveLimit(form, amount),
      () => {
        toastText('changes_have_been_saved');
        // Budget replaces the whole stack, since going back would lead to the screen loaded with
        // the old limit. A user who has left meanwhile isn't pulled back.
        if (navigation.isFocused()) navigation.reset([{ name: 'Budget' }]);
      },
      () => toastText('the_service_is_temporarily_unavailable', 'long'),
    );
  };

  return (
    <FormPage contentContainerStyle={styles.page}>
      <InfoCard>{t('budget__set_budget')}</InfoCard>
      <FormTextInput
        label={t('budget__amount')}
        required
        keyboardType="decimal-pad"
        maxLength={9}
        placeholder={shortMoneyText(budgetAmount)}
        value={text.shown}
        // What is typed now wouldn't be saved.
        editable={!isSaving}
        isValid={amount === '' ? 'empty' : isValid}
        onChangeText={(typed) => setAmount(text.read(typed))}
        onBlur={text.forgetRest}
        onSubmitEditing={save}
      />
      <ButtonNext inverted label={t('save')} disabled={!isValid} isLoading={isSaving} onPress={save} />
      <BudgetMonthsChart data={data} budgetAmount={budgetAmount} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 10, gap: 10 } });
