import { readTime } from '#/app/services/dates';
import { readMoney } from '#/app/services/money';
import type { ListedOffer, Prices } from '../requests';

const costOf = ({ discounted_price, price }: Prices) => readMoney(discounted_price) ?? readMoney(price) ?? 0;

/** With the prices of its cheapest variant on sale; without such a one it keeps its own. */
export function atLowestPrice(offer: ListedOffer): ListedOffer {
  const active = offer.variants?.filter(({ elastic_status }) => elastic_status === 'active');
  if (!active?.length) return offer;
  const { price, price_formatted, discounted_price, discounted_price_formatted, discounted_price_ended_at } =
    active.reduce((cheapest, one) => (costOf(one) < costOf(cheapest) ? one : cheapest));
  return {
    ...offer,
    price,
    price_formatted,
    discounted_price,
    discounted_price_formatted,
    discounted_price_ended_at,
  };
}

/** What a card says of the price. `before` and `lowest` come with a discount only. */
export function shownPrices(offer: ListedOffer, now: number) {
  const {
    price_formatted: usual,
    discounted_price_formatted: discounted,
    discounted_price_ended_at: end,
  } = offer;
  const isRunning = end === null || Number(readTime(end)) > now;
  const isShown =
    isRunning && Boolean(discounted) && readMoney(offer.price) !== readMoney(offer.discounted_price);
  const lowest = offer.variants?.length
    ? offer.variants_price_low_last_30_days_formated
    : offer.price_low_last_30_days_formated;
  return {
    price: (isRunning && discounted) || usual,
    currency: discounted ? undefined : offer.currency,
    ...(isShown && { before: usual, lowest: lowest || usual }),
  };
}
