/*
 * Talks to the two backends behind the loan-by-link screens, the wallet for companies, pay links,
 * orders and loans, and the second client for vouchers, their pictures, addresses and codes.
 * Single reads go through `dataOf`, which folds a failure and an empty answer into `undefined`,
 * while lists are handed to `usePagedList` with a path, a body and a row key. Form saves return an
 * `Outcome` that the calling screen or its save button acts on. Short actions outside a form, such
 * as deleting an address, return a plain boolean instead.
 */
import { type Form, type Outcome, outcomeOf } from '#/app/services/changes';
import { APINames, DataSource, type Response } from '#/app/services/dataSource';
import { type Money, moneyText, readMoney } from '#/app/services/money';
import { byNumber, byOffset, usePagedList } from '#/app/services/pagedList';
import { type PickedFile } from '#/app/services/pickFiles';
import { t } from '#/i18n';
import { type InCompany } from './panel';

export interface Company {
  uuid: string;
  name: string;
  /**
   * `loadCompanies` fills in an empty list where the answer has no shops or permissions, so
   * readers can call `includes` or `map` without a check.
   */
  shops: { uuid: string; name: string; permissions: string[] }[];
}

export interface PayLink {
  uuid: string;
  order_info: string;
  order_total: number;
  currency: string;
  status: string;
  link: string;
  shop?: { name: string };
  valid_to: string;
}

export interface ClientShopOrder {
  uuid: string;
  origin_order_number?: string;
  created_at: string;
  value: number;
  currency: string;
  order_status: string;
  payment_method: string;
  payment_status: string;
  payment_number?: string;
  additional_data?: string;
  customer_email?: string;
  customer_phone?: string;
  /** An address as JSON text, like `invoiceData`. */
  delivery_data?: string;
  /**
   * Comes as a boolean or as a number, so test it for truth rather than comparing it with `true`.
   */
  invoice?: boolean | number;
  invoiceData?: string;
}

/**
 * Amounts, rate, fee and interest arrive as ready texts, so they are for showing and not for
 * reckoning.
 */
export interface ClientShopLoan {
  loan_id: string | number;
  loan_created: string;
  loan_status: string;
  client_status: string;
  amount_formated: string;
  amount_to_pay_formated: string;
  installment_formated: string;
  period: string | number;
  rrso_formated: string;
  fee_formated: string;
  interest_formated: string;
  client_name: string;
  client_email: string;
  client_phone: string;
  address_street: string;
  address_city: string;
  address_zip_code: string;
  additional_data?: string;
  order_number: string;
  order_items?: { id: string | number; title: string; price: string | number }[];
}

export interface RedeemAddress {
  /**
   * May be a number or a text, which is why the offer form compares ids through `String`.
   */
  id: number | string;
  /** The company's own is "firm". */
  type: string;
  name: string;
  address: string;
  house_number: string;
  apartment_number?: string;
  zip_code: string;
  city: string;
  mobile_phone?: string;
  email?: string;
  country?: string;
}

export interface ShopPicture {
  id: number | string;
  url: string;
}

interface Category {
  id: number;
  name: string;
}

export interface ShopVoucherOffer {
  id: number;
  uuid: string;
  title: string;
  description: string;
  image?: string;
  images?: { url: string }[];
  status: string;
  /**
   * Both prices may come as a number or as a text like "12.50". `draftOf` brings them to one form
   * before they are edited.
   */
  price?: string | number;
  value_formatted: string;
  old_price?: string | number;
  old_value_formatted?: string;
  code_valid_months: number;
  use_date_available?: boolean | number;
  start_available?: string;
  end_available?: string;
  talvek_categories?: Category[];
  highlighted?: boolean | number;
  address?: RedeemAddress;
}

/** What a shop can put into an offer. */
export interface OfferChoices {
  categories: Category[];
  addresses: RedeemAddress[];
  images: ShopPicture[];
}

export interface ShopVoucherCode {
  id: number;
  status: string;
}

/**
 * `undefined` can stand at three levels here: no answer at all, an answer without a body, and a
 * body without `data`. `dataOf` copes with all three.
 */
