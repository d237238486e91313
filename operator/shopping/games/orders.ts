/*
 * Keeps the orders of games in the shared state and moves them through their stages. A purchase
 * from the wallet is paid first, then recorded and marked paid; one through PayPal is recorded
 * unpaid and waits for its payment page. Marking an order paid also delivers its key, unless the
 * product is a pre-order, which stays paid until the operator acts. Reads go through ordersOf,
 * which first cancels whatever is overdue, so no timer is needed.
 */
import { randomInt, randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { z } from 'zod';
import { HOUR, timeText } from '../../shared/clock';
import { discountId } from '../../shared/discounts';
import { language, money, NOT_FOUND, type Operator, origin, Refusal } from '../../shared/http';
import { type Cents, nextId, toText } from '../../shared/ledger';
import { MAKER } from '../../shared/maker';
import { type Books, requireVerified } from '../../shared/operations';
import { page } from '../../shared/paging';
import { PRICE_CHANGED, pay } from '../../shared/payments';
import { type Account, part, type State } from '../../shared/state';
import { isPreorder, priceOf, productOf } from './catalogue';
import { coverOf } from './forms';
import { isNamed, SERVICE } from './products';

/** An order that isn't paid by then is cancelled. */
const TIME_TO_PAY = 3 * HOUR;

export const PAYPAL = '/operator/games/paypal';

export interface Order {
  id: number;
  /** Opens its payment page. */
  uuid: string;
  owner: string;
  at: number;
  productId: number;
  /**
   * For a wallet order the amount that pay returned, for a PayPal order the price asked. A refund
   * gives back this sum.
   */
  price: Cents;
  stage: 'unpaid' | 'paid' | 'completed' | 'canceled' | 'refunded';
  /**
   * Stays after a refund, so it tells that money once came, not that the order still stands.
   */
  paidBy?: 'wallet' | 'paypal';
  key?: string;
}

/** Newest first. */
export function ordersOf({ state, clock }: Books): Order[] {
  const all = part<Order[]>(state, 'gameOrders', () => []);
  // Expiry happens on reading: an unpaid order of 10:00 is still open at 12:59 and is canceled by
  // the first read at 13:00 or later. Orders in other stages are left alone.
  for (const order of all)
    if (order.stage === 'unpaid' && clock.now() >= order.at + TIME_TO_PAY) order.stage = 'canceled';
  return all;
}

/**
 * The order starts unpaid whatever the way of payment; the caller marks it paid once the money has
 * moved.
 */
export function addOrder(books: Books, account: Account, productId: number, price: Cents): Order {
  const order: Order = {
    id: nextId(books.state),
    uuid: randomUUID(),
    owner: account.uuid,
    at: books.clock.now(),
    productId,
    price,
    stage: 'unpaid',
  };
  ordersOf(books).unshift(order);
  return order;
}

/**
 * 32 signs, without I, O, 0 and 1, which are easily mistaken for one another.
 */
const KEY_SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

export function deliver(order: Order): void {
  // The callback runs once per X, so the 15 signs are drawn separately and the dashes stay.
  order.key = 'XXXXX-XXXXX-XXXXX'.replace(/X/g, () => KEY_SIGNS[randomInt(KEY_SIGNS.length)]);
  order.stage = 'completed';
}

/** The key comes at once; that of a pre-order when the operator sends it. */
export function markPaid(order: Order, by: Order['paidBy']): void {
  // The stage isn't checked here, so callers must see to it that an order is paid only once. For a
  // game that is no pre-order, deliver then moves the stage straight on to completed.
  Object.assign(order, { stage: 'paid', paidBy: by });
  if (!isPreorder(productOf(order.productId))) deliver(order);
}

export const ownerOf = (state: State, { owner }: { owner: string }) =>
  state.accounts.find(({ uuid }) => uuid === owner);

/** As payment pages do, it carries its way back. */
const paymentLink = (context: Context, { uuid, stage }: Order) =>
  stage === 'unpaid' ? `${origin(context)}${PAYPAL}/orders/${uuid}?return=${PAYPAL}/callback/success` : null;

const ACTIVATION = {
  pl: 'Zaloguj się na swoje konto na platformie produktu, wybierz „Aktywuj kod” i wpisz klucz. Klucz działa tylko raz.',
  en: 'Log in to your account on the product\'s platform, choose "Redeem a code" and enter the key. It works only once.',
};

/**
 * The app sees unpaid and paid alike as processing; the other stages go out under their own names.
 */
const listForm = ({ id, stage, at, price, productId }: Order) => ({
  order_id: id,
  status: stage === 'unpaid' || stage === 'paid' ? 'processing' : stage,
  created_at: timeText(at),
  our_price: toText(price),
  products: [{ name: productOf(productId).name }],
});

export function orders(operator: Operator) {
  const { state } = operator;
  const shop = operator.service(SERVICE);
  const ownOrders = ({ uuid }: Account) => ordersOf(operator).filter(({ owner }) => owner === uuid);

  // One game per order and one copy of it; without a provider the wallet pays.
  const wanted = z.object({
    products: z.tuple([z.object({ productId: z.coerce.number(), qty: z.literal(1), ourPrice: money })]),
    provider: z.literal('paypal').optional(),
    discount_code_id: discountId,
  });
  shop.user('/wallet/orders/buy', wanted, ({ account, body, context }) => {
    const [{ productId, ourPrice }] = body.products;
    const product = productOf(productId);
    // The price sent must be the present one, so a change since the app loaded it stops the
    // purchase instead of charging another sum.
    if (ourPrice !== priceOf(state, product)) throw new Refusal(PRICE_CHANGED);
    if (body.provider) {
      requireVerified(account);
      // No money moves yet: the order waits for the answer on its payment page.
      const order = addOrder(operator, account, productId, ourPrice);
      return { data: { orderId: order.id, payment_link: paymentLink(context, order) } };
    }
    const { amount } = pay(operator, account, {
      type: 'outgoingTransferKinguin',
      title: `Gra: ${product.name}`,
      amount: ourPrice,
      discount: body.discount_code_id,
      discountType: 'games_and_software',
      receiver: MAKER,
      details: { kinguinOrder: { product_id: productId, name: product.name } },
    });
    // Recorded only after pay has returned, so a payment that throws leaves no order behind.
    const order = addOrder(operator, account, productId, amount);
    markPaid(order, 'wallet');
    return { data: { orderId: order.id } };
  });

  shop.user('/wallet/orders/index', z.object({ search: z.string().optional() }), (request) => {
    const found = ownOrders(request.account).filter(({ productId }) =>
      isNamed(productOf(productId).name, request.body.search),
    );
    return { data: page(request, found, listForm) };
  });

  shop.user('/wallet/orders/show', z.object({ orderId: z.coerce.number() }), ({ account, body, context }) => {
    // Searching only the account's own orders makes somebody else's id look just like a missing
    // one.
    const order = ownOrders(account).find(({ id }) => id === body.orderId);
    if (!order) throw new Refusal(NOT_FOUND);
    const product = productOf(order.productId);
    return {
      data: {
        ...listForm(order),
        is_paid: order.paidBy !== undefined,
        payment_link: paymentLink(context, order),
        products: [
          {
            name: product.name,
            cover_image: coverOf(context, product),
            platform: product.platform,
            activation_details: ACTIVATION[language(context)],
            keys: order.key ? [order.key] : [],
          },
        ],
      },
    };
  });
}
