/*
 * Holds the wallet requests for gift cards: the catalogue, the current price, the purchase history
 * and a single bought card, with the types of their answers. The two lists go through
 * `usePagedList`, the single reads through the wallet client directly. Bought cards pass through
 * `withCard`, so screens can read `card_service` without a null check.
 */
import { APINames, DataSource, pathOfPage } from '#/app/services/dataSource';
import { usePagedList } from '#/app/services/pagedList';
import { t } from '#/i18n';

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
  card_service: BoughtCard['card_service'] & { manual?: string | null };
}

/** The answer to a purchase that was paid. */
export interface Purchase {
  cardServiceStockId: Id;
}

export const PURCHASE = '/wallet/user-operations/send-transfer-to-cards-services';

/**
 * A function, so the client is fetched at each use and not when the module loads.
 */
const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

const CATALOGUE = '/wallet/cards-services/index';

export const useCatalogue = () =>
  usePagedList<GiftCardOffer>({
    client: wallet(),
    path: CATALOGUE,
    read: (body) => body,
    rowKey: ({ id }) => id,
  });

/** What the card costs now. The service shows no single one. */
export async function fetchPrice(id: Id): Promise<GiftCardOffer['value'] | undefined> {
  // Walks the catalogue page by page until the card is found. With the card on page 3 that is
  // three requests; after the last page the result is undefined.
  for (let path: string | undefined = CATALOGUE; path; ) {
    const answer = await wallet().read<{ data?: GiftCardOffer[]; next_page_url?: string | null }>(path);
    if (answer?.status !== 200) return undefined;
    // Ids may be numbers or strings, so both are compared as text: 7 matches "7".
    const card = answer.data?.data?.find((one) => String(one.id) === String(id));
    if (card) return card.value;
    path = pathOfPage(answer.data?.next_page_url);
  }
}

/** The card itself may have been deleted since it was bought. */
const withCard = <Bought extends Pick<BoughtCard, 'card_service'>>(bought: Bought): Bought => ({
  ...bought,
  card_service: bought.card_service ?? { name: t('gift_card') },
});

export const useBoughtCards = () =>
  usePagedList<BoughtCard>({
    client: wallet(),
    path: '/wallet/cards-services-stocks/history',
    // A missing page is passed on as it is, and only the rows are rewritten, so the paging fields
    // survive.
    read: ({ data: page }) => page && { ...page, data: page.data?.map(withCard) },
    rowKey: ({ id }) => id,
  });

export async function fetchCode(couponId: Id | undefined): Promise<GiftCardCode | undefined> {
  const answer = await wallet().read<{ data?: GiftCardCode }>('/wallet/cards-services-stocks/show', {
    body: { cardServiceId: couponId },
  });
  // A failed request and an answer without a card both end as undefined.
  return answer?.status === 200 && answer.data?.data ? withCard(answer.data.data) : undefined;
}
