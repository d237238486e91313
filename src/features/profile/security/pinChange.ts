import type { Refused } from '#/app/services/changes';
import { LOCKED, lockedText } from '#/features/onboarding';
import { t } from '#/i18n';

export const PIN_LENGTH = 4;

const TOO_SIMPLE = 1008;
const WRONG_OLD_PIN = 1039;

/** Digits as text: a PIN may begin with zeros. */
export const NO_PINS = { pin: '', newPin: '', confirmNewPin: '' };
export type Pins = typeof NO_PINS;

export interface Result {
  isSuccess: boolean;
  /** After too many wrong ones nobody looks whether this one is right. */
  isLocked?: boolean;
  content?: string;
  /** The fields to be typed again. */
  emptied?: Partial<Pins>;
}

const NEW_PINS = { newPin: '', confirmNewPin: '' };

export const isReady = ({ pin, newPin, confirmNewPin }: Pins): boolean =>
  pin.length === PIN_LENGTH && newPin.length === PIN_LENGTH && confirmNewPin === newPin;

/** What can be told without asking the operator. */
export const objectionTo = ({ pin, newPin }: Pins): Result | undefined =>
  newPin === pin ? { isSuccess: false, content: t('the_new_pin_is_same'), emptied: NEW_PINS } : undefined;

export function refusalOf({ code, data }: Pick<Refused, 'code' | 'data'>): Result {
  if (code === TOO_SIMPLE)
    return { isSuccess: false, content: t('pin_change__validation'), emptied: NEW_PINS };
  if (code === WRONG_OLD_PIN) return { isSuccess: false, emptied: { pin: '' } };
  const isLocked = code === LOCKED && !!data;
  return { isSuccess: false, isLocked, content: isLocked ? lockedText(data as never) : t('wrong_pin') };
}
