/*
 * Shows a bought ticket in the history, with a second line of text that depends on its status. An
 * active ticket tells until when it is valid, an inactive one has no date, and otherwise the time
 * of purchase is shown.
 */
import { polishTime } from '#/app/services/dates';
import { useText } from '#/i18n';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { Timestamp, TransportTicketHistoryItem } from './requests';
import { StatusText } from './StatusText';
import { TICKET_STATUSES, useTicketStatus } from './status';
import { TicketBar } from './TicketBar';

/**
 * `Number` also takes a timestamp that comes as a string, but makes 0 of null, so the ticket's own
 * screen asks for a value before it calls this.
 */
export const timeText = (time: Timestamp | null): string => polishTime(Number(time), 'YYYY-MM-DD HH:mm:ss');

/** A ticket that was bought. */
export function HistoryTicketBar({
  ticket,
  onPress,
}: {
  ticket: TransportTicketHistoryItem;
  onPress: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const status = useTicketStatus(ticket);
  return (
    <TicketBar provider={ticket.name} price={ticket.price} priceAt="top" dims={false} onPress={onPress}>
      <Text numberOfLines={1} style={[font(15, 'medium'), { color: neutral.darkGray }]}>
        {ticket.description}
      </Text>
      <StatusText status={status} size={12} />
      {status !== TICKET_STATUSES.INACTIVE && (
        <Text style={[font(11), { color: neutral.infoGray }]}>
          {status === TICKET_STATUSES.ACTIVE
            ? `${t('valid_to')} ${timeText(ticket.valid_to_timestamp)}`
            : `Zakupiony ${timeText(ticket.timestamp)}`}
        </Text>
      )}
    </TicketBar>
  );
}
