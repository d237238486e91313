import { APINames, DataSource } from '#/app/services/dataSource';
import { isAmount } from '#/app/services/money';
import { byNumber, usePagedList } from '#/app/services/pagedList';
import { listIn } from '#/app/services/rows';

export interface CashbackShop {
  uuid: string;
  name: string;
  description?: string | null;
  image_url: string;
  /** The percentage that comes back. */
  discount: number | string;
  /** "active" while the shop takes part. */
  status: string;
}

/** "5%"; nothing where the shop tells no share. */
export const shareText = ({ discount }: Partial<CashbackShop>): string =>
  isAmount(discount, 0) ? `${discount}%` : '';

export interface ShopCategory {
  category: string | number;
  category_name: string;
  /** Its first shops. */
  discounts: CashbackShop[];
  /** What they were found by. */
  search: string;
}

interface Recommendation {
  availableDiscountUuid: string;
  available_discount: CashbackShop;
}

export interface CashbackEvent {
  userDiscountUuid: string;
  created_at: string;
  /** The cashback, and the `amount` of the order, in PLN. */
  discount: number | string;
  amount: number | string;
  status: string;
  deny_reason?: string | null;
  available_discount?: Partial<CashbackShop> | null;
}

export interface ConfigEntry {
  name: string;
  value: string | null;
}

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

/** The categories that have a shop for the search. */
export const useCategories = (search: string) =>
  usePagedList<ShopCategory>({
    client: wallet(),
    path: '/wallet/discounts/categories/index',
    changedBy: 'nobody',
    body: search ? { search } : undefined,
    keepsRows: true,
    read: ({ data }: { data: ShopCategory[] | null }) => ({
      data: (data ?? [])
        .filter(({ discounts }) => discounts?.length)
        .map((category) => ({ ...category, search })),
    }),
    rowKey: ({ category }) => category,
  });

export const useShopsOf = ({ category, discounts, search }: ShopCategory) =>
  usePagedList<CashbackShop>({
    client: wallet(),
    path: '/wallet/discounts/categories/show',
    changedBy: 'nobody',
    body: { search, category },
    paging: byNumber('body'),
    firstPage: { data: discounts },
    rowKey: ({ uuid }) => uuid,
  });

export const useRecommended = () =>
  usePagedList<CashbackShop>({
    client: wallet(),
    path: '/wallet/discounts/priority-index',
    changedBy: 'nobody',
    read: ({ data: page }) => ({
      ...page,
      data: page.data?.map(({ availableDiscountUuid: uuid, available_discount: shop }: Recommendation) => ({
        ...shop,
        uuid,
      })),
    }),
    rowKey: ({ uuid }) => uuid,
  });

/** Registers a visit and gives the link that earns the cashback: null where the shop declines, nothing without an answer. */
export async function registerClick(uuid: string | number): Promise<string | null | undefined> {
  const answer = await wallet().post<{ status?: string; data: string } | null>(
    '/wallet/discounts/clicks/store',
    { body: { discount_uuid: uuid }, isUnseen: true },
  );
  return answer && (answer.data?.status === 'ok' ? answer.data.data : null);
}

/** The service may give several events one uuid. */
export const eventKey = ({ userDiscountUuid, created_at, status, discount }: CashbackEvent) =>
  [userDiscountUuid, created_at, status, discount].join(' ');

export const useEvents = () =>
  usePagedList<CashbackEvent>({
    client: wallet(),
    path: '/wallet/discounts/histories/index',
    changedBy: 'others',
    rowKey: eventKey,
  });

export async function fetchConfig(): Promise<ConfigEntry[] | undefined> {
  const answer = await wallet().read<{ data?: ConfigEntry[] }>('/wallet/configs/index');
  return answer?.status === 200 ? listIn(answer.data?.data) : undefined;
}
