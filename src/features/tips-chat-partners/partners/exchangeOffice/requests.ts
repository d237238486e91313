import { APINames, DataSource } from '#/app/services/dataSource';
import { session } from '#/app/services/session';
import { anyAnswer, type Confirmation, sendPayment } from '#/features/transfers';

/** What the confirmation tells of the order that is to be paid. */
export interface ConfirmedOrder {
  transactionUuid: string;
  urlCheckout: string;
}

/** The token by which the partner knows the user. `onRefused`: the operator has answered, but given none. */
export async function requestToken(onRefused: () => void): Promise<string | undefined> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<{ data?: unknown }>(
    '/wallet/jwt/encode',
    { body: { data: { user_uuid: session.getData()?.uuid, currency: 'PLN' } } },
  );
  const token = answer?.status === 200 && answer.data?.data;
  if (token && typeof token === 'string') return token;
  if (answer?.status === 200 || answer?.status === 400) onRefused();
  return undefined;
}

export const payOrder = (confirmation: Confirmation<ConfirmedOrder>, isTest: boolean) =>
  sendPayment(confirmation, {
    path: `/wallet/user-operations/orvane/${confirmation.requestBody.transactionUuid}/update`,
    body: () => ({ status: 'sent' }),
    isPaid: anyAnswer,
    quotesRefusal: isTest,
    // The confirmation stays open and tells of it.
    onPaid: () => {},
  });
