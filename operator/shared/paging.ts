import { z } from 'zod';
import type { Request } from './http';

type Asked = Pick<Request<unknown>, 'query' | 'context'> & { body?: unknown };

const count = z.coerce.number().int().min(0).optional();

/** For the schema of a body that says which page it wants: `z.object({ ...paged, search })`. */
export const paged = { page: count, offset: count, limit: count, per_page: count };

const whole = (value: unknown) => (Number(value) >= 1 ? Math.floor(Number(value)) : undefined);

/** A number above zero that the query or the body gives. */
const told = ({ query, body }: Asked, name: string) =>
  whole(query[name]) ?? whole((body as Record<string, unknown> | undefined)?.[name]);

const sizeOf = (request: Asked) => Math.min(told(request, 'limit') ?? told(request, 'per_page') ?? 20, 100);

/**
 * One page of a list, newest first, with the full address of the next. The address carries the first row's
 * id, so that rows which come in between don't push others onto a second page.
 */
export function page<Row extends { id: number }, Shown>(
  request: Asked,
  rows: Row[],
  show: (row: Row) => Shown,
  more: Record<string, string> = {},
): { data: Shown[]; next_page_url: string | null } {
  const { query, context } = request;
  const limit = sizeOf(request);
  const number = whole(query.page) ?? 1;
  const known = query.until ? rows.filter((row) => row.id <= Number(query.until)) : rows;
  const data = known.slice((number - 1) * limit, number * limit);
  const address = new URL(context.req.url);
  address.search = new URLSearchParams({
    ...more,
    ...(query.limit && { limit: query.limit }),
    until: query.until ?? String(Math.max(0, ...rows.map((row) => row.id))),
    page: String(number + 1),
  }).toString();
  return { data: data.map(show), next_page_url: known.length > number * limit ? address.href : null };
}

/**
 * The page whose number stands in the query or the body, with both signs that services give of a next one. `size`
 * holds over what the request says.
 */
export function numberedPage<Row, Shown>(
  request: Asked,
  rows: Row[],
  show: (row: Row) => Shown,
  { name = 'page', size = sizeOf(request) } = {},
) {
  const number = told(request, name) ?? 1;
  const pages = Math.max(1, Math.ceil(rows.length / size));
  const next = new URL(request.context.req.url);
  next.searchParams.set(name, String(number + 1));
  return {
    data: rows.slice((number - 1) * size, number * size).map(show),
    total: rows.length,
    pagination: { current_page: number, total_pages: pages },
    next_page_url: number < pages ? next.href : null,
  };
}

/** The rows after as many pages as `offset` counts. */
export function offsetPage<Row, Shown>(request: Asked, rows: Row[], show: (row: Row) => Shown) {
  const size = sizeOf(request);
  const first = (told(request, 'offset') ?? 0) * size;
  return { rows: rows.slice(first, first + size).map(show) };
}
