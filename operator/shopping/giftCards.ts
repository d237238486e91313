/*
 * Sells gift cards from a short fixed list through a single route. The card is looked up by its
 * id, pay charges its price to the account with the discount code passed along, and the reply
 * carries a fresh id.
 */
import { z } from 'zod';
import { discountId } from '../shared/discounts';
import { type Operator, Refusal } from '../shared/http';
import { nextId } from '../shared/ledger';
import { pay } from '../shared/payments';

/**
 * The refusal that the app gets for an unknown card.
 */
const NO_CARDS = 1000;

/** Gift cards on sale, with their prices in hundredths. */
const GIFT_CARDS = [
  { id: 1, name: 'Księgarnia Zakładka', price: 5000 },
  { id: 2, name: 'Kino Iskra', price: 4000 },
  { id: 3, name: 'Kawiarnia Ziarenko', price: 2500 },
];

export function giftCards(operator: Operator) {
  const order = z.object({
    cardServiceId: z.coerce.number(),
    discount_code_id: discountId,
  });
  operator
    .service('laravel-wallet')
    .user('/wallet/user-operations/send-transfer-to-cards-services', order, ({ account, body }) => {
      const card = GIFT_CARDS.find(({ id }) => id === body.cardServiceId);
      if (!card) throw new Refusal(NO_CARDS);
      // Nothing is answered until pay returns, so a payment that throws uses up no id.
      pay(operator, account, {
        type: 'outgoingTransferCardsServices',
        title: `Karta podarunkowa: ${card.name}`,
        amount: card.price,
        discount: body.discount_code_id,
        receiver: 'Brellum',
        details: { cardService: { id: card.id, name: card.name } },
      });
      return { sent: true, cardServiceStockId: nextId(operator.state) };
    });
}
