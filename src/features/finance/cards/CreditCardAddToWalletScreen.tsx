/*
 * Shows four fixed steps for paying with a card through Google Pay. It loads nothing, and the
 * order of the array is the order of the steps.
 */
import { useText } from '#/i18n';
import { NumberedSteps } from '#/ui/blocks/NumberedSteps';
import { FormPage } from '#/ui/forms/FormPage';

export default function CreditCardAddToWalletScreen() {
  const t = useText();
  return (
    <FormPage tabIndex={0}>
      <NumberedSteps
        data={[
          { icon: 'gPay', text: t('go_to_google_pay') },
          { icon: 'phoneShare', text: t('click_card') },
          { icon: 'card', text: t('choose_debit_card') },
          { icon: 'document', text: t('enter_card_data_and_use') },
        ]}
      />
    </FormPage>
  );
}
