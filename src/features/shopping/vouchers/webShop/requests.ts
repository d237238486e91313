/*
 * Fetches what an order of the web shop costs and describes the request that pays it. fetchPayment
 * turns the service's answer into VoucherPaymentData, and groupedOrderPayment gives those fields
 * the names the paying request uses, so a new field for the payment has to pass through both.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { isAmount } from '#/app/services/money';
import type { Amount } from '../requests';

export interface VoucherPaymentData {
  amount: Amount;
  amountBeforeDiscount: Amount;
  orderId: number | string;
  orderNumber: number | string;
  /**
   * Carried from the answer to the paying request without being read.
   */
  commercialUsers: unknown;
  currency: string;
  /**
   * The uuid the payment was asked for with, not a value from the answer.
   */
  transactionUuid: string;
  operationName: string;
  /**
   * The title of the order's first item; without items it is undefined and the confirmation leaves
   * its row out.
   */
  additionalInfo?: string;
  recipientsName: string;
  paymentId: number | string;
}

interface PaymentAnswer {
  status?: string;
  data?: {
    order?: { id: number | string; number: number | string; items?: { title: string }[] };
    payment_amount: Amount;
    amount_before_discount: Amount;
    currency?: string;
    commercial_users: unknown;
    paymentOperation: { id: number | string };
  };
}

/** What is to be paid for an order; nothing when the service names no sum. */
export async function fetchPayment(uuid: string): Promise<VoucherPaymentData | undefined> {
  const answer = await DataSource.use(APINames.TALVEK).read<PaymentAnswer>('/wallet/talvek-payments/store', {
    body: { control: uuid },
    asSent: true,
  });
  // Two statuses count here: the number 200 of the response and the word in its body. A missing
  // answer or another number gives an empty object, which the next line turns away.
  const { status, data } = (answer?.status === 200 && answer.data) || {};
  if (status !== 'ok' || !data?.order || !data.currency || !isAmount(data.payment_amount)) return undefined;
  return {
    amount: data.payment_amount,
    amountBeforeDiscount: data.amount_before_discount,
    orderId: data.order.id,
    orderNumber: data.order.number,
    commercialUsers: data.commercial_users,
    currency: data.currency,
    transactionUuid: uuid,
    operationName: `Opłata za zamówienie - ${data.order.number}`,
    additionalInfo: data.order.items?.[0]?.title,
    recipientsName: 'Brellum S.A.',
    paymentId: data.paymentOperation?.id,
  };
}

export const groupedOrderPayment = {
  path: '/wallet/user-operations/send-transfer-grouped-orders',
  body: ({ data }: { data: VoucherPaymentData }) => ({
    amount: data.amount,
    amount_before_discount: data.amountBeforeDiscount,
    order_id: data.orderId,
    order_number: data.orderNumber,
    commercial_users: data.commercialUsers,
    title: data.operationName,
    discount_code_id: null,
    payment_operation_id: data.paymentId,
  }),
};
