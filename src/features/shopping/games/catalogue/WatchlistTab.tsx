/*
 * Pages through the watched products and draws each with the same bar as the search results.
 * Neither the phrase nor the filters reach this list.
 */
import { usePagedList } from '#/app/services/pagedList';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { type WatchedGameProduct, watchList } from '../requests';
import { GameProductBar } from './GameProductBar';

/**
 * Handing over the alert price is what makes the bar show the alert instead of the genres.
 */
const drawEntry = ({ product, notification_price }: WatchedGameProduct) => (
  <GameProductBar product={product} notificationPrice={notification_price} />
);

/** The products with a price alert. */
export function WatchlistTab() {
  const t = useText();
  const list = usePagedList(watchList);
  return (
    <RefreshList
      list={list}
      rowKey={watchList.rowKey}
      renderRow={drawEntry}
      emptyText={t('no_products')}
      onEndReachedThreshold={1}
      contentContainerStyle={{ padding: 10, paddingBottom: HELP_ROOM }}
    />
  );
}
