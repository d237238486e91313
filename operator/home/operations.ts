/*
 * Turns the stored operations into the user's history: lists, details, searches, likes, hiding,
 * and sums over a period. Requests start from `operationsOf` or `ownOperation`, which narrow the
 * shared list to one owner, and the forms then turn cents and times into text for the answer.
 * `isWanted`, `totalsOf` and `isVoid` are shared with the PDF statement, so a change to them
 * alters both. Operations are handed out as the stored objects, which is how the handlers that
 * hide and like make lasting changes.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { fullPhone } from '../onboarding/countries';
import { dayText, MINUTE, timeText } from '../shared/clock';
import { NOT_FOUND, type Operator, Refusal } from '../shared/http';
import { type Cents, toCents, toText } from '../shared/ledger';
import { isIncoming, isRequest, OPERATION_TYPES } from '../shared/operationTypes';
import { page } from '../shared/paging';
import type { Account, Operation } from '../shared/state';
import { offersOf } from '../shopping/offers';
import { typeName } from './typeName';

/** What the history's type filter means, by the values that the app sends. */
const FILTERS: Record<string, RegExp> = {
  shopping: /Talvek|WithPayPlugin$/,
  transferWithApp: /TransferWithApp$/,
  transferAny: /Transfer(Any|WithOutApp)$/,
  transferRequestWithApp: /TransferRequest/,
  foundation: /ToFoundation$/,
  rozozedo: /Rozozedo/,
  cardsServices: /CardsServices$/,
  loadUp: /^loadUp$/,
  paysafecash: /^paysafecash/,
  affiliate: /ForAffiliate$/,
  loan: /Loan$/,
  mobilet: /Mobilet$|Etoll$/,
  buyingPlan: /Buying(ChatAI)?Plan$/,
  insurance: /Insurance$/,
  transferCorrect: /Correct$/,
  invoice: /OnInvoice$/,
  inpost: /Inpost$/,
  moneybox: /Moneybox$/,
  availableDiscount: /FromAvailableDiscount$/,
};

/**
 * The short form used for lists, and the base of the detail form. Absent names and numbers become
 * null instead of dropping out of the JSON. A sender with a business name is reported as
 * commercial, and its private field is then null even if it also has a name.
 */
export const listForm = (operation: Operation, context: Context) => {
  const { sender, receiver, type } = operation;
  return {
    operationId: operation.id,
    operationUuid: operation.uuid,
    operationType: type,
    operationStatus: operation.status,
    operationAmountOperation: toText(operation.amount),
    operationAmountFee: toText(operation.fee),
    operationCurrency: operation.currency,
    operationTitle: operation.title,
    operationCreatedAt: timeText(operation.at),
    operationReceiverName: receiver.name ?? null,
    operationReceiverMobilePhone: receiver.mobilePhone ?? null,
    userCommercialReceiver: receiver.business ?? null,
    operationSenderName: sender.name ?? null,
    userPrivateSender: sender.business ? null : (sender.name ?? null),
    userCommercialSender: sender.business ?? null,
    merchant_icon_url: null,
    like: operation.like ?? false,
    hidden: operation.hidden ?? false,
    translations: { operationType: typeName(type, context) },
  };
};

/**
 * Works in whole cents: splits of 3010 and 806 give 3816. An operation without splits gives 0.
 */
export const splitSum = ({ splits = [] }: Operation): Cents =>
  splits.reduce((sum, { amount }) => sum + amount, 0);

/**
 * The order of the spreads matters. The operation's own `details` replace any field of the same
 * name set before them, and offers replace both. In a split, `at` and `amount` are taken out
 * first, so that raw cents and timestamps don't reach the answer.
 */
const detailForm = (state: Operator['state'], operation: Operation, context: Context) => {
  const { sender, receiver } = operation;
  return {
    ...listForm(operation, context),
    userSenderUuid: sender.uuid ?? null,
    operationSenderMobilePhone: sender.mobilePhone ?? null,
    operationSenderEmail: sender.email ?? null,
    operationSenderAccountNumber: sender.accountNumber ?? null,
    operationSenderAddress: sender.address ?? null,
    operationReceiverEmail: receiver.email ?? null,
    operationReceiverAccountNumber: receiver.accountNumber ?? null,
    operationReceiverAddress: receiver.address ?? null,
    operationAmountOperationOriginal: toText(operation.amount),
    operationCurrencyOriginal: operation.currency,
    operationAmountFeeOriginal: toText(operation.fee),
    operationExchangeRate: null,
    operationAmountFinal: toText(operation.balanceAfter ?? 0),
    state_msg: null,
    sumAmountFromCategories: toText(splitSum(operation)),
    categories: (operation.splits ?? []).map(({ at, amount, ...split }) => ({
      ...split,
      amount: toText(amount),
      createdAt: timeText(at),
    })),
    ...operation.details,
    ...offersOf(state, operation, context),
  };
};

