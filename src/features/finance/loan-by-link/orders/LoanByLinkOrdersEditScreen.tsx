/*
 * A form with one field that changes the status of an order. Saving is possible only while the
 * picked status differs from the order's own. After it, the navigation stack is rebuilt with the
 * order's detail page on top.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { FormPage } from '#/ui/forms/FormPage';
import { SaveButton } from '#/ui/forms/SaveButton';
import { SelectField } from '#/ui/forms/SelectField';
import { type InShop } from '../panel';
import { type ClientShopOrder, saveOrderStatus } from '../requests';

/**
 * Each value is also the end of a text key, so a status added here needs its text under the orders
 * prefix.
 */
const STATUSES = ['new', 'waiting_for_payment', 'paid', 'ready_for_shipment', 'canceled', 'sent'] as const;

export default function LoanByLinkOrdersEditScreen({
  item,
  orderUuid,
  ...shop
}: InShop & { item: ClientShopOrder; orderUuid: string }) {
  const t = useText();
  const { reset } = useNavigation();
  const [status, setStatus] = useState(item.order_status);
  // The reset removes this form and the earlier detail page, which held the order with its former
  // status. If the answer brings no order, the default shows `item` as it was passed in.
  const showOrder = (order = item) =>
    reset([
      { name: 'LoanByLink' },
      { name: 'LoanByLinkOrders', params: shop },
      { name: 'LoanByLinkOrdersDetail', params: { ...shop, item: order } },
    ]);
  // `picked &&` ignores an empty choice, so `status` keeps its last value.
  return (
    <FormPage contentContainerStyle={{ justifyContent: 'space-between' }}>
      <SelectField
        label={t('order_status')}
        items={STATUSES.map((value) => ({ value, label: t(`loan_by_link__statuses__orders__${value}`) }))}
        selectedValue={status}
        onValueChange={(picked) => picked && setStatus(picked)}
      />
      <SaveButton
        label={t('save')}
        disabled={status === item.order_status}
        save={(form) => saveOrderStatus(form, orderUuid, status)}
        success={{ label: t('loan_by_link__order_edit__success') }}
        onSaved={(answer) => showOrder(answer?.data)}
      />
    </FormPage>
  );
}
