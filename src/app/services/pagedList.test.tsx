import { act, renderHook, waitFor } from '@testing-library/react-native';
import { APINames, DataSource } from './dataSource';
import { usePagedList } from './pagedList';

const client = DataSource.use(APINames.LARAVEL_WALLET);
type Row = { id: number };

/** Requests wait until the test answers them. */
let waiting: { path: string; body?: any; answer: (rows: number[], next?: string) => void }[] = [];

beforeEach(() => {
  waiting = [];
  client.post = jest.fn(
    (path: string, options?: { body?: object }) =>
      new Promise((resolve) =>
        waiting.push({
          path,
          body: options?.body,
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

const open = (phrase: string) =>
  renderHook(
    (props: { phrase: string }) =>
      usePagedList<Row>({ client, path: '/search', body: { phrase: props.phrase }, rowKey: (row) => row.id }),
    { initialProps: { phrase } },
  );

test('the latest search wins, however late the answers of the earlier ones come', async () => {
  const { result, rerender } = open('ab');
  rerender({ phrase: 'abc' });
  await act(async () => waiting[1].answer([3]));
  await act(async () => waiting[0].answer([1, 2]));
  await waitFor(() => expect(result.current.rows).toEqual([{ id: 3 }]));
});

test('a row that was taken out does not come back with an answer that was under way', async () => {
  const { result } = open('');
  await act(async () => waiting[0].answer([1, 2]));
  await waitFor(() => expect(result.current.rows).toHaveLength(2));
  await act(async () => result.current.reload());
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
  await act(async () => {
    result.current.loadMore();
    result.current.loadMore();
  });
  expect(waiting.map(({ path }) => path)).toEqual(['/search', '/search?page=2']);
  await act(async () => waiting[1].answer([2, 3]));
  await waitFor(() => expect(result.current.rows.map(({ id }) => id)).toEqual([1, 2, 3]));
  await act(async () => result.current.loadMore());
  expect(waiting).toHaveLength(2);
});
