/*
 * Sells vouchers in instalments in two steps. The first answers with terms and the consents to
 * tick; the second checks price and consents again, as nothing is kept between them, then makes
 * the contract and hands the voucher out.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { buyOnLimit, limitOffer } from '../../finance/purchaseLimit';
import { money, type Operator, origin, wrongField } from '../../shared/http';
import { offerToBuy } from './bought';
import { offerId } from './offers';
import { handOut, priceOf, shopOf } from './records';

/** Less than this isn't worth a contract. */
const LEAST = 50_00;

/**
 * Read both when the consents are listed and when they are checked, so what the form marks as
 * required is what the purchase insists on. Marketing stays optional.
 */
const REQUIRED = ['contract', 'voucher_terms'];

const consentsOf = (context: Context, documents: { agreement: string; form_info: string }) =>
  Object.entries({
    contract: `Akceptuję <a href="${documents.agreement}">umowę</a> i potwierdzam odbiór <a href="${documents.form_info}">formularza informacyjnego</a>.`,
    voucher_terms: `Akceptuję <a href="${origin(context)}/operator/documents/voucher-terms">regulamin Talvek</a>.`,
    marketing: 'Chcę dostawać informacje o nowych ofertach na raty.',
  }).map(([name, pl]) => ({ name, type: 'checkbox', required: REQUIRED.includes(name), text: { pl } }));

/** Vouchers in instalments: the lender pays the shop, and the wallet stays as it is. */
export function onLimit(operator: Operator) {
  const wallet = operator.service('laravel-wallet');

  const asked = z.object({ shop_uuid: z.string(), value: money });
  wallet.user('/wallet/talvek/can-buy-in-installments', asked, ({ account, body, context }) => {
    // Below 50 zł the lender isn't asked at all, and the answer is an empty offer, the same as
    // when there are no terms.
    const terms = body.value >= LEAST && limitOffer(operator, account, context, body.value);
    return { data: terms ? { ...terms, agreements: consentsOf(context, terms.documents) } : { offer: [] } };
  });

  const purchase = z.object({ talvekServiceId: offerId, value: money, agreements: z.array(z.string()) });
  wallet.user('/wallet/talvek/buy-in-installments', purchase, ({ account, body }) => {
    const offer = offerToBuy(operator, body.talvekServiceId);
    // The price comes from the offer; the value sent is only compared with it. Someone who agreed
    // to 6900 is refused if the price is now 8900.
    const { price } = priceOf(operator, offer);
    // The terms that the user has agreed to were those of another price.
    if (body.value !== price || price < LEAST) throw wrongField('value');
    if (!REQUIRED.every((name) => body.agreements.includes(name))) throw wrongField('agreements');
    const shop = shopOf(operator.state, offer)?.name ?? 'Talvek';
    // The contract comes before the voucher, so if it throws, nothing is handed out.
    buyOnLimit(operator, account, { amount: price, shop, products: [`Bon: ${offer.title}`] });
    return { status: 'ok', data: { id: handOut(operator, account.uuid, offer).id } };
  });
}
