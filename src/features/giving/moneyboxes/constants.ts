export const TYPES = { PRIVATE: 'private', PUBLIC: 'public' } as const;

export const STATUSES = {
  ACTIVE: 'active',
  INACTIVE: 'inactive',
  REJECTED: 'rejected',
  VERIFICATION: 'verification',
  USER_EDIT: 'user_edit',
} as const;

export const REQUEST_STATUSES = {
  PENDING: 'pending',
  REJECTED: 'rejected',
  ACCEPTED: 'accepted',
  DISPATCHED: 'dispatched',
} as const;

/** The service keeps an emoji as it is written here, with or without its variation selector. */
export const EMOJI_DATA = [
  '💵',
  '\u26F0\uFE0F',
  '\u{1F37D}\uFE0F',
  '🍺',
  '\u{1F3DD}\uFE0F',
  '🎁',
  '💑',
  '\u2764',
  '🍕',
  '🎅',
  '🎄',
  '💍',
  '😃',
  '🙂',
  '😔',
].map((emoji, id) => ({ id, emoji }));

/** The highest target, in PLN. */
export const AMOUNT_LIMITS = { PUBLIC: 30000, PRIVATE: 8000 } as const;

/** In characters. Only a public moneybox must have a description. */
export const DESCRIPTION_LIMITS = { MIN: 150, MAX: 1000 } as const;
