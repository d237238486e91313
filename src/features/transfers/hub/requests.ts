/*
 * Turns a search into a paged list of operations from the wallet, with the user's time zone added
 * to it.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { timeZone } from '#/app/services/dates';
import { usePagedList } from '#/app/services/pagedList';
import { readOperations, type UserOperation } from '#/features/home';

export function useOperations(search: object, hidden: boolean) {
  // The search without `hidden`, which is added to `body` alone.
  const nextBody = { ...search, time_zone: timeZone() };
  return usePagedList<UserOperation>({
    client: DataSource.use(APINames.LARAVEL_WALLET),
    path: '/wallet/user-operations/search',
    body: { ...nextBody, hidden },
    nextBody,
    changedBy: 'others',
    read: readOperations,
    rowKey: ({ operationUuid }) => operationUuid,
  });
}
