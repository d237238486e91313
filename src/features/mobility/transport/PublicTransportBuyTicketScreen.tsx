/*
 * Leads a purchase from the reservation to the payment. `PublicTransportBuyTicketScreen` reserves,
 * and `Purchase` then collects the quantity, line and extra fields, opens the confirmation and
 * sends the order from there. Two states steer the rest: `isOver`, set by the countdown, and
 * `sent`, which follows the payment. Together they decide whether leaving asks for confirmation
 * and when the user is led back to the tickets. A payment that succeeds replaces the whole
 * navigation stack with the tickets and the new ticket.
 */
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { MAKER } from '#/app/services/appConfig';
import { clock } from '#/app/services/clock';
import type { DataClient } from '#/app/services/dataSource';
import { moneyText } from '#/app/services/money';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { showFailure } from '#/app/services/notices';
import { type Confirmation, DISCOUNT_TYPES, openConfirmation, sendPayment } from '#/features/transfers';
import { useText } from '#/i18n';
import { PriceSumUp } from '#/ui/blocks/PriceSumUp';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { Loaded } from '#/ui/Loaded';
import { CountdownTimer } from '../ticketOperator/CountdownTimer';
import { useTicketClient } from '../ticketOperator/client';
import { FavoriteTicketBar } from './FavoriteTicketBar';
import { fullTicketName, type TicketData } from './offer';
import { QuantityStepper } from './QuantityStepper';
import {
  BUY_PATH,
  boughtTicketId,
  type Id,
  type PurchaseAnswer,
  RESERVATION_OVER,
  type Reservation,
  reserveTicket,
} from './requests';

interface Props {
  ticketData: TicketData;
  /** The screen sets these four itself, for its way back. */
  PublicTransportBuyTicketShowBackModal?: boolean;
  publicTransportBuyTicketLockTime?: number;
  PublicTransportDataSource?: DataClient;
  PublicTransportCarrierId?: Id;
}

/** Reserves the ticket first: a favourite may be older than today's price. */
export default function PublicTransportBuyTicketScreen({ ticketData }: Props) {
  const client = useTicketClient();
  // The two ids are taken out so that `reserve` changes with them and not with each new
  // `ticketData` object.
  const { carrierId, ticketId } = ticketData;
  const reserve = useCallback(
    () => reserveTicket(client, carrierId, ticketId),
    [client, carrierId, ticketId],
  );
  return (
    <Loaded once load={reserve}>
      {(reservation) => <Purchase client={client} ticketData={ticketData} reservation={reservation} />}
    </Loaded>
  );
}

/**
 * Blanks alone don't count as an answer, and a field not yet touched is undefined, which the
 * default turns into an empty text.
 */
const isGiven = (text = '') => text.trim() !== '';

