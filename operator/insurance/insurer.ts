/*
 * Sells insurance in steps that depend on each other. An offer checks the wish, prices the
 * products and stores a quote under a new token; a calculation holds the full data against that
 * quote and leaves a contract on it; a payment report charges for that contract and issues the
 * policy. The quotes live in the shared state, so each later step finds its data by the token
 * alone. Consents, documents and the list of policies can be asked for at any time.
 */
import { z } from 'zod';
import { DAY, dayText, MINUTE, timeText } from '../shared/clock';
import { discountId } from '../shared/discounts';
import { money, type Operator, ownAddress, Refusal, Reply, refusalBody, wrongField } from '../shared/http';
import { MAKER } from '../shared/maker';
import { sendMail } from '../shared/messages';
import { PRICE_CHANGED, pay } from '../shared/payments';
import { newToken } from '../shared/secrets';
import { type Account, part, type State } from '../shared/state';
import { documentList } from './documents';
import { type Persons, persons } from './persons';
import { type Contract, issue, policiesOf, showPolicy } from './policies';
import { CONSENTS, coverOf, type Kind, objectionTo, PRODUCTS, premiumOf, RISKS, type Wish } from './products';

const PATH = '/wallet/insurance/tueuropa';

/** A trip may begin "now", which is a little while ago when the request arrives. */
const GRACE = 5 * MINUTE;
const QUOTE_LIFE = DAY;

const TITLES = { travel: 'Ubezpieczenie w podróży', ppi: 'Ubezpieczenie na życie' };

/**
 * The time of the offer decides when the quote expires and is also the moment against which a
 * calculation checks the start of cover. The wish stays as it was offered.
 */
interface Quote {
  owner: string;
  at: number;
  wish: Wish;
  /** Of the latest calculation, if that went through. */
  contract?: Contract;
}

/** By their token. */
const quotesOf = (state: State) => part<Record<string, Quote>>(state, 'insuranceQuotes', () => ({}));

/**
 * Built from the token's first twelve characters and the last four of the product id. It is never
 * stored: the calculation builds it again and compares.
 */
const quoteId = (token: string, productId: string) => `${token.slice(0, 12)}-${productId.slice(-4)}`;

/**
 * Needs Z or an offset such as +01:00, so that reading the time does not depend on the zone of the
 * machine.
 */
const moment = z.iso.datetime({ offset: true });

const ofKind = z.object({
  mode: z.literal('ppi').optional(),
  insuranceCategories: z.tuple([z.literal('ZDROW')]).optional(),
});

/**
 * The two fields must come together or not at all: both mean life insurance, neither means travel,
 * and one alone is refused.
 */
function kindOf({ mode, insuranceCategories }: z.output<typeof ofKind>): Kind {
  if (!mode !== !insuranceCategories) throw wrongField('insuranceCategories');
  return mode ?? 'travel';
}

const possession = z.object({
  attributes: z.array(z.object({ code: z.string(), value: z.string().min(1) })),
});

/**
 * An add-on's value is T, N or a number from 1 to 10. Its code may be any text, while the code of
 * a risk must be a known one.
 */
const cover = ofKind.extend({
  insuranceStartDate: moment,
  insuranceEndDate: moment,
  insuranceAddons: z
    .array(z.object({ code: z.string(), value: z.string().regex(/^(T|N|[1-9]|10)$/) }))
    .default([]),
  insuranceConfiguredRisks: z
    .array(z.object({ code: z.enum(Object.keys(RISKS)), possessions: z.array(possession).optional() }))
    .nullish(),
});

const offerRequest = cover.extend({
  insuranceAbroad: z.enum(['T', 'N']).optional(),
  insuranceBirthDate: z
    .array(z.object({ birth_date: z.iso.date() }))
    .min(1)
    .max(10),
});

const calculationRequest = cover.extend({
  ...persons.shape,
  insuranceQuoteId: z.string(),
  insuranceProductId: z.string(),
  insuranceToken: z.string(),
});

const paymentReport = ofKind.extend({
  insuranceToken: z.string(),
  status: z.literal('paid'),
  amount: money,
  currency: z.literal('PLN'),
  discount_code_id: discountId,
});

/**
 * Offer and calculation both build their wish here, which keeps the fields in the same order. The
 * calculation compares the two as JSON text, so a different order would make equal wishes look
 * different.
 */
