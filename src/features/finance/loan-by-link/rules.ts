/*
 * Turns what the backend sends about loans, addresses and offers into what the screens show, and
 * an edited offer back into a request. `draftOf` makes the form's state from an offer and the
 * shop's choices, and `offerBody` makes the body to save from that state. Nothing here keeps state
 * or sends requests, so the rules can be tested on their own.
 */
import { isAmount, moneyText, readMoney, shortMoneyText } from '#/app/services/money';
import { type TextKey } from '#/i18n';
import { type Choices } from '#/ui/forms/questions';
import type { OfferChoices, RedeemAddress, ShopVoucherOffer } from './requests';

export const LINK_STATUSES: Choices = {
  active: 'loan_by_link__statuses__active',
  inactive: 'loan_by_link__statuses__inactive',
  archive: 'loan_by_link__statuses__archive',
  realized: 'loan_by_link__statuses__realized',
};

// Maps, because the codes are compared as texts.
const LOAN_STATUSES = new Map<unknown, TextKey>([
  ['-1', 'loan_by_link__loan_status__rejected'],
  ['0', 'loan_by_link__loan_status__waiting'],
  ['1', 'loan_by_link__loan_status__in_processing'],
  ['2', 'loan_by_link__loan_status__active'],
  ['3', 'loan_by_link__loan_status__paid'],
  ['4', 'loan_by_link__loan_status__sold'],
]);
/**
 * A code outside the table, such as "1", is shown as an empty text.
 */
const CLIENT_STATUSES = new Map<unknown, TextKey>([
  ['-1', 'loan_by_link__loan_client_status__blocked'],
  ['0', 'loan_by_link__loan_client_status__waiting'],
  ['2', 'loan_by_link__loan_client_status__verified'],
  ['31', 'loan_by_link__loan_client_status__nonmatched'],
]);

/**
 * Binds a table first and takes the translator later, so both lookups share one rule for unknown
 * codes.
 */
const statusIn = (table: Map<unknown, TextKey>) => (t: (key: TextKey) => string, code: unknown) => {
  const key = table.get(code);
  return key ? t(key) : '';
};
export const getLoanStatus = statusIn(LOAN_STATUSES);
export const getClientStatus = statusIn(CLIENT_STATUSES);

/** An address inside an order. What can't be read counts as none. */
export function readAddress(json: string | undefined): Record<string, string | undefined> | undefined {
  // A missing text becomes '', on which `JSON.parse` throws, so it ends in the same `catch` as
  // broken JSON.
  try {
    const address = JSON.parse(json ?? '');
    // The first test is needed because `typeof null` is "object" too.
    return address && typeof address === 'object' ? address : undefined;
  } catch {
    return undefined;
  }
}

export function monthsWord(count: number): TextKey {
  if (count < 2) return 'one_month';
  // 2 to 4 and 22 to 24 share a word, while 12 to 14 don't, so the last digit alone can't decide.
  return count < 5 || (count > 21 && count < 25) ? 'more_months' : 'many_months';
}

export function addressText(place: RedeemAddress): string {
  // Left empty without a flat, and then filtered out below, so "Lipowa 3" gets no trailing space
  // or slash.
  const flat = place.apartment_number ? `/ ${place.apartment_number}` : '';
  return [
    place.name,
    place.mobile_phone,
    place.email,
    [place.address, place.house_number, flat].filter(Boolean).join(' '),
    [place.zip_code, place.city].filter(Boolean).join(' '),
    place.country,
  ]
    .filter((line) => line?.trim())
    .join('\n');
}

/** The offer's form at its start: empty, or with what the shop still has of an offer. */
export function draftOf(offer: Partial<ShopVoucherOffer>, { addresses, categories, images }: OfferChoices) {
  // Takes the shop's own id for a match, so "4" becomes 4. The form's checkboxes use `includes`,
  // which would not find the text among numbers. An id without a match stays as it came.
  const known = (id: number) => categories.find((one) => String(one.id) === String(id))?.id ?? id;
  // Pictures are matched by url, since an offer carries no picture ids. One that the shop no
  // longer has is dropped, and a cover lost this way must be chosen anew before the form can be
  // saved.
  const pictureAt = (url?: string) => images.find((one) => one.url === url);
  const amountText = (amount?: string | number) =>
    isAmount(amount) ? shortMoneyText(readMoney(amount)) : '';
  // Amounts and months are kept as texts because they are typed into fields. `offerBody` turns
  // them back.
  return {
    status: offer.status ?? 'active',
    title: offer.title ?? '',
    description: offer.description ?? '',
    price: amountText(offer.price),
    oldPrice: amountText(offer.old_price),
    months: String(offer.code_valid_months ?? 12),
    hasDays: Boolean(offer.use_date_available),
    from: offer.start_available ?? '',
    to: offer.end_available ?? '',
    categories: offer.talvek_categories?.map(({ id }) => known(id)) ?? [],
    isHighlighted: Boolean(offer.highlighted),
    addressId: (offer.address ?? addresses.at(0))?.id,
    cover: pictureAt(offer.image),
    pictures: offer.images?.flatMap(({ url }) => pictureAt(url) ?? []) ?? [],
  };
}

/**
 * Follows from `draftOf`, so a new form field has to get its starting value there.
 */
export type OfferDraft = ReturnType<typeof draftOf>;

/**
 * The cover goes first in `image_ids`, and the set drops it from the rest if it is also among the
 * pictures. An empty old price is sent as `undefined` and not as an empty text.
 */
export const offerBody = (draft: OfferDraft) => ({
  status: draft.status,
  title: draft.title.trim(),
  description: draft.description.trim(),
  price: moneyText(readMoney(draft.price)),
  old_price: moneyText(readMoney(draft.oldPrice)) || undefined,
  code_valid_months: Number(draft.months),
  days: draft.hasDays ? { from: draft.from, to: draft.to } : undefined,
  category_ids: draft.categories,
  highlighted: draft.isHighlighted,
  address_id: draft.addressId,
  image_ids: [...new Set([draft.cover, ...draft.pictures].map((picture) => picture?.id))],
});
