import { type Form, outcomeOf, type Refused } from '#/app/services/changes';
import { APINames, DataSource, MULTIPART, type Query } from '#/app/services/dataSource';
import { type Money, moneyNumber, moneyText } from '#/app/services/money';
import { refusalText, showFailure, toastText } from '#/app/services/notices';
import { byNumber, usePagedList } from '#/app/services/pagedList';
import type { PickedFile } from '#/app/services/pickFiles';
import { type REQUEST_STATUSES, STATUSES, type TYPES } from './constants';

type Id = number | string;
export type MoneyboxType = (typeof TYPES)[keyof typeof TYPES];

export interface MoneyboxOperation {
  id: Id;
  sender_name?: string | null;
  amount_operation: string;
  currency: string;
  /** Anything, once the organizer has thanked for it. */
  moneybox_like?: unknown;
}

export interface MoneyboxMessage {
  id: Id;
  /** "Admin", or anything else for the organizer. */
  class?: string;
  system_info?: unknown;
  created_at: string;
  message: string;
}

export interface MoneyboxWithdrawalRequest {
  id: Id;
  created_at: string;
  status: (typeof REQUEST_STATUSES)[keyof typeof REQUEST_STATUSES];
  amount: string;
  currency: string;
}

/** Amounts are texts such as "150.00". A row of a list may lack what the list doesn't show. */
export interface Moneybox {
  id: Id;
  type: MoneyboxType;
  status: (typeof STATUSES)[keyof typeof STATUSES];
  title: string;
  description?: string | null;
  icon?: string | null;
  image_path?: string | null;
  expiry_date?: string | null;
  /** The payment that the organizer suggests. */
  amount_to_load_up?: string | null;
  /** The target. */
  amount_to_obtained?: string | null;
  current_amount: string;
  /** What is collected and not withdrawn yet. */
  amount_to_withdrawal?: string | null;
  attachments?: { file_name: string }[] | null;
  operations?: MoneyboxOperation[] | null;
  organizer?: { private_user?: { first_name?: string | null; last_name?: string | null } | null } | null;
  /** Whether the user is its organizer. */
  owner?: boolean;
  payment_link?: string;
  conversation?: MoneyboxMessage[] | null;
  requests?: MoneyboxWithdrawalRequest[] | null;
}

const client = () => DataSource.use(APINames.MONEYBOX);
const WALLET = '/v2/wallet/moneyboxes';
const pathOf = (id: Id, action = '') => `${WALLET}/${encodeURIComponent(id)}${action}`;

export const idOf = ({ id }: { id: Id }) => id;

export async function fetchMoneybox(id: Id): Promise<Moneybox | undefined> {
  const answer = await client().get<{ data?: Moneybox }>(pathOf(id));
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

/** A refusal counts as an empty conversation; nothing means that no answer could be read. */
export async function fetchConversation(id: Id): Promise<MoneyboxMessage[] | undefined> {
  const answer = await client().get<{ data?: Moneybox }>(pathOf(id));
  if (answer?.status === 400) return [];
  return answer?.status === 200 ? (answer.data?.data?.conversation ?? []) : undefined;
}

const { ACTIVE, VERIFICATION, USER_EDIT, INACTIVE, REJECTED } = STATUSES;

/** Each query is in the order that the service is used to; `page` holds the place of the page's number. */
const LISTS = {
  mine: (q) => [
    `${WALLET}/auth-user`,
    { sortBy: 'status', 'status[]': [ACTIVE, VERIFICATION, USER_EDIT], q },
  ],
  public: (q) => ['/v2/moneyboxes', { sortBy: 'status', status: ACTIVE, q }],
  history: (q) => [`${WALLET}/auth-user`, { q, page: 1, 'status[]': [INACTIVE, REJECTED] }],
} satisfies Record<string, (phrase: string) => [path: string, query: Query]>;

export type ListName = keyof typeof LISTS;

const PAGED = { method: 'get', paging: byNumber('query'), rowKey: idOf, keepsRows: true } as const;

export function useMoneyboxes(name: ListName, phrase: string) {
  const [path, query] = LISTS[name](phrase);
  return usePagedList<Moneybox>({ ...PAGED, client: client(), path, query, changedBy: 'others' });
}

export const usePayments = (id: Id) =>
  usePagedList<MoneyboxOperation>({
    ...PAGED,
    client: client(),
    path: pathOf(id, '/operations'),
    query: { per_page: 10 },
  });

export const PAYMENT_PATH = '/wallet/user-operations/send-transfer-to-moneybox-with-app';

/** The staff was quicker than the correction. */
const ACCEPTED = 1096;

const PRESSED = { fromPress: true, statusOnly: true };

export const finishMoneybox = async (id: Id): Promise<boolean> =>
  (await client().post(pathOf(id, '/finish'), PRESSED))?.status === 200;

export async function thankFor(paymentId: Id) {
  const body = { user_operation_id: paymentId, content: '👍' };
  return outcomeOf(await client().post('/wallet/likes/store', { body, statusOnly: true })).kind;
}

export const answerAdministrator = (form: Form, id: Id, message: string) =>
  client().save(form, pathOf(id, '/answer-on-rejection'), {
    name: message,
    body: { message },
    statusOnly: true,
  });

export const requestWithdrawal = (form: Form, id: Id, amount: Money | null) =>
  client().save(form, pathOf(id, '/withdrawal-money-request'), {
    name: `${moneyText(amount)} PLN`,
    body: { amount: moneyNumber(amount) },
    statusOnly: true,
  });

export interface MoneyboxBody {
  type: MoneyboxType;
  title: string;
  description: string;
  /** The last day: "2026-03-09". */
  expiry_date: string;
  amount_to_obtained?: string;
  amount_to_load_up?: string;
  icon?: string;
  image?: PickedFile;
  'attachments[]': PickedFile[];
  /** The names of the documents that an edited moneybox keeps. */
  'kept_attachments[]': string[];
}

/** Makes it, or corrects the one with this id. It comes back as it is then. */
export const saveMoneybox = (
  form: Form,
  id: Id | undefined,
  body: MoneyboxBody,
  onProgress: (share: number) => void,
) =>
  client().save<{ data: Moneybox }>(form, id === undefined ? WALLET : pathOf(id, '/update'), {
    corrects: id !== undefined,
    name: body.title,
    body,
    headers: MULTIPART,
    onProgress,
  });

export const sayWhyNotSaved = ({ status, code }: Refused) =>
  code === ACCEPTED
    ? toastText('fundraising__request_status__accepted', 'long')
    : showFailure(refusalText(status));
