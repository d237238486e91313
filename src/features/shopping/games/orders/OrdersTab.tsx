/*
 * Shows the user's shop orders that match a search phrase, one row each. The phrase passes through
 * a pause before it becomes part of the request.
 */
import { usePagedList } from '#/app/services/pagedList';
import { useAfterPause } from '#/app/services/useAfterPause';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { type GameOrder, orderList } from '../requests';
import { GameOrderRow } from './GameOrderRow';

const TYPING_PAUSE = 500;

/**
 * Outside the component, so the list gets the same function at each render.
 */
const drawOrder = (order: GameOrder) => <GameOrderRow order={order} />;

export function OrdersTab({ phrase }: { phrase: string }) {
  const t = useText();
  const orders = orderList(useAfterPause(phrase, TYPING_PAUSE));
  const list = usePagedList(orders);
  return (
    <RefreshList
      list={list}
      rowKey={orders.rowKey}
      renderRow={drawOrder}
      emptyText={t('no_products')}
      onEndReachedThreshold={1}
      contentContainerStyle={{ padding: 10, paddingBottom: HELP_ROOM }}
    />
  );
}
