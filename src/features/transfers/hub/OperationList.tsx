import { useRef, useState } from 'react';
import { Animated, FlatList, StyleSheet } from 'react-native';
import { APINames, DataSource } from '#/app/services/dataSource';
import { timeZone } from '#/app/services/dates';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { usePagedList } from '#/app/services/pagedList';
import { useScreenProps } from '#/app/services/screenProps';
import { OperationRow, toggleVisibility, type UserOperation } from '#/features/home';
import { useText } from '#/i18n';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { ListIndicator } from '#/ui/ListIndicator';
import { useEntrance } from '#/ui/motion';
import { ListFailure } from './ListFailure';

/** The operations that a search finds, each with its action to hide it. It is brought up to date whenever it comes to the front. */
export function OperationList({ search }: { search: object }) {
  const t = useText();
  const { navigate } = useNavigation();
  const entrance = useEntrance({ y: 60 }, 1_000);
  const isShowingHidden = useScreenProps((props) => props.showHiddenOperations);
  const [isPulled, setIsPulled] = useState(false);

  const body = { ...search, time_zone: timeZone() };
  const list = usePagedList<UserOperation>({
    client: DataSource.use(APINames.LARAVEL_WALLET),
    path: '/wallet/user-operations/search',
    body: { ...body, hidden: isShowingHidden },
    nextBody: body,
    rowKey: ({ operationUuid }) => operationUuid,
  });

  const wasShown = useRef(false);
  useFocus(() => {
    if (wasShown.current) list.reload();
    wasShown.current = true;
    setIsPulled(false);
  });

  return (
    <Animated.View style={[styles.fill, entrance]}>
      <FlatList
        data={list.rows}
        keyExtractor={({ operationUuid }) => operationUuid}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        refreshing={isPulled && list.isReloading}
        onRefresh={() => {
          setIsPulled(true);
          list.reload();
        }}
        onEndReachedThreshold={0.5}
        onEndReached={list.loadMore}
        ListEmptyComponent={
          list.isFailed && !list.isReloading ? (
            <ListFailure onRetry={list.reload} />
          ) : (
            <ListIndicator show={list.isLoading || list.isReloading} text={t('no_transaction')} />
          )
        }
        ListFooterComponent={list.isLoadingMore ? <ListIndicator /> : null}
        renderItem={({ item }) => (
          <SwipeRow
            action={(close) => (
              <SwipeRowAction
                rightIcon={item.hidden ? 'eye' : 'eye-slash'}
                rightLabel={t(item.hidden ? 'show' : 'hide')}
                barStyles={styles.action}
                onPress={() => {
                  list.change(toggleVisibility(item, isShowingHidden));
                  close();
                }}
              />
            )}
          >
            <OperationRow item={item} navigate={navigate} navigateTo="PreviewOperation" />
          </SwipeRow>
        )}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The last row can be scrolled out from under the floating buttons.
  list: { paddingHorizontal: 10, paddingTop: 6, paddingBottom: 90 },
  action: { marginVertical: 7.5 },
});
