/*
 * Shows one order with its payment, customer, delivery and invoice data, and leads to the form
 * that changes its status. Both addresses arrive as text and pass through `readAddress` before
 * they become facts. The order and the shop go on to the form together, since it needs both to
 * rebuild the way back here.
 */
import { localTime } from '#/app/services/dates';
import { priceText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { DetailPage, type Fact, Facts } from '../DetailPage';
import { getStatusLabel, type InShop } from '../panel';
import type { ClientShopOrder } from '../requests';
import { readAddress } from '../rules';

/**
 * Pairs a text key with the address field it labels, in the order shown on the page. `as const`
 * keeps the names literal, so that `address[field]` can be checked by type.
 */
const ADDRESS = [
  ['first_name', 'firstName'],
  ['last_name', 'lastName'],
  ['address', 'street'],
  ['street_and_house_number', 'streetNumber'],
  ['city', 'city'],
  ['zip_code', 'zipCode'],
] as const;

export default function LoanByLinkOrdersDetailScreen({ item, ...shop }: InShop & { item: ClientShopOrder }) {
  const t = useText();
  const none = t('no_data');
  // When `readAddress` finds no address, the result is an empty list, not rows without values. A
  // field missing inside an address keeps its row, with an empty description.
  const addressIn = (json?: string): Fact[] => {
    const address = readAddress(json);
    return address ? ADDRESS.map(([label, field]) => [t(label), address[field]]) : [];
  };
  // Kept apart because its length decides whether the delivery card is shown at all.
  const delivery = addressIn(item.delivery_data);
  // The invoice card, unlike the delivery one, is rendered in either case: without an invoice it
  // holds a single row that says no, with one it holds the address from `invoiceData`.
  return (
    <DetailPage>
      <Facts
        label={t('details')}
        facts={[
          [t('order_id'), item.uuid],
          [t('order_number'), item.origin_order_number || none],
          [t('date_created'), localTime(item.created_at, 'YYYY-MM-DD HH:mm')],
          [t('amount'), priceText(item.value, item.currency)],
          [t('order_status'), getStatusLabel('loan_by_link__statuses__orders__', item.order_status)],
          [t('payment_method'), item.payment_method],
          [
            t('payment_status'),
            getStatusLabel('loan_by_link__statuses__orders_payment__', item.payment_status),
          ],
          [t('payment_number'), item.payment_number || none],
          [t('additional_info'), item.additional_data || none],
        ]}
      />
      <Facts
        label={t('customers_data')}
        facts={[
          [t('email'), item.customer_email || none],
          [t('phone_number'), item.customer_phone || none],
        ]}
      />
      {delivery.length > 0 && <Facts label={t('delivery_data')} facts={delivery} />}
      <Facts
        label={t('data_to_invoice')}
        facts={item.invoice ? addressIn(item.invoiceData) : [[t('invoice'), t('no')]]}
      />
      <ButtonNext
        inverted
        label={t('edit')}
        onPress={() => navigate('LoanByLinkOrdersEdit', { ...shop, item, orderUuid: item.uuid })}
      />
    </DetailPage>
  );
}