const wishOf = (body: z.output<typeof cover>, birthDates: string[]): Wish => ({
  kind: kindOf(body),
  start: body.insuranceStartDate,
  end: body.insuranceEndDate,
  birthDates,
  addons: body.insuranceAddons,
  risks: (body.insuranceConfiguredRisks ?? []).map(({ code }) => code),
});

/** The insurer says no with status 200. */
const objection = (error: string) => new Reply(200, { status: 'error', error });

/**
 * The caller chooses the moment that counts as now. With five minutes of grace, a start at 12:56
 * passes at 13:00 and one at 12:54 does not.
 */
function checkWish(wish: Wish, now: number): void {
  if (Date.parse(wish.end) <= Date.parse(wish.start))
    throw objection('Invalid Attribute end date.date musi być datą późniejszą niż start date.date.');
  if (Date.parse(wish.start) < now - GRACE)
    throw objection(
      `Invalid Attribute data.start date musi być datą równą lub późniejszą niż ${timeText(now)}.`,
    );
  const reason = objectionTo(wish);
  if (reason) throw objection(reason);
}

/**
 * Only consents marked as required must be present and true. Heirs may be left out, but if there
 * are some, their shares must make exactly 100: 60 and 40 pass, a single 90 does not.
 */
function checkPersons(
  kind: Kind,
  { insurancePolicyHolder: holder, insuranceSalarieds: heirs }: Persons,
): void {
  const isGiven = (code: string) => holder.agreements.some((given) => given.code === code && given.value);
  if (CONSENTS[kind].some(({ code, template_required }) => template_required && !isGiven(code)))
    throw objection('Brak wymaganej zgody.');
  if (heirs && heirs.reduce((sum, { percent }) => sum + percent, 0) !== 100)
    throw objection('Udziały upoważnionych muszą dawać 100%.');
}

/** What the wallet refuses of a payment, the insurer passes on in its own form. */
const refusePayment = ({ status, code, data }: Refusal) =>
  status === 400 && !data
    ? new Reply(200, { seted: false, code })
    : new Reply(status, refusalBody(code, data));

