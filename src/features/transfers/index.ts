export { AddAttachmentButton } from './add/AddAttachmentButton';
export { AddAttachmentModal, type AddOption } from './add/AddAttachmentModal';
export { TransferAmountForm } from './amount/TransferAmountForm';
export {
  type Confirmation,
  openConfirmation,
  openFinishing,
  type Payment,
  type PaymentAgreement,
} from './confirmation/contract';
export {
  hasSent,
  newPaymentKey,
  type PaymentOutcome,
  readPayment,
  sendPayment,
} from './confirmation/sendPayment';
export { handleErrorCodes, TRANSFER_TYPES, type TransferType } from './errorCodes';
