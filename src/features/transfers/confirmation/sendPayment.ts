import { type Earlier, lacksFunds, outcomeOf } from '#/app/services/changes';
import { APINames, DataSource, type Response } from '#/app/services/dataSource';
import { earlierText } from '#/app/services/notices';
import { untilAnswered } from '#/app/services/paying';
import { isNo } from '#/app/services/rows';
import { screenProps } from '#/app/services/screenProps';
import { type TextKey, t } from '#/i18n';
import { handleErrorCodes } from '../errorCodes';
import type { Confirmation } from './contract';

export type PaymentOutcome =
  | { kind: 'done'; body: any }
  /** No money has moved, and the user may try again. */
  | { kind: 'refused'; message: string; code?: unknown; data?: unknown }
  /** Nobody knows whether the money has moved. */
  | { kind: 'unknown' };

/** How a service tells in an answer with status 200 what has become of a payment. */
interface Signs<Answer = any> {
  /** `hasSent`, `isOk`, `anyAnswer` or the service's own. It isn't asked about an answer that says no. */
  isPaid: (body: Answer) => boolean;
  /** For a service that refuses without a code. */
  isRefused?: (body: Answer) => boolean;
  /** What codes say that only this service uses. */
  refusals?: Record<number, string>;
  /** For test modes: the server's own `message` follows the text of a refusal. */
  quotesRefusal?: boolean;
}

export const hasSent = (body: any): boolean => body?.sent !== undefined && !isNo(body.sent);
export const isOk = (body: any): boolean => body?.status === 'ok';
/** For services that have no word for success. */
export const anyAnswer = (): boolean => true;

/**
 * What has become of a payment. Only a refusal by the operator says that it wasn't made: neither a missing
 * answer nor a failure of the server does.
 */
export function readPayment(
  response: Response | undefined,
  { isPaid, isRefused, refusals, quotesRefusal }: Signs,
): PaymentOutcome {
  const outcome = outcomeOf(response);
  // A gateway on the way says 400 too, but in no words of the operator, who may have been paid meanwhile.
  const isSilent = response?.status !== 200 && response?.data == null;
  if (outcome.kind === 'unknown' || isSilent) return { kind: 'unknown' };
  const { body } = outcome;
  if (lacksFunds(body)) return { kind: 'refused', message: t('lack_of_funds') };
  const isRefusal = (outcome.kind === 'refused' && outcome.status !== 200) || Boolean(isRefused?.(body));
  if (!isRefusal && outcome.kind === 'done' && isPaid(body)) return outcome;
  // The parking service puts its code one level deeper, in two places; insurers refuse with status 200 and a code.
  const code = body?.code ?? body?.error?.code ?? body?.return?.errorCode;
  if (!isRefusal && code === undefined) return { kind: 'unknown' };
  const message = [refusals?.[code] ?? handleErrorCodes(code), quotesRefusal && body?.message];
  return { kind: 'refused', message: message.filter(Boolean).join(' '), code, data: body?.data };
}

/** No money has moved: the user reads why, and may try again. */
export function refuse<Added extends object>(confirmation: Confirmation<Added>, message: string): void {
  confirmation.setError(message);
  confirmation.setIsLoading(false);
  confirmation.setIsDisabled(false);
}

/**
 * Sends the request of a payment at once and leads its confirmation to the end, whatever comes. To be called
 * within `sendData`. Settles with the outcome, also when the user has left.
 */
export async function sendPayment<Added extends object, Answer = unknown>(
  confirmation: Confirmation<Added>,
  {
    client = APINames.LARAVEL_WALLET,
    path,
    body,
    choice,
    once,
    onPaid,
    isPaidElsewhere,
    unknown = 'more__payment_unknown',
    ...signs
  }: Signs<Answer> & {
    client?: string;
    path: string;
    /** The confirmation's fields are added to a record; a function makes the whole body of them. */
    body?: Record<string, any> | ((requestBody: Added) => object);
    /** What the user has chosen, where the request has only the number of a quote for it. */
    choice?: object;
    /** It can't be paid again, such as a reservation or a bill: who has changed it begins anew. */
    once?: boolean;
    /** Opens what follows, such as the finishing screen. */
    onPaid: (body: Answer) => void;
    /** For a service that may take the order and name a page where it is still to be paid: that is never "done". */
    isPaidElsewhere?: (body: Answer) => boolean;
    /** Said while nobody knows the outcome, where that is no payment. */
    unknown?: TextKey;
  },
): Promise<PaymentOutcome | Earlier> {
  const { setError, setErrorCode, setErrorData, setIsLoading, requestBody } = confirmation;
  const whole = typeof body === 'function' ? body(requestBody) : { ...body, ...requestBody };
  const { form, name } = confirmation;
  const read = (answer?: Response) => readPayment(answer, signs);
  const outcome = await untilAnswered(
    DataSource.use(client).save(form, path, { name, choice, once, body: whole, read }),
  );
  switch (outcome.kind) {
    case 'done':
      confirmation.finish(() => onPaid(outcome.body), isPaidElsewhere?.(outcome.body));
      break;
    case 'refused':
      refuse(confirmation, outcome.message);
      setErrorCode(outcome.code);
      setErrorData(outcome.data);
      // There may be less than the form shows.
      screenProps().getAvailableResources();
      break;
    case 'earlier':
      if (once) {
        confirmation.close(earlierText(outcome));
        break;
      }
      refuse(confirmation, earlierText(outcome));
      screenProps().getAvailableResources();
      break;
    case 'unknown':
      setError(t(unknown));
      setIsLoading(false);
  }
  return outcome;
}
