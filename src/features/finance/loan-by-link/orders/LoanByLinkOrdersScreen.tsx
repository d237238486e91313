/*
 * Lists the orders of one shop with a search but no status filter. What is typed reaches
 * `useOrders` only after the pause in `useSearch`.
 */
import { priceText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { LoanByLinkListRow } from '../LoanByLinkListRow';
import { PanelList, useSearch } from '../PanelList';
import { type InShop, may } from '../panel';
import { useOrders } from '../requests';

export default function LoanByLinkOrdersScreen(shop: InShop) {
  const t = useText();
  const { phrase, setTyped } = useSearch();
  const list = useOrders(shop.shopUuid, phrase);
  // With no `filter`, the reload in `PanelList` goes straight to `list.reload`. The row gets the
  // raw `order_status`, because `LoanByLinkListRow` looks up the label itself.
  return (
    <PanelList
      list={list}
      onSearch={setTyped}
      emptyText={t('no_orders')}
      rowKey={({ uuid }) => uuid}
      renderRow={(item) => (
        <LoanByLinkListRow
          leftTop={item.uuid}
          leftBottom={item.order_status}
          rightTop={priceText(item.value, item.currency)}
          onPress={
            may(shop, 'ORDER_SHOW') ? () => navigate('LoanByLinkOrdersDetail', { ...shop, item }) : undefined
          }
        />
      )}
    />
  );
}
