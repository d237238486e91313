/*
 * Shows the order as a transfer summary and hands the user's confirmation to the screen that
 * opened it. The payment itself runs in sendData, while usePayment supplies the state that the
 * page and the closing message follow. Once the message is confirmed, the user goes back to the
 * partner's page.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import {
  type Confirmation,
  ConfirmationPage,
  nameOf,
  SummaryCard,
  summaryOf,
  usePayment,
} from '#/features/transfers';
import { useText } from '#/i18n';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import type { OrvaneCheckoutData } from './checkout';
import type { ConfirmedOrder } from './requests';

/** The user confirms an order of the exchange office. */
export default function OrvaneTransferConfirmationScreen({
  data: order,
  urlCheckout,
  sendData,
}: {
  /**
   * Has already passed the checks of orderAt, so its fields are filled and the amount is valid.
   */
  data: OrvaneCheckoutData;
  /**
   * The address at which the order was found. It goes back with the confirmation, and the
   * partner's page is opened there again after payment.
   */
  urlCheckout: string;
  sendData: (confirmation: Confirmation<ConfirmedOrder>) => void;
}) {
  const t = useText();
  const navigation = useNavigation();
  const summary = summaryOf({
    amountOperation: order.amount,
    currency: order.currency,
    recipient: order.recipientsName,
    title: order.operationName,
  });
  // The page stays open after payment because the message below has to appear on it.
  const paying = usePayment({
    sendData,
    name: nameOf(summary),
    linkedOrder: order.transactionUuid,
    staysOpen: true,
  });
  // isPaid alone can't close the message, so this second flag does: it shows while the order is
  // paid and the flag is still true.
  const [isUnread, setIsUnread] = useState(true);
  return (
    <ConfirmationPage
      state={paying}
      isReady={summary.total !== ''}
      onConfirm={() => paying.confirm({ transactionUuid: order.transactionUuid, urlCheckout })}
    >
      <SummaryCard
        {...summary}
        rows={[...summary.rows, { label: 'order_number', value: String(order.externalId) }]}
      />
      <ConfirmModal
        isVisible={paying.isPaid && isUnread}
        setIsVisible={setIsUnread}
        iconName="successInfo"
        label={t('confirmation')}
        content={t('payment_has_been_posted')}
        onConfirmLabel="OK"
        onConfirm={navigation.goBack}
        hideCancelButton
      />
    </ConfirmationPage>
  );
}
