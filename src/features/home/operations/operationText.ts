import { inCurrency, readMoney, readOptional, sumOf } from '#/app/services/money';
import { t } from '#/i18n';
import type { ThemePalette } from '#/ui/theme';
import { inOutRequestTypes, inTypes } from './operationTypes';
import type { UserOperation } from './userOperation';

/** Services of the operator: what was bought says more than who sold it. */
const NAMED_BY_TITLE = [
  'incomingLoan',
  'incomingTransferCorrect',
  'incomingTransferRozozedo',
  'incomingTransferEtoll',
  'incomingTransferForAffiliate',
  'incomingTransferFromCampaign',
  'incomingTransferFromTwirlo',
  'incomingTransferFromTwirloDotPay',
  'loadUp',
  'outgoingTransferBuyingRozozedoCard',
  'outgoingTransferBuyingPlan',
  'outgoingTransferBuyingChatAIPlan',
  'outgoingTransferCardsServices',
  'outgoingTransferCorrect',
  'outgoingTransferRozozedo',
  'outgoingTransferEtoll',
  'outgoingTransferInpost',
  'outgoingTransferInsurance',
  'outgoingTransferKinguin',
  'outgoingTransferTalvekServices',
  'outgoingTransferTalvekGroupedOrders',
  'outgoingTransferMobilet',
  'outgoingTransferPaymentForOrderTwirlo',
  'outgoingTransferRepaymentLoan',
  'paysafecashLoadUp',
  'returnMoneyAfterReject',
];

const CASHBACK = ['incomingTransferFromAvailableDiscount', 'rejectTransferFromAvailableDiscount'];

const LONGEST_TITLE = 35;

export const shortTitle = ({ operationTitle }: UserOperation): string =>
  (operationTitle ?? '').slice(0, LONGEST_TITLE).trim();

/** Who stands on the other side of an operation, or what it was for. */
export function counterpart(operation: UserOperation): string {
  const type = operation.operationType ?? '';
  if (CASHBACK.includes(type)) return 'Cashback';
  if (NAMED_BY_TITLE.includes(type))
    return shortTitle(operation) || operation.translations?.operationType || t('unknown');
  const names = type.includes('outgoing')
    ? [
        operation.operationReceiverName,
        operation.userCommercialReceiver,
        operation.operationReceiverMobilePhone,
      ]
    : [operation.operationSenderName, operation.userCommercialSender, operation.userPrivateSender];
  return names.find(Boolean) ?? t('unknown');
}

/** In the order of the cycle below. */
const LETTERS = 'abcdefghijklłmnńoóprsśtuwyzżź';
const LETTER_COLORS = [
  '#ec3030',
  '#2a28ad',
  '#ff7c03',
  '#c2137c',
  '#004703',
  '#28aad3',
  '#1383c2',
  '#289783',
];

export function letterColor(letter: string): string {
  if (letter === '!') return '#ec3030';
  const at = letter ? LETTERS.indexOf(letter.toLowerCase()) : -1;
  return at < 0 ? '#2a28ad' : LETTER_COLORS[at % LETTER_COLORS.length];
}

/** What stands in the avatar of an operation without a picture. */
export const avatarLetter = (operation: UserOperation): string =>
  operation.operationType === 'moneyRelease' ? '!' : (Array.from(counterpart(operation))[0] ?? '');

interface AmountText {
  sign: '' | '+' | '-';
  /** With the fee, two decimals and the currency. */
  text: string;
  /** It was not paid after all. */
  isVoid: boolean;
}

/** The amount of an operation as every list and preview writes it. */
export function operationAmount(operation: UserOperation): AmountText {
  const { operationType: type, operationStatus: status, operationCurrency: currency } = operation;
  // The guest paid this fee on top of the tip.
  const fee = type === 'incomingTransferFromTwirloDotPay' ? 0 : readOptional(operation.operationAmountFee);
  const amount = sumOf(readMoney(operation.operationAmountOperation), fee);
  const isSigned = Boolean(amount) && !inOutRequestTypes.includes(type);
  return {
    sign: isSigned ? (inTypes.includes(type) ? '+' : '-') : '',
    text: inCurrency(amount, currency || 'PLN'),
    isVoid: ['error', 'rejected', 'canceled'].includes(status),
  };
}

export function amountColor(
  { operationType: type, operationStatus: status }: UserOperation,
  { amount }: ThemePalette,
): string {
  if (inTypes.includes(type)) return amount.in;
  if (!inOutRequestTypes.includes(type)) return amount.out;
  return ['sent', 'rejected', 'canceled'].includes(status) ? amount.void : amount.request;
}
