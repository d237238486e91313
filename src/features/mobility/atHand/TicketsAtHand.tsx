import { useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { font, usePalette } from '#/ui/theme';
import { useTicketClient } from '../ticketOperator/client';
import { openTicket, usePurchaseOpening } from '../transport/opening';
import { fetchActiveTickets } from '../transport/requests';
import { TicketCard } from './TicketCard';

/** The tickets that an inspector could ask for. `leave` is for a sheet, which has to go before a screen opens. */
export function TicketsAtHand({ leave = (open) => open() }: { leave?: (open: () => void) => void }) {
  const client = useTicketClient();
  const { renew, busyWith } = usePurchaseOpening(leave);
  const load = useCallback(() => fetchActiveTickets(client), [client]);
  return (
    <Loaded load={load} waiting={<ListIndicator />}>
      {(rides) => (
        <>
          {rides.length === 0 && <NoTickets />}
          {rides.map((ticket) => (
            <TicketCard
              key={ticket.id}
              item={{ type: 'public_transport', ticket }}
              isRedirectLoading={busyWith === ticket.id}
              onPress={() => leave(() => openTicket(ticket))}
              onRenewPress={() => void renew(ticket)}
            />
          ))}
        </>
      )}
    </Loaded>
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
