/*
 * Drives the paged list hook against a client whose requests the tests answer by hand, so that the
 * order of answers, failures and user steps can be chosen freely. Most tests use the queue of open
 * requests, where the index is the order of asking; the others put their own client methods in
 * place and record what was asked. The cases cover answers that overtake each other, loading anew
 * after changes, returns and language switches, and the ways of turning pages. The queue and the
 * client's read method are renewed before each test.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { setLanguage } from '#/i18n';
import { makePlace } from '#/test/place';
import { tellChange } from './changes';
import { APINames, DataSource, type Options, withQuery } from './dataSource';
import { chooseLanguage } from './language';
import { ScreenContext } from './navigation';
import { byNumber, byOffset, type PagedListOptions, usePagedList } from './pagedList';

/**
 * The tests replace methods on this very object and pass it to the hook, so the requests of the
 * list end in the test.
 */
const client = DataSource.use(APINames.LARAVEL_WALLET);
type Row = { id: number };

/** Requests wait until the test answers them. */
let waiting: {
  path: string;
  body?: any;
  /**
   * "next" is the path of the following page; left out, the page is the last one.
   */
  answer: (rows: number[], next?: string) => void;
  /**
   * Resolves with undefined instead of rejecting: to the list, a request that failed is one
   * without a result.
   */
  fail: () => void;
}[] = [];

beforeEach(() => {
  waiting = [];
  client.read = jest.fn(
    (path: string, options?: { body?: object }) =>
      new Promise((resolve) =>
        waiting.push({
          path,
          body: options?.body,
          fail: () => resolve(undefined),
          // The next address gets a host and a path prefix in front, yet the tests expect the list
          // to ask for the bare path, "/search?page=2", so the hook has to cut off all up to and
          // including "/api".
          answer: (ids, next) =>
            resolve({
              status: 200,
              data: {
                data: {
                  data: ids.map((id) => ({ id })),
                  next_page_url: next && `https://x.example/a/api${next}`,
                },
              },
            }),
        }),
      ),
  ) as any;
});

/**
 * Body and rowKey are new objects at each drawing, so the list may ask anew only when the content
 * of the body differs, not its reference.
 */
const open = (phrase: string) =>
  renderHook(
    (props: { phrase: string }) =>
      usePagedList<Row>({ client, path: '/search', body: { phrase: props.phrase }, rowKey: (row) => row.id }),
    { initialProps: { phrase } },
  );

test('the latest search wins, however late the answers of the earlier ones come', async () => {
  const { result, rerender } = open('ab');
  rerender({ phrase: 'abc' });
  // Request 1 belongs to "abc" and request 0 to "ab". They are answered in reverse, and rows 1 and
  // 2 must not replace or join row 3.
  await act(async () => waiting[1].answer([3]));
  await act(async () => waiting[0].answer([1, 2]));
  await waitFor(() => expect(result.current.rows).toEqual([{ id: 3 }]));
});

test('a row that was taken out does not come back with an answer that was under way', async () => {
  const { result } = open('');
  await act(async () => waiting[0].answer([1, 2]));
  await waitFor(() => expect(result.current.rows).toHaveLength(2));
  await act(async () => result.current.reload());
  // Request 1 is already open when row 1 is taken out, so its answer still holds that row. The
  // list has to leave it out and yet accept the new row 3.
  await act(async () => result.current.change((row) => (row.id === 1 ? undefined : row)));
  expect(result.current.rows).toEqual([{ id: 2 }]);
  await act(async () => waiting[1].answer([1, 2, 3]));
  await waitFor(() => expect(result.current.rows).toEqual([{ id: 2 }, { id: 3 }]));
  // What is asked for afterwards counts: the operator may have refused.
  await act(async () => result.current.reload());
  await act(async () => waiting[2].answer([1, 2, 3]));
  await waitFor(() => expect(result.current.rows).toHaveLength(3));
});

