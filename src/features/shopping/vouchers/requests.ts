/*
 * Describes the voucher data and talks to the services that keep it: offers, bought vouchers (the
 * stocks) and favourites. Single records go through recordAt, lists through usePagedList, whose
 * read functions unwrap search hits or complete a voucher before a row is drawn. Changes are
 * posted and reduced by outcomeOf, except that giving goes through the client's save with a form.
 * An ordinary purchase is only described here, for the caller to send.
 */
import { serviceAddress } from '#/app/services/appConfig';
import { type Form, outcomeOf } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { fetchFile } from '#/app/services/files';
import { byNumber, usePagedList } from '#/app/services/pagedList';
import { isYes } from '#/app/services/rows';
import { t } from '#/i18n';

type Id = number | string;
/** As a number or as text: 25, "25.00". */
export type Amount = number | string;

/** In `code_valid_months`. */
export const NEVER_EXPIRES = 1000;

/** What every form of an offer tells. */
export interface OfferOutline {
  id: Id;
  uuid: string;
  title: string;
  /** HTML. */
  description?: string | null;
  image?: string | null;
  currency?: string;
  code_valid_months?: number | null;
}

/**
 * An offer has these itself, and each of its variants has a set of its own.
 */
export interface Prices {
  price: Amount;
  price_formatted?: string | null;
  discounted_price?: Amount | null;
  discounted_price_formatted?: string | null;
  /** Null: the discount has no end. Absent: there is none. */
  discounted_price_ended_at?: string | null;
}

/** An offer as the shop's lists have it. */
export interface ListedOffer extends OfferOutline, Prices {
  heading?: string | null;
  /**
   * Flags like this one arrive as a boolean or as a number, so a comparison with true would miss a
   * 1.
   */
  highlighted?: boolean | number;
  favorites_users?: string[];
  variants?: (Prices & { elastic_status: string })[];
  price_low_last_30_days_formated?: string | null;
  variants_price_low_last_30_days_formated?: string | null;
  is_nationwide?: boolean | number;
  addresses?: { city?: string | null }[];
}

interface OfShop {
  old_price?: Amount | null;
  client_shop_uuid?: string;
  show_our_company?: boolean | number;
  is_favorite?: boolean | number;
  available_for_buy?: boolean | number;
}

export interface VoucherOffer extends OfferOutline, OfShop {
  images?: { url: string }[] | null;
  price: Amount;
}

interface Person {
  first_name?: string;
  last_name?: string;
}

export interface BoughtVoucher extends OfShop {
  id: Id;
  /**
   * The service may leave it out although the type requires it. Both ways of reading vouchers here
   * pass through withOffer, which fills the gap.
   */
  talvek_service: VoucherOffer;
  images?: VoucherOffer['images'];
  operation_at?: string;
  received?: boolean | number;
  /**
   * The card of a voucher prefers this date to operation_at.
   */
  received_at?: string | null;
  code_valid_to?: string | null;
  is_valid?: boolean | number;
  status?: 'sent' | 'inProcessing' | 'rejected' | '' | null;
  code_status?: string;
  type?: 'default' | 'reservation';
  barcode?: string | null;
  code?: string | null;
  pin?: string | null;
  serial_number?: string | null;
  /** Set for the giver and the receiver alike. */
  receiver_user_uuid?: string | null;
  receiver_user?: Person | null;
  /** The buyer. */
  user_private?: Person | null;
  receiver_user_message?: string | null;
}

export interface Category {
  id: number;
  name: string;
  /** The first few. */
  offers: ListedOffer[];
}

export interface Company {
  logo: string | null;
  name: string;
  description?: string;
  url: string | null;
  address?: {
    address?: string;
    house_number?: string;
    apartment_number?: string | null;
    city?: string;
    mobile_phone?: string;
  } | null;
}

/**
 * The fields go into the body of the search as they are. A caller sets just what narrows its list:
 * a company's page gives only clientShopUuid, a category's page only categoryId.
 */
export interface OfferSearch {
  search?: string;
  city?: string | null;
  /** Around the city, in kilometres. */
  radius?: number;
  sort?: 'price_asc' | 'price_desc' | null;
  categoryId?: number;
  clientShopUuid?: string;
}

/**
 * These are functions so that the client is looked up at each use and not once when the module
 * loads.
 */
const offers = () => DataSource.use(APINames.TALVEK_SERVICES);
const stocks = () => DataSource.use(APINames.TALVEK_SERVICES_STOCKS);
const favorites = () => DataSource.use(APINames.TALVEK_SERVICES_FAVORITES);

/**
 * The client comes as a function and is called only here. The type of the record is the caller's
 * claim; nothing checks the fields.
 */
