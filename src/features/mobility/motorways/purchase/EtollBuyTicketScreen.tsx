/*
 * Leads through four steps that fill in one plan, and ends in a payment. The steps report changes
 * that are merged into the plan, `tripOf` turns it into a trip, and `useQuote` asks for the price
 * once the trip has settled. The returned ticket enables the submit button, and its price and id
 * go to the confirmation, which sends the payment and then opens the finishing screen. A refusal
 * opens a sheet that leads out of the purchase, while a missing answer gives a retry in the
 * summary.
 */
import { useState } from 'react';
import { Documents, MAKER } from '#/app/services/appConfig';
import { clock } from '#/app/services/clock';
import { inCurrency, moneyText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { toastUntil } from '#/app/services/notices';
import { ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { anyAnswer, openConfirmation, openFinishing, sendPayment } from '#/features/transfers';
import { useText } from '#/i18n';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { RegulationConsent } from '#/ui/forms/AgreementRow';
import { ListIndicator } from '#/ui/ListIndicator';
import { LoadFailure } from '#/ui/LoadFailure';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { StepSlider } from '#/ui/sliders/StepSlider';
import { type Quote, useQuote } from '../../driving/useQuote';
import { type ComputedTicket, computeTicket, paymentPath, useTollClient, type Vehicle } from '../requests';
import { EtollJunctionStep } from './EtollJunctionStep';
import { EtollTripDateStep, rightNow } from './EtollTripDateStep';
import { MotorwaySelectStep } from './MotorwaySelectStep';
import { isStartValid, type Plan, tripOf } from './trip';

/** Motorway, junctions, start, price. A renewal comes with the names of the first two. */
export default function EtollBuyTicketScreen({
  vehicle,
  ...renewed
}: {
  /**
   * Its id is used in the requests for the price and the payment; the plate and country are only
   * shown in the summary.
   */
  vehicle: Vehicle;
  motorway?: string;
  junctionStart?: string;
  junctionEnd?: string;
}) {
  const t = useText();
  const navigation = useNavigation();
  const client = useTollClient();
  // Passed as a function, so that React calls it for the first plan and not again in every
  // drawing.
  const [plan, setPlan] = useState<Plan>(rightNow);
  const [isRefused, setIsRefused] = useState(false);
  // Merges into the latest plan, not the one of this drawing. Two changes in quick succession, `{
  // day }` and then `{ hour }`, therefore both survive.
  const step = { plan, onChange: (change: Partial<Plan>) => setPlan((before) => ({ ...before, ...change })) };
  const { motorway, entry, exit } = plan;
  // Read once per drawing, so the trip that is priced and the check of the third step are judged
  // by the same moment.
  const now = new Date(clock.now());

  // Nothing is asked while `tripOf` gives no trip. A new object in each drawing does no harm,
  // because `useQuote` compares trips as JSON and only changed content starts another question.
  const quote = useQuote(tripOf(plan, now), {
    ask: (trip) => toastUntil(t('etoll__toast__ticket_init'), computeTicket(client, vehicle.id, trip)),
    // The message needn't be kept here, since the sheet takes its text from `quote.refusal`.
    onRefusal: () => setIsRefused(true),
  });
  const { ticket } = quote;

  const submit = () => {
    // The button is disabled without a ticket already; this also assures the compiler that the
    // ticket and both junctions exist for the lines below.
    if (!ticket || !entry || !exit) return;
    recordAction('ETOLL', ACTION_SUB_NAMES.INIT_PAYMENT_CLICK);
    openConfirmation('EtollTransferConfirmation', {
      currency: 'PLN',
      amountOperation: moneyText(ticket.price),
      title: `Odcinek ${motorway} ${entry.name} - ${exit.name} ${ticket.routeLength} KM`,
      recipient: MAKER,
      agreements: [{ content: <RegulationConsent url={Documents.RULE_ETOLL} />, value: 0 }],
      // Runs on confirmation but holds the ticket and plan from the moment of submitting. The
      // payment is thus for the very ticket whose price the confirmation shows, even if a newer
      // quote has come since.
      sendData: (confirmation) => {
        recordAction('ETOLL', ACTION_SUB_NAMES.PAYMENT_CLICK);
        void sendPayment(confirmation, {
          client: client.name,
          path: paymentPath(vehicle.id, ticket.id),
          choice: plan,
          isPaid: anyAnswer,
          onPaid: () => openFinishing('EtollTransferFinishing', { navigateBackTo: 'AllEtoll' }),
        });
      },
    });
  };

  // The fourth step is valid only while there is a ticket. Going back and changing the trip drops
  // the ticket at once, so the submit button stays disabled until the new price is there.
  return (
    <>
      <StepSlider
        sliderData={[
          {
            label: t('etoll__select_motorway'),
            // This step and the next get `next` and can move the slider on by themselves. The date
            // step gets none and relies on the slider's button.
            content: (next) => <MotorwaySelectStep {...step} renewed={renewed.motorway} next={next} />,
          },
          {
            label: t('etoll__enter_exit_motorway'),
            // The order of the pair matters: the junction of entry first, then that of exit.
            content: (next) => (
              <EtollJunctionStep
                {...step}
                renewed={[renewed.junctionStart, renewed.junctionEnd]}
                next={next}
              />
            ),
          },
          { label: t('etoll__trip_date'), content: <EtollTripDateStep {...step} /> },
          { label: t('summary'), content: <EtollSummaryStep plan={plan} vehicle={vehicle} quote={quote} /> },
        ]}
        stepsValidation={{
          isStep1Valid: Boolean(motorway),
          isStep2Valid: Boolean(entry && exit),
          isStep3Valid: isStartValid(plan, now),
          isStep4Valid: Boolean(ticket),
        }}
        scrollEnabled={false}
        sliderDotsBorderRadius={0}
        onNextPressLabel={t('next')}
        onSubmitPressLabel={t('go_to_payment')}
        onSubmitPress={submit}
        isSubmitButtonDisabled={!ticket}
      />
      <InfoModal
        isVisible={isRefused}
        setIsVisible={setIsRefused}
        isSuccess={false}
        label={t('attention')}
        content={quote.refusal}
        onConfirm={navigation.popToTop}
      />
    </>
  );
}

/**
 * Shows where the quote stands: a retry, an indicator or the finished summary. The length and the
 * amount come from the priced ticket, the other rows from the plan and the vehicle.
 */
function EtollSummaryStep({
  plan: { motorway, entry, exit, day, hour },
  vehicle,
  quote: { ticket, isLoading, isUnanswered, retry },
}: {
  plan: Plan;
  vehicle: Vehicle;
  quote: Quote<ComputedTicket>;
}) {
  const t = useText();
  // Must come first, because the ticket is missing in this case too and the check below would hide
  // the retry.
  if (isUnanswered) return <LoadFailure mayBeOffline onRetry={retry} />;
  // The indicator is active only while an answer is awaited. After a refusal or with an incomplete
  // plan `isLoading` is false, so the step doesn't appear to wait for something that isn't coming.
  if (!ticket) return <ListIndicator show={isLoading} />;
  return (
    <InfoSumUp
      infoData={[
        { label: t('registration_country'), description: vehicle.country_of_registration },
        { label: t('registration_plate_number'), description: vehicle.plate_number },
        { label: t('motorway'), description: motorway },
        { label: t('etoll__motorway_enter'), description: entry?.name },
        { label: t('etoll__motorway_exit'), description: exit?.name },
        { label: t('etoll__route_length'), description: `${ticket.routeLength} KM` },
        {
          label: t('etoll__ticket_valid'),
          description: t('etoll__ticket_valid_since', { date: `${day} ${hour}` }),
        },
      ]}
      sumUpData={[{ label: t('amount'), description: inCurrency(ticket.price) }]}
    />
  );
}
