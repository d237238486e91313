import { useCallback, useRef } from 'react';
import { activeRoute, useFocus } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { RisingList } from '#/ui/RisingList';
import { HideableOperation } from '../operations/HideableOperation';
import { OPERATION_HEIGHT } from '../operations/OperationRow';
import type { UserOperation } from '../operations/userOperation';
import { loadOperation } from '../preview/requests';
import { operationKey } from './requests';
import type { History } from './useHistory';

const SHORT = 100;

/** When the user comes back, a short list is asked for again; of a long one, the operation that he has looked at. */
function useUpToDate({ rows, isLoading, reload, change }: History['list']): void {
  const opened = useRef<unknown>(undefined);
  useFocus(() => {
    if (rows.length <= SHORT) {
      if (!isLoading) reload();
    } else if (typeof opened.current === 'string') {
      void loadOperation(opened.current).then(
        (fresh) => fresh && change((row) => (row.operationUuid === fresh.operationUuid ? fresh : row)),
      );
    }
    return () => {
      opened.current = activeRoute()?.params?.operationUuid;
    };
  });
}

/** All operations that the history has found. */
export function RecentAllScreen({ list, load }: Pick<History, 'list' | 'load'>) {
  const t = useText();
  const { change } = list;

  useUpToDate(list);

  const renderRow = useCallback(
    (item: UserOperation) => (
      <HideableOperation item={item} change={change} navigateTo="Recent_PreviewOperation" />
    ),
    [change],
  );
  return (
    <RisingList
      list={{ ...list, reload: () => load() }}
      rowKey={operationKey}
      renderRow={renderRow}
      rowHeight={OPERATION_HEIGHT}
      emptyData={[
        { label: t('no_history'), description: t('no_history__description_01') },
        { description: t('no_history__description_02') },
      ]}
    />
  );
}
