/*
 * Leads the user through buying a parking ticket in four steps and then to the payment
 * confirmation. Picks from the steps go into one reducer state, from which choiceOf derives what
 * can be priced; useQuote turns that into a ticket with a price. Submitting opens the confirmation
 * with that ticket, and a completed purchase ends on the active ticket's screen.
 */
import { type ComponentType, useReducer } from 'react';
import { MAKER } from '#/app/services/appConfig';
import { moneyText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { toast, toastUntil } from '#/app/services/notices';
import { ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { DISCOUNT_TYPES, openConfirmation } from '#/features/transfers';
import { useText } from '#/i18n';
import { StepSlider } from '#/ui/sliders/StepSlider';
import { useQuote } from '../../driving/useQuote';
import { useTicketClient } from '../../ticketOperator/client';
import { buyTicket, calculateTicket, totalOf } from '../requests';
import { ParkingDurationStep } from './ParkingDurationStep';
import { ParkingSummaryStep } from './ParkingSummaryStep';
import { ParkingCityStep, ParkingZoneStep } from './PlaceSteps';
import { choiceOf, hasPrices, type ParkingPurchaseState, pick, type StepProps } from './purchase';

/** City, zone, duration, price. A renewal comes with the first two. */
export default function ParkingBuyTicketScreen(given: Omit<ParkingPurchaseState, 'duration'>) {
  const t = useText();
  const navigation = useNavigation();
  const client = useTicketClient();
  // The props serve only as the first state; later changes to them are not taken over. The reducer
  // also drops what no longer fits, so a new city clears the zone and the duration.
  const [state, keep] = useReducer(pick, given);
  const { city, zone, duration }: ParkingPurchaseState = state;

  // Undefined until the choice is complete, and then there is nothing to quote.
  const choice = choiceOf(state);
  const quote = useQuote(choice, {
    ask: (asked) => toastUntil('Trwa kalkulacja biletu...', calculateTicket(client, asked)),
    onRefusal: (message) => toast(message, 'long'),
  });
  const { ticket } = quote;

  // A reset instead of a plain navigation: going back from the new ticket leads to the parking,
  // not to the purchase just made.
  const showTicket = (filledBowls?: number) =>
    navigation.reset([
      { name: 'Parking' },
      { name: 'ParkingActiveTicketDetail', params: { justBought: true, filledBowls } },
    ]);

  const submit = () => {
    // Besides stopping a submit without a price, this narrows the types for the title and the
    // amount below.
    if (!ticket || !city || !zone) return;
    recordAction('PARKING', ACTION_SUB_NAMES.INIT_PAYMENT_CLICK);
    openConfirmation('ParkingTransferConfirmation', {
      currency: 'PLN',
      amountOperation: moneyText(totalOf(ticket)),
      title: `${city.city.locations.name} ${zone.name} ${duration} MIN`,
      recipient: MAKER,
      discountType: DISCOUNT_TYPES.PARKING,
      // Runs later, from the confirmation. It holds on to the choice and ticket of the render in
      // which it was made, so what is bought is what the shown amount was computed from.
      sendData: (confirmation) => {
        recordAction('PARKING', ACTION_SUB_NAMES.PAYMENT_CLICK);
        void buyTicket(confirmation, client, choice, ticket, showTicket);
      },
    });
  };

  const step = (label: string, Step: ComponentType<StepProps>) => ({
    label,
    content: (next: () => void) => (
      <Step
        state={state}
        onPick={(picked) => {
          // A pick is kept and moves the slider on in one go, so the user needn't press the button
          // for the next step.
          keep(picked);
          next();
        }}
      />
    ),
  });

  return (
    <StepSlider
      sliderData={[
        step('Miasto', ParkingCityStep),
        step('Strefa parkowania', ParkingZoneStep),
        step('Wybór biletu', ParkingDurationStep),
        { label: 'Podsumowanie', content: <ParkingSummaryStep state={state} quote={quote} /> },
      ]}
      stepsValidation={{
        isStep1Valid: Boolean(city),
        isStep2Valid: hasPrices(zone),
        isStep3Valid: Boolean(duration),
        isStep4Valid: Boolean(ticket),
      }}
      scrollEnabled={false}
      sliderDotsBorderRadius={0}
      onNextPressLabel={t('next')}
      onSubmitPressLabel={t('go_to_payment')}
      onSubmitPress={submit}
      isSubmitButtonDisabled={!ticket}
    />
  );
}
