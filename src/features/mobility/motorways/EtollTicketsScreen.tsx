/*
 * Shows the tickets of one vehicle in a paged list, where `screenType` is sent as the status and
 * so selects the active or the earlier ones. Each ticket is given a vehicle as it is read, and the
 * row, the details and the renewal rely on that. A press opens the details with the ticket itself.
 * A swipe uncovers the renewal, which opens the purchase with the vehicle, motorway and junctions
 * of the old ticket.
 */
import { StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { navigate } from '#/app/services/navigation';
import { byNumber, usePagedList } from '#/app/services/pagedList';
import { useText } from '#/i18n';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { LIST_UNDER_BUTTON } from '../driving/PlusButton';
import { type EtollTicket, SCREEN_TYPE, ticketsPath, useTollClient, type Vehicle } from './requests';
import { priceOf, routeOf } from './tickets';

/**
 * Both the paging and the drawn list tell rows apart by this, so they agree on what counts as the
 * same ticket.
 */
const idOf = ({ id }: EtollTicket) => id;

/** A tab: the active tickets of a vehicle, or its earlier ones. */
export function EtollTicketsScreen({ vehicle, screenType }: { vehicle: Vehicle; screenType: string }) {
  const t = useText();
  // Beyond the query, the status decides the text for an empty list and whether the details offer
  // a refund.
  const isActive = screenType === SCREEN_TYPE.ACTIVE;
  // `read` replaces only the inner `data` array and passes the other fields of the answer on as
  // they came. An answer without that array gives undefined, not an error.
  const list = usePagedList({
    client: useTollClient(),
    method: 'get',
    path: ticketsPath(vehicle.id),
    query: { status: screenType },
    paging: byNumber('query'),
    // A deleted vehicle leaves its tickets without one.
    read: ({ data }) => ({
      ...data,
      data: data?.data?.map((ticket: EtollTicket) => ({ ...ticket, vehicle: ticket.vehicle ?? vehicle })),
    }),
    rowKey: idOf,
  });

  // The details don't fetch anything, so all they show travels along here. A ticket opened from
  // the history gets no refund button.
  const open = (item: EtollTicket) =>
    navigate('EtollTicketDetails', {
      item,
      vehicleId: vehicle.id,
      showRefundButton: isActive,
      title: routeOf(item),
    });
  // The plate and the country come from the ticket, but the id comes from the vehicle of this tab,
  // since the price and the payment are requested under it. The id must stand after the spread, or
  // the ticket's own value would win.
  const renew = (ticket: EtollTicket) =>
    navigate('EtollBuyTicket', {
      vehicle: { ...ticket.vehicle, id: vehicle.id },
      motorway: ticket.motorway,
      junctionStart: ticket.junction_start,
      junctionEnd: ticket.junction_end,
    });

  // Only the first row previews the swipe. It is recognised by being the same object as
  // `list.rows[0]`, so the hint moves along when another ticket comes to the top.
  return (
    <RefreshList
      list={list}
      rowKey={idOf}
      emptyText={t(isActive ? 'no_active_tickets' : 'no_tickets_history')}
      contentContainerStyle={LIST_UNDER_BUTTON}
      renderRow={(ticket) => (
        <SwipeRow
          width={55}
          showPreview={ticket === list.rows[0]}
          action={(close) => (
            <SwipeRowAction
              rightIcon="redo"
              rightLabel={t('renew')}
              barStyles={styles.action}
              onPress={() => {
                renew(ticket);
                // Without this the row would still stand open when the user comes back from the
                // purchase.
                close();
              }}
            />
          )}
        >
          <EtollTicketRow ticket={ticket} onPress={() => open(ticket)} />
        </SwipeRow>
      )}
    />
  );
}

/**
 * The texts take the free width and the route may fill two lines, so a long route wraps and
 * doesn't push the price out of the card.
 */
function EtollTicketRow({ ticket, onPress }: { ticket: EtollTicket; onPress: () => void }) {
  const t = useText();
  const { neutral } = usePalette();
  const card = useCard();
  const color = { color: neutral.darkGray };
  return (
    <Press dims={false} onPress={onPress} style={[card, styles.bar]}>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[font(14, 'semiBold'), color]}>
          {routeOf(ticket)}
        </Text>
        <Text style={[font(12), color]}>{ticket.vehicle.plate_number}</Text>
        <Text
          style={[font(12), color]}
        >{`${t('top_ups__valid_to')} ${polishTime(ticket.ticket_end_at)}`}</Text>
      </View>
      <Text style={[font(14, 'semiBold'), color]}>{priceOf(ticket)}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 5, padding: 12 },
  texts: { flex: 1, gap: 2 },
  action: { paddingEnd: 1 },
});
