/*
 * Sends the calls that show, accept, reject, cancel and split an operation. Those on the operation
 * itself go through one data source, those on its categories through the other. The loads turn a
 * failed answer into nothing or an empty list, while the steps that change something hand the
 * answer back for the caller to judge.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { moneyText, readMoney } from '#/app/services/money';
import type { UserOperationDetails } from '../operations/userOperation';

const main = () => DataSource.use(APINames.LARAVEL_WALLET);
const wallet = () => DataSource.use(APINames.WALLET);

/**
 * Shared by reject, cancel, add and remove; acceptRequest sends its body alone.
 */
const pressed = (body: object) => ({ body, fromPress: true, statusOnly: true });

export async function loadOperation(uuid: string): Promise<UserOperationDetails | undefined> {
  const answer = await main().read<{ data?: UserOperationDetails }>('/wallet/user-operations/show', {
    body: { uuid },
  });
  // Status 200 without data gives undefined too, which useOperation treats like a failed load.
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

/**
 * The answer goes back whole, because useOperation reads the outcome from it and checks its data
 * for a lack of funds.
 */
export const acceptRequest = (uuid: string) =>
  main().post<{ lackOfFunds?: unknown }>('/wallet/user-operations/accept-transfer-request-to-user-with-app', {
    body: { uuid },
  });

/** Also takes back a request of the user's own. */
export const rejectRequest = (uuid: string) =>
  main().post('/wallet/user-operations/reject-transfer-request-to-user-with-app', pressed({ uuid }));

export const cancelOperation = (uuid: string, onRefused: () => void) =>
  main().post<{ status?: string }>('/wallet/user-operations/cancel', pressed({ uuid }), {
    onStatus400: onRefused,
  });

/** A part of an amount, and the category that it goes to. */
export interface NewPosition {
  group: string;
  category: string;
  /** As typed. */
  amount: string;
}

/**
 * The typed amount is read and written out again, so the server gets it in the form of moneyText
 * and not as typed.
 */
export const addPosition = (operationUuid: string, { group, category, amount }: NewPosition) =>
  wallet().post(
    '/wallet/operation/category/add',
    pressed({
      operationUuid,
      groupName: group,
      categoryName: category,
      amount: moneyText(readMoney(amount)),
    }),
  );

/**
 * Takes the uuid of the position, not that of the operation it belongs to.
 */
export const removePosition = (uuid: string) =>
  wallet().post('/wallet/operation/category/remove', pressed({ uuid }));

export interface CardTransaction {
  id: number;
  title: string;
  type: string;
  status?: string;
  amount_operation: string | number;
  currency?: string;
  transaction_created_at: string;
}

/** The latest card transactions with this title; none when they can't be loaded. */
export async function loadCardTransactions(title: string): Promise<CardTransaction[]> {
  const answer = await main().read<{ data?: { data?: CardTransaction[] } }>(
    '/wallet/rozozedo/transaction/index',
    { body: { title } },
  );
  return (answer?.status === 200 && answer.data?.data?.data) || [];
}
