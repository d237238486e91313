import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { SelectField } from '#/ui/forms/SelectField';
import { type InShop } from '../panel';
import { type ClientShopOrder, saveOrderStatus } from '../requests';
import { useSaving } from '../useSaving';

const STATUSES = ['new', 'waiting_for_payment', 'paid', 'ready_for_shipment', 'canceled', 'sent'] as const;

export default function LoanByLinkOrdersEditScreen({
  item,
  orderUuid,
  ...shop
}: InShop & { item: ClientShopOrder; orderUuid: string }) {
  const t = useText();
  const { reset } = useNavigation();
  const [status, setStatus] = useState(item.order_status);
  const { save, isBusy, result } = useSaving<ClientShopOrder>('loan_by_link__order_edit__success', (saved) =>
    reset([
      { name: 'LoanByLink' },
      { name: 'LoanByLinkOrders', params: shop },
      { name: 'LoanByLinkOrdersDetail', params: { ...shop, item: saved ?? item } },
    ]),
  );
  return (
    <FormPage contentContainerStyle={{ justifyContent: 'space-between' }}>
      <SelectField
        label={t('order_status')}
        items={STATUSES.map((value) => ({ value, label: t(`loan_by_link__statuses__orders__${value}`) }))}
        selectedValue={status}
        onValueChange={(picked) => picked && setStatus(picked)}
      />
      <ButtonNext
        inverted
        label={t('save')}
        disabled={status === item.order_status}
        isLoading={isBusy}
        onPress={() => save(() => saveOrderStatus(orderUuid, status))}
      />
      {result}
    </FormPage>
  );
}
