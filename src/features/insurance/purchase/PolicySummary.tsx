/*
 * Shows the policy a last time and starts its payment. The button passes the order and the shown
 * card to `payFor`, which opens the confirmation; the payment is sent only when `sendData` is
 * called from there, and `onPaid` then opens the finishing screen. `holderSection` prepares the
 * policyholder's data as a section of such a card.
 */
import { MAKER } from '#/app/services/appConfig';
import { priceText } from '#/app/services/money';
import { ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { DISCOUNT_TYPES, openConfirmation, openFinishing, sendPayment } from '#/features/transfers';
import { GlobalStyles } from '#/ui/GlobalStyles';
import {
  type CoverLine,
  type InsuranceKind,
  type Order,
  type PolicyHolder,
  policyPayment,
} from '../requests';
import { InsuranceOfferCard, type OfferCard } from './InsuranceOfferCard';
import { StepPage } from './StepPage';

/**
 * One name per kind serves both the recorded actions and the lookup in `DISCOUNT_TYPES`, so a new
 * kind needs a name that is known to both.
 */
const SALES = { travel: 'INSURANCE_TRAVEL', life: 'INSURANCE_LIFE' } as const;

/**
 * `policy` is the card as the summary got it, without the price label; it travels as `choice`
 * beside the request.
 */
function payFor(kind: InsuranceKind, order: Order, policy: object): void {
  const sale = SALES[kind];
  recordAction(sale, ACTION_SUB_NAMES.INIT_PAYMENT_CLICK);
  openConfirmation('InsuranceTransferConfirmation', {
    currency: 'PLN',
    amountOperation: order.amount,
    title: 'Zakup ubezpieczenia',
    recipient: MAKER,
    discountType: DISCOUNT_TYPES[sale],
    // Nobody awaits the payment's promise: what follows a success hangs on `onPaid` alone.
    sendData: (confirmation) => {
      recordAction(sale, ACTION_SUB_NAMES.PAYMENT_CLICK);
      void sendPayment(confirmation, {
        ...policyPayment(kind, order),
        choice: policy,
        onPaid: () => openFinishing('InsuranceTransferFinishing'),
      });
    },
  });
}

/**
 * House 12 with flat 3 reads "12 / 3", and an empty flat number leaves "12". A missing PESEL
 * becomes an empty value. The lines in `more` come last.
 */
export function holderSection({ data, address, email, telephone }: PolicyHolder, ...more: CoverLine[]) {
  const { post_code, city, street, house_no, flat_no } = address;
  return {
    label: 'Dane ubezpieczającego',
    data: [
      { name: 'Imię i nazwisko', value: `${data.first_name} ${data.last_name}` },
      { name: 'Adres Email', value: email },
      { name: 'Numer telefonu', value: telephone },
      { name: 'Pesel', value: data.pesel ?? '' },
      {
        name: 'Adres',
        value: [post_code, city, street, flat_no ? `${house_no} / ${flat_no}` : house_no].join('\n'),
      },
      ...more,
    ],
  };
}

/** The last step: the policy as it will be issued, and the way to its payment. */
export function PolicySummary({
  kind,
  order,
  ...card
}: Omit<OfferCard, 'labelValue'> & { kind: InsuranceKind; order: Order }) {
  // One text for the button and the card, so the two can't show different prices.
  const price = priceText(order.amount, order.currency);
  return (
    <StepPage button={{ label: `Zapłać ${price}`, onPress: () => payFor(kind, order, card) }}>
      <InsuranceOfferCard
        {...card}
        labelValue={price}
        style={[GlobalStyles.shadow, { borderWidth: 1, borderColor: card.color }]}
      />
    </StepPage>
  );
}
