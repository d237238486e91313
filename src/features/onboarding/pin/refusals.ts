import { t } from '#/i18n';

/** The codes with which the operator refuses a PIN, wherever it was typed. */
export const WRONG = 1022;
export const LOCKED = 1025;

/** What the operator answers to a PIN. */
export interface PinAnswer {
  status?: string;
  code?: number;
  data: Parameters<typeof wrongPinText>[0] & Parameters<typeof lockedText>[0] & { token?: string };
}

export function wrongPinText(data: {
  max_count_enter_incorrect_pin: number;
  count_enter_incorrect_pin: number;
}): string {
  const left = data.max_count_enter_incorrect_pin - data.count_enter_incorrect_pin;
  return `${t('wrong_pin')}. ${t('pin_change__remaining')} ${left}.`;
}

export const lockedText = (data: { user_account_will_be_unlocked_in_minutes: number }): string =>
  `${t('pin_change__max_count')} ${data.user_account_will_be_unlocked_in_minutes} MIN`;
