/*
 * Puts the paged history of bought tickets into one scrolling list whose header carries the
 * content given as `above`. A press on a row opens the ticket, and sliding it aside uncovers the
 * renewal. Everything above must come in through the header, because a list of its own around this
 * one would scroll separately.
 */
import type { ReactElement } from 'react';
import { Animated } from 'react-native';
import { usePagedList } from '#/app/services/pagedList';
import { useText } from '#/i18n';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { HELP_ROOM } from '#/ui/insets';
import { useEntrance } from '#/ui/motion';
import { RefreshList } from '#/ui/RefreshList';
import { useTicketClient } from '../ticketOperator/client';
import { Heading } from './Heading';
import { HistoryTicketBar } from './HistoryTicketBar';
import { openTicket, usePurchaseOpening } from './opening';
import { HISTORY_PATH, type TransportTicketHistoryItem } from './requests';

/**
 * Shared by the paging and the rendering, so both tell rows apart by the same id.
 */
const rowKey = ({ id }: TransportTicketHistoryItem) => id;

/** The tickets that were bought, below whatever scrolls with them. A row that is slid aside offers its renewal. */
export function PublicTransportHistoryList({ above }: { above: ReactElement }) {
  const t = useText();
  const list = usePagedList({ client: useTicketClient(), path: HISTORY_PATH, rowKey, changedBy: 'others' });
  // While one renewal is being opened, the action of each row shows as loading, not just that of
  // the row pressed. The row slides shut once `renew` has finished.
  const { renew, busyWith } = usePurchaseOpening();
  const entrance = useEntrance({ y: 40 }, 1000);

  return (
    <Animated.View style={[{ flex: 1 }, entrance]}>
      <RefreshList
        list={list}
        rowKey={rowKey}
        initialNumToRender={6}
        header={
          <>
            {above}
            <Heading text={t('history')} />
          </>
        }
        emptyText={t('no_tickets_history')}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: HELP_ROOM }}
        renderRow={(ticket) => (
          <SwipeRow
            width={64}
            action={(close) => (
              <SwipeRowAction
                rightIcon="redo"
                rightLabel={t('renew')}
                isLoading={busyWith !== undefined}
                onPress={() => void renew(ticket).then(close)}
                barStyles={{ marginTop: 8 }}
              />
            )}
          >
            <HistoryTicketBar ticket={ticket} onPress={() => openTicket(ticket)} />
          </SwipeRow>
        )}
      />
    </Animated.View>
  );
}
