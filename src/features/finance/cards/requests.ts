/*
 * Makes the requests of the card screens and gives their answers in the form the screens need.
 * Simple reads go through `ask` and yield undefined on failure. Changes either return the kind of
 * outcome or go through `save` with a form, which is how `useSave` runs them. Activation alone
 * uses the `M_BANK` client; the others use the wallet.
 */
import { type Form, outcomeOf, type Refused } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { usePagedList } from '#/app/services/pagedList';
import { listIn } from '#/app/services/rows';
import { t } from '#/i18n';
import type { CardId, Code, PaymentCard } from './card';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

/** The answer's `data`; nothing after a failure. */
async function ask<Data>(path: string, body?: object): Promise<Data | undefined> {
  // Callers pass the path without its common beginning: 'card/pin/show' becomes
  // '/wallet/rozozedo/card/pin/show'.
  const answer = await wallet().read<{ data?: Data }>(`/wallet/rozozedo/${path}`, { body });
  // An empty string or a zero in `data` also comes out as undefined.
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

export async function loadCards(): Promise<PaymentCard[] | undefined> {
  // Doesn't use `ask`, because a failure and a user without cards must stay apart: the first gives
  // undefined, the second a list.
  const answer = await wallet().read<{ data?: PaymentCard[] }>('/wallet/rozozedo/card/index');
  return outcomeOf(answer).kind === 'done' ? listIn(answer?.data?.data ?? []) : undefined;
}

export const loadCode = (cardId: CardId, code: Code) => ask<string>(`card/${code}/show`, { cardId });

/**
 * Freezing and removing share one path, and only the reason tells them apart. 'LOST' is a standing
 * that can be unblocked, 'DESTROYED' counts as removed, so mixing them up would change what the
 * user can still undo.
 */
const CHANGES = {
  freeze: { path: 'block', reason: 'LOST' },
  remove: { path: 'block', reason: 'DESTROYED' },
  unfreeze: { path: 'unblock', reason: undefined },
};

export type CardChange = keyof typeof CHANGES;

export async function changeCard(cardId: CardId, change: CardChange) {
  const { path, reason } = CHANGES[change];
  const answer = await wallet().post(`/wallet/rozozedo/card/${path}`, {
    body: { cardId, reason },
    statusOnly: true,
  });
  // Just the kind is passed on; `useCards` chooses the notice by it.
  return outcomeOf(answer).kind;
}

/** The ePIN goes in the field `pin` too. */
export const changeCode = (form: Form, cardId: CardId, code: Code, pin: string) =>
  wallet().save(form, `/wallet/rozozedo/card/update-${code}`, {
    corrects: true,
    name: t(`new_${code}`),
    body: { cardId, pin },
    statusOnly: true,
  });

export const CARD_ORDER = '/wallet/rozozedo/card/store-with-plan';

/**
 * Status, a part of the server's text, and what the user reads instead. Status 400 occurs twice,
 * so the status alone can't decide.
 */
const ACTIVATION_REFUSALS = [
  [400, 'Card is already activated or locked', 'Karta jest już aktywna'],
  [400, 'User has only active cards', 'Brak karty do aktywacji'],
  [404, 'Card not exist', 'Błędny numer karty'],
] as const;

/**
 * The name carries only the last four digits: '9999000011110000' becomes '•••• 0000'.
 */
export const activateCard = (form: Form, number: string) =>
  DataSource.use(APINames.M_BANK).save(form, '/cards/activate', {
    name: `•••• ${number.slice(-4)}`,
    body: { card_number: number },
    statusOnly: true,
  });

export function whyNotActivated({ status, body }: Refused): string {
  // A missing `error` becomes the text 'undefined', which matches no entry and ends in the general
  // message.
  const reason = String(body.error);
  const known = ACTIVATION_REFUSALS.find(([code, text]) => code === status && reason.includes(text));
  return known?.[2] ?? t('something_was_wrong');
}

export interface CardTransaction {
  id: number | string;
  title: string;
  status: string;
  type: string;
  amount_operation: string | number;
  currency: string;
  /** The date, a blank, the time. */
  transaction_created_at: string;
  merchant_icon_url?: string | null;
}

export interface CardTransactionDetails extends CardTransaction {
  uuid: string;
  amount_fee?: string | number | null;
  /** Of a purchase in another currency. */
  amount_operation_original?: string | number | null;
  currency_original?: string | null;
  amount_fee_original?: string | number | null;
  exchange_rate?: string | number | null;
  state_msg?: string | null;
}

/**
 * The pager and the list on screen share this key, so they agree on which rows are the same.
 */
export const transactionKey = ({ id }: CardTransaction) => id;

export const useTransactions = (cardId: CardId) =>
  usePagedList<CardTransaction>({
    client: wallet(),
    path: '/wallet/rozozedo/transaction/index',
    body: { cardId },
    rowKey: transactionKey,
  });

export const loadTransaction = (transactionId: CardTransaction['id']) =>
  ask<CardTransactionDetails>('transaction/show', { transactionId });
