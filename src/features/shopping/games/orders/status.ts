import type { TextKey } from '#/i18n';
import type { WholeOrder } from '../requests';
import { ORDER_STATUSES } from '../tables';

const { PROCESSING, COMPLETED, CANCELED, REFUNDED } = ORDER_STATUSES;

export const STATUS_TEXTS: Record<string, TextKey | undefined> = {
  [PROCESSING]: 'in_processing',
  [COMPLETED]: 'completed',
  [CANCELED]: 'canceled_transaction',
  [REFUNDED]: 'ticket_refunded',
};

/** What an order's screen says. Only the shop's answer makes it paid, never the way by which the user came. */
export function standingOf({ status, is_paid }: Pick<WholeOrder, 'status' | 'is_paid'>, justBought: boolean) {
  const isUnpaid = status === PROCESSING && !is_paid;
  let news: TextKey | undefined;
  if (status === PROCESSING && is_paid) news = 'games_and_software__verify_info';
  if (status === COMPLETED && justBought) news = 'games_and_software__buy__success';
  return {
    label: isUnpaid ? ('waiting_for_payment' as const) : STATUS_TEXTS[status],
    news,
    isUnpaid,
    hasKeys: status === COMPLETED,
  };
}

/** How the payment has ended, by host and path alone: payment pages carry their ways back as parameters. */
export function resultAt(address: string): 'success' | 'reject' | undefined {
  try {
    const { host, pathname } = new URL(address);
    return (['success', 'reject'] as const).find((result) =>
      (host + pathname).includes(`paypal/callback/${result}`),
    );
  } catch {
    return undefined;
  }
}
