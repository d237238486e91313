import type { GiftCardOffer } from '#/features/shopping';

/** A line of the history as lists get it. Whatever a server leaves out counts as empty. */
export interface UserOperation {
  operationId: number;
  operationUuid: string;
  /** One of the names of the type tables, or one that this build doesn't know yet. */
  operationType: string;
  operationStatus: string;
  /** Without fee and sign. */
  operationAmountOperation: string | number | null;
  operationAmountFee?: string | number | null;
  operationCurrency?: string | null;
  operationTitle?: string | null;
  /** Shown as it comes. */
  operationCreatedAt: string;
  operationReceiverName?: string | null;
  operationReceiverMobilePhone?: string | null;
  userCommercialReceiver?: string | null;
  operationSenderName?: string | null;
  userPrivateSender?: string | null;
  userCommercialSender?: string | null;
  merchant_icon_url?: string | null;
  like?: boolean;
  hidden?: boolean;
  translations?: { operationType?: string };
}

/** Part of an amount that the user has put into a category of their budget. */
export interface OperationCategory {
  uuid: string;
  group: string;
  category: string;
  amount: string | number;
  description?: string | null;
  createdAt?: string;
}

/** A line of the history with all that its preview shows. */
export interface UserOperationDetails extends UserOperation {
  userSenderUuid?: string | null;
  operationSenderMobilePhone?: string | null;
  operationSenderEmail?: string | null;
  operationSenderAccountNumber?: string | null;
  operationSenderAddress?: string | null;
  operationReceiverEmail?: string | null;
  operationReceiverAccountNumber?: string | null;
  operationReceiverAddress?: string | null;
  /** Amount and fee in the currency in which a foreign payment was made. */
  operationAmountOperationOriginal?: string | number | null;
  operationCurrencyOriginal?: string | null;
  operationAmountFeeOriginal?: string | number | null;
  operationExchangeRate?: string | number | null;
  /** The balance after it. */
  operationAmountFinal?: string | number | null;
  state_msg?: string | null;
  sumAmountFromCategories?: string | number | null;
  categories?: OperationCategory[];
  recommendationCashback?: { uuid: string } | null;
  cardService?: GiftCardOffer | null;
  inpostReceiver?: { email?: string; phone?: string } | null;
  kinguinOrder?: { product_id: number; name: string } | null;
  foundation?: { id: number | string } | null;
  userInsurance?: { policy_number: string; insureds?: { data: Record<string, any> }[] } | null;
}
