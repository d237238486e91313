import { pathOfPage, type Query } from './dataSource';

/** A page as a service tells it. What stands beside its rows says whether another follows. */
export interface ServedPage<Row> {
  data: Row[];
  next_page_url?: string | null;
  pagination?: { current_page: number; total_pages: number };
}

/** Which page: its number from 1, and its path where the page before has named one. */
export interface Place {
  number: number;
  path?: string;
}

interface PageRequest {
  path: string;
  query?: Query;
  body?: object;
}

/** One way to turn pages. */
export interface Paging {
  /** Makes the list's request that of one page. */
  ask: (list: PageRequest, place: Place) => PageRequest;
  next: (page: ServedPage<unknown>, place: Place) => Place | undefined;
  /** Where the page stands in the answer's body, when that isn't `data`. */
  read?: (body: any) => ServedPage<any>;
}

/** Each page names the address of the next. */
export const byAddress: Paging = {
  ask: (list, { path }) => (path ? { path, body: list.body } : list),
  next: (page, { number }) => {
    const path = pathOfPage(page.next_page_url);
    return path ? { number: number + 1, path } : undefined;
  },
};

function hasMore({ data, pagination, next_page_url }: ServedPage<unknown>, size: number): boolean {
  if (pagination) return Number(pagination.current_page) < Number(pagination.total_pages);
  return next_page_url === undefined ? data.length >= size : Boolean(next_page_url);
}

/**
 * The request carries the page's number: last, or where the list's own body or query has that name. The list ends
 * where the service says so, else with a page of less than `size` rows.
 */
export const byNumber = (
  where: 'body' | 'query',
  { name = 'page', size = 1, omitsFirst = false } = {},
): Paging => ({
  ask: (list, { number }) => ({
    ...list,
    [where]: { ...list[where], [name]: omitsFirst && number === 1 ? undefined : number },
  }),
  next: (page, { number }) => (hasMore(page, size) ? { number: number + 1 } : undefined),
});

/** After the first page the body's `offset` counts the pages received, until one comes without `rows`. */
export const byOffset: Paging = {
  ask: (list, { number }) => (number === 1 ? list : { ...list, body: { ...list.body, offset: number - 1 } }),
  next: ({ data }, { number }) => (data.length ? { number: number + 1 } : undefined),
  read: (body) => ({ data: body.data?.rows ?? [] }),
};
