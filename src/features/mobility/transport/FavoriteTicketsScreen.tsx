/*
 * Lists the stored favourites as ticket bars, where the heart removes one and a press starts a
 * purchase through `renew`. Until the favourites are read they are undefined, which shows as
 * loading and not as an empty list.
 */
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { FavoriteTicketBar } from './FavoriteTicketBar';
import { ticketDataOfFavorite, useFavorites } from './favorites';
import { usePurchaseOpening } from './opening';

/** The tab of the tickets that the user has given a heart. */
export function FavoriteTicketsScreen() {
  const { favorites, reload, remove } = useFavorites();
  // `renew` gets the `ticketId` as its `id`, and `busyWith` is compared with that same id to put
  // the spinner on the right row.
  const { renew, busyWith } = usePurchaseOpening();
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
          // The carrier may have changed its offer since.
          onPress={() =>
            void renew({
              id: ticket.ticketId,
              ticket_list_id: ticket.ticketId,
              provider_id: ticket.carrierId,
              name: ticket.carrierName,
            })
          }
        />
      )}
    />
  );
}
