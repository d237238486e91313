import { outcomeOf } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { usePagedList } from '#/app/services/pagedList';
import { listIn } from '#/app/services/rows';
import type { CardId, Code, PaymentCard } from './card';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

/** The answer's `data`; nothing after a failure. */
async function ask<Data>(path: string, body?: object): Promise<Data | undefined> {
  const answer = await wallet().read<{ data?: Data }>(`/wallet/rozozedo/${path}`, { body });
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

export const loadCards = async () => listIn(await ask<PaymentCard[]>('card/index'));

export const loadCode = (cardId: CardId, code: Code) => ask<string>(`card/${code}/show`, { cardId });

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
  return outcomeOf(answer).kind;
}

/** The ePIN goes in the field `pin` too. */
export const changeCode = (cardId: CardId, code: Code, pin: string, onRefused: () => void) =>
  wallet().post(
    `/wallet/rozozedo/card/update-${code}`,
    { body: { cardId, pin }, statusOnly: true, fromPress: true },
    { onStatus400: onRefused },
  );

export const CARD_ORDER = '/wallet/rozozedo/card/store-with-plan';

const ACTIVATION_REFUSALS = [
  [400, 'Card is already activated or locked', 'Karta jest już aktywna'],
  [400, 'User has only active cards', 'Brak karty do aktywacji'],
  [404, 'Card not exist', 'Błędny numer karty'],
] as const;

/** A refusal has a warning where the bank has given a reason that we know. */
export async function activateCard(number: string) {
  const answer = await DataSource.use(APINames.M_BANK).post<{ error?: unknown } | undefined>(
    '/cards/activate',
    {
      body: { card_number: number },
      statusOnly: true,
    },
  );
  const outcome = outcomeOf(answer);
  const reason = String(answer?.data?.error);
  const known = ACTIVATION_REFUSALS.find(
    ([status, text]) => status === answer?.status && reason.includes(text),
  );
  return { outcome: outcome.kind, warning: known?.[2] };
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