async function recordAt<Found>(
  client: typeof offers,
  path: string,
  body?: object,
): Promise<Found | undefined> {
  const answer = await client().read<{ data?: Found }>(path, { body });
  // No answer, a status other than 200 and a missing record all give undefined, so callers can't
  // tell them apart. An empty array is truthy and comes through as a result.
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

export async function fetchOffer(talvekServiceUuid: Id): Promise<VoucherOffer | undefined> {
  const offer = await recordAt<VoucherOffer>(offers, '/show', { talvekServiceUuid });
  // An offer that doesn't say whether it can be bought counts as available: null and absent become
  // true before isYes. An explicit false or 0 is kept for isYes to judge.
  return offer && { ...offer, available_for_buy: isYes(offer.available_for_buy ?? true) };
}
/**
 * Takes the id of the purchase, not of the offer. The result has a talvek_service even if the
 * offer is gone.
 */
export async function fetchVoucher(talvekServiceStockId: Id): Promise<BoughtVoucher | undefined> {
  const voucher = await recordAt<BoughtVoucher>(stocks, '/show', { talvekServiceStockId });
  return voucher && withOffer(voucher);
}
export const fetchCompany = (clientShopUuid: string) =>
  recordAt<Company>(offers, '/company', { clientShopUuid });
export const fetchCities = () => recordAt<{ name: string }[]>(offers, '/cities');

/** The shop may have deleted the offer. What was bought can still be used. */
const withOffer = (voucher: BoughtVoucher): BoughtVoucher =>
  voucher.talvek_service
    ? voucher
    : {
        ...voucher,
        available_for_buy: false,
        talvek_service: { id: '', uuid: '', title: t('vouchers'), price: '' },
      };

/**
 * The paging counts with this size and the bodies below ask for it as their limit. The two must
 * agree, or the paging would work with a page length that wasn't requested.
 */
const PAGE = 20;
const pages = { paging: byNumber('body', { size: PAGE }), rowKey: ({ id }: { id: Id }) => id };

/** The shop's search wraps each record into a hit. */
const sourcesOf = <Found>(hits?: { _source: Found }[]) =>
  hits?.flatMap(({ _source }) => _source ?? []) as Found[];

/**
 * A paged list for one search. The search is spread before the limit, so it can't override the
 * page size.
 */
export const useOffers = (search: OfferSearch) =>
  usePagedList<ListedOffer>({
    ...pages,
    client: offers(),
    path: '/search',
    changedBy: 'nobody',
    body: { ...search, limit: PAGE },
    // The page keeps its other fields and only its hits are unwrapped. A hit without a record is
    // dropped: of [{ _source: a }, {}] just a remains. A missing page stays undefined.
    read: ({ data: page }) => page && { ...page, data: sourcesOf(page.data) },
  });

/**
 * Takes only the row key from the shared settings, not the paging, and asks without a body.
 */
export const useCategories = () =>
  usePagedList<Category>({
    client: offers(),
    path: '/categories',
    changedBy: 'nobody',
    rowKey: pages.rowKey,
    // Hits are nested here: each category is one, and so is each offer inside it, hence the second
    // unwrapping. A category without offers gets an empty array, so its row can be drawn without a
    // check.
    read: ({ data }) => ({
      data: sourcesOf<any>(data)?.map((category) => ({
        ...category,
        offers: sourcesOf(category.offers) ?? [],
      })),
    }),
  });

export const useMyVouchers = () =>
  usePagedList<BoughtVoucher>({
    ...pages,
    client: stocks(),
    path: '/history',
    body: { search: '', limit: PAGE },
    // Each voucher is completed before it becomes a row, because the cards read fields of its
    // offer directly.
    read: ({ data: page }) => page && { ...page, data: page.data?.map(withOffer) },
    // They are also given and taken at tills.
    changedBy: 'others',
  });

export const useFavoriteOffers = () =>
  usePagedList<OfferOutline>({ ...pages, client: favorites(), path: '/index', body: { limit: PAGE } });

/**
 * isFavorite is the state to reach, not the present one: true stores the offer among the
 * favourites, false removes it.
 */
export const saveFavorite = async (talvekServiceId: Id, isFavorite: boolean) =>
  outcomeOf(
    await favorites().post(isFavorite ? '/store' : '/destroy', {
      body: { talvekServiceId },
      statusOnly: true,
    }),
  );

/**
 * Sends nothing itself. It takes the id of the offer, as there is no bought voucher yet.
 */
export const purchaseOf = ({ id }: VoucherOffer) => ({
  client: APINames.TALVEK_SERVICES_STOCKS,
  path: '/buy',
  body: { talvekServiceId: id },
});

/**
 * Gives back only the kind of the outcome, where saveFavorite returns the whole of it.
 */
export const activateVoucher = async ({ id, code, pin }: BoughtVoucher) =>
  outcomeOf(await stocks().post('/approve', { body: { id, code, pin }, statusOnly: true })).kind;

/**
 * The id is that of the bought voucher, as in fetchVoucher. The receiver is identified by the
 * phone number.
 */
export const giveVoucher = (form: Form, talvekServiceStockId: Id, mobilePhone: string, message: string) =>
  stocks().save(form, '/give', {
    once: true,
    name: mobilePhone,
    body: { talvekServiceStockId, mobilePhone, message },
  });

/**
 * The path carries the id in Base64, so 12 becomes MTI=. Slashes in the title would read as
 * folders in a file name: "Tea/Coffee" is saved as "Tea_Coffee.pdf".
 */
export const fetchVoucherPdf = (id: Id, title: string) =>
  fetchFile(`${serviceAddress(APINames.TALVEK)}/wallet/talvek-services-stocks/pdf/${btoa(String(id))}`, {
    name: `${title.replace(/[\\/]/g, '_')}.pdf`,
    type: 'application/pdf',
  });
