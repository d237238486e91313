/*
 * Lays documents out as tiles in a three-column list that loads and refreshes through `list`,
 * while `choice` carries the picked ids to the tiles.
 */
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { HELP_ROOM } from '#/ui/insets';
import { type ListData, RefreshList } from '#/ui/RefreshList';
import type { Choice } from '../bills/usePicked';
import { DocumentTile } from './DocumentTile';
import type { DocumentRecord } from './requests';

export function DocumentGrid({
  list,
  choice,
  emptyText,
}: {
  list: ListData<DocumentRecord>;
  choice: Choice<number>;
  emptyText: string;
}) {
  // Depends on `choice` so that a changed selection gives the list a new renderer; a stale one
  // would keep showing the old marks.
  const renderRow = useCallback(
    (data: DocumentRecord) => <DocumentTile data={data} choice={choice} />,
    [choice],
  );
  return (
    <RefreshList
      list={list}
      numColumns={3}
      hasReloadButton={false}
      rowKey={({ id }) => id}
      renderRow={renderRow}
      emptyText={emptyText}
      onEndReachedThreshold={0.3}
      contentContainerStyle={styles.grid}
    />
  );
}

const styles = StyleSheet.create({ grid: { paddingHorizontal: 10, paddingBottom: HELP_ROOM } });
