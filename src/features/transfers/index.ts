export { AddAttachmentButton } from './add/AddAttachmentButton';
export { AddAttachmentModal, type AddOption } from './add/AddAttachmentModal';
export { TransferAmountForm } from './amount/TransferAmountForm';
export { ConfirmationPage } from './confirmation/ConfirmationPage';
export { type Confirmation, openConfirmation, openFinishing, type Payment } from './confirmation/contract';
export { SummaryCard } from './confirmation/SummaryCard';
export {
  anyAnswer,
  hasSent,
  isOk,
  readPayment,
  sendPayment,
} from './confirmation/sendPayment';
export { nameOf, summaryOf } from './confirmation/summary';
export { usePayment } from './confirmation/usePayment';
export { ContactListItem } from './contacts/ContactListItem';
export { type ContactItem, getFirstPhoneNumber, prepareItem } from './contacts/contactList';
export { smsAddress } from './contacts/invitation';
export { NoPermissionInfo } from './contacts/NoPermissionInfo';
export { type Listing, usePhoneBook } from './contacts/usePhoneBook';
export { TYPES as DISCOUNT_TYPES } from './discounts/DiscountCode';
export { Attachments, useAttachments } from './documents/Attachments';
export { handleErrorCodes, TRANSFER_TYPES } from './errorCodes';
