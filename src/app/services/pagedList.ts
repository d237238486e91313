import {
  type InfiniteData,
  keepPreviousData,
  notifyManager,
  QueryClient,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { currentLocale } from '#/i18n';
import type { DataClient, Query } from './dataSource';
import { onSessionEnd } from './endSession';
import { byAddress, type Paging, type Place, type ServedPage } from './paging';
import { session } from './session';
import { useNews } from './useNews';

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
}

interface Change<Row> {
  number: number;
  update: (row: Row) => Row | undefined;
}

/** So many pages are asked for once more whenever the user returns to them; of a longer list it would be too much. */
const FEW = 5;

/** Of all lists together. */
let latestChange = 0;

const FIRST: Place = { number: 1 };

class NoPage extends Error {
  constructor(readonly status?: number) {
    super('No page came');
  }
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
  /**
   * The user unless said: then it is loaded anew after each change of theirs. What others change too, the operator's
   * people or the passing of time, also is at each return to it, and a catalogue only in another language.
   */
  changedBy?: 'nobody' | 'user' | 'others';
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
  changedBy = 'user',
  keepsRows = false,
  read = paging.read ?? ((answer) => answer.data),
  firstPage,
}: PagedListOptions<Row>) {
  const search = JSON.stringify([body, parameters, firstPage?.data.map(rowKey)]);
  const key = useMemo(() => [service.name, path, search, session.number], [service, path, search]);

  const [changes, setChanges] = useState<Change<Row>[]>([]);

  const query = useInfiniteQuery<Page<Row>, NoPage, InfiniteData<Page<Row>, Place>, typeof key, Place>(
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
        const page = response?.status === 200 ? read(response.data) : undefined;
        if (!page || !Array.isArray(page.data)) throw new NoPage(response?.status);
        return { rows: page.data, next: paging.next(page, place), asOf };
      },
    },
    client,
  );

  const rows = useMemo(() => {
    const known = new Map<string | number, Row>();
    for (const page of query.data?.pages ?? []) {
      const later = changes.filter(({ number }) => number > page.asOf);
      for (const sent of page.rows) {
        const row = later.reduce<Row | undefined>((now, { update }) => now && update(now), sent);
        if (row && !known.has(rowKey(row))) known.set(rowKey(row), row);
      }
    }
    return [...known.values()];
    // A new function for the key of a row is no other list.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [query.data, changes]);

  const { hasNextPage, isFetching, isFetchingNextPage, isFetched, refetch, fetchNextPage } = query;
  /** The end came in sight while the list was loaded anew, which it won't tell again. */
  const isMoreWanted = useRef(false);
  const reload = () => {
    // Asked for anew, the pages that are there come without the one that was under way.
    isMoreWanted.current ||= isFetchingNextPage;
    void refetch();
  };
  /** Something was changed while the first page was under way, which may not know of it. */
  const isOutdated = useRef(false);
  const language = useRef(currentLocale());
  useNews(
    () => {
      const isTranslated = language.current !== currentLocale();
      language.current = currentLocale();
      if (!enabled || (changedBy === 'nobody' && !isTranslated)) return;
      if (isFetching && !isFetched) isOutdated.current = true;
      else reload();
    },
    changedBy === 'others' && !(query.data && query.data.pages.length > FEW),
  );

  useEffect(() => {
    if (isFetching) return;
    if (isOutdated.current) {
      isOutdated.current = false;
      void refetch();
    } else if (isMoreWanted.current) {
      isMoreWanted.current = false;
      if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
    }
  }, [isFetching, hasNextPage, refetch, fetchNextPage]);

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
    isMoreFailed: query.isFetchNextPageError,
    reload,
    /** Loads the first page anew and forgets the others, where `reload` asks for each of them again. */
    restart: () => {
      client.setQueryData<InfiniteData<Page<Row>, Place>>(
        key,
        (data) => data && { pages: data.pages.slice(0, 1), pageParams: [FIRST] },
      );
      reload();
    },
    loadMore: () => {
      if (isFetching) isMoreWanted.current ||= !isFetchingNextPage;
      // Asked for again before the next drawing, the page under way is not asked for anew.
      else if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
    },
    /** Changes shown rows in place, after an action on one of them; nothing in place of a row takes it out. */
    change,
  };
}