test('reaching the end twice asks for one page, and no row shows twice', async () => {
  const { result } = open('');
  await act(async () => waiting[0].answer([1, 2], '/search?page=2'));
  await waitFor(() => expect(result.current.rows).toHaveLength(2));
  // Both calls happen before the hook is drawn again, so the second must be held back by something
  // other than newly drawn state.
  await act(async () => {
    result.current.loadMore();
    result.current.loadMore();
  });
  expect(waiting.map(({ path }) => path)).toEqual(['/search', '/search?page=2']);
  // Row 2 comes a second time, as it does when rows move between pages; the row key keeps it
  // single. This answer names no next page, so the loadMore below asks for nothing.
  await act(async () => waiting[1].answer([2, 3]));
  await waitFor(() => expect(result.current.rows.map(({ id }) => id)).toEqual([1, 2, 3]));
  await act(async () => result.current.loadMore());
  expect(waiting).toHaveLength(2);
});

const rowsOf = (...ids: number[]) => ids.map((id) => ({ id }));

type List = ReturnType<typeof usePagedList<Row>>;

test.each<[string, ((list: List) => void)[]]>([
  ['loaded anew while the next page is under way', [(list) => list.loadMore(), (list) => list.reload()]],
  ['loaded anew when its end comes in sight', [(list) => list.reload(), (list) => list.loadMore()]],
])('a list that is %s still goes on to its next page', async (when, steps) => {
  const { result } = open(when);
  await act(async () => waiting[0].answer([1, 2], '/search?page=2'));
  await waitFor(() => expect(result.current.rows).toHaveLength(2));
  // Each step has its own act and reads result.current afresh, so the second one works on the hook
  // as drawn after the first.
  for (const step of steps) await act(async () => step(result.current));
  // Also those that the list asks for meanwhile.
  for (const { path, answer } of waiting)
    await act(async () => (path === '/search' ? answer([1, 2], '/search?page=2') : answer([3])));
  await waitFor(() => expect(result.current.rows).toEqual(rowsOf(1, 2, 3)));
});

// The numbers are running totals of requests at four moments: after a change during the first
// load, after a plain return, after a return with a change meanwhile, and after a language switch.
// For "user" the plain return adds nothing (2, 2), while for "others" it adds one (2, 3). With
// "nobody" only the language counts.
test.each<[PagedListOptions<Row>['changedBy'], number[]]>([
  ['nobody', [1, 1, 1, 2]],
  ['user', [2, 2, 3, 4]],
  ['others', [2, 3, 4, 5]],
])('a list changed by %s is asked for anew when it may have: %s', async (changedBy, asked) => {
  // Starts from a known language, so that choosing "de" later is a real switch.
  await setLanguage('en');
  const { place, focus } = makePlace();
  renderHook(() => usePagedList<Row>({ client, path: '/search', rowKey: (row) => row.id, changedBy }), {
    wrapper: ({ children }) => <ScreenContext value={place}>{children}</ScreenContext>,
  });
  // Answers all requests so far, including those that come in during the loop. Answering an old
  // one again does nothing, as a promise settles once.
  const settle = async () => {
    for (const { answer } of waiting) await act(async () => answer([1]));
    return waiting.length;
  };
  // The first answer may be older than the change.
  await act(async () => tellChange());
  const counts = [await settle()];
  act(() => focus(false));
  act(() => focus(true));
  counts.push(await settle());
  act(() => focus(false));
  act(() => tellChange());
  act(() => focus(true));
  counts.push(await settle());
  await act(() => chooseLanguage('de'));
  counts.push(await settle());
  expect(counts).toEqual(asked);
});