function Purchase({
  client,
  ticketData,
  reservation,
}: {
  client: DataClient;
  ticketData: TicketData;
  reservation: Reservation;
}) {
  const t = useText();
  const navigation = useNavigation<Props>();
  // Kept as text because `QuantityStepper` reports text; it becomes a number for the price and the
  // order.
  const [quantity, setQuantity] = useState('1');
  const [line, setLine] = useState('');
  const [params, setParams] = useState<Record<string, string>>({});
  const [isOver, setIsOver] = useState(false);
  /** Until a refusal it may be bought already, and there is nothing to give up. */
  const [sent, setSent] = useState<'awaited' | 'unknown'>();

  const { carrierId, carrierName } = ticketData;
  const { ticket, seconds, lockTime } = reservation;
  const isTimed = Boolean(seconds);
  // Fixed once, in milliseconds: 600 seconds give the time of the first render plus 600,000.
  // Worked out on each render, the deadline would keep moving away. Without `seconds` there is
  // none.
  const [validUntil] = useState(() => (seconds ? clock.now() + seconds * 1000 : undefined));
  const fields = ticket.ticketFormParams ?? [];
  // The line counts only if the ticket asks for one, and `every` is true for an empty list, so a
  // ticket without fields is complete at once.
  const isComplete = (!ticket.line || isGiven(line)) && fields.every(({ name }) => isGiven(params[name]));
  const price = ticket.price * Number(quantity);

  // Keeps the way back up to date in the route's params: leaving calls for a question only while a
  // timed reservation is held and no order is out.
  useEffect(() => {
    navigation.setParams({
      PublicTransportBuyTicketShowBackModal: isTimed && !sent,
      publicTransportBuyTicketLockTime: lockTime,
      PublicTransportDataSource: client,
      PublicTransportCarrierId: carrierId,
    });
  }, [navigation, isTimed, sent, lockTime, client, carrierId]);

  // Only while in front: nobody is led away from a confirmation, whose payment may be under way.
  useFocus(() => {
    // A payment under way holds this back even when the time is over. Its outcome changes `sent`,
    // which runs the effect again: after a refusal the time is reported as over, after an unknown
    // outcome the payment as unknown.
    if (!isOver || sent === 'awaited') return;
    navigation.navigate('PublicTransport');
    showFailure(t(sent ? 'more__payment_unknown' : 'more__ticket_time_over'), Boolean(sent));
  }, [isOver, sent]);

  const sendData = async (confirmation: Confirmation) => {
    // Set before the request starts, so that the countdown can't lead the user away while the
    // answer is awaited.
    setSent('awaited');
    const outcome = await sendPayment(confirmation, {
      client: client.name,
      path: BUY_PATH,
      once: true,
      body: {
        reservationId: reservation.id,
        quantity: Number(quantity),
        price: ticket.price,
        line: ticket.line ? line : undefined,
        params,
      },
      refusals: { [RESERVATION_OVER]: t('more__ticket_time_over') },
      // An answer counts as paid only if it names the bought ticket, which is what lets `onPaid`
      // rely on the id.
      isPaid: (body: PurchaseAnswer) => boughtTicketId(body) !== undefined,
      onPaid: (body) =>
        navigation.reset([
          { name: 'PublicTransport' },
          {
            name: 'PublicTransportHistoryDetail',
            params: { ticketId: boughtTicketId(body)!, screenTitle: ticket.description },
          },
        ]),
    });
    // A refusal makes the reservation something to give up again, while an unknown outcome keeps
    // `sent` filled, since the ticket may have been bought.
    if (outcome.kind === 'refused') setSent(undefined);
    if (outcome.kind === 'unknown') setSent('unknown');
  };

  // The title names the quantity only from two up, as in "× 3". Once an order is out with an
  // unknown outcome, the confirmation gets no deadline.
  const goToPayment = () =>
    openConfirmation('PublicTransportConfirmation', {
      currency: 'PLN',
      amountOperation: moneyText(price),
      title: `${carrierName}: ${fullTicketName(ticket.description)}${quantity === '1' ? '' : ` × ${quantity}`}`,
      recipient: MAKER,
      discountType: DISCOUNT_TYPES.PUBLIC_TRANSPORT,
      validUntil: sent ? undefined : validUntil,
      dataBack: {
        // Read when it is called and not when the confirmation opens, because `sent` may have
        // changed the param by then.
        mayGiveUp: () => navigation.state.params.PublicTransportBuyTicketShowBackModal === true,
        ticketData: {
          ...ticketData,
          backModalInfoLockTime: lockTime,
          dataSource: client,
        },
      },
      sendData: (confirmation) => void sendData(confirmation),
    });

  return (
    <FormPage>
      <View style={{ flexGrow: 1, gap: 8, paddingVertical: 10 }}>
        {isTimed && <CountdownTimer valueRemaining={seconds} onTimeEnd={() => setIsOver(true)} />}
        <FavoriteTicketBar
          ticket={{ ...ticketData, ticketName: ticket.description, ticketPrice: ticket.price }}
        />
        {ticket.line ? (
          <FormTextInput
            required
            label={ticket.lineInputHeader ?? ''}
            maxLength={6}
            autoCapitalize="characters"
            value={line}
            isValid={isGiven(line)}
            onChangeText={setLine}
          />
        ) : null}
        {fields.map(({ name, label, maxLength }) => (
          <FormTextInput
            key={name}
            required
            label={label}
            maxLength={maxLength}
            autoCapitalize="characters"
            value={params[name] ?? ''}
            isValid={isGiven(params[name])}
            onChangeText={(text) => setParams((all) => ({ ...all, [name]: text }))}
          />
        ))}
        <QuantityStepper value={quantity} onValueChange={setQuantity} />
      </View>
      <PriceSumUp price={price} />
      <ButtonNext inverted label={t('go_to_payment')} disabled={!isComplete} onPress={goToPayment} />
    </FormPage>
  );
}
