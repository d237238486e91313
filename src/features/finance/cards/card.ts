import type { TextKey } from '#/i18n';

export type CardStatus = 'ACTIVE' | 'INACTIVE' | 'LOST' | 'DO_NOT_HONOR' | 'DESTROYED' | 'STOLEN';

export interface PaymentCard {
  id: number | string;
  pan: string;
  cvv: string;
  expire_date: string;
  status: CardStatus;
  card_type: 'VIRTUAL' | 'PLASTIC';
}

export type CardId = PaymentCard['id'];

/** The two codes that are fetched one at a time. */
export type Code = 'pin' | 'epin';

interface Standing {
  text?: TextKey;
  /** Its face is pale, and says the status in place of the number. */
  isDimmed?: boolean;
  isFrozen?: boolean;
  canBeBlocked?: boolean;
  isRemoved?: boolean;
  /** Who has such a card can't order another. */
  isHeld?: boolean;
}

const FROZEN = { isDimmed: true, isFrozen: true, canBeBlocked: true };

const CARD_STATUSES: Record<CardStatus, Standing> = {
  ACTIVE: { text: 'credit_card__status__active', canBeBlocked: true, isHeld: true },
  INACTIVE: { text: 'credit_card__status__inactive', isDimmed: true, isHeld: true },
  LOST: { text: 'credit_card__status__lost', ...FROZEN, isHeld: true },
  DO_NOT_HONOR: { text: 'credit_card__status__do_not_honor', ...FROZEN },
  DESTROYED: { text: 'credit_card__status__destroyed', isDimmed: true, isRemoved: true },
  STOLEN: { isRemoved: true },
};

/** What a card's status means. One that this build doesn't know leaves the ways to block it. */
export const standingOf = ({ status }: Pick<PaymentCard, 'status'>): Standing =>
  CARD_STATUSES[status] ?? { canBeBlocked: true };

export const canOrder = (cards: PaymentCard[]): boolean => !cards.some((card) => standingOf(card).isHeld);

export const MASK = '****';

/** In groups of four; masked, only the first is seen. */
export const groupedNumber = (pan: string, isShown: boolean): string =>
  (pan.match(/.{1,4}/g) ?? []).map((group, index) => (isShown || !index ? group : MASK)).join(' ');

/** Where the chosen card stands now; when it is gone, the nearest place to where it stood. */
export function placeOf(cards: PaymentCard[], chosen: { id?: CardId; index: number }): number {
  const at = cards.findIndex(({ id }) => id === chosen.id);
  return at >= 0 ? at : Math.max(0, Math.min(chosen.index, cards.length - 1));
}