test('what has failed after a change is asked for again after a while, and at a return', async () => {
  // Has to come before the hook is drawn, so that its timers for asking again are the fake ones.
  jest.useFakeTimers();
  const { place, focus } = makePlace();
  const { result } = renderHook(
    () => usePagedList<Row>({ client, path: '/search', rowKey: (row) => row.id }),
    {
      wrapper: ({ children }) => <ScreenContext value={place}>{children}</ScreenContext>,
    },
  );
  // Both helpers take the latest request, the only one still open at each of these steps.
  const answer = (...ids: number[]) => act(async () => waiting.at(-1)!.answer(ids));
  const fail = () => act(async () => waiting.at(-1)!.fail());
  await answer(1);
  await act(async () => tellChange());
  await fail();
  expect(result.current.rows).toEqual(rowsOf(1));
  // The failed second request is repeated within ten seconds, which makes three. The old row stays
  // on show meanwhile.
  await act(async () => jest.advanceTimersByTime(10_000));
  await fail();
  expect(waiting).toHaveLength(3);

  act(() => focus(false));
  // Away from the screen a whole minute brings no further attempt; the return alone makes the
  // fourth. After its success the minute below adds none.
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(waiting).toHaveLength(3);
  await act(async () => focus(true));
  expect(result.current.rows).toEqual(rowsOf(1));
  await answer(2, 1);
  expect(result.current.rows).toEqual(rowsOf(2, 1));
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(waiting).toHaveLength(4);
  jest.useRealTimers();
});

test('of a long list the first pages and the last one are asked for anew, and no row gets lost between them', async () => {
  let all = Array.from({ length: 30 }, (_, at) => at + 1);
  let asked: number[] = [];
  client.read = (async (path: string) => {
    // The first path has no "=", so it counts as page 1; "/search?page=3" gives 3.
    const page = Number(path.split('=')[1] ?? 1);
    asked.push(page);
    // Pages hold two rows. With 30 rows page 15 is the last, since 30 is not more than 2 * 15.
    const next_page_url = all.length > 2 * page ? `https://x.example/api/search?page=${page + 1}` : null;
    return {
      status: 200,
      data: { data: { data: rowsOf(...all.slice(2 * page - 2, 2 * page)), next_page_url } },
    };
  }) as any;
  const { result } = open('long');
  const shown = () => result.current.rows.map(({ id }) => id);
  for (let page = 1; page <= 10; page++) {
    await waitFor(() => expect(shown()).toHaveLength(2 * page));
    if (page < 10) await act(async () => result.current.loadMore());
  }
  // Pages 6 to 9 are not asked for, so their rows come from what the list already holds. After 101
  // is put in front, pages 1 to 5 give 101 and 1 to 9, page 10 gives 18 and 19, and 10 to 17 are
  // kept between them. Row 20 drops out, as twenty rows stay on show.
  for (const update of [
    () => [101, ...all],
    () => all.filter((id) => id !== 3 && id !== 20),
    () => [103, 102, ...all],
  ]) {
    asked = [];
    all = update();
    await act(async () => tellChange());
    await waitFor(() => expect(asked).toEqual([1, 2, 3, 4, 5, 10]));
    await waitFor(() => expect(shown()).toEqual(all.slice(0, 20)));
  }
  // The renewed page 10 also names the page after it, so turning goes on at 11. Unlike a change,
  // reload() shrinks the list to its first page.
  await act(async () => result.current.loadMore());
  expect(asked.at(-1)).toBe(11);
  expect(shown()).toEqual(all.slice(0, 22));
  await act(async () => result.current.reload());
  expect(shown()).toEqual(all.slice(0, 2));
});

test('a list whose end is in sight before it has rows asks for its first page only', async () => {
  const { result } = open('short');
  // Reaching the end before the first answer is dropped, not remembered: page 2 isn't asked for
  // once the rows are there.
  await act(async () => result.current.loadMore());
  await act(async () => waiting[0].answer([1, 2], '/search?page=2'));
  await waitFor(() => expect(result.current.rows).toHaveLength(2));
  expect(waiting).toHaveLength(1);
});

// An object without rows, or an empty array, is an empty list. Null in place of the whole page is
// a failure, and so is the status "error", even with an empty array beside it.
test.each([
  [{ data: { next_page_url: null } }, false],
  [{ data: { data: null } }, false],
  [{ data: null }, true],
  [{ data: [] }, false],
  [{ status: 'error' }, true],
  [{ status: 'error', data: [] }, true],
])('%j instead of a page with rows is a failure: %j', async (data, isFailure) => {
  client.read = async () => ({ status: 200, data }) as any;
  const { result } = open(JSON.stringify(data));
  // Rows are empty before and after the answer, so only the end of loading shows that it has come.
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current).toMatchObject({ rows: [], isFailed: isFailure });
});

