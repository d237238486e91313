export type { GiftCardOffer } from './giftCards/requests';
