import type { ScreenNavigation } from '#/app/services/navigation';
import type { PlacedOrder } from '../requests';

/** Opens the page where an order is still to be paid, or else the order. From both, back leads to the shop. */
export function followOrder({ reset }: ScreenNavigation, { orderId, payment_link: link }: PlacedOrder): void {
  const shop = { name: 'GamesAndSoftware' } as const;
  if (link) reset([shop, { name: 'GamesAndSoftwarePayPal', params: { link, orderId } }]);
  else reset([shop, { name: 'GamesAndSoftwareHistoryDetail', params: { justBought: true, orderId } }]);
}
