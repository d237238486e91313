/*
 * Loads the active rides and the active parkings side by side and draws them as one run of cards,
 * parkings first. The rows of a list show as soon as it has them, while the spinner or the retry
 * for the other stands below. Pressing a card hands its opening to `leave` as a callback, and
 * `leave` decides when it runs; the default runs it at once.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { localTime } from '#/app/services/dates';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ListIndicator } from '#/ui/ListIndicator';
import { useLoadedList } from '#/ui/Loaded';
import { LoadFailure } from '#/ui/LoadFailure';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { listActiveParkingTickets } from '../parking/activeTicket';
import { useTicketClient } from '../ticketOperator/client';
import { openTicket, usePurchaseOpening } from '../transport/opening';
import { fetchActiveTickets } from '../transport/requests';
import { TicketCard } from '../transport/TicketCard';

/** The tickets that an inspector could ask for. `leave` is for a sheet, which has to go before a screen opens. */
export function TicketsAtHand({ leave = (open) => open() }: { leave?: (open: () => void) => void }) {
  const t = useText();
  const client = useTicketClient();
  // `busyWith` holds the id of the ride whose renewal is under way, so the comparison below puts
  // the loading state on that card alone.
  const { renew, busyWith } = usePurchaseOpening(leave);
  // Each by itself: one that is slow or fails must not keep the other from the inspector.
  const rides = useLoadedList(useCallback(() => fetchActiveTickets(client), [client]));
  const parkings = useLoadedList(useCallback(() => listActiveParkingTickets(client), [client]));

  // Rides and parkings are judged together from here on, though each was loaded on its own.
  const lists = [rides, parkings];
  const isLoading = lists.some((list) => list.isLoading);
  // The retry reloads just these and leaves the rows of the other list alone. It waits until
  // neither list is loading: with the rides failed and the parkings still on their way, only the
  // spinner shows.
  const failed = lists.filter((list) => list.isFailed);
  // A list that failed has no say in whether there are tickets. With no parkings and failed rides
  // the retry appears, not the statement that nothing is active.
  if (!isLoading && !failed.length && lists.every(({ rows }) => !rows.length)) return <NoTickets />;
  return (
    <>
      {parkings.rows.map(({ description, licensePlate, validTo }) => (
        <TicketCard
          key={validTo}
          item={{
            type: 'parking',
            ticket: {
              name: [description, licensePlate].filter(Boolean).join('\n'),
              description: `${t('valid_to')} ${localTime(validTo, 'YYYY-MM-DD HH:mm')}`,
            },
          }}
          onPress={() => leave(() => navigate('ParkingActiveTicketDetail'))}
        />
      ))}
      {rides.rows.map((ticket) => (
        <TicketCard
          key={ticket.id}
          item={{ type: 'public_transport', ticket }}
          isRedirectLoading={busyWith === ticket.id}
          onPress={() => leave(() => openTicket(ticket))}
          onRenewPress={() => void renew(ticket)}
        />
      ))}
      {isLoading && <ListIndicator />}
      {!isLoading && failed.length > 0 && (
        <LoadFailure onRetry={() => failed.forEach((list) => list.reload())} />
      )}
    </>
  );
}

function NoTickets() {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <View style={styles.empty}>
      <SvgIcon name="ticket" size={60} color={neutral.lightGray} />
      <Text style={[font(16), { color: neutral.infoGray }]}>{t('no_active_tickets')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
});
