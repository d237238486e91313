/*
 * Draws mails, replies or a mixture of them in one refreshable list; its rows, their look and the
 * text for an empty list come from the caller.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { HELP_ROOM } from '#/ui/insets';
import { type ListData, RefreshList } from '#/ui/RefreshList';
import { isReply, type Letter } from './requests';

/** A mail and a reply may have the same id. */
export const letterKey = (letter: Letter) => `${isReply(letter) ? 'reply' : 'mail'} ${letter.id}`;

export function Letters(list: {
  list: ListData<Letter>;
  renderRow: (letter: Letter) => ReactElement;
  emptyText: string;
}) {
  // The props after the spread win over those of the same name in it.
  return (
    <RefreshList
      {...list}
      rowKey={letterKey}
      onEndReachedThreshold={0.3}
      hasReloadButton={false}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: HELP_ROOM },
});
