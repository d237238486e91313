import { anyAnswer } from '../confirmation/sendPayment';
import { TRANSFER_TYPES } from '../errorCodes';

/** Money to another user of the app, or a request for theirs. */
export const TO_APP_USER = {
  [TRANSFER_TYPES.TRANSFER]: '/wallet/user-operations/send-transfer-to-user-with-app',
  [TRANSFER_TYPES.TRANSFER_REQUEST]: '/wallet/user-operations/send-transfer-request-to-user-with-app',
};

/** Money to a bank account, a phone number or an e-mail address. */
export const TO_ANYBODY = '/wallet/user-operations/send-transfer-any-with-sms';

interface BankTransfer {
  accountNumber: string;
  amountOperation: number;
  title: string;
  receiverName: string;
  receiverAddress: string;
}

/** Pays a stored bill, with what the user has made of its fields. */
export const billApproval = (documentId: string | number, transfer: BankTransfer) => ({
  client: 'documentTransferApi',
  path: `/approve/${documentId}`,
  once: true,
  body: {
    document_id: documentId,
    recipient_name: transfer.receiverName,
    transfer_title: transfer.title,
    transfer_amount: transfer.amountOperation,
    recipient_address: transfer.receiverAddress,
    recipient_account_number: transfer.accountNumber,
  },
  isPaid: anyAnswer,
});
