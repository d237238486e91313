/*
 * Asks how many codes to add to an offer, has them generated, and then opens the offer's list of
 * codes, whether the request was accepted or refused.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { showFailure } from '#/app/services/notices';
import { useText } from '#/i18n';
import { FormPage } from '#/ui/forms/FormPage';
import { SaveButton } from '#/ui/forms/SaveButton';
import { SelectField } from '#/ui/forms/SelectField';
import { type InCompany } from '../panel';
import { generateCodes, type ShopVoucherOffer } from '../requests';

/**
 * The choices run from 1 to 10, as the index starts at 0.
 */
const QUANTITIES = Array.from({ length: 10 }, (_, index) => ({ value: index + 1, label: `${index + 1}` }));

export default function LoanByLinkAddVoucherCodeScreen({
  item,
  ...shop
}: InCompany & { item: ShopVoucherOffer }) {
  const t = useText();
  const { reset } = useNavigation();
  const [quantity, setQuantity] = useState(1);
  // Rebuilds the whole stack instead of going back, so this form is gone and the way back from the
  // codes leads through the offer and the list to the panel.
  const showCodes = () =>
    reset([
      { name: 'LoanByLink' },
      { name: 'LoanByLinkVouchers', params: shop },
      { name: 'LoanByLinkVouchersDetail', params: { ...shop, item } },
      { name: 'LoanByLinkVouchersCodes', params: { ...shop, item } },
    ]);
  return (
    <FormPage>
      <SelectField
        required
        label={t('enter_code_amount_to_add')}
        items={QUANTITIES}
        selectedValue={quantity}
        onValueChange={setQuantity}
      />
      <SaveButton
        label={t('add')}
        save={(form) => generateCodes(form, item.id, quantity)}
        success={{ label: t('loan_by_link__add_codes__success') }}
        onSaved={showCodes}
        onRefused={() => {
          // A refusal is reported before the form is left, as its screen goes away with the reset.
          showFailure(t('something_was_wrong'));
          showCodes();
        }}
      />
    </FormPage>
  );
}