/**
 * `filter` makes a new array, so `reverse` leaves the stored order alone. The result is newest
 * first as long as operations are appended in order of time.
 */
export const operationsOf = ({ state }: Pick<Operator, 'state'>, account: Account) =>
  state.operations.filter(({ owner }) => owner === account.uuid).reverse();

/** One operation of the user's own. */
export function ownOperation(
  operator: Pick<Operator, 'state'>,
  account: Account,
  key: Partial<Pick<Operation, 'id' | 'uuid'>>,
): Operation {
  // Callers give one of the two keys. The one left out is undefined and so matches no operation
  // that has both an id and a uuid.
  const operation = operationsOf(operator, account).find(
    ({ id, uuid }) => id === key.id || uuid === key.uuid,
  );
  // Another user's operation gets the same refusal as one that doesn't exist.
  if (!operation) throw new Refusal(NOT_FOUND);
  return operation;
}

/** Its money never left, or has come back. */
export const isVoid = ({ status }: Operation) =>
  ['rejected', 'canceled', 'error', 'expired'].includes(status);

/**
 * The part of the history that counts as spending, with its place in the budget. An operation that was split
 * stands in several places, once in each; what is left of it, with the fee, stays at its own.
 */
export const spending = (operations: Operation[]) =>
  operations.flatMap((operation) => {
    if (isVoid(operation) || operation.currency !== 'PLN') return [];
    // The operation's own category wins over the default of its type. With neither, the remainder
    // has no place and is left out, though any splits still count.
    const [group, category] = operation.category ?? OPERATION_TYPES[operation.type]?.category ?? [];
    // A payment of 100.00 with a fee of 1.00 and a split of 30.00 leaves 71.00 in its own
    // category. A remainder of zero adds no part, so a fully split payment disappears from there.
    const rest = operation.amount + operation.fee - splitSum(operation);
    const parts = [
      ...(group && category && rest ? [{ group, category, amount: rest }] : []),
      ...(operation.splits ?? []),
    ];
    // Parts of one category are merged, so an operation stands at most once in each: splits of
    // 30.10 and 8.06 to Taxes give one place of 38.16. The places are fresh objects, so adding to
    // them doesn't alter the stored splits.
    const places: { operation: Operation; group: string; category: string; amount: Cents }[] = [];
    for (const part of parts) {
      const same = places.find((place) => place.group === part.group && place.category === part.category);
      if (same) same.amount += part.amount;
      else places.push({ operation, group: part.group, category: part.category, amount: part.amount });
    }
    return places;
  });

const text = z.string().nullish();

/**
 * Also the body of the PDF statement's request. Most fields may be missing or null, which
 * `isWanted` takes as no restriction.
 */
export const search = z.object({
  subject: z.enum(['all', 'any', 'person']).default('all'),
  dateFrom: text,
  dateTo: text,
  phrase: text,
  mobilePhone: text,
  /** Without it, days are Poland's. */
  time_zone: z.number().min(-1440).max(1440).optional(),
  hidden: z.boolean().nullish(),
  filterAmount: z.union([z.string(), z.number()]).nullish(),
  filterOperationType: text,
  filterOperationTypeInOut: z.enum(['', 'incoming', 'outgoing']).nullish(),
});

/**
 * The party the user dealt with: the sender of incoming money, the receiver otherwise. Searching
 * by person or phrase looks at this side, so users don't find lines by their own name.
 */
export const otherSide = ({ type, sender, receiver }: Operation) => (isIncoming(type) ? sender : receiver);

export function mentions(operation: Operation, phrase: string): boolean {
  const { name, business, mobilePhone } = otherSide(operation);
  // `join` writes missing fields as empty text, not as "undefined". Since the fields form one
  // string, a phrase may also run from the title into the name.
  const words = [operation.title, name, business, mobilePhone].join(' ').toLowerCase();
  return words.includes(phrase.trim().toLowerCase());
}

/**
 * Each condition can only rule a line out, and one that the body leaves empty is passed over.
 * `hidden` is not looked at here: the search handler checks it itself, and the statement leaves it
 * out.
 */