type Answer<Data> = Promise<Response<{ data?: Data } | undefined> | undefined>;
type Saved<Data> = Promise<Outcome<{ data?: Data } | undefined>>;

/**
 * A function and not a constant, so the client is looked up at each call and not once when the
 * module loads.
 */
const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);
const talvek = () => DataSource.use(APINames.TALVEK);

async function dataOf<Data>(asked: Answer<Data>): Promise<Data | undefined> {
  const answer = await asked;
  // Any status but 200 gives `undefined`, and so does a 200 whose `data` is missing or null. A
  // caller that must tell these two apart can't use this function, as `loadCompanies` shows.
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

const BUSINESS = '/wallet/business';
const LBL = '/wallet/lbl';
const CODES = `${LBL}/talvek-services-stocks`;
/**
 * Named in the backend's style because it goes into the request bodies by shorthand, so renaming
 * it would rename the sent field.
 */
const per_page = 10;
const byUuid = ({ uuid }: { uuid: string }) => uuid;
/**
 * Company "c1" and shop "s1" give "/wallet/business/c1/shops/s1".
 */
const shopPath = ({ companyUuid, shopUuid }: InCompany) => `${BUSINESS}/${companyUuid}/shops/${shopUuid}`;

export async function loadCompanies(): Promise<Company[] | undefined> {
  const answer = await wallet().read<{ data?: Company[] }>(`${BUSINESS}/companies/index`);
  // A finished answer without data means no companies and gives an empty list, while a failure
  // gives `undefined`. With `dataOf` a user without companies would look like a failed load.
  const companies = outcomeOf(answer).kind === 'done' ? (answer?.data?.data ?? []) : undefined;
  return companies?.map(({ shops, ...company }) => ({
    ...company,
    shops: (shops ?? []).map((shop) => ({ ...shop, permissions: shop.permissions ?? [] })),
  }));
}

/**
 * The status and the search text are part of the request body, so the backend does the filtering
 * and not this hook.
 */
export const useLinks = (shop: InCompany, status: string, search: string) =>
  usePagedList<PayLink>({
    client: wallet(),
    path: `${shopPath(shop)}/paylinks/search`,
    body: { status, search, per_page },
    paging: byNumber('body'),
    rowKey: byUuid,
    keepsRows: true,
  });

/**
 * In hundredths, so `3000_00` is 3000.00. These hold when the shop names no limits of its own.
 */
export const USUAL_LIMITS: { min: Money; max: Money } = { min: 0, max: 3000_00 };

/**
 * Gives limits even when the read fails, so a caller needs no branch for that.
 */
export async function loadLimits(shop: InCompany) {
  const told = await dataOf<{ min_paylink_value?: number; max_paylink_value?: number }>(
    wallet().read(`${shopPath(shop)}/show`),
  );
  // With `||` a limit of 0 counts as not set: a told maximum of 0 becomes 3000.00 and not a shop
  // that can't take anything. The two limits fall back separately, so a shop may have its own
  // minimum with the usual maximum.
  return {
    min: readMoney(told?.min_paylink_value) || USUAL_LIMITS.min,
    max: readMoney(told?.max_paylink_value) || USUAL_LIMITS.max,
  };
}

/** Without a uuid it is a new one. */
export const saveLink = (
  form: Form,
  shop: InCompany,
  uuid: string | undefined,
  body: { status: string; description: string; amount: number; valid_to: string },
): Saved<PayLink> =>
  wallet().save(form, `${shopPath(shop)}/paylinks${uuid ? `/${uuid}` : ''}`, {
    corrects: Boolean(uuid),
    name: `${body.description} · ${moneyText(readMoney(body.amount))}`,
    body,
  });

/**
 * Unlike the pay links, orders take the shop in the body and not in the path, so no company uuid
 * is needed.
 */
export const useOrders = (shop_uuid: string, search: string) =>
  usePagedList<ClientShopOrder>({
    client: wallet(),
    path: `${BUSINESS}/client-shop-orders/index`,
    body: { search, shop_uuid, per_page },
    rowKey: byUuid,
    keepsRows: true,
  });

export const saveOrderStatus = (form: Form, order_uuid: string, status: string): Saved<ClientShopOrder> =>
  wallet().save(form, `${BUSINESS}/client-shop-orders/edit`, {
    corrects: true,
    name: t('order_status'),
    body: { order_uuid, status },
  });

export const useLoans = (shop_uuid: string, status: string, search: string) =>
  usePagedList<ClientShopLoan>({
    client: wallet(),
    path: `${BUSINESS}/client-shop-loans/list`,
    body: { status, search, shop_uuid, per_page },
    paging: byOffset,
    // A loan has no uuid, so its rows are told apart by `loan_id`.
    rowKey: ({ loan_id }) => loan_id,
    keepsRows: true,
  });

/**
 * Asks for the newest offers first and sends no page size, unlike the wallet's lists.
 */
export const useOffers = (clientShopUuid: string, search: string) =>
  usePagedList<ShopVoucherOffer>({
    client: talvek(),
    path: `${LBL}/talvek-services/index`,
    body: { search, clientShopUuid, sortBy: 'created_at', orderBy: 'desc' },
    rowKey: byUuid,
    keepsRows: true,
  });

/**
 * Gives `undefined` when nothing came, but fills each missing list with an empty one, so the form
 * can go through all three without checks.
 */
export async function loadOfferChoices(clientShopUuid: string): Promise<OfferChoices | undefined> {
  const choices = await dataOf<OfferChoices>(
    talvek().read(`${LBL}/talvek-services/choices`, { body: { clientShopUuid } }),
  );
  const { categories, addresses, images } = choices ?? {};
  return choices && { categories: categories ?? [], addresses: addresses ?? [], images: images ?? [] };
}

/** Without an id it is a new one. */
export const saveOffer = (
  form: Form,
  clientShopUuid: string,
  talvekServiceId: number | undefined,
  facts: { title: string },
): Saved<ShopVoucherOffer> =>
  talvek().save(form, `${LBL}/talvek-services/${talvekServiceId ? 'update' : 'store'}`, {
    corrects: talvekServiceId !== undefined,
    name: facts.title,
    body: { clientShopUuid, talvekServiceId, ...facts },
  });

/**
 * Gives the stored picture with its id, which an offer refers to in `image_ids`, or `undefined`
 * when the upload fails.
 */
export const uploadPicture = (clientShopUuid: string, image: PickedFile) =>
  dataOf<ShopPicture>(
    talvek().post(`${LBL}/images/store`, { body: { clientShopUuid, image }, fromPress: true }),
  );

/** Without an id it is a new one. */
export const saveAddress = (
  form: Form,
  clientShopUuid: string,
  address: Omit<RedeemAddress, 'id' | 'type'> & Partial<Pick<RedeemAddress, 'id'>>,
): Saved<RedeemAddress> =>
  talvek().save(form, `${LBL}/addresses/save`, {
    corrects: address.id !== undefined,
    name: address.name,
    body: { clientShopUuid, ...address },
  });

/** The user is told when it isn't. */
const isDone = async (path: string, body: object): Promise<boolean> =>
  (await talvek().post(path, { body, statusOnly: true, fromPress: true }))?.status === 200;

/**
 * True only for a status of 200. The caller uses that to decide whether to report the deletion.
 */
export const deleteAddress = (clientShopUuid: string, id: RedeemAddress['id']) =>
  isDone(`${LBL}/addresses/delete`, { clientShopUuid, id });

export const useCodes = (talvekServiceId: number) =>
  usePagedList<ShopVoucherCode>({
    client: talvek(),
    path: `${CODES}/index`,
    body: { talvekServiceId },
    // Codes have no uuid, so the numeric id is the row key.
    rowKey: ({ id }) => id,
  });

export const saveCodeStatus = (talvekServiceStockId: number, status: string) =>
  isDone(`${CODES}/update`, { talvekServiceStockId, status });

/**
 * Asks only for the status, so the new codes aren't in the outcome and have to be read again
 * through `useCodes`.
 */
export const generateCodes = (form: Form, talvekServiceId: number, quantity: number) =>
  talvek().save(form, `${CODES}/generate-stocks`, {
    name: `${t('codes')}: ${quantity}`,
    body: { talvekServiceId, quantity },
    statusOnly: true,
  });
