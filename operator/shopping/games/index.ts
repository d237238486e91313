/*
 * Puts the games shop together: one call registers the routes for products, orders, payment pages
 * and the operator's buttons on the same operator. The demo fills the shared state with orders and
 * price alerts, placing its orders through the same helpers that the routes use.
 */
import type { Demo } from '../../shared/area';
import { DAY } from '../../shared/clock';
import type { Operator } from '../../shared/http';
import { nextId } from '../../shared/ledger';
import { productOf } from './catalogue';
import { addOrder, markPaid, orders } from './orders';
import { pages } from './pages';
import { alertsOf, products } from './products';
import { gamesButtons } from './section';

export { gamesSection } from './section';

export function games(operator: Operator) {
  for (const routes of [products, orders, pages, gamesButtons]) routes(operator);
}

/** Anna pays from the wallet and watches two games, Piotr pays by PayPal. Both have the key of their history's game. */
export const gamesDemo: Demo = ({ state, clock }, { anna, piotr }) => {
  // Shares the state but stops the clock at a given moment, so that addOrder dates the order in
  // the past.
  const then = (at: number) => ({ state, clock: { now: () => at } });
  anna.configs['module:paypal_games'] = '0';

  for (const account of [anna, piotr])
    for (const { owner, type, at, amount } of state.operations)
      if (owner === account.uuid && type === 'outgoingTransferKinguin')
        markPaid(addOrder(then(at), account, 1, amount), 'wallet');

  addOrder(then(clock.now() - 2 * DAY), piotr, 4, productOf(4).firstPrice).stage = 'canceled';

  for (const productId of [6, 3]) {
    // Four fifths of the first price, rounded down to a whole hundred: 9999 / 125 gives 79, so
    // 7900.
    const price = Math.floor(productOf(productId).firstPrice / 125) * 100;
    alertsOf(state).unshift({ id: nextId(state), owner: anna.uuid, productId, price });
  }
};