const pageOf = (current_page: number, total_pages: number) => ({ pagination: { current_page, total_pages } });

// Each case gives the options, the pages in the order they are served and the exact requests
// expected. The number overrides a "page" already in the query. With size 2, a page of one row is
// the last. An empty page with a next address goes on, but by number, not by that address. The
// offset rises by one a page, not by its rows: 1 after two rows, then 2. A first page at hand
// counts as page 1, so asking begins at 2.
test.each<[string, Partial<PagedListOptions<Row>>, object[], string[]]>([
  [
    'a number in the query of a GET, up to the last page',
    { method: 'get', paging: byNumber('query'), query: { q: 'a&b', page: 1, 'status[]': ['old', 'gone'] } },
    [
      { data: rowsOf(1, 2), ...pageOf(1, 2) },
      { data: rowsOf(3), ...pageOf(2, 2) },
    ],
    [
      'get /list?q=a%26b&page=1&status[]=old&status[]=gone',
      'get /list?q=a%26b&page=2&status[]=old&status[]=gone',
    ],
  ],
  [
    'a number in the body, up to a page that is not full',
    { paging: byNumber('body', { size: 2, omitsFirst: true }), body: { limit: 2 } },
    [{ data: rowsOf(1, 2) }, { data: rowsOf(3) }],
    ['read /list {"limit":2}', 'read /list {"limit":2,"page":2}'],
  ],
  [
    'a number of another name, while there is a next address',
    { path: '/list?limit=9', paging: byNumber('query', { name: 'groupPage' }) },
    [
      { data: [], next_page_url: 'https://x.example/api/not-followed' },
      { data: rowsOf(1, 2, 3), next_page_url: null },
    ],
    ['read /list?limit=9&groupPage=1', 'read /list?limit=9&groupPage=2'],
  ],
  [
    'an offset, up to a page without rows',
    { paging: byOffset, body: { search: '' } },
    [{ rows: rowsOf(1, 2) }, { rows: rowsOf(3) }, {}],
    [
      'read /list {"search":""}',
      'read /list {"search":"","offset":1}',
      'read /list {"search":"","offset":2}',
    ],
  ],
  [
    'a number, after a first page that was at hand',
    { paging: byNumber('body'), firstPage: { data: rowsOf(1, 2) } },
    [{ data: rowsOf(3) }, { data: [] }],
    ['read /list {"page":2}', 'read /list {"page":3}'],
  ],
])('pages are turned by %s', async (_how, options, pages, expected) => {
  const asked: string[] = [];
  // Both methods are replaced, so that the record shows which one the list chose; without an
  // option it is "read".
  for (const method of ['get', 'read'] as const)
    client[method] = async (path: string, { query, body }: Options = {}): Promise<any> => {
      asked.push(`${method} ${withQuery(path, query)} ${JSON.stringify(body) ?? ''}`.trim());
      // The nth request gets the nth page, whatever it asked for; the recorded texts alone prove
      // that the right page was meant.
      return { status: 200, data: { data: pages[asked.length - 1] } };
    };
  const { result } = renderHook(() =>
    usePagedList<Row>({ client, path: '/list', rowKey: (row) => row.id, ...options }),
  );
  // The end is reached more often than there are pages.
  for (let turn = 0; turn < pages.length + 2; turn++)
    await act(async () => {
      result.current.loadMore();
      // Real time passes within act, so the answer is in and drawn before the next turn calls
      // loadMore again.
      await new Promise((drawn) => setTimeout(drawn, 10));
    });
  expect(asked).toEqual(expected);
  await waitFor(() => expect(result.current.rows).toEqual(rowsOf(1, 2, 3)));
});
