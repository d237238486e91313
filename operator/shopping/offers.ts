import type { Context } from 'hono';
import type { Operation, State } from '../shared/state';
import { shopByUuid, shopForm } from './cashback/shops';
import { cardById, offerOf } from './giftCards/catalogue';

interface Named {
  cardService?: { id: number };
  recommendationCashback?: { uuid: string };
}

/** An operation keeps only which card or shop it leads to; the app gets them whole, as they are today. */
export function offersOf(state: State, { details = {} }: Operation, context: Context) {
  const { cardService, recommendationCashback } = details as Named;
  const card = cardById(cardService?.id);
  const shop = shopByUuid(recommendationCashback?.uuid);
  return {
    ...(card && { cardService: offerOf(state, card, context) }),
    ...(shop && { recommendationCashback: shopForm(shop, context) }),
  };
}
