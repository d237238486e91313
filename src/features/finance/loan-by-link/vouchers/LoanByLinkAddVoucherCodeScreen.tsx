import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { SelectField } from '#/ui/forms/SelectField';
import { type InCompany } from '../panel';
import { generateCodes, type ShopVoucherOffer } from '../requests';
import { useSaving } from '../useSaving';

const QUANTITIES = Array.from({ length: 10 }, (_, index) => ({ value: index + 1, label: `${index + 1}` }));

export default function LoanByLinkAddVoucherCodeScreen({
  item,
  ...shop
}: InCompany & { item: ShopVoucherOffer }) {
  const t = useText();
  const { reset } = useNavigation();
  const [quantity, setQuantity] = useState(1);
  const showCodes = () =>
    reset([
      { name: 'LoanByLink' },
      { name: 'LoanByLinkVouchers', params: shop },
      { name: 'LoanByLinkVouchersDetail', params: { ...shop, item } },
      { name: 'LoanByLinkVouchersCodes', params: { ...shop, item } },
    ]);
  const { save, isBusy, result } = useSaving('loan_by_link__add_codes__success', showCodes, showCodes);
  return (
    <FormPage>
      <SelectField
        required
        label={t('enter_code_amount_to_add')}
        items={QUANTITIES}
        selectedValue={quantity}
        onValueChange={setQuantity}
      />
      <ButtonNext
        inverted
        label={t('add')}
        isLoading={isBusy}
        onPress={() => save(() => generateCodes(item.id, quantity))}
      />
      {result}
    </FormPage>
  );
}
