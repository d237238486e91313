/*
 * Runs `useHistory` under a clock that the test moves across two midnights. The first rerender
 * must shift the untouched period, the second must leave the chosen one alone.
 */
import { act, renderHook } from '@testing-library/react-native';
import { clock } from '#/app/services/clock';
import { APINames, DataSource } from '#/app/services/dataSource';
import { useHistory } from './useHistory';

test('a history that stays open past midnight goes on to the new day, but keeps a period that was chosen', async () => {
  // The list and the totals use different clients, so both are replaced and nothing reaches the
  // network.
  for (const name of [APINames.LARAVEL_WALLET, APINames.WALLET])
    jest.spyOn(DataSource.use(name), 'read').mockResolvedValue({ status: 200, data: { data: { data: [] } } });
  const now = jest.spyOn(clock, 'now').mockReturnValue(Date.parse('2026-03-09T20:00:00Z'));
  const { result, rerender } = renderHook(() => useHistory(''));
  await act(async () => {});
  now.mockReturnValue(Date.parse('2026-03-10T06:00:00Z'));
  await act(async () => rerender(undefined));
  expect(result.current.filters).toMatchObject({ dateFrom: '2025-12-10', dateTo: '2026-03-10' });

  // One changed end is enough: the period no longer equals the one that `firstPeriod` gave for the
  // earlier day, so the new day doesn't replace it.
  await act(async () => result.current.setFilters((before) => ({ ...before, dateTo: '2026-02-01' })));
  now.mockReturnValue(Date.parse('2026-03-11T06:00:00Z'));
  await act(async () => rerender(undefined));
  expect(result.current.filters.dateTo).toBe('2026-02-01');
});
