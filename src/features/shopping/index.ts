export { default as DiscountCode, TYPES as DISCOUNT_TYPES } from './discounts/DiscountCode';
export type { GiftCardOffer } from './giftCards/requests';
