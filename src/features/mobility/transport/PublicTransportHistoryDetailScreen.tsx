/*
 * Loads one bought ticket and shows its card, dates and price, with a countdown while it is
 * active. A ticket that still has to be scanned is loaded again every few seconds while the screen
 * is in front, until its status changes. Renewal goes through the same `usePurchaseOpening` as in
 * the lists.
 */
import { useCallback, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { FormPage } from '#/ui/forms/FormPage';
import { Loaded } from '#/ui/Loaded';
import { hundredthsText } from '../price';
import { CountdownTimer, secondsLeft } from '../ticketOperator/CountdownTimer';
import { useTicketClient } from '../ticketOperator/client';
import { timeText } from './HistoryTicketBar';
import { usePurchaseOpening } from './opening';
import { fetchTicket, type Id, type TransportTicket } from './requests';
import { TICKET_STATUSES, useTicketStatus } from './status';
import { TicketCard } from './TicketCard';

const LOOK_FOR_VALIDATION = 3_000;
/** The countdown shows hours, but no days. */
const LONGEST_COUNTDOWN = 24 * 60 * 60_000;

/** A ticket as the inspector is to see it. */
export default function PublicTransportHistoryDetailScreen({
  ticketId,
}: {
  ticketId: Id;
  screenTitle?: string;
}) {
  const client = useTicketClient();
  // Bound to the client and the id, so that `load` stays the same function until one of them
  // changes.
  const load = useCallback(() => fetchTicket(client, ticketId), [client, ticketId]);
  return <Loaded load={load}>{(ticket, reload) => <Ticket ticket={ticket} reload={reload} />}</Loaded>;
}

function Ticket({ ticket, reload }: { ticket: TransportTicket; reload: () => void }) {
  const t = useText();
  const status = useTicketStatus(ticket);
  const { renew, busyWith } = usePurchaseOpening();

  // The validator in the vehicle tells the ticket operator, not the phone.
  useFocus(
    () => (status === TICKET_STATUSES.TO_SCAN ? clock.every(LOOK_FOR_VALIDATION, reload) : undefined),
    [status],
  );

  // Both may be missing, so their rows below appear only with a value. For the countdown a missing
  // start counts as 0, which makes the span far longer than a day and leaves the countdown out. A
  // ticket of exactly 24 hours still gets it, one of 72 hours doesn't.
  const { valid_from_timestamp: from, valid_to_timestamp: to } = ticket;
  return (
    <FormPage contentContainerStyle={{ paddingTop: 10 }}>
      {status === TICKET_STATUSES.ACTIVE && Number(to) - Number(from) <= LONGEST_COUNTDOWN && (
        <TimeLeft from={Number(from)} to={Number(to)} />
      )}
      <TicketCard
        item={{ type: 'public_transport', ticket }}
        isRedirectLoading={busyWith !== undefined}
        onRenewPress={() => void renew(ticket)}
      />
      <InfoSumUp
        infoData={[
          ...(from ? [{ label: t('valid_from'), description: timeText(from) }] : []),
          ...(to ? [{ label: t('valid_to'), description: timeText(to) }] : []),
          ...(ticket.facts ?? []),
        ]}
        sumUpData={[{ label: t('price'), description: hundredthsText(ticket.price) }]}
      />
    </FormPage>
  );
}

/** Running clocks, which no screenshot can show. */
function TimeLeft({ from, to }: { from: number; to: number }) {
  const t = useText();
  // Taken once as starting values, since the timer runs on from there by itself. A start 90.5
  // seconds ago gives 90 passed seconds, and a start still ahead by the phone's clock gives 0
  // instead of a negative number.
  const [{ left, passed }] = useState(() => ({
    left: secondsLeft(to),
    passed: Math.max(0, Math.floor((clock.now() - from) / 1000)),
  }));
  return (
    <CountdownTimer label={t('more__time_left')} valueRemaining={left} valueFrom={passed} showValueFrom />
  );
}
