/*
 * Shows a user's parking tickets as two lists, one of past tickets and one of the running ticket,
 * both drawn with the same bar. The history comes in pages through the ticket operator's client; a
 * swipe on a row offers to buy that ticket again, and a press opens its details. The active list
 * has at most one row, since listActiveParkingTickets wraps a single ticket, and it is emptied
 * when loading fails.
 */
import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { localTime } from '#/app/services/dates';
import { navigate } from '#/app/services/navigation';
import { usePagedList } from '#/app/services/pagedList';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { useLoadedList } from '#/ui/Loaded';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { LIST_UNDER_BUTTON } from '../driving/PlusButton';
import { EdgeLabelled } from '../EdgeLabelled';
import { useTicketClient } from '../ticketOperator/client';
import { listActiveParkingTickets } from './activeTicket';
import { HISTORY_PATH, type ParkingHistoryTicket } from './requests';
import { plateOf } from './tickets';
import { useRenewal } from './useRenewal';

/**
 * Used both by the paged list and by RefreshList, so the two tell rows apart in the same way.
 * Being outside the component, it stays the same function from render to render.
 */
const idOf = ({ id }: ParkingHistoryTicket) => id;

export function ParkingHistoryScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const list = usePagedList({ client: useTicketClient(), path: HISTORY_PATH, rowKey: idOf });
  // One flag serves the whole screen: while a renewal runs, the action of each row shows as
  // loading, not just the one pressed. The swiped row closes when the promise of
  // onRenewParkingPress is fulfilled.
  const { isRenewing, onRenewParkingPress } = useRenewal();
  // Without "as const" the alignment would widen to string, which the style type does not accept.
  const when = [font(12), { color: neutral.darkGray, textAlign: 'center' } as const];
  return (
    <RefreshList
      list={list}
      rowKey={idOf}
      emptyText="Brak biletów w historii"
      contentContainerStyle={LIST_UNDER_BUTTON}
      renderRow={(item) => (
        <SwipeRow
          showPreview={item === list.rows[0]}
          action={(close) => (
            <SwipeRowAction
              rightIcon="redo"
              rightLabel={t('retry')}
              isLoading={isRenewing}
              onPress={() => void onRenewParkingPress(item).then(close)}
              barStyles={styles.action}
            />
          )}
        >
          <TicketBar
            label="Bilet zakupiony"
            icon="parking"
            name={item.description}
            fact={['Tablice: ', plateOf(item)?.value ?? 'Brak danych']}
            onPress={() => navigate('ParkingHistoryDetail', { item })}
          >
            <View>
              <Text style={when}>{localTime(item.created_at, 'YYYY.MM.DD')}</Text>
              <Text style={when}>{localTime(item.created_at, 'HH:mm')}</Text>
            </View>
          </TicketBar>
        </SwipeRow>
      )}
    />
  );
}

/**
 * Rows are keyed by validTo because the id of an active ticket is optional. With one row at most,
 * keys can't clash.
 */
export function ParkingActiveTicketsScreen() {
  const client = useTicketClient();
  // The loader stays the same function until the client changes, so a mere render does not hand
  // the hook a new one. It gives an empty array when there is no ticket and undefined when the
  // operator hasn't said, and the two must stay apart.
  const list = useLoadedList(useCallback(() => listActiveParkingTickets(client), [client]));
  return (
    <RefreshList
      // What may have run out isn't shown as running.
      list={list.isFailed ? { ...list, rows: [] } : list}
      rowKey={({ validTo }) => validTo}
      emptyText="Brak aktywnych biletów"
      contentContainerStyle={LIST_UNDER_BUTTON}
      renderRow={({ description, validTo }) => (
        <TicketBar
          label="Aktywny bilet"
          icon="ticket"
          name={description}
          fact={['Ważny do: ', localTime(validTo, 'YYYY.MM.DD - HH:mm')]}
          onPress={() => navigate('ParkingActiveTicketDetail')}
        />
      )}
    />
  );
}

function TicketBar({
  label,
  icon,
  name,
  fact: [factName, fact],
  onPress,
  children,
}: {
  label: string;
  icon: 'parking' | 'ticket';
  name: string;
  /**
   * The name is set in semi-bold and the value follows it directly, so the name has to bring its
   * own colon and space, as 'Ważny do: ' does.
   */
  fact: [name: string, value: string];
  onPress: () => void;
  /** At its end. */
  children?: ReactNode;
}) {
  const { neutral, primary, irregular } = usePalette();
  return (
    <EdgeLabelled label={label}>
      <Press dims={false} onPress={onPress} style={styles.bar}>
        <View style={styles.picture}>
          <SvgIcon name="vectorBackground" size={50} color={neutral.light} style={styles.ground} />
          <SvgIcon name={icon} size={35} color={primary.main} />
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[font(14, 'medium'), { color: irregular.primaryToWhiteColor }]}>
            {name}
          </Text>
          <Text numberOfLines={2} style={[font(12), { color: neutral.darkGray }]}>
            <Text style={font(12, 'semiBold')}>{factName}</Text>
            {fact}
          </Text>
        </View>
        {children}
      </Press>
    </EdgeLabelled>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10, paddingTop: 14 },
  picture: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  ground: { position: 'absolute' },
  texts: { flex: 1, gap: 2 },
  action: { paddingEnd: 1, marginTop: 8 },
});
