/*
 * Lets a wallet user buy a voucher, list and open it, use it up, give it away or print it. A
 * purchase checks the stock, then takes payment, then hands out a voucher, and every later request
 * finds that voucher through its buyer or the person it was given to. Giving changes the voucher
 * in place and renews its secrets, so the giver still sees it in the history but can no longer use
 * it.
 */
import { z } from 'zod';
import { dayText } from '../../shared/clock';
import { discountId } from '../../shared/discounts';
import { anything, NOT_FOUND, type Operator, phone, Refusal, wrongField } from '../../shared/http';
import { MAKER } from '../../shared/maker';
import { notify } from '../../shared/messages';
import { type Books, CANNOT_PAY_NOW } from '../../shared/operations';
import { numberedPage, paged } from '../../shared/paging';
import { pay } from '../../shared/payments';
import { makePdf, pdfResponse } from '../../shared/pdf';
import { type Account, accountByPhone, fullName, isInUse, type State } from '../../shared/state';
import { boughtForm, serialNumber } from './forms';
import { offerId } from './offers';
import {
  type Bought,
  canBeBought,
  found,
  handOut,
  holderOf,
  isValid,
  NEVER_EXPIRES,
  newSecrets,
  offerById,
  priceOf,
  shopOf,
  voucherCodes,
} from './records';

/** It is used up, out of date or given away. */
const NOT_USABLE = 1002;

/** Those that the user has bought, given away or been given. */
const vouchersOf = (state: State, { uuid }: Account) =>
  voucherCodes(state).filter(
    (code): code is Bought => code.purchase?.buyer === uuid || code.purchase?.gift?.to === uuid,
  );

/** The offer of a purchase, which is refused when there is nothing to sell. */
export function offerToBuy(books: Books, id: number, count = 1) {
  const offer = offerById(books.state, id);
  // The check covers the whole count, so a purchase of several is refused as a whole when too few
  // can be sold.
  if (!canBeBought(books, offer, count)) throw new Refusal(CANNOT_PAY_NOW);
  return offer;
}

/**
 * Checks nothing itself: callers must first make sure that the voucher is usable, not yet given,
 * and that the receiver may have it.
 */
export function give(books: Books, voucher: Bought, to: Account, message: string): void {
  // What the giver has seen or saved is worth nothing from now on.
  Object.assign(voucher, newSecrets());
  voucher.purchase.gift = { to: to.uuid, at: books.clock.now(), message };
}

/**
 * An offer without an address is printed as valid in all of Poland, one that never expires gets
 * words in place of a date, and only the default type carries a barcode.
 */
function voucherPdf({ state }: Books, voucher: Bought) {
  const offer = offerById(state, voucher.offer);
  const place = offer.address;
  return makePdf({
    title: offer.title,
    issuer: 'Talvek',
    blocks: [
      offer.heading && { text: offer.heading },
      {
        facts: [
          ['Wystawca', shopOf(state, offer)?.name],
          ['Miejsce', place ? `${place.address} ${place.house_number}, ${place.city}` : 'Cała Polska'],
          ['Ważny do', offer.months === NEVER_EXPIRES ? 'Bez terminu' : dayText(voucher.purchase.validTo)],
          ['Numer seryjny', serialNumber(voucher)],
          ['PIN', voucher.pin],
        ],
      },
      { qr: voucher.code, caption: voucher.code },
      offer.type === 'default' && { barcode: voucher.barcode },
      { text: 'Bon pokazowy: nie przyjmie go żaden sklep.', look: 'soft' },
    ],
  });
}

