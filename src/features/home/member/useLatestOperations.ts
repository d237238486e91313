import { clock } from '#/app/services/clock';
import { APINames, DataSource } from '#/app/services/dataSource';
import { dayText, timeZone } from '#/app/services/dates';
import { useFocus } from '#/app/services/navigation';
import { usePagedList } from '#/app/services/pagedList';
import { useScreenProps } from '#/app/services/screenProps';
import type { UserOperation } from '../operations/userOperation';

/** The five latest operations, asked for anew whenever the screen comes to the front or something has happened. */
export function useLatestOperations() {
  const hidden = useScreenProps((props) => props.showHiddenOperations);
  const list = usePagedList<UserOperation>({
    client: DataSource.use(APINames.LARAVEL_WALLET),
    path: '/wallet/user-operations/search?limit=5',
    body: {
      dateFrom: '1970-01-01',
      dateTo: dayText(new Date(clock.now())),
      phrase: '',
      subject: 'all',
      time_zone: timeZone(),
      hidden,
    },
    // Midnight makes another search of it.
    keepsRows: true,
    rowKey: ({ operationUuid }) => operationUuid,
  });
  const balances = useScreenProps(({ availableResources }) => JSON.stringify(availableResources.resources));
  const unread = useScreenProps((props) => props.unread);
  useFocus(list.reload, [balances, unread]);
  return list;
}

export type LatestOperations = ReturnType<typeof useLatestOperations>;