export const isWanted = (account: Account, operation: Operation, body: z.output<typeof search>) => {
  const { type, amount, at } = operation;
  const { subject, phrase, filterAmount, filterOperationType: filter } = body;
  const other = otherSide(operation);
  if (subject === 'any' && !/^outgoingTransfer(Any|WithOutApp)$/.test(type)) return false;
  if (subject === 'person') {
    // Both numbers go through `fullPhone` with the same account, so that different ways of typing
    // one number compare equal. A missing wanted number refuses the line, otherwise two unknown
    // numbers would count as the same person.
    const [wanted, known] = [body.mobilePhone, other.mobilePhone].map((typed) => fullPhone(typed, account));
    if (!wanted || wanted !== known) return false;
  }
  const zone = body.time_zone;
  // The offset is in minutes and is added before the UTC date is read: with 60, an operation at
  // 23:30 UTC belongs to the next day.
  const day = zone === undefined ? dayText(at) : new Date(at + zone * MINUTE).toISOString().slice(0, 10);
  // Days written like 2026-03-09 sort as text in calendar order, so plain comparison will do. Both
  // ends are included.
  if ((body.dateFrom && day < body.dateFrom) || (body.dateTo && day > body.dateTo)) return false;
  if (phrase && !mentions(operation, phrase)) return false;
  // Compared with the amount alone: a payment of 100.00 with a fee of 1.00 is found by 100, not by
  // 101.
  if (filterAmount && toCents(filterAmount) !== amount) return false;
  // A name outside the table is taken as an exact operation type. `Object.hasOwn` keeps inherited
  // names such as `constructor` from being looked up as patterns.
  if (filter && !(Object.hasOwn(FILTERS, filter) ? FILTERS[filter].test(type) : filter === type))
    return false;
  const direction = body.filterOperationTypeInOut;
  return !direction || isIncoming(type) === (direction === 'incoming');
};

/** What these lines have brought and cost, with their fees. */
export function totalsOf(lines: Operation[], currency: string): { income: Cents; expenses: Cents } {
  // Requests and void operations are skipped because no money stays moved by them. Currencies are
  // not converted: lines in another one are ignored, so callers ask once for each currency.
  const totals = { income: 0, expenses: 0 };
  for (const line of lines)
    if (line.currency === currency && !isRequest(line.type) && !isVoid(line))
      totals[isIncoming(line.type) ? 'income' : 'expenses'] += line.amount + line.fee;
  return totals;
}

/** The history of a user, and what they do with its lines. */
export function operations(operator: Operator) {
  const { state, service } = operator;
  const main = service('laravel-wallet');

  // The body decides about hidden lines when it says true or false. Null or nothing falls back to
  // the address, where only `hidden=1` asks for them.
  main.user('/wallet/user-operations/search', search, ({ account, body, query, context }) => {
    // Later pages don't say whether hidden lines are wanted, so their address does.
    const withHidden = body.hidden ?? query.hidden === '1';
    const found = operationsOf(operator, account).filter(
      (operation) => (withHidden || !operation.hidden) && isWanted(account, operation, body),
    );
    return {
      data: page({ query, context }, found, (operation) => listForm(operation, context), {
        hidden: withHidden ? '1' : '0',
      }),
    };
  });

  main.user('/wallet/user-operations/show', z.object({ uuid: z.string() }), ({ account, body, context }) => ({
    data: detailForm(operator.state, ownOperation(operator, account, body), context),
  }));

  const visibility = z.object({
    status: z.enum(['hide', 'show']),
    user_operation_ids: z.array(z.coerce.number()),
  });
  // `ownOperation` returns the stored object, so the flag set on it lasts. An id that isn't the
  // user's own is refused.
  main.user('/wallet/user-operations/visibility/update', visibility, ({ account, body }) => {
    for (const id of body.user_operation_ids)
      ownOperation(operator, account, { id }).hidden = body.status === 'hide';
    return { status: 'ok' };
  });

  const like = z.object({ user_operation_id: z.coerce.number(), content: z.string().max(8) });
  main.user('/wallet/user-operation-likes/store', like, ({ account, body }) => {
    const operation = ownOperation(operator, account, { id: body.user_operation_id });
    if (operation.like) throw new Refusal(NOT_FOUND);
    // Goes over all operations, not just the user's, because the lines that share a `pair` may
    // belong to different owners and each shows the like. As the like lands on the user's own line
    // too, a second attempt is refused above.
    for (const line of state.operations) if (line.pair === operation.pair) line.like = true;
    return { status: 'ok' };
  });

  const period = z.object({
    dateFrom: z.string(),
    dateTo: z.string(),
    currencies: z.array(z.string()).default(['PLN']),
  });
  /** Income and expenses of a period, one entry a currency. */
  service('wallet').user('/wallet/operations/evidence', period, ({ account, body }) => {
    // Both days are included, and days are those of `dayText`, with no time zone taken from the
    // request.
    const lines = operationsOf(operator, account).filter((line) => {
      const day = dayText(line.at);
      return day >= body.dateFrom && day <= body.dateTo;
    });
    // A requested currency with no lines still gets its entry, with zero sums, in the order asked
    // for.
    return body.currencies.map((currency) => {
      const { income, expenses } = totalsOf(lines, currency);
      return {
        income: { amount: toText(income), currency },
        expenses: { amount: toText(expenses), currency },
      };
    });
  });
}
