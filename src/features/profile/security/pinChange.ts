import type { Response } from '#/app/services/dataSource';
import { LOCKED, lockedText } from '#/features/onboarding';
import { t } from '#/i18n';

export const PIN_LENGTH = 4;

const TOO_SIMPLE = 1008;
const WRONG_OLD_PIN = 1039;

/** Digits as text: a PIN may begin with zeros. */
export const NO_PINS = { pin: '', newPin: '', confirmNewPin: '' };
export type Pins = typeof NO_PINS;

export interface Outcome {
  isSuccess: boolean;
  content?: string;
  /** The fields to be typed again. */
  emptied?: Partial<Pins>;
}

const NEW_PINS = { newPin: '', confirmNewPin: '' };

export const isReady = ({ pin, newPin, confirmNewPin }: Pins): boolean =>
  pin.length === PIN_LENGTH && newPin.length === PIN_LENGTH && confirmNewPin === newPin;

/** What can be told without asking the operator. */
export const objectionTo = ({ pin, newPin }: Pins): Outcome | undefined =>
  newPin === pin ? { isSuccess: false, content: t('the_new_pin_is_same'), emptied: NEW_PINS } : undefined;

/** Nothing where the answer says neither yes nor no. */
export function outcomeOf(answer: Response | undefined): Outcome | undefined {
  const { status, code, data } = answer?.data ?? {};
  if (answer?.status === 200 && status === 'ok') return { isSuccess: true, emptied: NO_PINS };
  if (answer?.status !== 400) return undefined;
  if (code === TOO_SIMPLE)
    return { isSuccess: false, content: t('pin_change__validation'), emptied: NEW_PINS };
  if (code === WRONG_OLD_PIN) return { isSuccess: false, emptied: { pin: '' } };
  return { isSuccess: false, content: code === LOCKED && data ? lockedText(data) : t('wrong_pin') };
}
