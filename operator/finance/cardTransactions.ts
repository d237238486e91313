/*
 * Answers two requests about card operations: a list, chosen by card or by title, and the details
 * of one. Both start from the account's operations narrowed by isByCard, so an id of some other
 * kind of operation is not found. A card holds only the ids of its operations; their contents are
 * looked up here each time.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { operationsOf } from '../home/operations';
import { timeText } from '../shared/clock';
import { NOT_FOUND, type Operator, Refusal } from '../shared/http';
import { toText } from '../shared/ledger';
import { page } from '../shared/paging';
import { type Motif, pictureUrl } from '../shared/pictures';
import type { Account, Operation } from '../shared/state';
import { cardId, isByCard, ownCard } from './cards';

/** The merchants who have given the issuer a picture. */
const MERCHANTS: Record<string, Motif> = {
  'Sklep Pod Lipą': 'mdiBasket',
  'Piekarnia Kłos': 'mdiBaguette',
  'Kawiarnia Ziarenko': 'mdiCoffee',
  'Stacja Paliw Dębowa': 'mdiGasStation',
  'Apteka Rumianek': 'mdiPill',
};

/**
 * A receiver without a business name, or with one that is not in the table, gives an empty text
 * instead of an address.
 */
function merchantPicture(context: Context, { receiver: { business = '' } }: Operation): string {
  const motif = MERCHANTS[business];
  return motif ? pictureUrl(context, { motif, seed: business, shape: 'logo' }) : '';
}

const commonForm = ({ id, title, type, status, amount, currency, at }: Operation) => ({
  id,
  title,
  type,
  status,
  amount_operation: toText(amount),
  currency,
  transaction_created_at: timeText(at),
});

/**
 * Adds to the list's fields the fee and the amounts in the original currency, which are null where
 * the operation has no such details.
 */
function detailForm(operation: Operation) {
  const { uuid, fee, details = {} } = operation;
  return {
    ...commonForm(operation),
    uuid,
    amount_fee: toText(fee),
    amount_operation_original: details.operationAmountOperationOriginal ?? null,
    currency_original: details.operationCurrencyOriginal ?? null,
    amount_fee_original: details.operationAmountFeeOriginal ?? null,
    exchange_rate: details.operationExchangeRate ?? null,
    state_msg: '',
  };
}

/** What was paid by card, and what came back to it. */
export function cardTransactions(operator: Operator) {
  const wallet = operator.service('laravel-wallet');
  const transactionsOf = (account: Account) => operationsOf(operator, account).filter(isByCard);

  wallet.user(
    '/wallet/rozozedo/transaction/index',
    z.union([z.object({ cardId }), z.object({ title: z.string() })]),
    ({ account, body, ...request }) => {
      // ownCard refuses a card that is not the user's before anything is listed. If a body has
      // both fields, the first schema fits and drops the title, so the card decides. With a title
      // alone the set stays empty and is not consulted.
      const ofCard = new Set(
        'cardId' in body ? ownCard(operator.state, account, body.cardId).transactions : [],
      );
      // The title has to be equal in full, including its case.
      const found = transactionsOf(account).filter(({ id, title }) =>
        'title' in body ? title === body.title : ofCard.has(id),
      );
      const listForm = (line: Operation) => ({
        ...commonForm(line),
        merchant_icon_url: merchantPicture(request.context, line),
      });
      return { data: page(request, found, listForm) };
    },
  );

  wallet.user(
    '/wallet/rozozedo/transaction/show',
    z.object({ transactionId: z.coerce.number() }),
    ({ account, body }) => {
      const found = transactionsOf(account).find(({ id }) => id === body.transactionId);
      if (!found) throw new Refusal(NOT_FOUND);
      return { data: detailForm(found) };
    },
  );
}
