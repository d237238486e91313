import { type TextKey, t } from '#/i18n';

export const TRANSFER_TYPES = {
  TRANSFER: 'transfer',
  /** Somebody is asked for money. */
  TRANSFER_REQUEST: 'transferRequest',
  /** The order of a payment card, which is confirmed like a payment. */
  ROZOZEDO: 'rozozedo',
} as const;

export type TransferType = (typeof TRANSFER_TYPES)[keyof typeof TRANSFER_TYPES];

const MESSAGES: Record<number, TextKey> = {
  520: 'discounts__errors__doesnt_exist',
  521: 'discounts__errors__used',
  522: 'discounts__errors__out_of_stock',
  523: 'discounts__errors__not_available',
  524: 'discounts__errors__max_price_amount',
  1000: 'transfers__errors__no_cards',
  1013: 'transfers__errors__no_active_moneybox',
  1014: 'transfers__errors__owner',
  1015: 'transfers__errors__owner_doesnt_exist',
  1021: 'cant_finalize_operation_now',
  1024: 'games_and_software__error__price_changed',
  1026: 'account_verify__info__use',
  1027: 'credit_cards__limit_exceed',
  1044: 'transfers__errors__limit',
  1045: 'transfers__errors__limit',
  1046: 'transfers__errors__limit',
  1053: 'cant_finalize_operation_now',
  1065: 'transfers__errors__limit',
  1066: 'transfers__errors__limit',
  1067: 'transfers__errors__limit',
  1068: 'transfers__errors__limit',
  1074: 'tariff__error__active_payment',
  1076: 'credit_cards__option_unavilable',
  1083: 'fundraising__error__load_up',
  1093: 'loan__error__exceed_balance',
  1094: 'transfers__errors__daily_limit',
  1095: 'more__paid_already',
};

/** What a refusal means, in the language of now. Codes are numbers: "1044" is none. */
export const handleErrorCodes = (code: unknown): string =>
  t((typeof code === 'number' && MESSAGES[code]) || 'something_was_wrong');
