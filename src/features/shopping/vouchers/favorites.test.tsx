/*
 * Checks how pressed hearts behave while their requests are still open. `post` is replaced by
 * promises that the tests settle one by one, so each test controls when an answer arrives and
 * which one it is.
 */
import { act, renderHook } from '@testing-library/react-native';
import { APINames, DataSource } from '#/app/services/dataSource';
import { endSession } from '#/app/services/endSession';
import { useFavorite } from './favorites';

/**
 * Ending the session empties the hearts and the set of running saves, which are shared by the
 * module and would otherwise leak from one test into the next. The two hooks for offer 7 stand for
 * two lists showing it.
 */
function setUp() {
  endSession();
  const waiting: ((answer: any) => void)[] = [];
  const post = jest.spyOn(DataSource.use(APINames.TALVEK_SERVICES_FAVORITES), 'post');
  post.mockReset().mockImplementation(() => new Promise((resolve) => waiting.push(resolve)));
  const { result } = renderHook(() => [useFavorite(7, false), useFavorite(7, false)]);
  return {
    press: () => act(() => result.current[0][1]()),
    // Answers the oldest open request. Without a status the answer is undefined, which plays the
    // part of a lost one.
    answer: (status?: number) => act(async () => waiting.shift()!(status && { status, data: {} })),
    hearts: () => result.current.map(([isFavorite]) => isFavorite),
    paths: () => post.mock.calls.map(([path]) => path),
  };
}

test('a heart changes in every list at once, and goes back when it was not saved', async () => {
  const { press, answer, hearts } = setUp();
  press();
  expect(hearts()).toEqual([true, true]);
  await answer(400);
  expect(hearts()).toEqual([false, false]);
});

// The second press comes while '/store' is being repeated, so it sends nothing itself. When that
// answer is lost as well, the heart is off, and '/destroy' goes out instead of another '/store'.
test('a heart whose answer got lost is sent again, as it is then', async () => {
  const { press, answer, hearts, paths } = setUp();
  press();
  await answer(undefined);
  press();
  await answer(undefined);
  expect(paths()).toEqual(['/store', '/store', '/destroy']);
  await answer(200);
  expect(hearts()).toEqual([false, false]);
});

// Four presses end with the heart off, but only the first sends a request. Its success leads to
// '/destroy'; when that is refused, the heart returns to on, the last state the service accepted.
test('of quick presses the last one reaches the service last', async () => {
  const { press, answer, hearts, paths } = setUp();
  for (let count = 0; count < 4; count++) press();
  expect(paths()).toEqual(['/store']);
  await answer(200);
  expect(paths()).toEqual(['/store', '/destroy']);
  await answer(400);
  expect(hearts()).toEqual([true, true]);
});
