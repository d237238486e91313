import { useEffect, useReducer } from 'react';
import { clock } from '#/app/services/clock';
import type { Timestamp } from './requests';

export const TICKET_STATUSES = {
  TO_SCAN: 'Do skasowania',
  ACTIVE: 'Skasowany i aktywny',
  INACTIVE: 'Historia',
} as const;

export type TicketStatus = (typeof TICKET_STATUSES)[keyof typeof TICKET_STATUSES];

function checkTicketStatus({
  isNotValidated,
  validToTimestamp,
}: {
  isNotValidated?: number | boolean;
  validToTimestamp?: Timestamp | null;
}): TicketStatus {
  if (isNotValidated) return TICKET_STATUSES.TO_SCAN;
  return clock.now() < Number(validToTimestamp) ? TICKET_STATUSES.ACTIVE : TICKET_STATUSES.INACTIVE;
}

/** Timers can't wait as long as a monthly ticket lasts. */
const LONGEST_WAIT = 24 * 60 * 60_000;

/** The status of a ticket on the screen, which ends there when its time has come. */
export function useTicketStatus(ticket: { not_validated?: number; valid_to_timestamp?: Timestamp | null }) {
  const { not_validated: isNotValidated, valid_to_timestamp: validToTimestamp } = ticket;
  const [looks, lookAgain] = useReducer((count: number) => count + 1, 0);
  const status = checkTicketStatus({ isNotValidated, validToTimestamp });
  useEffect(() => {
    if (status !== TICKET_STATUSES.ACTIVE) return;
    return clock.after(Math.min(Number(validToTimestamp) - clock.now(), LONGEST_WAIT), lookAgain);
  }, [status, validToTimestamp, looks]);
  return status;
}
