import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { FavoriteTicketBar } from './FavoriteTicketBar';
import { ticketDataOfFavorite, useFavorites } from './favorites';
import { usePurchaseOpening } from './opening';

/** The tab of the tickets that the user has given a heart. */
export function FavoriteTicketsScreen() {
  const { favorites, reload, remove } = useFavorites();
  const { buy, busyWith } = usePurchaseOpening();
  return (
    <RefreshList
      list={{ rows: favorites?.map(ticketDataOfFavorite) ?? [], isLoading: !favorites, reload }}
      rowKey={({ ticketId }) => ticketId}
      emptyText="Nie masz jeszcze ulubionych biletów"
      contentContainerStyle={{ paddingHorizontal: 16, paddingTop: 12, paddingBottom: HELP_ROOM }}
      renderRow={(ticket) => (
        <FavoriteTicketBar
          ticket={ticket}
          isBusy={busyWith === ticket.ticketId}
          isFavorited
          onFavoritePress={() => remove(ticket.ticketId)}
          onPress={() => void buy(ticket)}
        />
      )}
    />
  );
}
