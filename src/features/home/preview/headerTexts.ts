/*
 * Turns an operation into the texts of its header: status, signed amount, fee and rows of
 * information. currencyOf and isForeign decide which currency and which fee field apply, and
 * totalOf and amountTexts build on them. Money is read into numbers first and becomes text at the
 * very end, so that a value that can't be read stays null and never shows up as a wrong amount.
 */
import { MAKER } from '#/app/services/appConfig';
import { inCurrency, type Money, readMoney, readOptional, sumOf } from '#/app/services/money';
import { type TextKey, t } from '#/i18n';
import type { ThemePalette } from '#/ui/theme';
import { inTypes } from '../operations/operationTypes';
import type { UserOperationDetails } from '../operations/userOperation';

/**
 * Types whose sender is shown as MAKER, but only when the operation names no sender itself.
 */
const FROM_MAKER = [
  'incomingTransferForAffiliate',
  'incomingLoan',
  'incomingTransferRozozedo',
  'incomingTransferFromTwirlo',
  'incomingTransferFromTwirloDotPay',
  'returnMoneyAfterReject',
  'loadUp',
  'paysafecashLoadUp',
  'incomingTransferEtoll',
];

/**
 * Types whose recipient is shown as MAKER even when the operation names a receiver, unlike in
 * FROM_MAKER.
 */
const TO_MAKER = [
  'outgoingTransferInpost',
  'outgoingTransferCardsServices',
  'outgoingTransferKinguin',
  'outgoingTransferRepaymentLoan',
  'outgoingTransferCorrect',
  'outgoingTransferBuyingPlan',
  'outgoingTransferBuyingChatAIPlan',
  'outgoingTransferBuyingRozozedoCard',
  'outgoingTransferTalvekServices',
  'outgoingTransferTalvekGroupedOrders',
  'outgoingTransferMobilet',
  'outgoingTransferPaymentForOrderTwirlo',
  'outgoingTransferEtoll',
];

const STATUSES: [statuses: string[], label: TextKey, color: keyof ThemePalette['amount']][] = [
  [['sent', 'accepted'], 'completed', 'in'],
  [['rejected', 'ignored', 'error'], 'rejected', 'out'],
  [['canceled'], 'canceled_transaction', 'out'],
  [['forAcceptance'], 'for_acceptance', 'request'],
  [['inProcessing', 'waitingForSend'], 'in_progress', 'request'],
];

export function statusOf({ operationStatus }: UserOperationDetails) {
  // A status that no row lists gives an empty array here, so both defaults apply: 'expired'
  // becomes 'restored' in the 'request' color.
  const [, label = 'restored', color = 'request'] =
    STATUSES.find(([statuses]) => statuses.includes(operationStatus)) ?? [];
  return { label, color };
}

/** Card transactions bring types of their own, which tell their way by their name alone. */
const isIncoming = (type: string) => inTypes.includes(type) || /incoming|loadUp|paysafecashLoadUp/.test(type);

/**
 * Foreign means paid in a currency other than that of the operation: 10.00 EUR on a PLN operation
 * is, 10.00 PLN is not. An original amount of zero still counts, as only null is ruled out.
 */
const isForeign = (item: UserOperationDetails) =>
  readMoney(item.operationAmountOperationOriginal) !== null &&
  Boolean(item.operationCurrencyOriginal) &&
  item.operationCurrencyOriginal !== currencyOf(item);

/**
 * `||` also replaces an empty currency, which `??` would let through.
 */
export const currencyOf = (item: UserOperationDetails): string => item.operationCurrency || 'PLN';

/** A request has the sign of the way that the money would go, and the other one once it is sent. */
function hasMinus({ operationType: type, operationStatus: status }: UserOperationDetails): boolean {
  // While a received request waits, the user would be the one to pay, so it has a minus; once
  // sent, it has none. Both request checks must come before isIncoming, which would match the word
  // "incoming" and ignore the status.
  if (type?.includes('incomingTransferRequest')) return status !== 'sent';
  if (type?.includes('outgoingTransferRequest')) return status === 'sent';
  return !isIncoming(type);
}

/** What the user pays or gets, with the fee. Null where it can't be told: nobody can agree to that. */
export function totalOf(item: UserOperationDetails): Money | null {
  const amount = readMoney(item.operationAmountOperation);
  // The fee of a foreign payment is in another currency, and that of a tip was paid by the guest.
  const isFeeApart = isForeign(item) || item.operationType === 'incomingTransferFromTwirloDotPay';
  // A missing fee counts as zero, but one that can't be read makes the whole total null. Normally
  // 43.00 and 1.10 give 44.10.
  return isFeeApart ? amount : sumOf(amount, readOptional(item.operationAmountFee));
}

export function amountTexts(item: UserOperationDetails): { amount: string; fee: string } {
  const foreign = isForeign(item);
  // Has to follow the same test as its currency below, or the fee would be labelled with the wrong
  // one.
  const fee = readOptional(foreign ? item.operationAmountFeeOriginal : item.operationAmountFee);
  const total = totalOf(item);
  // Number(null) is 0, so neither a null nor a zero total gets a minus. That avoids a lone "-" and
  // "-0.00".
  return {
    amount: (hasMinus(item) && Number(total) > 0 ? '-' : '') + inCurrency(total, currencyOf(item)),
    fee: inCurrency(fee, foreign ? item.operationCurrencyOriginal : currencyOf(item)),
  };
}

function senderOf({
  operationType: type,
  operationSenderName,
  userPrivateSender,
}: UserOperationDetails): string {
  const name = operationSenderName || userPrivateSender;
  if (name) return name;
  if (type === 'incomingTransferFromAvailableDiscount') return 'Cashback';
  return FROM_MAKER.includes(type) ? MAKER : t('unknown');
}

function recipientOf({ operationType: type, ...item }: UserOperationDetails): string {
  // The type is checked before the names, so a receiver's name can't replace these fixed
  // recipients. Other types fall back from name to phone number to commercial receiver.
  if (TO_MAKER.includes(type)) return MAKER;
  if (type === 'outgoingTransferInsurance') return t('insurance');
  if (type === 'outgoingTransferRozozedo') return t('my_card');
  return (
    item.operationReceiverName ||
    item.operationReceiverMobilePhone ||
    item.userCommercialReceiver ||
    t('unknown')
  );
}

/** What is known of an operation besides its amount and status, row by row. */
export function informationRows(item: UserOperationDetails): { label: string; description: string }[] {
  const currency = currencyOf(item);
  // Compared with null further down, since a balance of 0 is falsy and would otherwise lose its
  // row.
  const balance = readMoney(item.operationAmountFinal);
  const foreign = isForeign(item);
  const rows: [label: string, description: string | false | null | undefined][] = [
    isIncoming(item.operationType)
      ? [`${t('sender')}:`, senderOf(item)]
      : [`${t('recipient')}:`, recipientOf(item)],
    [`${t('title')}:`, item.operationTitle?.trim()],
    [`${t('balance_after')}:`, balance !== null && inCurrency(balance, currency)],
    [t('transaction_information'), item.state_msg],
    [
      t('currency_amount'),
      foreign && inCurrency(readMoney(item.operationAmountOperationOriginal), item.operationCurrencyOriginal),
    ],
    [
      t('exchange_rate'),
      foreign && item.operationExchangeRate != null && `${item.operationExchangeRate} ${currency}`,
    ],
  ];
  // Drops rows whose description is false, null, undefined or empty, so a title of blanks leaves
  // no row. The order of the others is kept.
  return rows.flatMap(([label, description]) => (description ? [{ label, description }] : []));
}
