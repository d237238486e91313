import { isAmount, type Money, moneyText, readMoney } from '#/app/services/money';
import { STATUSES, TYPES } from './constants';
import type { Moneybox } from './requests';

/** The most that one pays in at a time, in PLN, whatever the moneybox. */
export const HIGHEST_PAYMENT = 8000;

/** The heart is kept without its variation selector, and browsers would draw it as a black letter. */
export const inColour = (emoji: string | null | undefined): string | undefined =>
  emoji?.replace(/\u2764$/, '$&\uFE0F');

export const isPayable = (text: string): boolean => isAmount(text, 1, 100 * HIGHEST_PAYMENT);

export function organizerName({ organizer }: Pick<Moneybox, 'organizer'>): string {
  const { first_name, last_name } = organizer?.private_user ?? {};
  return [first_name, last_name].filter(Boolean).join(' ');
}

/** Each is also the key of its label. */
export type Action = 'edit' | 'finish' | 'share' | 'renew' | 'reject' | 'donate';

/** The buttons at the foot of a moneybox: the main one needs a verified account, the other never does. */
export function actionsOf(
  { type, status }: Pick<Moneybox, 'type' | 'status'>,
  isOrganizer: boolean,
): { other?: Action; main?: Action } {
  if (type !== TYPES.PUBLIC && type !== TYPES.PRIVATE) return {};
  const isPublic = type === TYPES.PUBLIC;
  if (status === STATUSES.ACTIVE) {
    if (isOrganizer) return { other: 'finish', main: 'share' };
    return isPublic ? { main: 'donate' } : { other: 'reject', main: 'donate' };
  }
  if (!isOrganizer) return {};
  const isUnderReview = status === STATUSES.VERIFICATION || status === STATUSES.USER_EDIT;
  return isPublic && isUnderReview ? { other: 'edit', main: 'finish' } : { main: 'renew' };
}

/** How much of a public moneybox is withdrawn, and which share of it, from 0 to 1, is left; nothing where it can't be told. */
export function withdrawalState(moneybox: Pick<Moneybox, 'current_amount' | 'amount_to_withdrawal'>) {
  const collected = readMoney(moneybox.current_amount);
  if (collected === null) return undefined;
  const left = readMoney(moneybox.amount_to_withdrawal) ?? collected;
  return {
    left,
    withdrawn: moneyText(collected - left),
    stage: left === collected ? 'none' : left === 0 ? 'all' : 'part',
    share: collected > 0 ? left / collected : 1,
  } as const;
}

export const isWithdrawable = (text: string, left: Money): boolean => isAmount(text, 1_00, left);
