/*
 * Lists the parking tickets that run now, each with a countdown and its details. When a countdown
 * reaches its end the row marks itself as over and has the whole list loaded again; a ticket with
 * no seconds left from the start asks for a reload at intervals instead. After a purchase the same
 * screen also confirms the payment and can show notices about filled bowls.
 */
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { localTime } from '#/app/services/dates';
import { BowlNotices } from '#/features/giving';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { LiveText } from '#/ui/LiveText';
import { useLoadedList } from '#/ui/Loaded';
import { RefreshList } from '#/ui/RefreshList';
import { font, usePalette } from '#/ui/theme';
import { LIST_UNDER_BUTTON } from '../driving/PlusButton';
import { hundredthsText } from '../price';
import { CountdownTimer, secondsLeft } from '../ticketOperator/CountdownTimer';
import { useTicketClient } from '../ticketOperator/client';
import { type ActiveParkingTicket, listActiveParkingTickets } from './activeTicket';

/**
 * In milliseconds, so twice a minute.
 */
const ASK_AGAIN = 30_000;

/** The ticket that runs now, and how long it still does. */
export default function ParkingActiveTicketDetailScreen({
  justBought = false,
  filledBowls = 0,
}: {
  /**
   * Puts the confirmation of payment above the list.
   */
  justBought?: boolean;
  /** The bowls of animal shelters that the purchase has filled. */
  filledBowls?: number;
}) {
  const t = useText();
  const { amount } = usePalette();
  const client = useTicketClient();
  // `useCallback` keeps the loader the same between renders while the client stays, so a render
  // alone doesn't hand the list a new one.
  const list = useLoadedList(useCallback(() => listActiveParkingTickets(client), [client]));
  const paid = (
    <View style={styles.paid}>
      <SvgIcon name="successInfo" size={32} color={amount.in} />
      <LiveText role="status" style={[font(18, 'semiBold'), { color: amount.in }]}>
        {t('transfers__info__done')}
      </LiveText>
    </View>
  );
  return (
    <>
      <RefreshList
        // What may have run out isn't shown as running.
        list={list.isFailed ? { ...list, rows: [] } : list}
        header={justBought ? paid : null}
        rowKey={({ validTo }) => validTo}
        renderRow={(ticket) => <RunningTicket {...ticket} onTimeEnd={list.reload} />}
        emptyText="Brak aktywnych biletów"
        contentContainerStyle={LIST_UNDER_BUTTON}
      />
      {filledBowls > 0 && <BowlNotices />}
    </>
  );
}

/**
 * `onTimeEnd` is taken out, so `ticket` holds just the ticket's own fields. It is the list's
 * reload, and thus refreshes every row, not only this one.
 */
function RunningTicket({ onTimeEnd, ...ticket }: ActiveParkingTicket & { onTimeEnd: () => void }) {
  const t = useText();
  const { amount } = usePalette();
  // Read once, when the row appears. `CountdownTimer` gets this starting value and later renders
  // don't change it, so it isn't the time left at the moment. It also settles for the row's
  // lifetime whether it counts down or polls.
  const [seconds] = useState(() => secondsLeft(ticket.validTo));
  // Covers the time between the end of the countdown and the reloaded list, in which the row is
  // still shown.
  const [isOver, setIsOver] = useState(false);
  // The operator says that it runs: without a second left, the phone's clock is ahead and can't tell the end.
  const askAgain = useEffectEvent(onTimeEnd);
  // With 90 seconds left no timer is set here, as the countdown will call `onTimeEnd`. With 0
  // there is no countdown and the list is asked for every 30 seconds. The returned cancel is the
  // effect's cleanup and stops the asking when the row goes. `askAgain` calls the latest
  // `onTimeEnd` without being a dependency, so a new reload function doesn't restart the interval.
  useEffect(() => (seconds ? undefined : clock.every(ASK_AGAIN, askAgain)), [seconds]);
  const price = hundredthsText(ticket.price);
  // Entries without a description are filtered out below, so a ticket with no `id` simply lacks
  // that line.
  const facts = [
    { label: 'Strefa', description: ticket.description },
    { label: t('registration_plate_number'), description: ticket.licensePlate },
    { label: t('valid_from'), description: localTime(ticket.validFrom, 'YYYY-MM-DD HH:mm') },
    { label: t('valid_to'), description: localTime(ticket.validTo, 'YYYY-MM-DD HH:mm') },
    { label: 'Identyfikator biletu', description: ticket.id?.toString() },
  ];
  return (
    <>
      {seconds > 0 && (
        <CountdownTimer
          label={t('etoll__ticket_valid')}
          valueRemaining={seconds}
          onTimeEnd={() => {
            // Set before the reload, so the status turns inactive without waiting for the service.
            setIsOver(true);
            onTimeEnd();
          }}
        />
      )}
      <InfoSumUp
        infoData={facts.filter(({ description }) => description)}
        sumUpData={[
          ...(price ? [{ label: t('amount'), description: price }] : []),
          isOver
            ? { label: t('status'), description: 'Nieaktywny', statusColor: amount.out }
            : { label: t('status'), description: 'Aktywny', statusColor: amount.in },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  paid: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 8 },
});
