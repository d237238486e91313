/*
 * Shows a motorway ticket that the navigation hands over, without fetching it again, and offers
 * its refund if the caller asks for that. A refund goes through a confirming sheet, the request,
 * and a second sheet with the outcome. Confirming the second sheet leads to the top of the stack,
 * so the details of a returned ticket don't stay open.
 */
import { useState } from 'react';
import { clock } from '#/app/services/clock';
import { polishTime } from '#/app/services/dates';
import { useNavigation } from '#/app/services/navigation';
import { screenProps } from '#/app/services/screenProps';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { InfoCard } from '#/ui/cards/InfoCard';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { FormPage } from '#/ui/forms/FormPage';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { categoryOf } from './currentVehicle';
import { type EtollTicket, refundTicket, useTollClient } from './requests';
import { isRefundable, isRefunded, priceOf, routeOf } from './tickets';

export default function EtollTicketDetailsScreen({
  item,
  vehicleId,
  showRefundButton = false,
}: {
  /**
   * Must carry its `vehicle`, which is read without a check; the ticket list fills it in where the
   * answer had none.
   */
  item: EtollTicket;
  /**
   * The refund is requested under this id, not under one taken from `item.vehicle`.
   */
  vehicleId: number;
  showRefundButton?: boolean;
  /** Of the header. */
  title: string;
}) {
  const t = useText();
  const { plate_number, country_of_registration: country, type } = item.vehicle;
  // Used twice: as the beginning of the validity and as the limit for a refund in the card below.
  const start = polishTime(item.ticket_start_at);
  // Two rows are conditional: the status appears only for a refunded ticket, and the country only
  // when it isn't "PL". The length passes through `Number` before it is rounded, so 12.5 reads
  // "12.500 KM" whether it came as a number or as text.
  return (
    <FormPage tabIndex={0}>
      <InfoSumUp
        infoData={[
          ...(isRefunded(item) ? [{ label: 'Status', description: t('ticket_refunded') }] : []),
          { label: t('registration_plate_number'), description: plate_number },
          ...(country === 'PL' ? [] : [{ label: t('registration_country'), description: country }]),
          { label: t('etoll__vehicle_category'), description: t(categoryOf(type)) },
          { label: t('etoll__route'), description: routeOf(item) },
          { label: t('valid_from'), description: start },
          { label: t('valid_to'), description: polishTime(item.ticket_end_at) },
          { label: t('etoll__route_length'), description: `${Number(item.length_of_ride).toFixed(3)} KM` },
          { label: t('etoll__ticket_signature'), description: item.signature },
        ]}
        sumUpData={[{ label: t('price'), description: priceOf(item) }]}
      />
      <InfoCard>{`Zwrot możliwy do: ${start}`}</InfoCard>
      {showRefundButton && <Refund ticket={item} vehicleId={vehicleId} />}
    </FormPage>
  );
}

/**
 * Holds the state of both sheets apart from the details. `isAsking` belongs to the question, while
 * `isTelling` and `result` belong to the outcome.
 */
function Refund({ ticket, vehicleId }: { ticket: EtollTicket; vehicleId: number }) {
  const t = useText();
  const navigation = useNavigation();
  const client = useTollClient();
  const [isAsking, setIsAsking] = useState(false);
  const [isBusy, save] = useSave();
  // The first value only fills the texts of a hidden sheet; `tell` sets the real outcome in the
  // same step that shows it.
  const [result, setResult] = useState<'success' | 'failure'>('failure');
  const [isTelling, setIsTelling] = useState(false);

  // Serves both handlers of `save`: it opens the sheet and returns the matching label to `save`.
  // For "success" the key is `etoll__refund__success__label`.
  const tell = (outcome: typeof result) => {
    setResult(outcome);
    setIsTelling(true);
    return t(`etoll__refund__${outcome}__label`);
  };
  const refund = async () => {
    await save(
      (form) => refundTicket(form, client, vehicleId, ticket.id),
      () => tell('success'),
      () => tell('failure'),
    );
    // Waits for `save` to end, so that the resources are asked for after the refund and not
    // alongside it. The outcome isn't looked at.
    screenProps().getAvailableResources();
  };

  // The button depends on the ticket's status and start. At 14:00 a paid ticket from 14:01 can be
  // returned, while one from 14:00 or one already refunded leaves the button disabled.
  return (
    <>
      <ButtonNext
        label={t('etoll__ticket_refund')}
        disabled={!isRefundable(ticket, clock.now())}
        isLoading={isBusy}
        onPress={() => setIsAsking(true)}
      />
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        label="Zwrot biletu"
        content="Czy jesteś pewny, że chcesz zwrócić bilet autostradowy?"
        onConfirmLabel="Zwróć"
        onConfirm={() => void refund()}
      />
      <InfoModal
        isVisible={isTelling}
        setIsVisible={setIsTelling}
        isSuccess={result === 'success'}
        label={t(`etoll__refund__${result}__label`)}
        content={t(`etoll__refund__${result}__content`)}
        onConfirm={navigation.popToTop}
      />
    </>
  );
}
