import { APINames, DataSource } from '#/app/services/dataSource';
import { usePagedList } from '#/app/services/pagedList';

export type Id = number | string;

export interface GiftCardOffer {
  id: Id;
  name: string;
  thumb_url: string;
  /** The price in PLN. */
  value: number | string;
  value_formatted: string;
  currency: string;
  description: string;
  available?: unknown;
}

export interface BoughtCard {
  id: Id;
  card_service: { name?: string; thumb_url?: string; value_formatted?: string; created_at?: string };
}

export interface GiftCardCode {
  /** "sent", "inProcessing" or "rejected"; only a sent one has a code. */
  status: string;
  code: string;
  pin?: string | null;
  code_valid_to: string;
  code_serial_number?: string | null;
  bar_code?: string | null;
  card_service: { name: string; thumb_url: string; value_formatted: string; manual?: string | null };
}

/** The answer to a purchase that was paid. */
export interface Purchase {
  cardServiceStockId: Id;
}

export const PURCHASE = '/wallet/user-operations/send-transfer-to-cards-services';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

export const useCatalogue = () =>
  usePagedList<GiftCardOffer>({
    client: wallet(),
    path: '/wallet/cards-services/index',
    read: (body) => body,
    rowKey: ({ id }) => id,
  });

export const useBoughtCards = () =>
  usePagedList<BoughtCard>({
    client: wallet(),
    path: '/wallet/cards-services-stocks/history',
    rowKey: ({ id }) => id,
  });

export async function fetchCode(couponId: Id | undefined): Promise<GiftCardCode | undefined> {
  const answer = await wallet().read<{ data?: GiftCardCode }>('/wallet/cards-services-stocks/show', {
    body: { cardServiceId: couponId },
  });
  return answer?.status === 200 && answer.data?.data?.card_service ? answer.data.data : undefined;
}
