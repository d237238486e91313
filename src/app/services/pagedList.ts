import { type InfiniteData, keepPreviousData, QueryClient, useInfiniteQuery } from '@tanstack/react-query';
import { useCallback, useMemo, useState } from 'react';
import { type DataClient, pathOfPage } from './dataSource';
import { onSessionEnd } from './endSession';
import { session } from './session';

const client = new QueryClient({
  defaultOptions: { queries: { retry: false, refetchOnWindowFocus: false, refetchOnReconnect: false } },
});
onSessionEnd(() => client.clear());

interface Page<Row> {
  rows: Row[];
  next?: string;
  /** The latest change when it was asked for. It can't know of later ones. */
  asOf: number;
}

interface Change<Row> {
  number: number;
  update: (row: Row) => Row | undefined;
}

/** Of all lists together. */
let latestChange = 0;

export interface PagedListOptions<Row> {
  client: DataClient;
  path: string;
  /** What is searched for. Another body is another search; only the latest one shows. */
  body?: object;
  /** Sent with the pages after the first, when they take something else. */
  nextBody?: object;
  rowKey: (row: Row) => string | number;
  enabled?: boolean;
  /** Shows the rows of the search before until those of the new one are there. */
  keepsRows?: boolean;
  /** Where the rows stand in the answer; `body.data` {data, next_page_url} unless said. */
  read?: (body: any) => { data: Row[]; next_page_url?: string | null };
}

/**
 * A list that loads page by page: the latest search wins, one page at a time, no row twice. It starts
 * afresh each time it is opened.
 */
export function usePagedList<Row>({
  client: service,
  path,
  body,
  nextBody = body,
  rowKey,
  enabled = true,
  keepsRows = false,
  read = (answer) => answer.data,
}: PagedListOptions<Row>) {
  const search = JSON.stringify(body);
  const key = useMemo(() => [service.name, path, search, session.number], [service, path, search]);

  const [changes, setChanges] = useState<Change<Row>[]>([]);

  const query = useInfiniteQuery<Page<Row>, Error, InfiniteData<Page<Row>>, typeof key, string>(
    {
      queryKey: key,
      enabled,
      gcTime: 0,
      placeholderData: keepsRows ? keepPreviousData : undefined,
      initialPageParam: path,
      getNextPageParam: (page) => page.next,
      queryFn: async ({ pageParam }) => {
        const asOf = latestChange;
        const response = await service.post(pageParam, { body: pageParam === path ? body : nextBody });
        const page = response?.status === 200 ? read(response.data) : undefined;
        if (!page || !Array.isArray(page.data)) throw new Error('No page came');
        return { rows: page.data, next: pathOfPage(page.next_page_url), asOf };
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
    isFailed: query.isError,
    /** What failed was a page after the first: `loadMore` asks for it again. */
    isMoreFailed: query.isFetchNextPageError,
    reload: () => void query.refetch(),
    loadMore: () => {
      // Asked for again before the next drawing, the page under way is not asked for anew.
      if (query.hasNextPage && !query.isFetching) void query.fetchNextPage({ cancelRefetch: false });
    },
    /** Changes shown rows in place, after an action on one of them; nothing in place of a row takes it out. */
    change,
  };
}
