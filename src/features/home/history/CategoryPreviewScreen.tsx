/*
 * Lists the operations behind one category's figure for a period. The category and its days arrive
 * whole in `item` and go unchanged into the request. Each entry that comes back is unwrapped to
 * its `user_operation` for the row, and a pressed row opens in the stack that `routeName` names.
 */
import { useCallback } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { RisingList } from '#/ui/RisingList';
import { OPERATION_HEIGHT, OperationRow } from '../operations/OperationRow';
import { type CategoryEntry, type CategoryInPeriod, entryKey, useCategoryEntries } from './requests';

interface Params {
  item: CategoryInPeriod;
  /** The stack in which its operations open. */
  routeName?: 'Recent' | 'Budget';
  /** The screen's title. */
  group?: string;
}

/** The operations of one category within a period. */
export default function CategoryPreviewScreen({ item, routeName = 'Recent' }: Params) {
  const t = useText();
  const { navigate } = useNavigation();
  const list = useCategoryEntries(item);

  // The route is put together from the stack's name: 'Budget' gives 'Budget_PreviewOperation'.
  const renderRow = useCallback(
    ({ user_operation }: CategoryEntry) => (
      <OperationRow item={user_operation} navigate={navigate} navigateTo={`${routeName}_PreviewOperation`} />
    ),
    [navigate, routeName],
  );
  return (
    <RisingList
      list={list}
      rowKey={entryKey}
      renderRow={renderRow}
      rowHeight={OPERATION_HEIGHT}
      emptyText={t('no_history')}
    />
  );
}
