/*
 * Loads the shop's categories, addresses and pictures, then shows the form for a voucher offer.
 * The whole form lives in one `draft`, made by `draftOf` and sent through `offerBody`, and the
 * fields, pictures and address picker all change it through partial updates. The address form
 * reports back through `onSaved`. After a save the navigation stack is rebuilt so that it ends at
 * the offer.
 */
import { useCallback, useState } from 'react';
import { Common } from '#/app/services/common';
import { inCurrency, isAmount, type Money, readMoney } from '#/app/services/money';
import { navigate, useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { validators } from '#/app/services/validators';
import { useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { CheckBox } from '#/ui/forms/CheckBox';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { DIGITS, text, trimmed } from '#/ui/forms/personQuestions';
import { areAnswered, type Questions } from '#/ui/forms/questions';
import { SaveButton } from '#/ui/forms/SaveButton';
import { SwitchRow } from '#/ui/forms/SwitchRow';
import { Loaded } from '#/ui/Loaded';
import { type InCompany } from '../panel';
import {
  deleteAddress,
  loadOfferChoices,
  type OfferChoices,
  type RedeemAddress,
  type ShopVoucherOffer,
  saveOffer,
} from '../requests';
import { draftOf, LINK_STATUSES, type OfferDraft, offerBody } from '../rules';
import { OfferPictures } from './OfferPictures';
import { RedeemAddressPicker } from './RedeemAddressPicker';

/**
 * `item` without `isEdit` only fills in the form: the save then sends no id and makes a new offer.
 */
type Props = InCompany & { item?: ShopVoucherOffer; isEdit?: boolean };

const WORDS = { tidy: trimmed, check: validators.isValidNotEmpty };
const AMOUNT = {
  clean: Common.onlyMonetaryAsString,
  maxLength: 9,
  input: { keyboardType: 'decimal-pad' },
} as const;
const LONGEST_MONTHS = 60;

type Say = ReturnType<typeof useText>;

/**
 * `Money` counts hundredths, so `limit + 1` is the next amount above the limit. A limit of 0 asks
 * for at least 0.01, and the message names that same amount.
 */
const moreThan = (t: Say, limit: Money) => ({
  check: (amount: string) => isAmount(amount, limit + 1),
  error: { asIs: `${t('min_amount')} ${inCurrency(limit + 1)}` },
});

/**
 * Built from the draft at each render, because the old price must exceed the current price: with a
 * price of 100 it starts at 100.01. While the price can't be read, the limit is 0. An empty old
 * price is accepted.
 */
const questionsOf = (t: Say, { price }: OfferDraft): Questions<OfferDraft> => [
  { name: 'title', ...text('loan_by_link__voucher_title_placeholder', WORDS) },
  {
    name: 'description',
    ...text('loan_by_link__voucher_description_placeholder', { ...WORDS, maxLength: 2000 }),
  },
  {
    name: 'price',
    ...text('price', {
      ...AMOUNT,
      placeholder: 'loan_by_link__voucher_price_placeholder',
      ...moreThan(t, 0),
    }),
  },
  {
    name: 'oldPrice',
    ...text('old_price', {
      ...AMOUNT,
      placeholder: 'loan_by_link__old_price_placeholder',
      canBeEmpty: true,
      ...moreThan(t, readMoney(price) ?? 0),
    }),
  },
  {
    name: 'months',
    ...text(
      { asIs: `${t('loan_by_link__voucher_availablity')} (${t('many_months')})` },
      {
        ...DIGITS,
        placeholder: 'many_months',
        // An empty text counts as 0 here and fails, as does 61.
        check: (months) => Number(months) >= 1 && Number(months) <= LONGEST_MONTHS,
        error: { asIs: t('more__top_up_range', { least: 1, most: LONGEST_MONTHS }) },
      },
    ),
  },
  {
    name: 'status',
    kind: 'choice',
    label: 'status',
    choices: { active: LINK_STATUSES.active, inactive: LINK_STATUSES.inactive },
  },
];

/**
 * With the switch off both entries are `false`, so the dates are neither shown nor required. They
 * stay in the draft and come back when it is switched on again, but `offerBody` leaves them out.
 */
const daysOf = ({ hasDays, from }: OfferDraft): Questions<OfferDraft> => [
  hasDays && { name: 'from', kind: 'date', label: 'valid_from', limits: () => ({}) },
  hasDays && {
    name: 'to',
    kind: 'date',
    label: 'valid_to',
    // Compares texts, which works because the dates are written year first with padded parts. The
    // same day for both is accepted.
    check: (to) => to >= from,
    error: 'fundraising__error__date',
    // The time is added because a date alone would be read as UTC and could fall on another local
    // day. Without a start date the earliest choice is now.
    limits: (now) => ({ minimumDate: new Date(from ? `${from}T00:00` : now) }),
  },
];

/** Adds an offer, perhaps as a copy of `item`, or edits that. */
export default function LoanByLinkAddVoucherScreen(props: Props) {
  const { shopUuid } = props;
  // Keeps the same function until the shop changes, so a render alone doesn't hand `Loaded` a new
  // one.
  const load = useCallback(() => loadOfferChoices(shopUuid), [shopUuid]);
  return <Loaded load={load}>{(choices) => <OfferForm {...props} choices={choices} />}</Loaded>;
}

/**
 * Kept apart from the loading so that the choices are there when the draft is first made.
 */
function OfferForm({ item, isEdit, choices, ...shop }: Props & { choices: OfferChoices }) {
  const t = useText();
  const { reset } = useNavigation();
  const { shopUuid } = shop;
  // Runs `draftOf` on the first render only, so later choices don't overwrite what was typed.
  const [draft, setDraft] = useState(() => draftOf(item ?? {}, choices));
  // Merges into the latest draft and not the one of this render, which matters when the address
  // form calls `onSaved` later. An upload uses `setDraft` directly, since it has to see the latest
  // cover to decide whether its picture becomes the cover or joins the others.
  const change = (part: Partial<OfferDraft>) => setDraft((now) => ({ ...now, ...part }));
  // Ids are compared as texts, since they may come as either. An address the shop doesn't list
  // gives `undefined`, and that blocks the save.
  const address = choices.addresses.find(({ id }) => String(id) === String(draft.addressId));
  const [questions, days] = [questionsOf(t, draft), daysOf(draft)];
  // Categories, cover and address aren't among the questions, so `areAnswered` can't see them and
  // they are checked here.
  const isComplete =
    areAnswered([...questions, ...days], draft) && draft.categories.length > 0 && !!draft.cover && !!address;

  const onSaved = ({ id }: RedeemAddress) => change({ addressId: id });
  // Reports only a success, as `deleteAddress` gives false for a failure.
  const removeAddress = async (id: RedeemAddress['id']) => {
    if (await deleteAddress(shopUuid, id)) toastText('lbl__address_delete__success');
  };
  // Shows the offer as the backend returned it, not the old `item`. If the answer holds no offer,
  // the stack ends at the list.
  const showOffer = (offer?: ShopVoucherOffer) => {
    const below = [{ name: 'LoanByLink' }, { name: 'LoanByLinkVouchers', params: shop }] as const;
    if (offer) reset([...below, { name: 'LoanByLinkVouchersDetail', params: { ...shop, item: offer } }]);
    else reset([...below]);
  };

  return (
    <FormPage>
      <Fields showRequired questions={questions} values={draft} onChange={change} />
      <SwitchRow
        label={t('loan_by_link__highlighted')}
        value={draft.isHighlighted}
        onValueChange={(isHighlighted) => change({ isHighlighted })}
      />
      <SwitchRow
        label={t('loan_by_link__voucher_limited_availablity')}
        value={draft.hasDays}
        onValueChange={(hasDays) => change({ hasDays })}
      />
      <Fields showRequired questions={days} values={draft} onChange={change} />
      <SectionLabel label={`${t('categories')} *`} />
      {choices.categories.map(({ id, name }) => (
        <CheckBox
          key={id}
          label={name}
          value={draft.categories.includes(id)}
          onChangeValue={(isIn) =>
            change({
              categories: isIn ? [...draft.categories, id] : draft.categories.filter((one) => one !== id),
            })
          }
        />
      ))}
      <OfferPictures
        shopUuid={shopUuid}
        known={choices.images}
        draft={draft}
        onChange={change}
        onUploaded={(picture) =>
          setDraft((now) =>
            now.cover ? { ...now, pictures: [...now.pictures, picture] } : { ...now, cover: picture },
          )
        }
      />
      <RedeemAddressPicker
        data={choices.addresses}
        activeAddress={address}
        onAddressSelect={({ id }) => change({ addressId: id })}
        onAddAddress={() => navigate('LoanByLinkAddAddress', { shopUuid, onSaved })}
        onEditAddress={(edited) => navigate('LoanByLinkAddAddress', { shopUuid, item: edited, onSaved })}
        onDeleteAddress={removeAddress}
      />
      <SaveButton
        label={t(isEdit ? 'save' : 'loan_by_link__add_voucher')}
        disabled={!isComplete}
        save={(form) => saveOffer(form, shopUuid, isEdit ? item?.id : undefined, offerBody(draft))}
        success={{
          label: t(isEdit ? 'loan_by_link__edit_voucher__success' : 'loan_by_link__add_voucher__success'),
        }}
        onSaved={(answer) => showOffer(answer?.data)}
      />
    </FormPage>
  );
}
