/*
 * Starts new actions from an old operation by navigating to other screens with their parameters
 * filled in. sendAgain opens one transfer form, whose name comes from the offer worked out in
 * offers.ts, while renew opens the screens of linked products. Neither sends anything; they just
 * navigate.
 */
import { navigate, prefixed } from '#/app/services/navigation';
import { TRANSFER_TYPES } from '#/features/transfers';
import type { UserOperationDetails } from '../operations/userOperation';
import { isReceived, isRequest, type TransferFormName } from './offers';
import { renewDataPrepare } from './renewData';

/** Who stands on the other side: money that came is sent back to its sender. */
function otherSide(operation: UserOperationDetails) {
  // A received request counts as received too, so its sender is the other side. For an
  // incomingTransferWithApp the fields read are operationSenderName, operationSenderMobilePhone
  // and so on.
  const side = isReceived(operation) ? 'Sender' : 'Receiver';
  // Null becomes undefined, so that a missing detail reaches the form as a parameter that isn't
  // set.
  return {
    name: operation[`operation${side}Name`] ?? undefined,
    mobilePhone: operation[`operation${side}MobilePhone`] ?? undefined,
    email: operation[`operation${side}Email`] ?? undefined,
    accountNumber: operation[`operation${side}AccountNumber`] ?? undefined,
    address: operation[`operation${side}Address`] ?? undefined,
  };
}

/** Opens the form of a transfer, filled in like this one, in the stack of `prefix`. */
export function sendAgain(operation: UserOperationDetails, form: TransferFormName, prefix: string): void {
  const { name, mobilePhone, email, accountNumber, address } = otherSide(operation);
  // The amount is passed without the fee: an operation of 43.00 with a fee of 1.10 fills in 43.00.
  const transfer = {
    recipient: name,
    amountOperation: operation.operationAmountOperation ?? undefined,
    monetaryUnit: operation.operationCurrency ?? undefined,
    title: operation.operationTitle ?? undefined,
  };
  switch (form) {
    case 'AnyTransfer':
      return void navigate(prefixed(prefix, form), { ...transfer, accountNumber, address });
    // A request opens the form as a request again, and any other operation as a plain transfer;
    // type and screenTitle have to agree on that.
    case 'PersonWithAppTransfer':
      return void navigate(prefixed(prefix, form), {
        ...transfer,
        mobilePhone: mobilePhone ?? '',
        type: isRequest(operation) ? TRANSFER_TYPES.TRANSFER_REQUEST : TRANSFER_TYPES.TRANSFER,
        screenTitle: isRequest(operation) ? 'transfer_request' : 'transfer',
      });
    // sendBy takes the first detail that is known, in the order account number, email, phone. With
    // an email and an account number it is 'accountNumber'.
    case 'PersonWithOutAppTransfer':
      return void navigate(prefixed(prefix, form), {
        ...transfer,
        accountNumber,
        mobilePhone,
        email,
        sendBy: accountNumber ? 'accountNumber' : email ? 'email' : 'mobilePhone',
        screenTitle: 'transfer',
      });
  }
}

/** Opens each product that the operation is linked to; the last one stays in front. */
export function renew(operation: UserOperationDetails): void {
  // These are separate checks, not a choice, so their order matters: with both a game and a
  // foundation, the foundation opens later and ends up in front.
  const { recommendationCashback: shop, cardService, inpostReceiver, kinguinOrder: game } = operation;
  const { foundation, userInsurance: policy } = operation;
  if (shop) navigate('CashbackDetail', { item: shop, uuid: shop.uuid });
  if (cardService) navigate('EntertainmentDetail', { item: cardService, screenTitle: cardService.name });
  if (inpostReceiver) navigate('InpostPost', { receiverData: inpostReceiver });
  if (game) navigate('GamesAndSoftwareDetail', { productId: game.product_id, screenTitle: game.name });
  if (foundation) navigate('FoundationContainer', { id: foundation.id });
  // The mark may stand anywhere in the policy number. A policy without a number opens neither
  // insurance form.
  if (policy?.policy_number?.includes('TW'))
    navigate('InsuranceCalculation', { ...renewDataPrepare({ details: policy }) });
  if (policy?.policy_number?.includes('PPI'))
    navigate('LifeInsuranceCalculation', { renewData: { details: policy } });
}
