import { useCallback } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { APINames, DataSource } from '#/app/services/dataSource';
import { timeZone } from '#/app/services/dates';
import { useFocus } from '#/app/services/navigation';
import { usePagedList } from '#/app/services/pagedList';
import { useScreenProps } from '#/app/services/screenProps';
import { HideableOperation, type UserOperation } from '#/features/home';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { HELP_ROOM } from '#/ui/insets';
import { ListIndicator } from '#/ui/ListIndicator';
import { useEntrance } from '#/ui/motion';
import { RefreshList } from '#/ui/RefreshList';

/** The operations that a search finds, each with its action to hide it. It is brought up to date whenever it comes to the front. */
export function OperationList({
  search,
  onStart,
}: {
  search: object;
  /** Begins the first transfer, when there is none yet. */
  onStart?: () => void;
}) {
  const t = useText();
  const entrance = useEntrance({ y: 60 }, 1_000);
  const hidden = useScreenProps((props) => props.showHiddenOperations);

  const body = { ...search, time_zone: timeZone() };
  const list = usePagedList<UserOperation>({
    client: DataSource.use(APINames.LARAVEL_WALLET),
    path: '/wallet/user-operations/search',
    body: { ...body, hidden },
    nextBody: body,
    rowKey: ({ operationUuid }) => operationUuid,
  });

  useFocus(() => {
    if (!list.isLoading) list.reload();
  });

  const { change } = list;
  const renderRow = useCallback(
    (item: UserOperation) => <HideableOperation item={item} change={change} navigateTo="PreviewOperation" />,
    [change],
  );
  return (
    <Animated.View style={[styles.fill, entrance]}>
      <RefreshList
        list={list}
        rowKey={({ operationUuid }) => operationUuid}
        renderRow={renderRow}
        emptyText={t('no_transaction')}
        empty={
          onStart && (
            <View style={styles.empty}>
              <ListIndicator show={false} text={t('no_transaction')} />
              <PrimaryButton inverted label={t('transfer')} onPress={onStart} style={styles.start} />
            </View>
          )
        }
        contentContainerStyle={styles.list}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingHorizontal: 10, paddingTop: 6, paddingBottom: HELP_ROOM },
  empty: { alignItems: 'center', gap: 6 },
  start: { paddingHorizontal: 40 },
});
