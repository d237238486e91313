import { act, renderHook } from '@testing-library/react-native';
import { tellChange } from '#/app/services/changes';
import { useLoaded } from './Loaded';

test.each<[string, [request: number, data?: string][], string | undefined]>([
  [
    'the answer to the latest request stays, whichever comes last',
    [
      [1, 'new'],
      [0, 'old'],
    ],
    'new',
  ],
  ['an older answer is better than none', [[1], [0, 'old']], 'old'],
  ['a failure takes nothing away', [[0, 'old'], [1]], 'old'],
  ['two failures are one', [[0], [1]], undefined],
])('after a change, %s', async (_what, answers, shown) => {
  const waiting: ((data?: string) => void)[] = [];
  const load = () => new Promise<string | undefined>((resolve) => waiting.push(resolve));
  const { result } = renderHook(() => useLoaded(load));
  await act(async () => tellChange());
  expect(result.current.isFailed).toBe(false);
  for (const [request, data] of answers) await act(async () => waiting[request](data));
  expect(result.current.data).toBe(shown);
});
