import { clock } from '#/app/services/clock';
import { APINames, DataSource, type Response } from '#/app/services/dataSource';
import { t } from '#/i18n';
import { handleErrorCodes } from '../errorCodes';
import type { Confirmation } from './contract';

export type PaymentOutcome =
  | { kind: 'done'; body: any }
  /** No money has moved, and the user may try again. */
  | { kind: 'refused'; message: string; code?: unknown; data?: unknown }
  /** Nobody knows whether the money has moved. */
  | { kind: 'unknown' };

/** For services that confirm a payment by the key `sent`, whatever its value. */
export const hasSent = (body: any): boolean => body?.sent !== undefined;

/**
 * What has become of a payment. Only a refusal by the operator says that it wasn't made: neither a missing
 * answer nor a failure of the server does.
 */
export function readPayment(
  response: Response | undefined,
  isPaid: (body: any) => boolean = () => true,
): PaymentOutcome {
  const { status, data: body } = response ?? {};
  // A gateway on the way says 400 too, but in no words of the operator, who may have paid meanwhile.
  const isOperator = status === 200 || (status === 400 && body != null);
  if (!isOperator) return { kind: 'unknown' };
  if (body?.lackOfFunds !== undefined) return { kind: 'refused', message: t('lack_of_funds') };
  if (status === 200 && isPaid(body)) return { kind: 'done', body };
  // The parking service puts its code one level deeper, insurers refuse with status 200 and a code.
  const code = body?.code ?? body?.error?.code;
  if (status === 200 && code === undefined) return { kind: 'unknown' };
  return { kind: 'refused', message: handleErrorCodes(code), code, data: body?.data };
}

/**
 * Browsers and phones repeat a request whose connection broke, without telling us. By its key the operator knows
 * that it is the same payment.
 */
export const newPaymentKey = () => `${clock.now()}-${Math.random().toString(36).slice(2)}`;

/**
 * Sends the request of a payment at once and leads its confirmation to the end, whatever comes. To be called
 * within `sendData`. Settles with the outcome, also when the user has left.
 */
export async function sendPayment(
  confirmation: Confirmation,
  {
    client = APINames.LARAVEL_WALLET,
    path,
    body,
    isPaid,
    onPaid,
    key = newPaymentKey(),
  }: {
    client?: string;
    path: string;
    body?: object;
    /** Whether an answer with status 200 says that it is paid; by default all do. */
    isPaid?: (body: any) => boolean;
    /** Opens what follows, such as the finishing screen. */
    onPaid: (body: any) => void;
    /** That of an earlier request makes it the same payment, in case that one was made after all. */
    key?: string;
  },
): Promise<PaymentOutcome> {
  const { setError, setErrorCode, setErrorData, setIsLoading, setIsDisabled, requestBody } = confirmation;
  const response = await DataSource.use(client).post(path, {
    body: { ...body, ...requestBody },
    headers: { 'Idempotency-Key': key },
  });
  const outcome = readPayment(response, isPaid);
  switch (outcome.kind) {
    case 'done':
      confirmation.finish(() => onPaid(outcome.body));
      break;
    case 'refused':
      setError(outcome.message);
      setErrorCode(outcome.code);
      setErrorData(outcome.data);
      setIsLoading(false);
      setIsDisabled(false);
      break;
    case 'unknown':
      setError(t('more__payment_unknown'));
      setIsLoading(false);
  }
  return outcome;
}
