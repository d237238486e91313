/*
 * Shows a ticket's status in the colour that belongs to it.
 */
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { TICKET_STATUSES, type TicketStatus } from './status';

/**
 * `as const` keeps the tones as literal keys, so that the compiler can check them against the
 * palette's `amount` colours.
 */
const TONES = {
  [TICKET_STATUSES.ACTIVE]: 'in',
  [TICKET_STATUSES.TO_SCAN]: 'request',
  [TICKET_STATUSES.INACTIVE]: 'out',
} as const;

/** Green while it is valid, yellow before, pink after. */
export function StatusText({ status, size }: { status: TicketStatus; size: number }) {
  const { amount } = usePalette();
  return <Text style={[font(size, 'semiBold'), { color: amount[TONES[status]] }]}>{status}</Text>;
}
