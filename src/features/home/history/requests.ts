/*
 * Holds the history's requests and the shapes of their answers. Lists go through `usePagedList`,
 * each with a key for its rows, while the totals and the PDF are single reads that give undefined
 * unless the status is 200. The totals have a client of their own; the rest share `main`. A
 * period's last day goes through `searchedUntil` here for the found operations and the totals, but
 * the two category lists expect it done by their caller.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { searchedUntil, timeZone } from '#/app/services/dates';
import { toastText } from '#/app/services/notices';
import { usePagedList } from '#/app/services/pagedList';
import { readOperation, readOperations } from '../operations/requests';
import type { UserOperation } from '../operations/userOperation';
import type { Period, Search } from './search';

/**
 * Looks the client up at each use, not once when the module loads.
 */
const main = () => DataSource.use(APINames.LARAVEL_WALLET);

/**
 * Turns the app's names for the filters into the service's. An amount that is still being typed,
 * such as "12.", is sent as "12"; "12.5" stays as it is.
 */
const searchBody = ({ dateFrom, dateTo, phrase, ...filters }: Search) => ({
  dateFrom,
  dateTo,
  phrase,
  subject: 'all',
  // A point without decimals is no amount to the service.
  filterAmount: filters.operationAmount.replace(/\.$/, ''),
  filterOperationType: filters.operationType,
  filterOperationTypeInOut: filters.operationCategory,
  time_zone: timeZone(),
});

export const operationKey = ({ operationUuid }: UserOperation) => operationUuid;

export function useFoundOperations(search: Search, hidden: boolean) {
  // `dateTo` has to come after the spread, or the plain day from `searchBody` would win.
  const nextBody = { ...searchBody(search), dateTo: searchedUntil(search.dateTo) };
  return usePagedList<UserOperation>({
    client: main(),
    path: '/wallet/user-operations/search?',
    // The addresses of later pages carry `hidden`.
    body: { ...nextBody, hidden },
    nextBody,
    changedBy: 'others',
    read: readOperations,
    rowKey: operationKey,
  });
}

export interface Total {
  amount?: string | number | null;
  currency?: string | null;
}

export interface Totals {
  income?: Total | null;
  expenses?: Total | null;
}

/** Those of the first currency; nothing when they can't be loaded. */
export async function loadTotals({ dateFrom, dateTo }: Period): Promise<Totals | undefined> {
  // The answer has one entry for each currency, in a list; the first is taken.
  const answer = await DataSource.use(APINames.WALLET).read<Totals[]>('/wallet/operations/evidence', {
    body: { dateFrom, dateTo: searchedUntil(dateTo), currencies: ['PLN', 'EUR'] },
  });
  return answer?.status === 200 ? answer.data?.[0] : undefined;
}

/** Has a PDF made of what the search finds, and tells its address. A failure is shown to the user. */
export async function orderDocument(search: Search): Promise<string | undefined> {
  // The outer `data` is the body of the answer, the inner one the service's own wrapping, hence
  // `data.data.url`.
  const answer = await main().read<{ data?: { url?: string } }>(
    '/wallet/user-operations/get-url-pdf-operations-history',
    { body: searchBody(search), fromPress: true },
    { onStatus400: () => toastText('the_service_is_temporarily_unavailable') },
  );
  return answer?.status === 200 ? answer.data?.data?.url : undefined;
}

/** What was spent in one category. The names are the server's. */
export interface CategorySummary {
  category: string;
  group: string;
  sum_amount: string | number;
  count_operations: number;
}

/**
 * Both names are needed: the same category in two groups would otherwise give two rows one key.
 */
export const summaryKey = ({ group, category }: CategorySummary) => `${group}/${category}`;

/**
 * `dateTo` is sent as it comes, so the caller applies `searchedUntil` first.
 */
export const useCategorySummaries = ({ dateFrom, dateTo }: Period, phrase: string) =>
  usePagedList<CategorySummary>({
    client: main(),
    path: '/wallet/operation-categories/index',
    body: { date_from: dateFrom, date_to: dateTo, search: phrase },
    changedBy: 'others',
    keepsRows: true,
    rowKey: summaryKey,
  });

/** The budget knows no groups. */
export interface CategoryInPeriod extends Period {
  category: string;
  group?: string;
}

/**
 * `uuid` belongs to the entry and is what its row is keyed by, not the `operationUuid` of the
 * operation inside.
 */
export interface CategoryEntry {
  uuid: string;
  user_operation: UserOperation;
}

export const entryKey = ({ uuid }: CategoryEntry) => uuid;

export const useCategoryEntries = ({ category, group, dateFrom, dateTo }: CategoryInPeriod) =>
  usePagedList<CategoryEntry>({
    client: main(),
    path: '/wallet/operation-categories/operations/index',
    body: { category, group, date_from: dateFrom, date_to: dateTo },
    // An entry without its operation becomes an empty array, which `flatMap` drops: three entries
    // with one gone give two rows. The other fields of the page are kept, and a missing page is
    // passed on as it is.
    read: ({ data: page }) =>
      page && {
        ...page,
        // An operation may be gone.
        data: page.data?.flatMap((entry: CategoryEntry) =>
          entry.user_operation ? { ...entry, user_operation: readOperation(entry.user_operation) } : [],
        ),
      },
    rowKey: entryKey,
  });
