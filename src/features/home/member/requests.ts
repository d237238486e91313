/*
 * Describes the search behind the latest operations on the home screen, with no phrase and no
 * limit on subject or past date, and leaves loading and keeping the rows to the paged list.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { searchedUntil, timeZone } from '#/app/services/dates';
import { usePagedList } from '#/app/services/pagedList';
import { readOperations } from '../operations/requests';
import type { UserOperation } from '../operations/userOperation';

/**
 * The limit of 5 matches FILLING_ROWS in WalletHome, which compares it with the number of rows;
 * change both together.
 */
export const useLatestFive = (hidden: boolean) =>
  usePagedList<UserOperation>({
    client: DataSource.use(APINames.LARAVEL_WALLET),
    path: '/wallet/user-operations/search?limit=5',
    body: {
      dateFrom: '1970-01-01',
      dateTo: searchedUntil(),
      phrase: '',
      subject: 'all',
      time_zone: timeZone(),
      hidden,
    },
    // Midnight makes another search of it.
    keepsRows: true,
    changedBy: 'others',
    read: readOperations,
    rowKey: ({ operationUuid }) => operationUuid,
  });
