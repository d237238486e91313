/*
 * Draws the operations that `useHistory` found and lets a pull search again. Rows get the list's
 * `change`, so they can alter the list they stand in.
 */
import { useCallback } from 'react';
import { useText } from '#/i18n';
import { RisingList } from '#/ui/RisingList';
import { HideableOperation } from '../operations/HideableOperation';
import { OPERATION_HEIGHT } from '../operations/OperationRow';
import type { UserOperation } from '../operations/userOperation';
import { operationKey } from './requests';
import type { History } from './useHistory';

/** All operations that the history has found. */
export function RecentAllScreen({ list, load }: Pick<History, 'list' | 'load'>) {
  const t = useText();
  const { change } = list;

  // Depends on `change` and not on the whole `list`, so a new list object alone doesn't make a new
  // row renderer.
  const renderRow = useCallback(
    (item: UserOperation) => (
      <HideableOperation item={item} change={change} navigateTo="Recent_PreviewOperation" />
    ),
    [change],
  );
  // `reload` is swapped for `load`, so a pull also applies filters that were edited but not
  // confirmed. The arrow keeps arguments of the caller from being taken for filters.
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
