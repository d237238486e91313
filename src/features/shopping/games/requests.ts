/*
 * Holds what the shop's screens ask of the server and the shapes of its answers. The lists are
 * only descriptions of a request, its paging and its row keys, which `usePagedList` carries out;
 * single products, prices and orders are read by functions that turn a failed answer into an empty
 * value. Both ways of buying share the body that `orderRequest` builds.
 */
import type { Form } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { byNumber, type PagedListOptions } from '#/app/services/pagedList';
import type { Paging, ServedPage } from '#/app/services/paging';
import { listIn } from '#/app/services/rows';

export type Id = string | number;
/** In zlotys, shown as it comes. */
export type Price = string | number;

/**
 * A product as lists carry it, with other field names than the `GameProduct` of its own page, so
 * the one can't stand in for the other.
 */
export interface ListedProduct {
  product_id: Id;
  kinguin_id: Id;
  name: string;
  cover_image?: string | null;
  genres?: { name: string }[] | null;
  platform?: string | null;
  our_price: Price;
  our_price_currency: string;
  biggest_price?: Price | null;
}

type GroupPage = ServedPage<ListedProduct> & { total?: number };

/**
 * `data` is the first page of the group's products, which comes along with the group;
 * `groupProducts` starts from it.
 */
export interface GameProductGroup {
  id: Id;
  name: string;
  data?: GroupPage;
}

export interface WatchedGameProduct {
  product: ListedProduct;
  notification_price: Price;
}

interface Picture {
  url?: string | null;
  thumbnail?: string | null;
}

/**
 * Most of it may be missing or null, so whoever draws it must provide for that.
 */
export interface GameProduct {
  productId: Id;
  name: string;
  originalName?: string | null;
  ourPrice: Price;
  ourPriceCurrency: string;
  /** The marketplace's own, which goes back with the order. */
  price: Price;
  images?: { cover?: Picture | null; screenshots?: Picture[] | null } | null;
  coverImageOriginal?: string | null;
  genres?: string[] | null;
  videos?: { video_id: string; name: string }[] | null;
  description?: string | null;
  releaseDate?: string | null;
  isPreorder?: boolean;
  tags?: string[] | null;
  platform?: string;
  regionalLimitations?: string;
  languages?: string[] | null;
  systemRequirements?: { system?: string | null; requirement?: string[] | null }[] | null;
  ageRating?: string | null;
  watched?: boolean;
}

/**
 * The price may come as text or number; `chartOf` reads it and leaves out points whose price it
 * can't read.
 */
export interface GamePricePoint {
  final_price: Price;
  final_currency: string;
  created_at: string;
}

export interface GameOrder {
  order_id: Id;
  status: string;
  created_at: string;
  our_price: Price;
  products?: { name: string }[];
}

export interface OrderedProduct {
  name: string;
  cover_image?: string | null;
  platform?: string | null;
  activation_details?: string | null;
  keys: string[] | null;
}

/**
 * Narrows `products` from optional to required; `fetchOrder` keeps that promise by putting an
 * empty list where the server sends none.
 */
export interface WholeOrder extends GameOrder {
  is_paid: boolean;
  /** While it can still be paid there. */
  payment_link?: string | null;
  products: OrderedProduct[];
}

/** With a `payment_link`, it isn't paid yet. */
export interface PlacedOrder {
  orderId: Id;
  payment_link?: string | null;
}

const client = DataSource.use(APINames.GAMES_AND_SOFTWARE);

export const GROUPS_A_PAGE = 4;
const PRODUCTS_A_PAGE = 9;

/** The page's number stands before the filters, which are a finished part of a query. */
function pagesAt(pathOf: (page: number) => string): { path: string; paging: Paging } {
  return {
    path: pathOf(1),
    paging: {
      // Only the path changes from page to page; the body, such as the searched name, goes along
      // unchanged.
      ask: ({ body }, { number }) => ({ path: pathOf(number), body }),
      // The server's address of the next page is only a sign that there is one. The path is built
      // anew, which keeps the filters in it.
      next: (page, { number }) => (page.next_page_url ? { number: number + 1 } : undefined),
    },
  };
}

const catalogue = { client, changedBy: 'nobody' } as const;

export const groupList = (filters: string): PagedListOptions<GameProductGroup> => ({
  ...catalogue,
  ...pagesAt((page) => {
    // The first page goes without a number. The second asks with
    // `groupLimit=4&groupPage=2&limit=9`, followed by the filters.
    const place = page > 1 ? `&groupPage=${page}` : '';
    return `/wallet/products/groups-with-pagination?groupLimit=${GROUPS_A_PAGE}${place}&limit=${PRODUCTS_A_PAGE}${filters}`;
  }),
  nextBody: { name: '' },
  rowKey: ({ id }) => id,
});

