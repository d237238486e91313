import type { ReactNode } from 'react';
import type { Form } from '#/app/services/changes';
import { navigate, type Params, type ParamsOf, type RouteTo } from '#/app/services/navigation';
import type { TransferType } from '../errorCodes';

/** What the shared confirmation adds to a request. */
type Discounted = { discount_code_id?: string | number };

/** What a confirmation gives to `sendData`, anew for every press. `sendPayment` does all that is needed with it. */
export interface Confirmation<Added extends object = Discounted> {
  /** Shows why it failed. A failure that doesn't unlock the button leaves open whether the money has moved. */
  setError: (message: string) => void;
  setIsLoading: (isLoading: boolean) => void;
  /** False after a refusal, and only then: the user may confirm again. */
  setIsDisabled: (isDisabled: boolean) => void;
  setErrorCode: (code: unknown) => void;
  setErrorData: (data: unknown) => void;
  /** Belongs into the request; its fields win over the caller's own. */
  requestBody: Added;
  /** What the user has filled in, on the screen that has opened the confirmation. */
  form: Form;
  /** What is paid: "45.50 PLN · Bistro". */
  name: string;
  /**
   * It is paid, or ordered and still `toBePaid` elsewhere. `open` leads on; it isn't called when the user has left
   * the confirmation.
   */
  finish: (open: () => void, toBePaid?: boolean) => void;
  /** It can't be paid any more, and the message says why: the user begins anew. */
  close: (message: string) => void;
}

interface PaymentAgreement {
  /** A text or an element such as `RegulationConsent`. */
  content: ReactNode;
  value?: 0 | 1 | boolean;
  /** Only false lets the user pay without it. */
  required?: boolean;
}

/** The parameters of all confirmation routes. */
export interface Payment {
  /** Sends the request before it returns: a confirmation calls it within the press. */
  sendData: (confirmation: Confirmation) => void;
  currency: string;
  amountOperation: number | string;
  /**
   * Asks once more what it costs, when the user confirms: for a sale whose request names no price, or nobody would
   * notice that another one is taken than was read.
   */
  priceNow?: () => Promise<number | string | null | undefined>;
  title: string;
  /** What else tells it from another one, for who hears of it elsewhere or later. */
  detail?: string;
  /** Who gets the money: a person, a foundation, or the company that sells. */
  recipient?: string;
  /** That name as the user has changed it. */
  receiverName?: string;
  /** Who gets a bank transfer. */
  recipientName?: string;
  recipientAddress?: string;
  /** Without its country. */
  accountNumber?: string;
  /**
   * The number of what a link asks to pay: it is one payment, whichever screen the link meets. Anybody can write a
   * link, so its recipient and title say nothing of who is paid.
   */
  linkedOrder?: string;
  mobilePhone?: string;
  email?: string;
  sendBy?: 'accountNumber' | 'mobilePhone' | 'email';
  foundationName?: string;
  foundationAmount?: number | string;
  type?: TransferType;
  transferType?: TransferType;
  appTransfer?: boolean;
  agreements?: PaymentAgreement[];
  /** Offers a discount code; one of the `DISCOUNT_TYPES`. */
  discountType?: string;
  /** When the reservation of what is sold ends, in milliseconds. */
  validUntil?: number;
  /** For the way back of a ticket purchase. */
  dataBack?: Params;
}

type ConfirmationRoute = RouteTo<'TransferConfirmationScreen'>;
type FinishingRoute = RouteTo<'TransferFinishingScreen'>;

/** Asks the user to confirm. The route is one of those ending in "Confirmation"; `prefixed` finds that of a stack. */
export const openConfirmation = (route: ConfirmationRoute, payment: Payment): void =>
  navigate(route, payment);

/**
 * Tells that all is done, then leads to the first screen of the stack or, alone in it, to `navigateBackTo`.
 * Only a confirmation's `finish` opens it.
 */
export const openFinishing = (route: FinishingRoute, params?: ParamsOf<FinishingRoute>): void =>
  navigate(route, params);
