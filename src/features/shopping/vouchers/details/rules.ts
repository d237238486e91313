/*
 * Turns a voucher's data into what its page shows: the validity sentence, the groups of options
 * and the boxes of facts. Nothing is stored here. The lists are written out in full with a
 * condition beside each entry, and entries whose condition is falsy are dropped at the end, so the
 * order in the source is the order on the screen.
 */
import { t } from '#/i18n';
import { type BoughtVoucher, NEVER_EXPIRES } from '../requests';

/**
 * Null, undefined, 0 and negative numbers mean no expiry, and so does anything from
 * `NEVER_EXPIRES` up. Below that limit 1 takes 'one_month', 2 to 4 take 'more_months' and 5 or
 * more take 'many_months'.
 */
export function validityText(months: number | null | undefined): string {
  if (!months || months < 1 || months >= NEVER_EXPIRES) return t('no_expiry_date');
  const word = months < 2 ? 'one_month' : months < 5 ? 'more_months' : 'many_months';
  return `${t('voucher_is_valid_for')} ${months} ${t(word)} ${t('from_purchase_date')}`;
}

export type OptionName = 'barcode' | 'use' | 'activate' | 'show' | 'give' | 'buyAgain' | 'pdf';

/** What can be done with a voucher, in groups. Who has given it away still sees its options, but can't use them. */
export function optionsOf(
  voucher: BoughtVoucher,
  isGift: boolean,
): { name: OptionName; isDisabled: boolean }[][] {
  const { is_valid, type } = voucher;
  const isReady = is_valid && voucher.status === 'sent';
  const hasReceiver = Boolean(voucher.receiver_user_uuid);
  // The receiver is set and the viewer didn't get it as a gift, so this is the giver. The receiver
  // sees the same voucher with `isGift` and stays free to use it.
  const isLocked = hasReceiver && !isGift;
  // `isShown` may be any value and only its truthiness counts, so a missing barcode or code hides
  // its option. 'give' is disabled by `hasReceiver` and not by `isLocked`, which stops a second
  // gift whoever is looking; 'buyAgain' is never disabled.
  const groups: [name: OptionName, isShown: unknown, isDisabled: boolean][][] = [
    [
      ['barcode', isReady && voucher.barcode && type === 'default', isLocked],
      ['use', isReady && voucher.code, isLocked],
      ['activate', is_valid && voucher.code_status === 'unused' && type === 'reservation', isLocked],
      ['show', isReady, isLocked],
    ],
    [
      ['give', isReady && !voucher.received, hasReceiver],
      ['buyAgain', voucher.available_for_buy, false],
    ],
    [['pdf', isReady, isLocked]],
  ];
  // A group left without options is removed, so the caller gets no empty ones. A voucher that
  // isn't ready but can be bought again gives just one group, holding 'buyAgain'.
  return groups
    .map((group) => group.flatMap(([name, isShown, isDisabled]) => (isShown ? [{ name, isDisabled }] : [])))
    .filter((group) => group.length);
}

/**
 * `join` writes a missing name as nothing and `trim` removes the space left over. No person at all
 * gives an empty string, which `factsOf` then drops.
 */
const nameOf = (person: BoughtVoucher['receiver_user']) =>
  [person?.first_name, person?.last_name].join(' ').trim();

/** The boxes above the options. */
export function factsOf(voucher: BoughtVoucher, isGift: boolean): { label: string; value: string }[] {
  const { status, receiver_user_uuid } = voucher;
  const statusText = { inProcessing: t('voucher_in_proccessing'), rejected: t('voucher_rejected') };
  // The status gets a box only while it isn't 'sent'. The message and the giver are for the
  // receiver, the receiver's name for the giver.
  const facts: [label: string, value: string | false | null | undefined][] = [
    [`${t('message_voucher')}:`, isGift && voucher.receiver_user_message],
    [`${t('voucher_from')}:`, isGift && nameOf(voucher.user_private)],
    [`${t('voucher_sent_to')}:`, !isGift && receiver_user_uuid && nameOf(voucher.receiver_user)],
    [t('top_ups__serial_number'), voucher.serial_number],
    ['PIN', voucher.pin],
    [t('status'), status && status !== 'sent' && statusText[status]],
  ];
  return facts.flatMap(([label, value]) => (value ? [{ label, value }] : []));
}