/** Buying a voucher from the wallet, and all that its owner does with it. */
export function bought(operator: Operator) {
  const { state, service } = operator;
  const stocks = service('talvek-services-stocks');
  // Finds vouchers that the account has given away too, which is right for showing them but not
  // for using them; for that, isUsable must be asked as well.
  const own = (account: Account, id: number) =>
    found(vouchersOf(state, account).find((one) => one.id === id));
  const isUsable = (account: Account, voucher: Bought) =>
    holderOf(voucher) === account.uuid && isValid(operator, voucher);

  stocks.user(
    '/buy',
    z.object({ talvekServiceId: offerId, discount_code_id: discountId }),
    ({ account, body }) => {
      // The order matters: a sold-out offer is refused before paying, and a failed payment throws
      // before a voucher is handed out.
      const offer = offerToBuy(operator, body.talvekServiceId);
      const { price, oldPrice } = priceOf(operator, offer);
      const { amount } = pay(operator, account, {
        type: 'outgoingTransferTalvekServices',
        title: `Bon: ${offer.title}`,
        amount: price,
        receiver: MAKER,
        discount: body.discount_code_id,
        discountType: 'talvek',
      });
      // An offer's own old price wins. Otherwise a discount creates one: a price of 5000 paid as
      // 4500 is stored with an old price of 5000, and without a discount there is none.
      const prices = { price: amount, oldPrice: oldPrice ?? (amount < price ? price : undefined) };
      return { status: 'ok', data: { id: handOut(operator, account.uuid, offer, prices).id } };
    },
  );

  stocks.user('/history', z.object({ ...paged, search: z.string() }), (request) => {
    const { uuid } = request.account;
    // For the receiver a voucher dates from the moment it was given, for the buyer from the
    // purchase, so the same voucher can stand at different places in their histories.
    const since = ({ purchase: { gift, at } }: Bought) => (gift?.to === uuid ? gift.at : at);
    // Sorting in place is fine here because vouchersOf has filtered into a new array. Equal times
    // fall back to the higher id, which keeps pages stable.
    const rows = vouchersOf(state, request.account).sort(
      (one, other) => since(other) - since(one) || other.id - one.id,
    );
    return { data: numberedPage(request, rows, (voucher) => boughtForm(operator, request, voucher)) };
  });

  const named = z.object({ talvekServiceStockId: z.coerce.number() });
  stocks.user('/show', named, (request) => ({
    data: boughtForm(operator, request, own(request.account, request.body.talvekServiceStockId)),
  }));

  const secrets = z.object({ id: z.coerce.number(), code: z.string(), pin: z.string() });
  stocks.user('/approve', secrets, ({ account, body }) => {
    const voucher = own(account, body.id);
    // Only reservations are used up by this request, and only once: the status set below makes a
    // second attempt fail here.
    const isWaiting = voucher.status === 'unused' && offerById(state, voucher.offer).type === 'reservation';
    if (!isWaiting || !isUsable(account, voucher)) throw new Refusal(NOT_USABLE);
    // The secrets are compared after the state of the voucher, so a voucher already used is
    // reported as such even when the code is wrong.
    if (body.code !== voucher.code || body.pin !== voucher.pin) throw wrongField('code');
    voucher.status = 'used';
    return { status: 'ok' };
  });

  stocks.user(
    '/give',
    named.extend({ mobilePhone: phone, message: z.string().max(255) }),
    ({ account, body }) => {
      const voucher = own(account, body.talvekServiceStockId);
      const to = accountByPhone(state, body.mobilePhone);
      // Unknown numbers, accounts not in use and the giver's own number all get one answer, tied
      // to the phone field.
      if (!to || to === account || !isInUse(to)) throw new Refusal(NOT_FOUND, { field: 'mobilePhone' });
      // A repeated request still finds the voucher, as the giver remains its buyer. It must end
      // before the next check, which would refuse it, and before new secrets and a second message
      // are made.
      const { gift } = voucher.purchase;
      // Who never saw the answer asks again.
      if (gift?.to === to.uuid) return { status: 'ok' };
      // Any earlier gift blocks another, so a voucher changes hands once and its receiver can't
      // pass it on.
      if (gift || !isUsable(account, voucher)) throw new Refusal(NOT_USABLE);
      give(operator, voucher, to, body.message);
      const [name, { title }] = [fullName(account), offerById(state, voucher.offer)];
      notify(operator, to, {
        pl: ['Bon w prezencie', `${name} daje Ci bon: ${title}`],
        en: ['A voucher for you', `${name} has given you a voucher: ${title}`],
      });
      return { status: 'ok' };
    },
  );

  service('talvek').user(
    'GET /wallet/talvek-services-stocks/pdf/:id',
    anything,
    async ({ account, params }) => {
      // The id comes as base64 of its decimal digits: "MTI=" gives 12. Text that is no number
      // becomes NaN, which equals no id and ends in the refusal below.
      const id = Number(Buffer.from(params.id, 'base64').toString());
      const voucher = vouchersOf(state, account).find((one) => one.id === id);
      // A missing voucher and one that can't be used any more both give a plain 404, so a used or
      // given voucher can't be printed.
      if (!voucher || !isUsable(account, voucher)) throw new Refusal(NOT_FOUND, null, 404);
      return pdfResponse(await voucherPdf(operator, voucher), `${serialNumber(voucher)}.pdf`);
    },
  );
}
