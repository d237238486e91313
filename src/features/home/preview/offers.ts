/*
 * Decides from the type and status of an operation, and from who the user is, what can be done
 * with it. offersOf collects the answers into one object in which a missing key means not offered.
 * transferFormOf picks the form for sending again, and leftToSplit says how much has no category
 * yet. These are pure functions, so the screen can call them on every render.
 */
import { type Money, readMoney, readOptional } from '#/app/services/money';
import type { TextKey } from '#/i18n';
import { inOutRequestTypes, inRequestTypes, inTypes, outTypes } from '../operations/operationTypes';
import type { UserOperationDetails } from '../operations/userOperation';

/** The form in which a transfer is sent again. */
export type TransferFormName = 'AnyTransfer' | 'PersonWithAppTransfer' | 'PersonWithOutAppTransfer';

/** What the user can do with an operation. */
export interface Offers {
  /** To a request that waits: the user accepts or rejects one that they got, and takes back their own. */
  answer?: 'acceptOrReject' | 'takeBack';
  split?: true;
  /** A payment that hasn't left yet. */
  cancel?: true;
  sendAgain?: { form: TransferFormName; label: TextKey };
  renew?: true;
  cashback?: true;
}

/**
 * Statuses in which a transfer other than the Any types can be sent again.
 */
const FINAL = ['accepted', 'rejected', 'canceled', 'expired', 'sent'];
const NOT_SPLIT = ['rejected', 'inProcessing', 'waitingForSend'];

const BETWEEN_USERS = [
  'incomingTransferWithApp',
  'outgoingTransferWithApp',
  'incomingTransferWithPayPlugin',
  'outgoingTransferWithPayPlugin',
];

export const isReceived = ({ operationType }: UserOperationDetails): boolean =>
  inTypes.includes(operationType) || inRequestTypes.includes(operationType);

export const isRequest = ({ operationType }: UserOperationDetails): boolean =>
  inOutRequestTypes.includes(operationType);

export function leftToSplit(operation: UserOperationDetails): Money {
  const amount = readMoney(operation.operationAmountOperation);
  const split = readOptional(operation.sumAmountFromCategories);
  // Zero when either amount can't be read, and never negative when the categories exceed the
  // amount. With 15 hundredths and 10 in categories, 5 are left.
  return amount === null || split === null ? 0 : Math.max(0, amount - split);
}

function transferFormOf(operation: UserOperationDetails, userUuid: string): TransferFormName | undefined {
  const { operationType: type, operationStatus: status } = operation;
  // Stands before the check of the status, so these two are offered in any status, even
  // inProcessing.
  if (type === 'outgoingTransferAny' || type === 'incomingTransferAny') return 'AnyTransfer';
  if (!FINAL.includes(status)) return undefined;
  if (type === 'outgoingTransferWithOutApp') return 'PersonWithOutAppTransfer';
  // A request can be repeated only by the user recorded as its sender; someone else's gives no
  // form.
  const isForUser = isRequest(operation)
    ? operation.userSenderUuid === userUuid
    : BETWEEN_USERS.includes(type);
  // That form finds a user by their number and has no field for one. A shop may have none.
  const number = isReceived(operation)
    ? operation.operationSenderMobilePhone
    : operation.operationReceiverMobilePhone;
  return isForUser && number ? 'PersonWithAppTransfer' : undefined;
}

export function offersOf(
  operation: UserOperationDetails,
  user: { uuid: string; isVerified: boolean },
): Offers {
  const { operationType: type, operationStatus: status } = operation;
  const isSpent = outTypes.includes(type);
  // Other types get nothing, not even a renewal of a linked product.
  if (!isSpent && !isReceived(operation) && !isRequest(operation)) return {};

  const offers: Offers = {};
  // Only a waiting request can be answered. The direction decides between answering it and taking
  // it back.
  if (isRequest(operation) && status === 'forAcceptance')
    offers.answer = isReceived(operation) ? 'acceptOrReject' : 'takeBack';
  if (isSpent && !NOT_SPLIT.includes(status)) offers.split = true;
  // waitingForSend is in NOT_SPLIT as well, so an operation never offers both split and cancel.
  if (isSpent && status === 'waitingForSend' && type !== 'outgoingTransferMobilet') offers.cancel = true;

  // False for a user who isn't verified, which hides sending again but leaves the other offers
  // alone.
  const form = user.isVerified && transferFormOf(operation, user.uuid);
  if (form) {
    // The direction comes first: a rejected operation that was received still says 'send', and
    // 'renew' is for one's own.
    const label = isReceived(operation) ? 'send' : status === 'rejected' ? 'renew' : 'send_again';
    offers.sendAgain = { form, label };
  }
  const { foundation, cardService, inpostReceiver, kinguinOrder, userInsurance } = operation;
  if (foundation || cardService || inpostReceiver || kinguinOrder || userInsurance) offers.renew = true;
  if (operation.recommendationCashback) offers.cashback = true;
  return offers;
}
