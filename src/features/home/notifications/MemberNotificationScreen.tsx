/*
 * Shows the user's messages in a paged list and lets them be read, marked as unread or deleted.
 * The rows come from `useMessages`; each action sends a request through `requests` and mirrors its
 * result in the loaded rows with `change`, so the list needn't be fetched again. One options sheet
 * serves both a single message and the whole list, depending on whether `sheet` holds a message.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { screenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { RisingList } from '#/ui/RisingList';
import { type Option, OptionsSheet } from '#/ui/sheets/OptionsSheet';
import { NotificationRow } from './NotificationRow';
import { messageKey, readAll, type SendContent, setStatus, useMessages } from './requests';

/** The messages that the operator has sent to the user. */
export default function MemberNotificationScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  const list = useMessages();
  const { change } = list;
  const [isMarkingAll, setIsMarkingAll] = useState(false);
  /** Without a message the sheet is that of the whole list. */
  const [sheet, setSheet] = useState<{ isOpen: boolean; message?: SendContent }>({ isOpen: false });

  // The row changes only after the request has succeeded, so a refused one leaves it as it was. It
  // depends on `change` rather than on `list`, so a new list object alone doesn't make `renderRow`
  // new.
  const mark = useCallback(
    async (message: SendContent, status: 'show' | 'unread') => {
      if (!(await setStatus(message, status))) return;
      // `read_at` gets "done" instead of a time, since the rows only ask whether it is empty.
      change((row) => (row.id === message.id ? { ...row, read_at: status === 'show' ? 'done' : null } : row));
    },
    [change],
  );

  // The row leaves at once, without waiting for the answer: returning `undefined` to `change`
  // drops it.
  const remove = (message: SendContent) => {
    change((row) => (row.id === message.id ? undefined : row));
    void setStatus(message, 'delete');
  };

  const markAll = async () => {
    setIsMarkingAll(true);
    if (await readAll()) change((row) => ({ ...row, read_at: 'done' }));
    setIsMarkingAll(false);
  };

  const reload = () => {
    list.reload();
    screenProps().checkNotifications();
    screenProps().checkUnreadNotifications();
  };

  // Closing the sheet keeps its message, so the options don't turn into those of the whole list
  // meanwhile.
  const optionsOf = (message?: SendContent): (Option | false)[] =>
    message
      ? [
          Boolean(message.read_at) && {
            label: t('mark_as_unread'),
            icon: 'envelope',
            onPress: () => mark(message, 'unread'),
          },
          { label: t('delete_the_notification'), icon: 'trash-alt', onPress: () => remove(message) },
        ]
      : [{ label: t('mark_all_as_read'), icon: 'check', onPress: markAll }];

  const renderRow = useCallback(
    (item: SendContent) => (
      <NotificationRow
        item={item}
        onPress={() => {
          // Not awaited, so the preview opens without delay. It gets the message as it was before
          // the mark.
          void mark(item, 'show');
          navigate('Notification_Preview', { item });
        }}
        onOptions={() => setSheet({ isOpen: true, message: item })}
      />
    ),
    [mark, navigate],
  );

  // While everything is being marked, the list is given no rows and counts as loading, which also
  // takes the floating button away.
  const rows = isMarkingAll ? [] : list.rows;
  return (
    <View style={styles.screen}>
      <RisingList
        list={{ ...list, rows, isLoading: list.isLoading || isMarkingAll, reload }}
        rowKey={messageKey}
        renderRow={renderRow}
        emptyText={t('no_notifications')}
      />
      {rows.length > 0 && (
        <FloatingActionButton
          aria-label={t('mark_all_as_read')}
          icon="check"
          iconSize={25}
          onPress={() => setSheet({ isOpen: true })}
          style={styles.markAll}
        />
      )}
      <OptionsSheet
        isVisible={sheet.isOpen}
        onClose={() => setSheet({ ...sheet, isOpen: false })}
        options={optionsOf(sheet.message)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, markAll: { bottom: 17 } });