export function insurer(operator: Operator) {
  const { state, clock, service } = operator;
  const wallet = service('wallet');

  /** A quote holds for a day, but not beyond the first day of cover. */
  const isOpen = ({ at, wish }: Quote) =>
    clock.now() - at < QUOTE_LIFE && dayText(clock.now()) <= wish.start.slice(0, 10);

  // An unknown token, another owner, the wrong kind and an expired quote all give undefined, so
  // callers cannot tell these cases apart.
  const openQuote = (account: Account, body: z.output<typeof ofKind> & { insuranceToken: string }) => {
    const quote = quotesOf(state)[body.insuranceToken];
    return quote?.owner === account.uuid && quote.wish.kind === kindOf(body) && isOpen(quote)
      ? quote
      : undefined;
  };

  const productOf = (kind: Kind, productId: string) => {
    const product = PRODUCTS[kind].find(({ id }) => id === productId);
    if (!product) throw wrongField('productId');
    return product;
  };

  wallet.user(`${PATH}/offer/get`, offerRequest, ({ account, body }) => {
    const wish = wishOf(
      body,
      body.insuranceBirthDate.map(({ birth_date }) => birth_date),
    );
    checkWish(wish, clock.now());
    const quotes = quotesOf(state);
    // Clears out expired quotes of all accounts, so that they don't pile up in the state. The
    // entries are a copy, which makes deleting during the loop harmless.
    for (const [token, quote] of Object.entries(quotes)) if (!isOpen(quote)) delete quotes[token];
    const insuranceToken = newToken();
    // Stored only after the wish has passed its checks; a refused wish leaves no quote behind.
    quotes[insuranceToken] = { owner: account.uuid, at: clock.now(), wish };
    const offer = PRODUCTS[wish.kind].map((product) => ({
      quote_id: quoteId(insuranceToken, product.id),
      product_id: product.id,
      name: product.name,
      premium: { value: premiumOf(product, wish) / 100, value_currency: 'PLN' },
      details: coverOf(wish.kind, product),
    }));
    return { status: 'success', data: { offer, insuranceToken } };
  });

  const ofProduct = ofKind.extend({ productId: z.string() });

  wallet.user(`${PATH}/documents/send`, ofProduct.extend({ email: z.email() }), ({ body, context }) => {
    const kind = kindOf(body);
    const { name } = productOf(kind, body.productId);
    sendMail(operator, body.email, `Dokumenty: ${name}`, documentList(kind, ownAddress(context)));
    return { status: 'success' };
  });

  wallet.user(`${PATH}/agreements/list/get`, ofProduct, ({ body }) => {
    const kind = kindOf(body);
    // Called only because it throws for a product that this kind doesn't have; the consents
    // themselves depend on the kind alone.
    productOf(kind, body.productId);
    return { status: 'success', data: CONSENTS[kind] };
  });

  wallet.user(`${PATH}/calculation/get`, calculationRequest, ({ account, body }) => {
    const quote = openQuote(account, body);
    if (!quote) throw objection('Oferta wygasła.');
    // Must come before the checks below. If one of them refuses, nothing is left to pay for;
    // otherwise the buyer could still pay for the contract of an earlier calculation.
    quote.contract = undefined;
    const wish = wishOf(
      body,
      body.insuranceInsureds.map(({ data }) => data.birth_date),
    );
    const { kind } = wish;
    // A life policy is priced anew by the age of who is really insured; a trip costs what was offered.
    const offered = kind === 'ppi' ? { ...quote.wish, birthDates: wish.birthDates } : quote.wish;
    const product = productOf(kind, body.insuranceProductId);
    const isOffered = body.insuranceQuoteId === quoteId(body.insuranceToken, product.id);
    // The comparison is of exact text: the same instant written with another offset counts as a
    // difference, and so do a trip's birth dates in another order.
    if (!isOffered || JSON.stringify(wish) !== JSON.stringify(offered))
      throw objection('Dane różnią się od oferty.');
    // Measured from the time of the offer, not from now. A trip that began "now" when it was
    // offered can still be calculated twenty minutes later, well past the grace.
    checkWish(wish, quote.at);
    checkPersons(kind, body);
    const [car] = body.insuranceConfiguredRisks?.find(({ code }) => code === 'CAR')?.possessions ?? [];
    if (wish.risks.includes('CAR') && !car) throw objection('Brak danych samochodu.');

    const premium = premiumOf(product, wish);
    // Parsing the body again with the persons' schema drops all other fields, so the contract
    // keeps only the people.
    quote.contract = {
      wish,
      product,
      premium,
      persons: persons.parse(body),
      car: car?.attributes.map(({ value }) => value).join(' '),
    };
    const calculation = { premium: { value_base: premium / 100, value_base_currency: 'PLN' } };
    return { status: 'success', data: { calculation } };
  });

  service('wallet', { refuse: refusePayment }).user(
    `${PATH}/status/set`,
    paymentReport,
    ({ account, body }) => {
      // Without an open quote and a completed calculation the answer has no code, unlike refusals
      // that come from the payment.
      const contract = openQuote(account, body)?.contract;
      if (!contract) return { seted: false };
      // The reported amount is the price before the discount, compared in cents: 16.8 must match a
      // premium of 1680. What gets charged is taken from the contract, not from the report.
      if (body.amount !== contract.premium) throw new Refusal(PRICE_CHANGED);
      const { kind } = contract.wish;
      const payment = pay(operator, account, {
        type: 'outgoingTransferInsurance',
        title: TITLES[kind],
        amount: contract.premium,
        receiver: MAKER,
        discount: body.discount_code_id,
        discountType: kind === 'travel' ? 'insurance_travel' : 'insurance_life',
        order: `insurance:${body.insuranceToken}`,
      });
      // Comes after the payment, so a payment refused by an exception leaves no policy.
      issue(operator, account, contract, payment);
      return { seted: true };
    },
  );

  const listRequest = z.object({
    status: z.literal('confirmed'),
    sortBy: z.literal('createdAt'),
    orderBy: z.literal('desc'),
  });

  // Newest first. Policies of the same moment are ordered by id as a number, because as text "9"
  // would count as greater than "10". Filtering makes a new array, so sorting leaves the stored
  // order alone.
  wallet.user(`${PATH}/list/get`, listRequest, ({ account }) => ({
    status: 'success',
    data: policiesOf(state)
      .filter(({ owner }) => owner === account.uuid)
      .sort((one, other) => other.at - one.at || Number(other.id) - Number(one.id))
      .map(showPolicy),
  }));
}