export const groupProducts = (
  { id, data }: GameProductGroup,
  filters: string,
): PagedListOptions<ListedProduct> => ({
  ...catalogue,
  path: `/wallet/products/groups?limit=${PRODUCTS_A_PAGE}${filters}`,
  body: { id },
  firstPage: data,
  // The answer is a list of groups, each with its page inside. One `id` was asked for, so the
  // first is taken, and a missing group counts as an empty page.
  read: (body) => body.data?.[0]?.data ?? { data: [] },
  paging: {
    ...byNumber('body'),
    next: (page, { number }) => {
      const { data: rows, total = 0 } = page as GroupPage;
      // After the first page a second is asked for whatever the total says. From then on the last
      // page must have had rows and the total must reach further: of 20 products page 2 covers 18,
      // so page 3 follows, and there 27 ends it. A missing total counts as 0 and ends the list
      // after page 2.
      const hasMore = number === 1 || (rows.length > 0 && total > PRODUCTS_A_PAGE * number);
      return hasMore ? { number: number + 1 } : undefined;
    },
  },
  rowKey: ({ product_id }) => product_id,
});

export const searchList = (name: string, filters: string): PagedListOptions<ListedProduct> => ({
  ...catalogue,
  ...pagesAt((page) => `/wallet/products/get?limit=10&page=${page}${filters}`),
  body: { name },
  rowKey: ({ kinguin_id }) => kinguin_id,
});

export const watchList: PagedListOptions<WatchedGameProduct> = {
  client,
  path: '/wallet/watched-products/index',
  // The shop its prices.
  changedBy: 'others',
  // An alert stays when the shop deletes its product.
  read: ({ data: page }) =>
    page && { ...page, data: page.data?.filter(({ product }: WatchedGameProduct) => product) },
  // Relies on `read` above, which drops the alerts without a product; on such a row this would
  // throw.
  rowKey: ({ product }) => product.product_id,
};

/**
 * Every phrase gives a new description, with the phrase in the body and not in the path, so it
 * needs no encoding for an address.
 */
export const orderList = (search: string): PagedListOptions<GameOrder> => ({
  client,
  path: '/wallet/orders/index',
  body: { search },
  changedBy: 'others',
  rowKey: ({ order_id }) => order_id,
});

/** Null when the shop doesn't offer it, nothing when it hasn't answered. */
export async function fetchProduct(productId: Id): Promise<GameProduct | null | undefined> {
  const answer = await client.read<{ data?: GameProduct }>('/wallet/products/show', { body: { productId } });
  // A 200 without a product means the same as a 400: not on offer, so null. Any other status, or
  // no answer, gives undefined, which the product's screen treats as a failed load and not as an
  // answer.
  if (answer?.status === 200) return answer.data?.data ?? null;
  return answer?.status === 400 ? null : undefined;
}

/** Newest first. */
export async function fetchPrices(
  productId: Id,
  period: { from: string; to: string },
): Promise<GamePricePoint[]> {
  // `chartOf` relies on the order of this answer and turns it round to draw from the oldest to the
  // newest.
  const answer = await client.read<{ data?: GamePricePoint[] }>('/wallet/products/get-prices', {
    body: { productId, ...period },
  });
  // Refusals and missing lists all become an empty list, so callers need no case for failure.
  return (answer?.status === 200 && listIn(answer.data?.data)) || [];
}

/** Sets the alert at this price, or without one removes it. A refusal shows in the button, which stays as it was. */
export const changeAlert = (productId: Id, notificationPrice?: string) =>
  client.post(
    `/wallet/watched-products/${notificationPrice ? 'store' : 'destroy'}`,
    { body: { productId, notificationPrice }, statusOnly: true, fromPress: true },
    { onStatus400: () => {} },
  );

/**
 * Always one piece, with both prices exactly as the product brought them. Pass the product looked
 * up last, or the order names an old price. The wallet's way spreads the whole result into
 * `sendPayment`, so the names of these fields matter.
 */
export const orderRequest = ({ productId, ourPrice, price, name }: GameProduct) => ({
  client: client.name,
  path: '/wallet/orders/buy',
  body: { products: [{ productId, qty: 1, ourPrice, price, name }] },
});

/** No money moves yet: it is paid on the page that the answer names. */
export function orderByPayPal(form: Form, product: GameProduct) {
  // The same path and body as from the wallet; `provider` is what makes it an order by PayPal.
  const { path, body } = orderRequest(product);
  return client.save<{ data: PlacedOrder }>(form, path, {
    name: product.name,
    body: { ...body, provider: 'paypal' },
  });
}

export async function fetchOrder(orderId: Id): Promise<WholeOrder | undefined> {
  const answer = await client.read<{ data?: WholeOrder }>('/wallet/orders/show', { body: { orderId } });
  // Anything but a 200 with an order in it comes out as undefined, so the caller can't tell a
  // refusal from a missing order.
  const order = answer?.status === 200 ? answer.data?.data : undefined;
  return order ? { ...order, products: order.products ?? [] } : undefined;
}
