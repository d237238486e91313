/*
 * Shows what an order of the web shop costs and sends its payment once the user confirms. The same
 * data feeds the summary and, through confirm, the body of the request, so what is shown and what
 * is sent cannot drift apart.
 */
import { isAmount, readMoney, sumOf } from '#/app/services/money';
import { tellOpener, useNavigation } from '#/app/services/navigation';
import {
  ConfirmationPage,
  isOk,
  nameOf,
  SummaryCard,
  sendPayment,
  summaryOf,
  usePayment,
} from '#/features/transfers';
import { groupedOrderPayment, type VoucherPaymentData } from './requests';

/** Pays an order of the web shop, which then tells of the success. */
export default function VoucherTransferConfirmationScreen({ data }: { data: VoucherPaymentData }) {
  const { key } = useNavigation().state;
  const isDiscounted = isAmount(data.amountBeforeDiscount, sumOf(readMoney(data.amount), 1));
  // With a discount the amount before it becomes the amount of the operation, and the sum to pay
  // goes in the second argument beside the order's id.
  const summary = summaryOf(
    {
      currency: data.currency,
      amountOperation: isDiscounted ? data.amountBeforeDiscount : data.amount,
      recipient: data.recipientsName,
      title: data.operationName,
    },
    isDiscounted ? { id: data.orderId, price: data.amount } : undefined,
  );
  const goods = data.additionalInfo ? [{ label: 'vouchers' as const, value: data.additionalInfo }] : [];

  const paying = usePayment<{ data: VoucherPaymentData }>({
    name: nameOf(summary),
    order: data.transactionUuid,
    sendData: (confirmation) =>
      void sendPayment(confirmation, {
        ...groupedOrderPayment,
        isPaid: isOk,
        // Runs on success only, and hands the opener the id of the order that was paid.
        onPaid: () => tellOpener(key, { paidOrder: data.orderId }),
      }),
  });

  return (
    <ConfirmationPage state={paying} onConfirm={() => paying.confirm({ data })}>
      <SummaryCard {...summary} rows={[...summary.rows, ...goods]} />
    </ConfirmationPage>
  );
}
