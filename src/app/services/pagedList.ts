import {
  type InfiniteData,
  keepPreviousData,
  notifyManager,
  QueryClient,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { outcomeOf } from './changes';
import type { DataClient, Query } from './dataSource';
import { onSessionEnd } from './endSession';
import { byAddress, type Paging, type Place, type ServedPage } from './paging';
import { listIn } from './rows';
import { session } from './session';
import { type ChangedBy, useNews } from './useNews';

export { byNumber, byOffset } from './paging';

// Rows are drawn when they come, not a timer later.
notifyManager.setScheduler((tell) => void Promise.resolve().then(tell));

const client = new QueryClient({
  defaultOptions: { queries: { retry: false, refetchOnWindowFocus: false, refetchOnReconnect: false } },
});
export const forgetLists = () => client.clear();
onSessionEnd(forgetLists);

interface Page<Row> {
  rows: Row[];
  next?: Place;
  /** The latest change when it was asked for. It can't know of later ones. */
  asOf: number;
  /** The pages between this one and `next` aren't asked for anew. Their rows are here, among all that were shown. */
  gap?: Row[];
}

type Pages<Row> = InfiniteData<Page<Row>, Place>;

interface Change<Row> {
  number: number;
  update: (row: Row) => Row | undefined;
}

/** So many pages are asked for anew when something has changed, and the last one: more would be too much. */
const FEW = 5;

/** Of all lists together. */
let latestChange = 0;

const FIRST: Place = { number: 1 };

class NoPage extends Error {
  constructor(readonly status?: number) {
    super('No page came');
  }
}

/** Of a long list the first pages and the last one; what was shown between them stays. */
function withGap<Row>({ pages, pageParams }: Pages<Row>, shown: Row[]): Pages<Row> | undefined {
  if (pages.length <= FEW) return undefined;
  const last = pageParams[pages.length - 1];
  return {
    pages: [
      ...pages.slice(0, FEW - 1),
      { ...pages[FEW - 1], gap: shown, next: last },
      pages[pages.length - 1],
    ],
    pageParams: [...pageParams.slice(0, FEW), last],
  };
}

const firstOf = <Row>({ pages }: Pages<Row>): Pages<Row> | undefined =>
  pages.length > 1 ? { pages: pages.slice(0, 1), pageParams: [FIRST] } : undefined;

/** What was shown between two rows, also what has moved there from the pages of these two. */
function between<Row>(
  first: Row | undefined,
  shown: Row[],
  last: Row | undefined,
  rowKey: (row: Row) => string | number,
): Row[] {
  const placeOf = (row?: Row) => (row ? shown.findIndex((one) => rowKey(one) === rowKey(row)) : -1);
  const end = placeOf(last);
  return shown.slice(placeOf(first) + 1, end < 0 ? undefined : end);
}

export interface PagedListOptions<Row> {
  client: DataClient;
  path: string;
  /** "read" unless said. */
  method?: 'get' | 'read';
  /** By the address that each page names, unless said: `byNumber(...)`, `byOffset`. */
  paging?: Paging;
  /** What is searched for. Another body or query is another search; only the latest one shows. */
  body?: object;
  query?: Query;
  /** Sent with the pages after the first, when they take something else. */
  nextBody?: object;
  rowKey: (row: Row) => string | number;
  enabled?: boolean;
  /** The user unless said; a catalogue by nobody. */
  changedBy?: ChangedBy;
  /** Shows the rows of the search before until those of the new one are there. */
  keepsRows?: boolean;
  /** Where the page stands in the answer; `body.data` unless said. */
  read?: (body: any) => ServedPage<Row>;
  /** The first page, where it came with another answer, such as a shelf in a list of shelves. */
  firstPage?: ServedPage<Row>;
}

/**
 * A list that loads page by page: the latest search wins, one page at a time, no row twice. It starts
 * afresh each time it is opened.
 */
export function usePagedList<Row>({
  client: service,
  path,
  method = 'read',
  paging = byAddress,
  body,
  query: parameters,
  nextBody = body,
  rowKey,
  enabled = true,
  changedBy,
  keepsRows = false,
  read = paging.read ?? ((answer) => answer.data),
  firstPage,
}: PagedListOptions<Row>) {
  const search = JSON.stringify([body, parameters, firstPage?.data.map(rowKey)]);
  const key = useMemo(() => [service.name, path, search, session.number], [service, path, search]);

  const [changes, setChanges] = useState<Change<Row>[]>([]);

  const query = useInfiniteQuery<Page<Row>, NoPage, Pages<Row>, typeof key, Place>(
    {
      queryKey: key,
      enabled,
      gcTime: 0,
      placeholderData: keepsRows ? keepPreviousData : undefined,
      ...(firstPage && {
        staleTime: Number.POSITIVE_INFINITY,
        initialData: () => ({
          pages: [{ rows: firstPage.data, next: paging.next(firstPage, FIRST), asOf: latestChange }],
          pageParams: [FIRST],
        }),
      }),
      initialPageParam: FIRST,
      getNextPageParam: (page) => page.next,
      queryFn: async ({ pageParam: place, signal }) => {
        const asOf = latestChange;
        const list = { path, query: parameters, body: place.number === 1 ? body : nextBody };
        const { path: pagePath, ...options } = paging.ask(list, place);
        const response = await service[method](pagePath, options);
        // Who has closed the list, or loads it anew, needs none of the pages that would follow.
        if (signal.aborted) throw new NoPage();
        const page = outcomeOf(response).kind === 'done' ? read(response?.data) : undefined;
        // A page without rows may leave out its list.
        const rows = page && listIn(page.data ?? []);
        if (!rows) throw new NoPage(response?.status);
        const next = paging.next({ ...page, data: rows }, place);
        const known = client.getQueryData<Pages<Row>>(key)?.pages[place.number - 1];
        const gap = next && known?.gap;
        return { rows, next: gap ? known.next : next, asOf, gap };
      },
    },
    client,
  );

  const rows = useMemo(() => {
    const known = new Map<string | number, Row>();
    const pages = query.data?.pages ?? [];
    for (const [at, page] of pages.entries()) {
      const later = changes.filter(({ number }) => number > page.asOf);
      const kept = page.gap ? between(page.rows.at(-1), page.gap, pages[at + 1]?.rows[0], rowKey) : [];
      for (const sent of [...page.rows, ...kept]) {
        const row = later.reduce<Row | undefined>((now, { update }) => now && update(now), sent);
        if (row && !known.has(rowKey(row))) known.set(rowKey(row), row);
      }
    }
    return [...known.values()];
    // A new function for the key of a row is no other list.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [query.data, changes]);

  const { hasNextPage, isFetching, isFetchingNextPage, isFetchNextPageError, fetchNextPage } = query;
  /** The end came in sight while the list was loaded anew, which it won't tell again. */
  const isMoreWanted = useRef(false);
  /** Asks anew for the pages that `shorten` leaves, and tells whether they have come. A closed list asks nothing. */
  const ask = (
    cancelRefetch: boolean,
    shorten: (pages: Pages<Row>) => Pages<Row> | undefined = () => undefined,
  ): Promise<boolean> => {
    // They come without the next one that was under way.
    isMoreWanted.current ||= isFetchingNextPage || isFetchNextPageError;
    client.setQueryData<Pages<Row>>(key, (data) => data && shorten(data));
    return client
      .refetchQueries({ queryKey: key, type: 'active' }, { cancelRefetch, throwOnError: true })
      .then(
        () => true,
        () => false,
      );
  };
  const expire = useNews(
    async () => {
      // The first page may not know of what was changed while it was under way.
      if (isFetching && !query.isFetched) await ask(false);
      return ask(true, (data) => withGap(data, rows));
    },
    changedBy,
    query.isError,
  );

  useEffect(() => {
    if (isFetching || !isMoreWanted.current) return;
    isMoreWanted.current = false;
    if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
  }, [isFetching, hasNextPage, fetchNextPage]);

  const change = useCallback((update: Change<Row>['update']) => {
    const number = ++latestChange;
    setChanges((all) => [...all, { number, update }]);
  }, []);

  return {
    rows,
    /** The first page is on its way. */
    isLoading: query.isPending && query.isFetching,
    isReloading: query.isRefetching && !query.isFetchingNextPage,
    isLoadingMore: query.isFetchingNextPage,
    /** Changes with the search, where rows are kept and so the list is never empty in between. */
    searchKey: keepsRows ? path + search : undefined,
    hasMore: hasNextPage,
    isFailed: query.isError,
    /** The status with which the service has answered instead of a page. */
    failedStatus: query.error?.status,
    /** What failed was a page after the first: `loadMore` asks for it again. */
    isMoreFailed: isFetchNextPageError,
    /** When the latest page has come. */
    updatedAt: query.dataUpdatedAt,
    /** By hand: the first page comes anew, and the others when the user gets to them. */
    reload: () => void ask(isFetchingNextPage, firstOf),
    /** Something has happened that it doesn't know of. */
    expire,
    loadMore: () => {
      // Nobody is at the end of rows that aren't there yet.
      if (isFetching) isMoreWanted.current ||= !isFetchingNextPage && !query.isPending;
      // Asked for again before the next drawing, the page under way is not asked for anew.
      else if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
    },
    /** Changes shown rows in place, after an action on one of them; nothing in place of a row takes it out. */
    change,
  };
}
